namespace yxMobile;

/// <summary>The window of draws for items: it shows one page for each of its modes, and follows the draws.</summary>
public sealed partial class DressUpGachaControl : BaseFrameBehaviour
{
    private TutorialMode m_tutorialMode;

    public enum Mode
    {
        LOADING, TOP, LINEUP, PLAY_REQUEST_WAIT, PLAY_RESULT_PRODUCTION, PLAY_RESULT, BONUS_REQUEST_WAIT, BONUS_RESULT, OTHER_GACHA_LIST, ERROR, END, EXIT
    }

    public enum TutorialMode
    {
        NONE = 0, START = 10, MESSAGE1 = 20, MESSAGE2 = 30, MESSAGE3 = 40
    }

    /// <summary>Entries of the menu at the side.</summary>
    public enum MenuCategory
    {
        None, NewDressUpGacha, GachaList, SpecialGacha, RareLotteryGacha, LotteryGacha, SpecialShop, FernhoShop, GlimMarkExchange
    }

    public TutorialMode GetTutorialMode() => m_tutorialMode;

    public void SetTutorialMode(TutorialMode mode) => m_tutorialMode = mode;
}
