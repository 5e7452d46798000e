namespace debugTools;

/// <summary>A row that can be clicked, with a value at its end.</summary>
/// <param name="max_value">1 for a switch, 0 for a row that leads on.</param>
public class DebugListMenuItemButton(string text, int max_value = 0, int value = 0) : DebugListMenuItem(text)
{
    public int value { get; set; } = value;

    public int maxValue { get; set; } = max_value;

    /// <summary>Of the value.</summary>
    public GuiStyle? labelStyle { get; private set; }

    public virtual string getValueText() => maxValue switch
    {
        1 when value >= 0 => value % 2 == 0 ? "[off]" : "[on]",
        0 => " >",
        _ => $"[{value}]",
    };

    public override void onShown(DebugListMenu menu)
    {
        style = menu.skin!.button.Copy();
        style.alignment = Pivot.Left;
        labelStyle = menu.skin.label.Copy();
        labelStyle.alignment = Pivot.Right;
    }
}
