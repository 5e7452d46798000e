namespace yxMobile;

/// <summary>A part that a character wears or holds. Two parts are equal when all their values are.</summary>
public sealed record AttachData
{
    private const int NoPoint = -1;

    /// <summary>The attach point.</summary>
    public int m_attachId;
    public int m_modelId, m_headFlag, m_texId, m_weaponType, m_equipType;

    /// <summary>Something that a player has made; empty for the game's own.</summary>
    public string m_ugcResourceName = "";

    [Spare]
    public void clear()
    {
        m_attachId = NoPoint;
        m_weaponType = m_equipType = ORVPlayerCharacter.AttachItem.NoType;
        m_modelId = m_headFlag = m_texId = 0;
        m_ugcResourceName = "";
    }
}
