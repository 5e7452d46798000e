namespace yxMobile;

/// <summary>Fills a label from the text table, once, as soon as there is one.</summary>
public sealed class ZQUILocaleText : Behaviour
{
    public Platform m_platform;

    /// <summary>Null for the label of its own node.</summary>
    public Label? m_target;

    public string m_messageId = "";

    /// <summary>Broken by the Japanese rules.</summary>
    public bool m_wrapText;

    /// <summary>Narrow kana become wide ones.</summary>
    public bool m_convertZenkaku;

    public bool m_trimText;

    /// <summary>Names of buttons become those of the connected pad.</summary>
    public bool m_replaceGPadKeyword;

    private string m_defMessage = "";

    public static bool isEnablePlatform(Platform platform) => platform is Platform.All or Platform.Smartphone or Platform.Android;

    public void SetLabel()
    {
        bool isMeant = isEnablePlatform(m_platform);
        if (isMeant && !ZQUITools.IsEnableLocaleMessage())
        {
            return; // the table is still on its way
        }
        if (isMeant && m_messageId.Length > 0 && m_target.Live())
        {
            string text = ZQUITools.GetLocaleMessage(m_messageId, m_defMessage, m_convertZenkaku, m_replaceGPadKeyword);
            text = m_trimText ? text.Trim() : text;
            if (m_wrapText)
            {
                m_target.Node.GetOrAdd<ZQUIWrapText>().SetMessage(text);
            }
            else
            {
                m_target.Text = text;
            }
        }
        Enabled = false;
    }

    protected override void Created() => m_target ??= Node.Get<Label>();

    protected override void Started()
    {
        m_defMessage = m_target.Live() ? m_target.Text : "";
        if (!m_wrapText)
        {
            SetLabel();
        }
    }

    protected override void Frame() => SetLabel();

    /// <summary>For which machines a text is meant. Others keep what their template says.</summary>
    public enum Platform
    {
        All = 0,
        Smartphone = 1,
        Console = 2,
        PC = 3,
        NotSmartphone = 4,
        Android = 11,
        iOS = 12,
        Windows = 13,
        Switch = 14,
        PS4 = 15,
        WebGL = 16,
    }
}
