using System.Collections;

namespace yxMobile;

/// <summary>The buttons that draw, and the column that scrolls.</summary>
public abstract partial class DressUpGachaBaseControl
{
    /// <summary>After the page has been filled.</summary>
    public void ResizeScrollWidget()
    {
        ScrollColumn column = Parts!.m_scrollWidget;
        column.ToTop();
        Parts.m_pageScrollTweenControl.SetPageSize(column.View.Panel.BaseClip.W, column.Content.Widget.Height);
        column.View.Enabled = !IsGuided;
    }

    /// <summary>Shows the lottery's button, or the pair for one and for many, or the only one.</summary>
    public void SetupPlayButton(PlayButtonFocusSetType focusType, bool enableFree, bool enableSecondHalf, bool enableBulk, bool enableGachaPoint,
        bool useLottery)
    {
        bool isPair = !useLottery && enableBulk && !enableFree && !enableSecondHalf;
        Parts!.m_playLotteryButton.IsShown = useLottery;
        Parts.m_playOneButton.IsShown = Parts.m_playBulkButton.IsShown = isPair;
        Parts.m_playButton.IsShown = !useLottery && !isPair;
        Parts.m_playGachaPointButton.IsShown = !useLottery && enableGachaPoint;
        if (focusType == PlayButtonFocusSetType.Focus)
        {
            Run(FocusSoon(useLottery ? Parts.m_playLotteryButton : isPair ? Parts.m_playOneButton : Parts.m_playButton));
        }
    }

    /// <param name="checkPlayMode">Only one that draws without further choice.</param>
    public bool CheckEnablePlayButton(GachaPlayButton button, bool checkPlayMode) => button.IsShown && (!checkPlayMode || button.isEnablePlayMode);

    /// <summary>The player may do everything again.</summary>
    public void FinishedGachaTutorial()
    {
        Parts!.m_scrollWidget.View.Enabled = true;
        Parts.m_pointGetButton.IsEnabled = Parts.m_pageDownArrow.IsEnabled = true;
    }

    /// <summary>A page that is just being shown takes no focus yet.</summary>
    private IEnumerator FocusSoon(GachaPlayButton button)
    {
        yield return null;
        if (CheckFocus())
        {
            ZQUIKeyNavigation.SetFocus(button);
        }
    }
}
