/*
 * Changes the text, colour, size and picture of labels and sprites, and does nothing when the
 * target is missing or no longer live. The overloads that take a node look up its component and
 * hand on null when the node is not live, so the check on the component settles both cases. The
 * colour setters for labels and sprites meet in SetColour, which works on the widget they share.
 */
namespace yxMobile;

/// <summary>Changes of labels and sprites that may be missing.</summary>
public static partial class ZQUITools
{
    [Spare]
    public static void SetLabel(Node? obj, string text) => SetLabel(obj.Live() ? obj.Get<Label>() : null, text);

    public static void SetLabel(Label? label, string text)
    {
        if (label.Live())
        {
            label.Text = text;
        }
    }

    [Spare]
    public static void SetLabelEnableColor(Label? label, bool enabled, Colour normalColor, Colour disableColor) =>
        SetLabelColor(label, enabled ? normalColor : disableColor);

    [Spare]
    public static void SetLabelColor(Label? label, Colour colour) => SetColour(label, colour);

    /// <summary>Of its outline or shadow.</summary>
    [Spare]
    public static void SetLabelEffectColor(Label? label, Colour colour)
    {
        if (label.Live())
        {
            label.EffectColour = colour;
        }
    }

    [Spare]
    public static void SetLabelFontSize(Label? label, int size)
    {
        if (label.Live())
        {
            label.FontSize = size;
        }
    }

    [Spare]
    public static void SetSpriteName(Node? obj, string spriteName) => SetSpriteName(obj.Live() ? obj.Get<Sprite>() : null, spriteName);

    public static void SetSpriteName(Sprite? sprite, string spriteName)
    {
        if (sprite.Live())
        {
            sprite.SpriteName = spriteName;
        }
    }

    [Spare]
    public static void SetSpriteEnableColor(Sprite? sprite, bool enabled, Colour normalColor, Colour disableColor) =>
        SetSpriteColor(sprite, enabled ? normalColor : disableColor);

    public static void SetSpriteColor(Widget? sprite, Colour colour) => SetColour(sprite, colour);

    [Spare]
    public static void SetSpriteAlpha(Sprite? sprite, float alpha)
    {
        if (sprite.Live())
        {
            sprite.Alpha = alpha;
        }
    }

    /// <summary>An empty name leaves the picture alone.</summary>
    /// <param name="withSetObjActive">The node is active only with a name.</param>
    public static void SetSpriteNameSafe(Sprite? sprite, string? spriteName, bool withSetObjActive)
    {
        if (!sprite.Live())
        {
            return;
        }
        // Null counts as empty here, which is why the name can be used without a check below.
        bool named = !string.IsNullOrEmpty(spriteName);
        if (named)
        {
            sprite.SpriteName = spriteName!;
        }
        // Switching the node off also hides what lies below it. The sprite keeps its last picture
        // meanwhile, and the next call with a name and this flag brings the node back.
        if (withSetObjActive)
        {
            sprite.Node.Active = named;
        }
    }

    /// <summary>Shown only with a name.</summary>
    public static void SetSpriteNameWithEnabled(Sprite? sprite, string? spriteName)
    {
        if (sprite.Live())
        {
            // Passes false so that the node stays active: without a name the sprite alone is
            // disabled, and children of the node go on showing.
            SetSpriteNameSafe(sprite, spriteName, false);
            sprite.Enabled = !string.IsNullOrEmpty(spriteName);
        }
    }

    private static void SetColour(Widget? widget, Colour colour)
    {
        if (widget.Live())
        {
            widget.Colour = colour;
        }
    }
}
