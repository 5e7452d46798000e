namespace yxMobile;

/// <summary>Keeps a label's text broken as Japanese wants it: no line begins with a closing sign or a small kana.</summary>
public class ZQUIWrapText : Behaviour
{
    private Label? m_messageLabel;
    private string m_messageText = "";

    /// <summary>The text is not yet known to be right for the label, whose size may settle a frame late.</summary>
    private bool m_updateWrapText;

    /// <summary>Frames in which it has to stay the same.</summary>
    private int m_updateWrapTextCnt;

    public void SetMessage(string text)
    {
        m_messageText = text;
        m_updateWrapText = true;
        if (m_messageLabel.Live())
        {
            m_messageLabel.Text = text;
        }
    }

    protected override void Created() => m_messageLabel ??= Node.Get<Label>();

    protected override void Started()
    {
        m_updateWrapText = true;
        m_messageText = m_messageLabel.Live() ? m_messageLabel.Text : m_messageText;
    }

    protected override void Frame()
    {
        if (!m_updateWrapText || !m_messageLabel.Live())
        {
            return;
        }
        string wrapped = ZQUITools.ConvertWrapText(m_messageLabel, m_messageText);
        if (m_messageLabel.Text != wrapped)
        {
            m_messageLabel.Text = wrapped;
            m_updateWrapTextCnt = 2;
        }
        else
        {
            m_updateWrapTextCnt = Math.Max(m_updateWrapTextCnt - 1, 0);
            m_updateWrapText = m_updateWrapTextCnt > 0;
        }
    }
}
