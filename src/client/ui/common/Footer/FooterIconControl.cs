using System.Globalization;

namespace yxMobile;

/// <summary>One icon of the footer: a picture, a caption and at most one badge.</summary>
public sealed class FooterIconControl : Behaviour
{
    /// <summary>Seconds for which an alert stays.</summary>
    private const float AlertTime = 10;

    /// <summary>What the listener is told; -1 for an icon that takes no taps.</summary>
    public int m_index = -1;

    public Button? m_button;
    public Sprite? m_iconSprite;
    public Label? m_iconLabel;
    public Node? m_badges, m_badgeNew, m_badgeAlert, m_badgeEvent, m_badgeFever, m_badgeUpdate;

    /// <summary>For numbers of one digit, and for longer ones.</summary>
    public Label? m_badgeNumber1Label, m_badgeNumber2Label;

    private float m_animTimer = -1;

    public FooterIconClickListener? listener { get; set; }

    /// <param name="spacingX">Between the letters of the caption.</param>
    public void setItem(string spriteName, string label, int spacingX)
    {
        ZQUITools.SetSpriteName(m_iconSprite, spriteName);
        ZQUITools.SetLabel(m_iconLabel, label);
        if (m_iconLabel.Live())
        {
            m_iconLabel.Spacing = m_iconLabel.Spacing with { X = spacingX };
        }
    }

    /// <summary>An icon that is off shows no badge.</summary>
    [Spare]
    public void setEnable(bool enable)
    {
        if (m_button.Live())
        {
            m_button.IsEnabled = enable;
        }
        ZQUITools.SetObjActive(m_badges, enable);
    }

    public void setDisp(bool flag) => ZQUITools.SetObjActive(Node, flag);

    public void setBadgeHidden()
    {
        foreach (Node? badge in (ReadOnlySpan<Node?>)[m_badgeNew, m_badgeAlert, m_badgeEvent, m_badgeFever, m_badgeUpdate])
        {
            ZQUITools.SetObjActive(badge, false);
        }
        setBadgeNumber(0);
    }

    public void setBadgeNew(bool flag) => Show(m_badgeNew, flag);

    /// <summary>It goes by itself after a while.</summary>
    public void setBadgeAlert(bool flag)
    {
        if (Show(m_badgeAlert, flag) && flag)
        {
            m_animTimer = 0;
        }
    }

    public void setBadgeEvent(bool flag) => Show(m_badgeEvent, flag);

    public void setBadgeFever(bool flag) => Show(m_badgeFever, flag);

    public void setBadgeUpdate(bool flag) => Show(m_badgeUpdate, flag);

    /// <summary>Below 1 there is none. The other badges stay as they are.</summary>
    public void setBadgeNumber(int num)
    {
        string text = num.ToString(CultureInfo.InvariantCulture);
        ZQUITools.SetLabel(m_badgeNumber1Label, text);
        ZQUITools.SetLabel(m_badgeNumber2Label, text);
        ZQUITools.SetObjActive(m_badgeNumber1Label, num is >= 1 and < 10);
        ZQUITools.SetObjActive(m_badgeNumber2Label, num >= 10);
    }

    public void OnClick()
    {
        if (m_index != -1)
        {
            listener?.OnClickIcon(m_index);
        }
    }

    protected override void Frame()
    {
        if (m_animTimer >= 0 && m_badgeAlert is { Active: true } && (m_animTimer += FrameTime.Delta) > AlertTime)
        {
            m_animTimer = -1;
            m_badgeAlert.Active = false;
        }
    }

    /// <returns>False when nothing changed.</returns>
    private bool Show(Node? badge, bool flag)
    {
        if (!badge.Live() || badge.Active == flag)
        {
            return false;
        }
        setBadgeHidden();
        badge.Active = flag;
        return true;
    }
}
