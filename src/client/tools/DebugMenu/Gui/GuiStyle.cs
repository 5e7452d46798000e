namespace debugTools;

/// <summary>How one kind of control of the debug menus looks.</summary>
public sealed class GuiStyle(string name)
{
    public int fontSize = 16;
    public bool wordWrap = true;
    public Pivot alignment = Pivot.TopLeft;
    public GuiOffset padding = new(4, 4, 4, 4), margin = new(4, 4, 4, 4);

    public Font? font;
    public Colour normal = Tones.OnInk.Main;

    public string Name => name;

    public GuiStyle Copy() => (GuiStyle)MemberwiseClone();
}
