namespace yxMobile;

/// <summary>
/// Gives a sprite the glyph of one guide button. It does so at its start and whenever it is enabled again, and then turns itself
/// off.
/// </summary>
[Spare]
public sealed class GuideButtonSpriteSetting : Behaviour
{
    public NICON_TYPE m_iconType;

    /// <summary>Left out, it is the sprite on the same node.</summary>
    public Sprite? m_target;

    /// <summary>The sprite takes the glyph's own size.</summary>
    public bool m_originalSize;

    private bool m_started;

    protected override void Started()
    {
        m_started = true;
        SetSprite();
    }

    protected override void TurnedOn()
    {
        if (m_started)
        {
            SetSprite();
        }
    }

    private void SetSprite()
    {
        m_target ??= Node.Get<Sprite>();
        ZQUITools.SetSpriteNameSafe(m_target, JoyConInformation.GetJoyconArtSpriteName(JoyConInformation.GetDisplayKeyCode(m_iconType)),
            withSetObjActive: true);
        if (m_originalSize && m_target?.Entry is { } glyph)
        {
            (m_target.Width, m_target.Height) = (glyph.Width, glyph.Height);
        }
        Enabled = false;
    }
}
