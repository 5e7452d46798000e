using System.Collections;

namespace yxMobile;

/// <summary>The buttons that draw, and the page that scrolls.</summary>
public abstract partial class DressUpGachaBaseControl
{
    /// <summary>Each carries a <see cref="GachaPlayButton"/>: for the only draw, for one and for many of a pair, for gacha points, and for the lottery.</summary>
    public Node? m_playButton, m_playOneButton, m_playBulkButton, m_playGachaPointButton, m_playLotteryButton;

    /// <summary>The page's content.</summary>
    public ScrollColumn? m_scrollWidget;
    public GachaPageScrollTweenControl? m_pageScrollTweenControl;
    public GachaSilverStarControl? m_silverStarControl;
    public GachaCollectionControl? m_collectionControl;

    public GachaCollectionControl? CollectionControl => m_collectionControl;

    public void SetSilverStarNum(int num, int canBonusExchange)
    {
        m_silverStarControl?.SetShown(true);
        m_silverStarControl?.SetStarNum(num, canBonusExchange);
    }

    public void SetDisableSliverStar() => m_silverStarControl?.SetShown(false);

    public void SetEnableCollection() => m_collectionControl?.SetShown(true);

    public void SetDisableCollection()
    {
        m_collectionLabel?.SetShown(false);
        m_collectionControl?.SetShown(false);
    }

    /// <summary>After the page has been filled.</summary>
    public void ResizeScrollWidget()
    {
        if (m_scrollWidget is not { } page)
        {
            return;
        }
        page.ToTop();
        m_pageScrollTweenControl?.SetPageSize(page.View.Panel.BaseClip.W, page.Content.Widget.Height);
        page.View.Enabled = !IsGuided;
    }

    /// <summary>Shows the lottery's button, or the pair for one and for many, or the only one.</summary>
    public void SetupPlayButton(PlayButtonFocusSetType focusType, bool enableFree, bool enableSecondHalf, bool enableBulk, bool enableGachaPoint,
        bool useLottery)
    {
        bool isPair = !useLottery && enableBulk && !enableFree && !enableSecondHalf;
        ShowPlay(m_playLotteryButton, useLottery);
        ShowPlay(m_playOneButton, isPair);
        ShowPlay(m_playBulkButton, isPair);
        ShowPlay(m_playButton, !useLottery && !isPair);
        ShowPlay(m_playGachaPointButton, !useLottery && enableGachaPoint);
        if (focusType == PlayButtonFocusSetType.Focus)
        {
            Run(FocusSoon(useLottery ? m_playLotteryButton : isPair ? m_playOneButton : m_playButton));
        }
    }

    /// <param name="checkPlayMode">Only one that draws without further choice.</param>
    public bool CheckEnablePlayButton(Node? button, bool checkPlayMode) =>
        button is { Active: true } && (!checkPlayMode || button.Get<GachaPlayButton>()?.isEnablePlayMode == true);

    /// <summary>The player may do everything again.</summary>
    public void FinishedGachaTutorial()
    {
        m_scrollWidget?.View.Enabled = true;
        m_pointGetButton?.IsEnabled = true;
        m_pageDownArrow?.IsEnabled = true;
    }

    /// <summary>A page that is just being shown takes no focus yet.</summary>
    private IEnumerator FocusSoon(Node? button)
    {
        yield return null;
        if (CheckFocus())
        {
            ZQUIKeyNavigation.SetFocus(button);
        }
    }

    private static void ShowPlay(Node? button, bool shown) => button?.Get<GachaPlayButton>()?.SetShown(shown);
}
