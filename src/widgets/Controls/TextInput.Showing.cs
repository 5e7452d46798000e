namespace Widgets;

/// <summary>How the field shows its text, the caret, the marked part and what is being composed.</summary>
public partial class TextInput
{
    private const float CaretWidth = 2;
    private const double BlinkTime = 0.53;
    private const char Bullet = '•';

    private Label? _label;
    private FieldMarks? _under, _over;
    private Colour? _restColour;
    private string _shownComposing = "";
    private int _shownCaret;
    private double _blinksFrom;
    private bool _isStale, _isPrepared;

    /// <summary>How far the text is moved in its label, so that the caret can be seen.</summary>
    private Vector2 _shift;

    /// <summary>The label's place when that was worked out. A field that is new gets its size later.</summary>
    private RectF _shownIn;

    public Label? Label
    {
        get => _label;
        set
        {
            _label = value;
            _isPrepared = false;
        }
    }

    /// <summary>Shown while the field is empty.</summary>
    public Label? PlaceHolder { get; set; }

    /// <summary>Shows dots.</summary>
    public bool Password { get; set; }

    /// <summary>Of the text while the field is written in; null leaves it.</summary>
    public Colour? ActiveColour { get; set; }

    /// <summary>Behind the marked part.</summary>
    public Colour MarkColour { get; set; } = new(0.45f, 0.74f, 1, 0.45f);

    /// <summary>Null takes the colour of the text.</summary>
    public Colour? CaretColour { get; set; }

    /// <summary>The label has room for more than one line, or grows.</summary>
    private bool IsMultiLine => Label.Live() && (Label.Overflow == Overflow.FreeHeight || Label.Height >= 2 * Label.FontSize);

    protected override void Started() => Show();

    protected override void LateFrame()
    {
        if (IsSelected)
        {
            MarkToPointer();
        }
        if (_isStale || _shownComposing != (IsSelected ? RawInput.Composing : "") || (Label.Live() && Label.Rect != _shownIn))
        {
            Show();
        }
        if (_over.Live() && IsSelected)
        {
            bool lit = (FrameTime.RealNow - _blinksFrom) % (2 * BlinkTime) < BlinkTime;
            _over.ShowsCaret = lit && App.HasFocus;
        }
    }

    /// <summary>Shows the text again at the end of the frame, and lights the caret.</summary>
    private void Refresh()
    {
        _isStale = true;
        _blinksFrom = FrameTime.RealNow;
    }

    private void StartShowingCaret()
    {
        Show();
        (RectF field, float cursor) = PlaceOnScreen();
        RawInput.StartText(field, cursor);
    }

    private void FollowComposing()
    {
        if (RawInput.Composing != _shownComposing)
        {
            Refresh();
        }
    }

    private void Show()
    {
        _isStale = false;
        if (!Label.Live())
        {
            return;
        }
        Prepare(Label);
        Label.Spills = Label.Overflow == Overflow.Clamp && (IsSelected || IsMultiLine);
        string composing = _shownComposing = IsSelected ? RawInput.Composing : "";
        string text = Password ? new(Bullet, _value.Length) : _value;
        int start = composing.Length > 0 ? MarkStart : _caret;
        if (composing.Length > 0)
        {
            text = text.Remove(MarkStart, MarkEnd - MarkStart).Insert(MarkStart, Password ? new(Bullet, composing.Length) : composing);
        }
        Label.Text = text;
        ShowActive(Label);
        if (PlaceHolder.Live())
        {
            PlaceHolder.Enabled = text.Length == 0;
        }
        _shownIn = Label.Rect;
        _shownCaret = start + (composing.Length > 0 ? Math.Min(RawInput.ComposingCursor, composing.Length) : 0);
        BringIntoView(Label);
        DrawMarks(Label, start, composing.Length);
        if (IsSelected && RawInput.TakesText)
        {
            (RectF field, float cursor) = PlaceOnScreen();
            RawInput.MoveText(field, cursor);
        }
    }

    /// <summary>Another colour that the owner gave meanwhile stays.</summary>
    private void ShowActive(Label label)
    {
        if (IsSelected && ActiveColour is { } active)
        {
            _restColour ??= label.Colour;
            label.Colour = active.WithAlpha(label.Alpha);
        }
        else if (_restColour is { } rest)
        {
            _restColour = null;
            label.Colour = rest.WithAlpha(label.Alpha);
        }
    }

    private void Prepare(Label label)
    {
        if (_isPrepared)
        {
            return;
        }
        _isPrepared = true;
        label.UseCodes = false;
        if (label.Overflow != Overflow.FreeHeight)
        {
            label.Overflow = Overflow.Clamp;
            label.Ellipsis = true;
            label.MaxLines = IsMultiLine ? 0 : 1;
            label.AfterQuads = (_, first, quads) =>
            {
                if (label.Spills)
                {
                    quads.Slide(first, _shift, Room(label));
                }
            };
        }
        // At the field's own depth the marks lie over its ground, and at the label's over the text: the later node is drawn later.
        _under = Marks(label, "Marked", label.Depth - 1);
        _over = Marks(label, "Caret", label.Depth);
    }

