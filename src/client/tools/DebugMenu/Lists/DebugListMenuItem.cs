namespace debugTools;

/// <summary>A row of text.</summary>
public class DebugListMenuItem(string text)
{
    public string text { get; set; } = text;

    /// <summary>Null until the menu shows; a row that is added later keeps the menu's.</summary>
    public GuiStyle? style { get; protected set; }

    public override string ToString() => text;

    public virtual void onShown(DebugListMenu menu) => style = menu.skin!.label.Copy();
}
