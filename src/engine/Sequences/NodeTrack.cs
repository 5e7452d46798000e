/*
 * Looks up one setter per curve when first shown with a live node, then passes each the curve's
 * value at the given time.
 */
namespace Engine;

/// <summary>Moves values of its node and of its components along curves.</summary>
public sealed class NodeTrack : SequenceTrack
{
    private Action<float>?[]? _set;

    public List<NodeCurve> Curves { get; set; } = [];

    protected internal override float Length => Curves.Count == 0 ? 0 : Curves.Max(static c => c.Curve.Length);

    protected internal override void Show(float time)
    {
        if (!Affected.Live())
        {
            return;
        }
        // Setters match Curves by index; a null one is skipped.
        _set ??= [.. Curves.Select(c => ValueSetter.Find(Affected, c.Property))];
        for (int i = 0; i < _set.Length; i++)
        {
            _set[i]?.Invoke(Curves[i].Curve.At(time));
        }
    }

    protected internal override void Copied() => _set = null;
}
