namespace debugTools;

/// <summary>Skins of the debug menus.</summary>
public static class DebugUtilGUI
{
    /// <param name="style_name">The styles that the new skin gets for itself; it shares the others.</param>
    public static GuiSkin copySkin(GuiSkin src, params string[] style_name)
    {
        var copy = new GuiSkin();
        foreach (string name in copy.Styles.Select(static style => style.Name).ToArray())
        {
            if (src.Find(name) is { } style && !copy.Set(style_name.Contains(name) ? style.Copy() : style))
            {
                Log.Warning($"A skin has no place for the style {name}.");
            }
        }
        return copy;
    }
}
