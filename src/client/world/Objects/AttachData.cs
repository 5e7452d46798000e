namespace yxMobile;

/// <summary>A part that a character wears or holds.</summary>
public sealed class AttachData
{
    /// <summary>Where.</summary>
    public int m_attachId;
    public int m_modelId, m_headFlag, m_texId, m_weaponType, m_equipType;

    /// <summary>Something that a player has made; empty for the game's own.</summary>
    public string m_ugcResourceName = "";
}
