namespace yxMobile;

/// <summary>One line of the log of chat and system.</summary>
public sealed class LogData
{
    public int m_index;

    /// <summary>Within a line that was broken.</summary>
    public int m_subIndex;

    /// <summary>As it is shown.</summary>
    public string m_text = "";

    /// <summary>0xAARRGGBB.</summary>
    public int m_color;

    public string? m_message;
    public string? m_name, m_nameId, m_toName, m_toNameId;
    public int m_talksCharacterId, m_toCharacterId;
    public DateTime m_timestamp;
    public string? m_timeText;
    public int m_msgType, m_msgCat;
    public string? m_platformViewId;
    public int m_zoneId;
}
