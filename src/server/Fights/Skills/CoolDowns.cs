using static Wire.ProtocolIds;

namespace Server;

/// <summary>The lines of skills and items that a being must wait for. A client keeps a line blocked until it is off the list.</summary>
public sealed class CoolDowns
{
    /// <summary>Milliseconds.</summary>
    private readonly Dictionary<int, (int Left, int Whole)> _lines = [];

    public bool Has(int line) => _lines.ContainsKey(line);

    public void Start(Being owner, int line, int milliseconds)
    {
        _lines[line] = (milliseconds, milliseconds);
        Tell(owner);
    }

    public void Tell(Being owner) => (owner as Character)?.Player?.Send(SV_SKILLSTATUS_NOTIFY2, to => to
        .List("lines", _lines, static (list, line) => list
            .Number("line", line.Key)
            .Number("left", line.Value.Left)
            .Number("whole", line.Value.Whole)
            .Long("unused", 0)));

    internal void Step(Being owner, float seconds)
    {
        int before = _lines.Count;
        foreach ((int line, (int left, int whole)) in _lines.ToArray())
        {
            _lines[line] = (left - (int)MathF.Round(seconds * 1000), whole);
            if (_lines[line].Left <= 0)
            {
                _lines.Remove(line);
            }
        }
        if (_lines.Count != before)
        {
            Tell(owner);
        }
    }
}
