namespace debugTools;

/// <summary>A row of text.</summary>
public class DebugListMenuItem(string text)
{
    public string text { get; set; } = text;

    /// <summary>Null until the menu shows; a row that is added later keeps the menu's.</summary>
    public GuiStyle? style { get; protected set; }

    /// <summary>Whatever the owner attaches.</summary>
    public object? userData { get; set; }

    public virtual Colour fontColor
    {
        get => style?.normal ?? Colour.White;
        set
        {
            if (style is not null)
            {
                style.normal = style.hover = style.active = value;
            }
        }
    }

    public override string ToString() => text;

    public virtual void onShown(DebugListMenu menu) => style = menu.skin!.label.Copy();
}
