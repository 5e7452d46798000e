namespace yxMobile;

/// <summary>One line of a controller guide: one or more buttons, and what they do.</summary>
public sealed class JoyConInformationContents
{
    /// <summary>Of a game message; 0 when the line has a literal text.</summary>
    private readonly int m_textId;

    private readonly string m_text = "";

    public JoyConInformationContents(IEnumerable<NICON_TYPE> icons, int textId)
    {
        keyCode = [.. icons.Select(JoyConInformation.GetDisplayKeyCode)];
        m_textId = textId;
    }

    public JoyConInformationContents(NICON_TYPE icon, int textId) : this([icon], textId)
    {
    }

    public JoyConInformationContents(NICON_TYPE icon, string text) : this([icon], 0) => m_text = text;

    public List<DisplayKeyCode> keyCode { get; }

    public string text => m_textId != 0 ? Util.getGameMessage(m_textId) : m_text;
}
