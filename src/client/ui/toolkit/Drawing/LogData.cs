namespace yxMobile;

/// <summary>One line of the log of chat and system.</summary>
public sealed class LogData
{
    public int m_index;

    /// <summary>As it is shown.</summary>
    public string m_text = "";

    /// <summary>0xAARRGGBB.</summary>
    public int m_color;

    public string? m_message;
    public string? m_name, m_nameId;

    public int m_talksCharacterId;
    public DateTime m_timestamp;
    public int m_msgType, m_msgCat;
    public int m_zoneId;
}
