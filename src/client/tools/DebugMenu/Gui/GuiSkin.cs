namespace debugTools;

/// <summary>One style for each kind of control. Skins may share styles.</summary>
public sealed class GuiSkin
{
    private static readonly string[] s_names =
    [
        "label", "box", "button", "textfield", "textarea", "toggle",
        "verticalslider", "verticalsliderthumb", "verticalscrollbar", "verticalscrollbardownbutton", "verticalscrollbarupbutton", "verticalscrollbarthumb",
        "window", "horizontalslider", "horizontalsliderthumb", "horizontalscrollbar", "horizontalscrollbarrightbutton", "horizontalscrollbarleftbutton",
        "horizontalscrollbarthumb", "scrollview",
    ];

    private readonly GuiStyle[] _styles = [.. s_names.Select(static name => new GuiStyle(name))];

    public GuiStyle label => _styles[0];

    public GuiStyle button => _styles[2];

    public GuiStyle window => _styles[12];

    public IReadOnlyList<GuiStyle> Styles => _styles;

    public GuiStyle? Find(string name) => Array.Find(_styles, style => style.Name == name);

    /// <summary>Puts a style into the place of the one with its name.</summary>
    /// <returns>False when there is no such place.</returns>
    public bool Set(GuiStyle style)
    {
        int place = Array.IndexOf(s_names, style.Name);
        if (place >= 0)
        {
            _styles[place] = style;
        }
        return place >= 0;
    }
}
