namespace Kit;

/// <summary>A label in a flow. Where room is short it ends in "…", or wraps if it is a paragraph.</summary>
internal sealed class TextItem(bool wraps) : FlowItem
{
    private const int LeastWidth = 40, ParagraphWidth = 480;

    private (string? Text, int FontSize) _measured;
    private Vector2 _printed;

    private Label Label => (Label)Widget;

    internal override void Resize(int axis, float size, float align)
    {
        if (axis == X)
        {
            Label.Align = align switch { 0 => Align.Left, 1 => Align.Right, _ => Align.Centre };
        }
        base.Resize(axis, axis == Y && wraps ? Label.Height : size, align); // a wrapping label keeps the height of its lines
    }

    private protected override void MeasureContent(int axis)
    {
        if (axis == Y)
        {
            Wanted.Y = Least.Y = MathF.Ceiling(Math.Max(wraps ? Label.PrintedSize.Y : _printed.Y, Label.FontSize) + Label.Spacing.Y);
            return;
        }
        if (_measured != (Label.Text, Label.FontSize))
        {
            _measured = (Label.Text, Label.FontSize);
            Label.Overflow = Overflow.FreeSize;
            _printed = Label.PrintedSize;
            Label.Overflow = wraps ? Overflow.FreeHeight : Overflow.Clamp;
        }
        Wanted.X = Math.Min(MathF.Ceiling(_printed.X) + 1, wraps ? ParagraphWidth : float.MaxValue);
        Least.X = Math.Min(Wanted.X, LeastWidth);
    }
}
