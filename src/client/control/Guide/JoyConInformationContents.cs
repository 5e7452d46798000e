namespace yxMobile;

/// <summary>One line of a controller guide.</summary>
/// <param name="textId">Number of the text.</param>
public sealed partial class JoyConInformationContents(NICON_TYPE icon, int textId)
{
    public int m_textId = textId;
    public NICON_TYPE m_icon = icon;
}
