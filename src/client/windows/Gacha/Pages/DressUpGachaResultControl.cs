/*
 * Shows the prizes of a play, a banner for another gacha when one is set, and the collection.
 * Entering reports the page to the window. If the guided first play has led here, it also opens
 * the last message of the guide, and closing that message runs OnTutorialMessage3, which ends the
 * guide. Leaving empties the collection.
 */
using static yxMobile.DressUpGachaControl.TutorialMode;

namespace yxMobile;

/// <summary>The page with what a play has brought.</summary>
public sealed class DressUpGachaResultControl : DressUpGachaBaseControl
{
    private const int CollectionColumns = 4;

    private DressUpGachaResultControl(Flow page, DressUpGachaControl window) : base(window)
    {
        Flow left = page.Column("Prizes").Grow();
        m_getItemList = GachaGetItemList.Create(left);
        GetRandomBanner = GachaRandomBannerControl.Create(left, window);
        // The banner starts hidden and takes room only after SetRandomBanner.
        SetDisableRandomBanner();
        Parts = new(page, window);
        // Parts must exist by now, since the collection is built into its side column.
        m_collectionControl = GachaCollectionControl.Create(Parts.Side, CollectionColumns);
    }

    public GachaGetItemList m_getItemList { get; }

    public GachaGetItemList GetItemList => m_getItemList;

    public GachaRandomBannerControl GetRandomBanner { get; }

    public static DressUpGachaResultControl Create(Flow pages, DressUpGachaControl window)
    {
        Flow page = pages.Row("Result", Sizes.Group).Grow();
        return page.Node.Add(new DressUpGachaResultControl(page, window));
    }

    public void SetRandomBanner(ItemGachaManager.GachaType type, string gachaId, string gachaName, string imagePath, string recommendMessage)
    {
        GetRandomBanner.SetShown(true);
        GetRandomBanner.Init(type, gachaId, gachaName, imagePath, recommendMessage);
    }

    public void SetDisableRandomBanner() => GetRandomBanner.SetShown(false);

    /// <summary>The stars are full: the player can choose a prize.</summary>
    public void OpenRareItemGetChanceDialog() => GachaGuide.Say(this, Texts.GACHA_STARS_FULL, GachaGuide.BelowPlays, OnRareItemGetChanceEnd);

    public void OnRareItemGetChanceEnd(Node dialog) => ZQUIKeyNavigation.SetFocus(Parts!.m_silverStarControl.getBonusButton);

    /// <summary>The last message of the guide was closed.</summary>
    public void OnTutorialMessage3(Node dialog)
    {
        // With NONE, entering the page after later plays opens no message.
        tutorialMode = NONE;
        Report(GachaTutorialStatus.State.FINISHED2);
        m_duCtrl.OnFinishedGachaTutorial();
        FinishedGachaTutorial();
        m_duCtrl.OnMenuNaviCloseBtn(enable: true);
        GachaGuide.Hold(this);
    }

    protected override void Entered()
    {
        m_duCtrl.OnEnableDressUpGachaResultControl(this);
        // The first page sets MESSAGE2 once its balloon is up, so an unguided play skips this
        // block.
        if (tutorialMode == MESSAGE2)
        {
            GachaGuide.Say(this, Texts.GACHA_LESSON_RESULT, GachaGuide.BelowPlays, OnTutorialMessage3);
            // Moves past MESSAGE2, so entering again while the message is open does not open a
            // second one.
            tutorialMode = MESSAGE3;
            // FINISHED is set and reported as soon as the message opens; only FINISHED2 waits
            // until it is closed.
            Game.changeGachaTutorialStatus(GachaTutorialStatus.State.FINISHED);
            Report(GachaTutorialStatus.State.FINISHED);
        }
    }

    protected override void TurnedOff()
    {
        m_collectionControl!.ClearCollectionList();
        // Takes back what OnTutorialMessage3 may have enabled.
        m_duCtrl.OnMenuNaviCloseBtn(enable: false);
    }

    private static void Report(GachaTutorialStatus.State state) => Requests.clientGachaTutorilStatusResponse(state);
}
