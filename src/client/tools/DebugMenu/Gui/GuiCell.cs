/*
 * Shows one control as a coloured ground with a label on it, and holds a click until the control
 * is shown again. The click handler only notes the text that was on the label; the next Show lays
 * everything out anew and then compares that text with the new one. Cells are handed out in the
 * order of drawing, so this comparison keeps a click from reaching another control that has taken
 * over the cell.
 */
namespace debugTools;

/// <summary>The widgets of one control. Another control may use them in the next frame.</summary>
public sealed class GuiCell
{
    private readonly Node _node;
    private readonly Box _ground;
    private readonly Label _label;
    private string _clicked = "";
    private bool _wasClicked;

    public GuiCell(Node canvas, int index)
    {
        _node = canvas.Add($"Cell{index}");
        // Each cell takes two depths: index 3 has its ground at 6 and its label at 7, so cells
        // never share a depth.
        _ground = _node.Add("Ground").Add(new Box { Depth = index * 2 });
        _ground.Pivot = Pivot.TopLeft;
        _ground.Click(() => (_wasClicked, _clicked) = (IsButton, _label!.Text));
        _label = _node.Add("Text").Label(16, index * 2 + 1);
        _label.UseCodes = false;
    }

    public bool IsButton { get; set; }

    /// <summary>
    /// A click that is still waiting is dropped too, or it could be answered when the cell comes
    /// back much later.
    /// </summary>
    public void Hide() => _node.Active = _wasClicked = false;

    /// <returns>True when this control was clicked since it was drawn last.</returns>
    public bool Show(RectF rect, string text, GuiStyle style, Colour? ground)
    {
        Vector2 screen = UiRoot.ScreenSize;
        _node.Active = true;
        // From the upper left corner with Y downwards to the centre with Y upwards: on a screen of
        // 1280 x 720 the place (100, 50) becomes (-540, 310).
        _node.LocalPosition = new(rect.X - screen.X / 2, screen.Y / 2 - rect.Y, 0);
        _ground.Node.Active = ground is not null;
        if (ground is { } colour)
        {
            _ground.Colour = colour;
            _ground.SetSize((int)rect.Width, (int)rect.Height - 1); // rows stay apart
        }

        GuiOffset free = style.padding;
        // The value 5 gives column 2 and row 1: the label is then held at the right edge, half way
        // down the free room.
        int column = (int)style.alignment % 3, row = (int)style.alignment / 3; // left to right, top to bottom
        float width = rect.Width - free.Left - free.Right, height = rect.Height - free.Top - free.Bottom;
        _label.Pivot = style.alignment;
        _label.FontSize = style.fontSize;
        _label.Font = style.font ?? GameLoop.GetDefaultFont();
        _label.Colour = style.normal;
        _label.MaxLines = style.wordWrap ? 0 : 1;
        _label.Text = text;
        _label.At(free.Left + width * column / 2, -free.Top - height * row / 2, Math.Max((int)width, 2), Math.Max((int)height, style.fontSize + 4));

        bool clicked = _wasClicked && _clicked == text;
        _wasClicked = false;
        return clicked;
    }
}
