namespace yxMobile;

/// <summary>Gives a label the size that its language needs, once each time it is enabled.</summary>
[Spare]
public sealed class ZQUILocaleFontSize : Behaviour
{
    /// <summary>For languages that are not in the list; 0 for the size that the label has at the start.</summary>
    public int m_defaultFontSize;

    public LocaleData[] m_localeList = [];

    private Label? m_uiLabel;

    public Label? uiLabel => m_uiLabel.Live() ? m_uiLabel : m_uiLabel = Node.Get<Label>();

    public void SetLocaleFontSize()
    {
        if (uiLabel is not { } label || m_localeList.Length == 0)
        {
            return;
        }
        int size = Array.Find(m_localeList, static l => l.locale == ZQUITools.getLocaleString())?.fontSize ?? m_defaultFontSize;
        if (size > 0)
        {
            label.FontSize = size;
        }
    }

    protected override void Started()
    {
        if (m_defaultFontSize <= 0 && uiLabel is { } label)
        {
            m_defaultFontSize = label.FontSize;
        }
        Frame();
    }

    protected override void Frame()
    {
        SetLocaleFontSize();
        Enabled = false;
    }

    public sealed record LocaleData(string locale, int fontSize);
}
