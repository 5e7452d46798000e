namespace yxMobile;

/// <summary>The buttons that draw, and the page that scrolls.</summary>
public abstract partial class DressUpGachaBaseControl
{
    /// <summary>Each carries a GachaPlayButton: for the only draw, for one and for many of a pair, for gacha points, and for the lottery.</summary>
    public Node? m_playButton, m_playOneButton, m_playBulkButton, m_playGachaPointButton, m_playLotteryButton;

    /// <summary>The page's content.</summary>
    public ScrollColumn? m_scrollWidget;

    public void SetSilverStarNum(int num, int canBonusExchange) => NotBuilt.Yet();

    public void SetDisableSliverStar() => NotBuilt.Yet();

    public void SetEnableCollection() => NotBuilt.Yet();

    public void SetDisableCollection() => NotBuilt.Yet();

    public void ResizeScrollWidget() => NotBuilt.Yet();

    public void SetupPlayButton(PlayButtonFocusSetType focusType, bool enableFree, bool enableSecondHalf, bool enableBulk, bool enableGachaPoint,
        bool useLottery) => NotBuilt.Yet();

    /// <param name="checkPlayMode">Only one that draws without further choice.</param>
    public bool CheckEnablePlayButton(Node? button, bool checkPlayMode) => NotBuilt.Yet<bool>();

    /// <summary>The player may do everything again.</summary>
    public void FinishedGachaTutorial() => NotBuilt.Yet();
}
