namespace yxMobile;

/// <summary>A page of the window of draws. <see cref="DressUpGachaControl"/> fills the parts that the page has; the others are skipped.</summary>
public abstract partial class DressUpGachaBaseControl : BaseFrameBehaviour
{
    /// <summary>The window, and its node, which hears from the pages.</summary>
    public DressUpGachaControl? m_duCtrl;
    public Node? m_owner;

    public Label? m_gachaTitleLabel, m_expireLabel, m_giftTextLabel, m_pointLabel, m_gachaPointLabel, m_collectionLabel;

    /// <summary>Buys points, explains the chances, and turns the page down.</summary>
    public Button? m_pointGetButton, m_probabilityButton, m_pageDownArrow;

    /// <summary>Holds the gacha points.</summary>
    public Node? m_gachaPoint;

    public enum PlayButtonFocusSetType
    {
        None, Focus
    }

    /// <summary>While it is not NONE, the player can only do what the guide asks for.</summary>
    public DressUpGachaControl.TutorialMode tutorialMode
    {
        get => m_duCtrl?.GetTutorialMode() ?? DressUpGachaControl.TutorialMode.NONE;
        set => m_duCtrl?.SetTutorialMode(value);
    }

    protected bool IsGuided => tutorialMode != DressUpGachaControl.TutorialMode.NONE;

    /// <summary>No pop-up lies over the page.</summary>
    public override bool CheckFocus() => m_duCtrl?.CheckFocus() == true;

    public void SetGachaTitle(string text) => m_gachaTitleLabel?.Text = text;

    public void SetExpireText(string text) => Show(m_expireLabel, text);

    public void SetDisableExpire() => m_expireLabel?.SetShown(false);

    public void SetGiftText(string text) => Show(m_giftTextLabel, text);

    public void SetDisableGift() => m_giftTextLabel?.SetShown(false);

    public void SetPoint(string text)
    {
        Show(m_pointLabel, text);
        m_pointGetButton?.SetShown(true);
        m_pointGetButton?.IsEnabled = !IsGuided;
    }

    public void SetDisablePoint()
    {
        m_pointLabel?.SetShown(false);
        m_pointGetButton?.SetShown(false);
    }

    public void SetGachaPoint(string text)
    {
        ZQUITools.SetObjActive(m_gachaPoint, true);
        Show(m_gachaPointLabel, text);
    }

    public void SetDisableGachaPoint() => ZQUITools.SetObjActive(m_gachaPoint, false);

    /// <summary>Only where they are shown.</summary>
    public void UpdateGachaPoint(string text)
    {
        if (m_gachaPoint is { ActiveInScene: true } && m_gachaPointLabel is { IsOn: true } label)
        {
            label.Text = text;
        }
    }

    public void SetCollectionText(string text) => Show(m_collectionLabel, text);

    public void SetEnableDownArrow()
    {
        m_pageDownArrow?.SetShown(true);
        m_pageDownArrow?.IsEnabled = !IsGuided;
    }

    public void SetDisableDownArrow() => m_pageDownArrow?.SetShown(false);

    public void SetEnableProbabilityButton() => m_probabilityButton?.SetShown(true);

    public void SetDisableProbabilityButton() => m_probabilityButton?.SetShown(false);

    private static void Show(Label? label, string text)
    {
        label?.SetShown(true);
        label?.Text = text;
    }
}
