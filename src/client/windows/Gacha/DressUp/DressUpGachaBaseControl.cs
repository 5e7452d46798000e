namespace yxMobile;

/// <summary>A page of the window of draws. <see cref="DressUpGachaControl"/> fills it each time it is shown.</summary>
public abstract partial class DressUpGachaBaseControl(DressUpGachaControl window) : BaseFrameBehaviour
{
    private bool m_started;

    public enum PlayButtonFocusSetType
    {
        None, Focus
    }

    /// <summary>The window, which hears from its pages.</summary>
    public DressUpGachaControl m_duCtrl { get; } = window;

    /// <summary>The column about the gacha. Pages without one are never asked to show anything in it.</summary>
    public GachaPageParts? Parts { get; private protected init; }

    public GachaCollectionControl? m_collectionControl { get; private protected init; }

    public GachaCollectionControl? CollectionControl => m_collectionControl;

    /// <summary>While it is not NONE, the player can only do what the guide asks for.</summary>
    public DressUpGachaControl.TutorialMode tutorialMode
    {
        get => m_duCtrl.GetTutorialMode();
        set => m_duCtrl.SetTutorialMode(value);
    }

    protected bool IsGuided => tutorialMode != DressUpGachaControl.TutorialMode.NONE;

    /// <summary>No pop-up lies over the page.</summary>
    public override bool CheckFocus() => m_duCtrl.CheckFocus();

    public void SetGachaTitle(string text) => Parts!.m_gachaTitleLabel.Text = text;

    public void SetExpireText(string text) => Show(Parts!.m_expireLabel, text);

    public void SetDisableExpire() => Parts!.m_expireLabel.SetShown(false);

    public void SetGiftText(string text) => Show(Parts!.m_giftTextLabel, text);

    public void SetDisableGift() => Parts!.m_giftTextLabel.SetShown(false);

    public void SetPoint(string text)
    {
        Parts!.m_pointLabel.Text = text;
        Parts.Points.SetShown(true);
        Parts.m_pointGetButton.IsEnabled = !IsGuided;
    }

    public void SetDisablePoint() => Parts!.Points.SetShown(false);

    public void SetGachaPoint(string text)
    {
        Parts!.m_gachaPoint.SetShown(true);
        Parts.m_gachaPointLabel.Text = text;
    }

    public void SetDisableGachaPoint() => Parts!.m_gachaPoint.SetShown(false);

    /// <summary>Only where they are shown.</summary>
    public void UpdateGachaPoint(string text)
    {
        if (Parts is { m_gachaPoint.Node.ActiveInScene: true } parts)
        {
            parts.m_gachaPointLabel.Text = text;
        }
    }

    public void SetCollectionText(string text) => Show(Parts!.m_collectionLabel, text);

    public void SetEnableDownArrow()
    {
        Parts!.m_pageDownArrow.SetShown(true);
        Parts.m_pageDownArrow.IsEnabled = !IsGuided;
    }

    public void SetDisableDownArrow() => Parts!.m_pageDownArrow.SetShown(false);

    public void SetEnableProbabilityButton() => Parts!.m_probabilityButton.SetShown(true);

    public void SetDisableProbabilityButton() => Parts!.m_probabilityButton.SetShown(false);

    public void SetSilverStarNum(int num, int canBonusExchange)
    {
        Parts!.m_silverStarControl.SetShown(true);
        Parts.m_silverStarControl.SetStarNum(num, canBonusExchange);
    }

    public void SetDisableSliverStar() => Parts!.m_silverStarControl.SetShown(false);

    public void SetEnableCollection() => m_collectionControl?.SetShown(true);

    public void SetDisableCollection()
    {
        Parts!.m_collectionLabel.SetShown(false);
        m_collectionControl?.SetShown(false);
    }

    /// <summary>The page has come into sight: here it asks the window to fill it.</summary>
    protected abstract void Entered();

    protected override void TurnedOn()
    {
        if (m_started)
        {
            Entered();
        }
    }

    protected override void Started()
    {
        m_started = true;
        Entered();
    }

    private static void Show(Label label, string text)
    {
        label.SetShown(true);
        label.Text = text;
    }
}
