namespace Widgets;

/// <summary>Plain rectangles of a text field: the marked part, the lines under what is being composed, the caret.</summary>
internal sealed class FieldMarks : Widget
{
    private readonly List<RectF> _rects = [];
    private RectF _room;

    public RectF? Caret { get; set; }

    public bool ShowsCaret
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Changed();
            }
        }
    }

    /// <param name="room">Nothing shows outside.</param>
    public void Begin(RectF room, Colour colour)
    {
        _rects.Clear();
        Caret = null;
        _room = room;
        Colour = colour;
    }

    public void Add(RectF rect) => _rects.Add(rect);

    protected internal override void MakeQuads(Quads quads)
    {
        foreach (RectF rect in _rects)
        {
            quads.Add(rect, default, Tint);
        }
        quads.Slide(0, Vector2.Zero, _room);
        if (Caret is { } caret && ShowsCaret)
        {
            quads.Add(caret, default, Tint);
        }
    }
}
