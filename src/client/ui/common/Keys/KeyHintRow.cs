namespace yxMobile;

/// <summary>Says what the keys do, with the signs of the device in use. It follows when a pad comes or goes, or the keyboard changes its layout.</summary>
public sealed class KeyHintRow : Behaviour
{
    private (string Device, int Signs)? _shown;

    /// <summary>From left to right. A key without a text shares the next one's; keys that the device lacks are left out.</summary>
    public required (DisplayKeyCode Key, string Text)[] Hints { get; init; }

    /// <summary>In a window the row begins at its node. Over the world it ends there.</summary>
    public bool InWindow { get; init; }

    protected override void Frame()
    {
        (string, int) now = (KeyGlyphs.Of(DisplayKeyCode.KEY_SELECT), RawInput.SignChanges);
        if (now == _shown)
        {
            return;
        }
        _shown = now;
        Scene.DestroyNow(Node.Child("Row"));
        Node row = Node.Add("Row");
        float x = 0;
        foreach ((DisplayKeyCode key, string text) in Hints)
        {
            if (KeyGlyphs.Of(key) is { Length: > 0 } glyph)
            {
                x += row.KeyHint($"{key}", glyph, text, x, 0, overWorld: !InWindow) + (text.Length > 0 ? Sizes.Wide : Sizes.Hair);
            }
        }
        if (InWindow)
        {
            Node.Get<Widget>()?.Width = (int)x - Sizes.Wide; // in a flow
        }
        row.LocalPosition = new(InWindow ? 0 : Sizes.Wide - x, 0, 0);
    }
}
