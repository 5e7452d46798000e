using static yxMobile.DressUpGachaControl.TutorialMode;

namespace yxMobile;

/// <summary>The page with what a play has brought.</summary>
public sealed class DressUpGachaResultControl : DressUpGachaBaseControl
{
    private const int CollectionColumns = 5;

    private bool m_started;

    private DressUpGachaResultControl(Flow page, Node? owner)
    {
        m_owner = owner;
        m_duCtrl = owner?.Get<DressUpGachaControl>();
        Flow left = page.Column("Prizes").Grow();
        m_getItemList = GachaGetItemList.Create(left, owner);
        GetRandomBanner = GachaRandomBannerControl.Create(left, owner);
        SetDisableRandomBanner();
        Flow side = GachaPageParts.Build(this, page);
        m_collectionControl = GachaCollectionControl.Create(side, CollectionColumns);
    }

    public GachaGetItemList m_getItemList { get; }

    public GachaGetItemList GetItemList => m_getItemList;

    public GachaRandomBannerControl GetRandomBanner { get; }

    public static DressUpGachaResultControl Create(Flow pages, Node? owner)
    {
        Flow page = pages.Row("Result", Sizes.Group).Grow();
        return page.Node.Add(new DressUpGachaResultControl(page, owner));
    }

    public void SetRandomBanner(ItemGachaManager.GachaType type, string gachaId, string gachaName, string imagePath, string recommendMessage)
    {
        GetRandomBanner.SetShown(true);
        GetRandomBanner.Init(type, gachaId, gachaName, imagePath, recommendMessage, m_owner);
    }

    public void SetDisableRandomBanner() => GetRandomBanner.SetShown(false);

    /// <summary>The stars are full: the player can choose a prize.</summary>
    public void OpenRareItemGetChanceDialog() => GachaGuide.Say(this, Texts.GACHA_STARS_FULL, nameof(OnRareItemGetChanceEnd));

    public void OnRareItemGetChanceEnd(Node dialog) => ZQUIKeyNavigation.SetFocus(m_silverStarControl?.getBonusButton.Node);

    /// <summary>The last message of the guide was closed.</summary>
    public void OnTutorialMessage3(Node dialog)
    {
        tutorialMode = NONE;
        Report(GachaTutorialStatus.State.FINISHED2);
        m_owner?.Tell("OnFinishedGachaTutorial");
        FinishedGachaTutorial();
        m_owner?.Tell("OnMenuNaviCloseBtn", true);
        GachaGuide.Hold(this);
    }

    protected override void TurnedOn()
    {
        if (m_started)
        {
            Enter();
        }
    }

    protected override void Started()
    {
        m_started = true;
        Enter();
    }

    protected override void TurnedOff()
    {
        m_collectionControl?.ClearCollectionList();
        m_owner?.Tell("OnMenuNaviCloseBtn", false);
    }

    private void Enter()
    {
        m_owner?.Tell("OnEnableDressUpGachaResultControl", this);
        if (tutorialMode == MESSAGE2)
        {
            GachaGuide.Say(this, Texts.GACHA_LESSON_RESULT, nameof(OnTutorialMessage3));
            tutorialMode = MESSAGE3;
            Game.changeGachaTutorialStatus(GachaTutorialStatus.State.FINISHED);
            Report(GachaTutorialStatus.State.FINISHED);
        }
    }

    private static void Report(GachaTutorialStatus.State state) => Requests.clientGachaTutorilStatusResponse(state);
}
