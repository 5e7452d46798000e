/*
 * Puts one of two pairs of atlas and name on a sprite, for state 0 or 1. ChangeState checks the
 * pair first and leaves the sprite as it is when the pair is incomplete.
 */
namespace yxMobile;

/// <summary>Two pictures for one sprite.</summary>
[Spare]
public sealed class ZQUISwitchSpriteName : Behaviour
{
    /// <summary>Null for the sprite of its own node.</summary>
    public Sprite? m_target;

    public int m_state;
    public Atlas? m_atlas0, m_atlas1;
    public string m_spriteName0 = "", m_spriteName1 = "";

    /// <summary>
    /// Once the stored sprite is no longer live, the own node is searched again and the result
    /// kept.
    /// </summary>
    public Sprite? sprite => m_target.Live() ? m_target : m_target = Node.Get<Sprite>();

    public static bool IsDataValid(Atlas? atlas, string name) => atlas.Live() && name.Length > 0;

    public bool IsValid(int state) => IsDataValid(GetAtlas(state), GetSpriteName(state) ?? "");

    public Texture? GetTexture(int state) => GetAtlas(state)?.Texture;

    public Atlas? GetAtlas(int state) => state switch { 0 => m_atlas0, 1 => m_atlas1, _ => null };

    public string? GetSpriteName(int state) => state switch { 0 => m_spriteName0, 1 => m_spriteName1, _ => null };

    public void ChangeState(int state)
    {
        // Stored even when nothing can be shown, as for state 2, which has no atlas.
        m_state = state;
        if (IsValid(state) && sprite is { } shown)
        {
            (shown.Atlas, shown.SpriteName) = (GetAtlas(state), GetSpriteName(state)!);
            Enabled = false;
        }
    }
}