    private static FieldMarks Marks(Label label, string name, int depth) =>
        label.Node.Child(name)?.Get<FieldMarks>() ?? new Node(name, label.Node) { Layer = label.Node.Layer }.Add(new FieldMarks { Depth = depth });

    /// <summary>The text moves only as far as it must; a field that is not written in shows its start.</summary>
    private void BringIntoView(Label label)
    {
        Vector2 shift = Vector2.Zero;
        if (label.Spills)
        {
            RectF room = label.Rect;
            Vector2 first = label.CaretAt(0), last = label.CaretAt(label.Text.Length), caret = label.CaretAt(IsSelected ? _shownCaret : 0);
            shift = IsMultiLine
                ? new(0, Slide(_shift.Y, caret.Y, caret.Y + label.FontSize, last.Y, first.Y + label.FontSize, room.Y, room.Top))
                : new(Slide(_shift.X, caret.X, caret.X + CaretWidth, first.X, last.X + CaretWidth, room.X, room.Right), 0);
        }
        if (shift != _shift)
        {
            _shift = shift;
            label.Changed();
        }
    }

    /// <param name="from">The piece that must be seen, then the whole text, then the room for it.</param>
    private static float Slide(float shift, float from, float to, float first, float last, float low, float high)
    {
        if (last - first <= high - low)
        {
            return first < low ? low - first : last > high ? high - last : 0;
        }
        shift = Math.Clamp(shift, low - from, Math.Max(high - to, low - from));
        return Math.Clamp(shift, high - last, low - first); // no empty room at either end
    }

    private void DrawMarks(Label label, int composingStart, int composingLength)
    {
        _under!.Begin(Room(label), MarkColour);
        _over!.Begin(Room(label), CaretColour ?? label.Colour);
        if (IsSelected)
        {
            if (composingLength > 0)
            {
                Underline(label, composingStart, composingStart + composingLength, 1);
                int chosen = composingStart + Math.Min(RawInput.ComposingCursor, composingLength);
                Underline(label, chosen, Math.Min(chosen + RawInput.ComposingLength, composingStart + composingLength), 2.5f);
            }
            else if (MarkEnd > MarkStart)
            {
                Lines(label, MarkStart, MarkEnd, (x, y, width) => _under.Add(LineRect(label, x, y, width)));
            }
            Vector2 caret = label.CaretAt(_shownCaret) + _shift;
            _over.Caret = LineRect(label, caret.X, caret.Y, CaretWidth);
        }
        _under.Changed();
        _over.Changed();
    }

    /// <summary>Where the text is cut off: outlines and tails may stand out of the label on the sides to which it never scrolls.</summary>
    private RectF Room(Label label)
    {
        RectF rect = label.Rect;
        const float Free = 1000;
        return IsMultiLine ? new(rect.X - Free, rect.Y, rect.Width + 2 * Free, rect.Height) : new(rect.X, rect.Y - Free, rect.Width, rect.Height + 2 * Free);
    }

    private void Underline(Label label, int from, int to, float thickness)
    {
        if (to > from)
        {
            Lines(label, from, to, (x, y, width) => _over!.Add(new(x, y - thickness, width - 1, thickness)));
        }
    }

    /// <summary>As high as the line with its share of the space between lines.</summary>
    private static RectF LineRect(Label label, float x, float foot, float width) =>
        new(x, foot - label.Spacing.Y / 2, width, label.LineHeight);

    /// <summary>Each line between two places of the text; inner ones go to the label's edge.</summary>
    private void Lines(Label label, int from, int to, Action<float, float, float> draw)
    {
        RectF room = label.Rect;
        Vector2 start = label.CaretAt(from) + _shift, end = label.CaretAt(to) + _shift;
        float x = start.X;
        for (float y = start.Y; y > end.Y + 1; y -= label.LineHeight)
        {
            draw(x, y, room.Right - x);
            x = room.X;
        }
        draw(x, end.Y, end.X - x);
    }

    /// <summary>The field and the caret's distance from its left edge in pixels: the input method puts its candidates there.</summary>
    private (RectF Field, float Cursor) PlaceOnScreen()
    {
        if (!Label.Live() || EventCamera.Find(Label.Node.Layer)?.Camera is not { } camera)
        {
            return default;
        }
        Vector3[] corners = Label.Corners;
        Vector3 low = camera.WorldToScreen(corners[0]), high = camera.WorldToScreen(corners[2]);
        Vector2 caret = Label.CaretAt(_shownCaret) + _shift;
        Vector3 foot = camera.WorldToScreen(Vector3.Transform(new Vector3(caret, 0), Label.Node.LocalToWorld));
        const float Free = 8; // units above and below the line stay free for what is drawn under it
        float unit = (high.Y - low.Y) / Math.Max(Label.Height, 1);
        return (new(low.X, foot.Y - Free * unit, high.X - low.X, (Label.FontSize + 2 * Free) * unit), foot.X - low.X);
    }
}
