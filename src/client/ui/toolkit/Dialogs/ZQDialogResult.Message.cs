namespace yxMobile;

public sealed partial class ZQDialogResult
{
    public Label? m_messageLabel;

    /// <summary>As it was set, before it was wrapped.</summary>
    private string m_messageText = "";

    // A label may find its size only a frame or two later; until then the text is wrapped again.
    private bool m_updateWrapText;
    private int m_updateWrapTextCnt;

    /// <summary>Null for a dialog that lays itself out.</summary>
    public DialogFrame? Window { get; init; }

    public void SetMessage(string text)
    {
        (m_messageText, m_updateWrapText) = (text, true);
        if (Window is not null)
        {
            Window.Say(text);
        }
        else
        {
            ZQUITools.SetLabel(m_messageLabel, text);
        }
    }

    /// <summary>The message ends in a row of these, one more every half second.</summary>
    public void AddWaitTextAnimation(char ch) => Node.Add(new ZQLabelTextIndicator { target = m_messageLabel, indicatorCharactor = ch });

    protected override void Started()
    {
        m_updateWrapText = true;
        if (Window is null && m_messageLabel.Live())
        {
            m_messageText = m_messageLabel.Text;
        }
    }

    protected override void Frame()
    {
        if (!m_updateWrapText || Window is not null || !m_messageLabel.Live())
        {
            return;
        }
        string wrapped = ZQUITools.ConvertWrapText(m_messageLabel, m_messageText);
        if (wrapped != m_messageLabel.Text)
        {
            (m_messageLabel.Text, m_updateWrapTextCnt) = (wrapped, 2);
        }
        else if (--m_updateWrapTextCnt <= 0)
        {
            (m_updateWrapText, m_updateWrapTextCnt) = (false, 0);
        }
    }
}
