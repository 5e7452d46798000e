using System.Text;

namespace Widgets;

/// <summary>How the interface was drawn, and what to mend when it took many draw calls.</summary>
public sealed class UiStatistics
{
    private readonly int[] _ends = new int[Enum.GetValues<BatchEnd>().Length];

    public int Quads { get; private set; }

    public int Draws { get; private set; }

    /// <summary>How many draw calls ended for a reason.</summary>
    public int this[BatchEnd why] => _ends[(int)why];

    /// <summary>"38 draws, 2100 quads: 31 Clip, 6 Material, 1 Last".</summary>
    public override string ToString()
    {
        var text = new StringBuilder($"{Draws} draws, {Quads} quads:");
        for (int i = _ends.Length - 1; i >= 0; i--)
        {
            if (_ends[i] > 0)
            {
                text.Append($" {_ends[i]} {(BatchEnd)i},");
            }
        }
        return text.ToString(0, text.Length - 1);
    }

    internal void Take(UiFrame frame)
    {
        Array.Clear(_ends);
        Quads = frame.QuadCount;
        Draws = frame.BatchCount;
        for (int i = 0; i < Draws; i++)
        {
            _ends[(int)frame[i].End]++;
        }
    }
}
