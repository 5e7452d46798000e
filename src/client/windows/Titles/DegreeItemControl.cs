namespace yxMobile;

/// <summary>One part that a title can have. Keys that come to it try it on.</summary>
public sealed class DegreeItemControl : Behaviour
{
    private const int TagWidth = 14, TagHeight = 30;

    private readonly Label m_itemLabel;
    private readonly Node m_newMarkObj;
    private readonly Sprite m_uiSprite;

    /// <summary>-1 until the row is set.</summary>
    private int m_tagNo = -1, m_itemListNo = -1;

    internal DegreeItemControl(Flow row)
    {
        m_uiSprite = row.Icon("Tag").Wide(TagWidth).High(TagHeight);
        m_itemLabel = row.Text("Label").Grow();
        m_newMarkObj = row.Badge("NewMark", Texts.FOOTER_NEW, Tones.Danger).Node.Parent!;
    }

    public required DegreeClickItemListener m_listener { get; init; }

    /// <param name="isEnabled">The title stays short enough with it.</param>
    public void setItem(int tagNo, int itemListNo, string text, bool isEnabled, bool newFlag)
    {
        (m_tagNo, m_itemListNo) = (tagNo, itemListNo);
        m_itemLabel.Toned(isEnabled ? Tone.Main : Tone.Disabled).Text = text;
        m_uiSprite.SpriteName = $"DEGREE_BASE_0{tagNo}";
        m_newMarkObj.Active = newFlag;
    }

    public void OnClickButton()
    {
        if (m_tagNo >= 0 && m_itemListNo >= 0)
        {
            m_listener.OnClickItem(m_tagNo, m_itemListNo, m_itemLabel.Text);
        }
    }

    public void OnFocusNavigate(bool isFocus)
    {
        if (isFocus)
        {
            OnClickButton();
        }
    }
}
