/*
 * Builds the top and result pages of the item gacha in a window of its own over the field and
 * fills them with what the local server sends. Owner sits on the root that both pages are given,
 * and supplies their texts, rows and buttons in the place of the gacha's real window.
 * ItemGachaManager holds the loaded data and the play result, so loading has to end before the
 * pages are made, and the play before the result is shown.
 */
using Kit;
using Scenes.Play;
using yxMobile;
using static yxMobile.ItemGachaManager;

namespace Scenes.Gacha;

/// <summary>The pages of the item gacha with what the local server sends: banner, line-up, characters, a play of eleven and its prizes.</summary>
public sealed class GachaPagesDemo : PlayDemo
{
    /// <summary>
    /// The depth that lifts the pages above the field's own widgets.
    /// </summary>
    private const int OverField = 500;

    private Owner _owner = null!;
    private DressUpGachaTopControl _top = null!;
    private DressUpGachaResultControl _result = null!;

    private static ItemGachaManager Gachas => Services.Get<ItemGachaManager>(INSTANCEID.ITEMGACHA_MANAGER);

    protected override void Steps()
    {
        Act("the banner", () =>
        {
            // Granted before anything is loaded; it also has to cover the play of eleven further
            // down.
            Play.OnServer(static me => me.Belongings.Grant(new Server.Goods(Kx: 10_000)));
            Gachas.loadStart(GachaType.DRESSUP, "", reload: false, useDebug: false);
            // Owner reads the data set without a null check, so no page may be created before this
            // wait is over.
            Play.Until(static () => Gachas.getLoadState(GachaType.DRESSUP) == LoadState.LOADED, 20);
            Node root = UiRoot.Current!.Node.Child("SafeArea")!.Add("GachaPages");
            WindowFrame window = root.Window("Dawn Wardrobe", WindowSize.Large);
            // Added before the pages, so that it is there when they turn to the root for their
            // contents.
            _owner = root.Add(new Owner());
            // Both pages lie in the same place in the pile, so just one of them is to be shown at
            // a time.
            Flow pages = window.Body.Pile().Grow();
            _top = DressUpGachaTopControl.Create(pages, root);
            _result = DressUpGachaResultControl.Create(pages, root);
            _result.SetShown(false);
            ZQUITools.SetDepth(root, OverField);
            Play.Run(2);
        });
        Check("its picture has come", () => _top.Banner.Shown is { Width: > 1 });
        Act("further down the page", () => Press(_top.m_pageDownArrow!));
        Check("it has moved", () => _top.m_scrollWidget!.View.Vertical!.Value > 0.4f);
        // The same arrow as before: at the top it leads down, and further down it leads back up.
        Act("and up again", () => Press(_top.m_pageDownArrow!));
        Check("it is back", () => _top.m_scrollWidget!.View.Vertical!.Value < 0.05f);
        Act("the line-up", () => Turn(DressUpGachaTopControl.ViewMode.LineupView));
        Act("a coat is tried on", () => Try("212"));
        // The pattern matches a list with the single entry 212, so a second garment left on would
        // fail the check.
        Check("the own character wears it", static () => Gachas.getViewModelMineEquipPayItemIdList(MineModelType.Prize, GachaType.DRESSUP) is [212]);
        Act("characters in prizes", () => Turn(DressUpGachaTopControl.ViewMode.CharaView));
        Act("the odds", () =>
        {
            GachaProbabilityWindow.CreateWindow(_owner.Node, Gachas.getItemGachaDataSet(GachaType.DRESSUP), null);
            Play.Run(0.6);
        });
        Act("eleven prizes", () =>
        {
            // The odds window would otherwise stay open over the result.
            Scene.Destroy(Playthrough.Find<GachaProbabilityWindow>()!.Node);
            Gachas.playStart(GachaType.DRESSUP, PlayMode.BULK);
            // The result page is filled from the play's data when it is shown, so it has to stay
            // hidden until the play has reached RESULT.
            Play.Until(static () => Gachas.getPlayState(GachaType.DRESSUP) == PlayState.RESULT, 20);
            _top.SetShown(false);
            _result.SetShown(true);
            Play.Run(1);
        });
        // Counts only rows that hold a prize element, so other children of the list do not add to
        // the eleven.
        Check("all are shown", () => _result.GetItemList.Rows.Node.Children.Count(static row => row.Get<GachaGetItemElement>() is not null) == 11);
    }

    private void Press(Button button)
    {
        Play.Click(button.Node);
        Play.Run(1);
    }

    private void Turn(DressUpGachaTopControl.ViewMode mode)
    {
        _top.ChangeViewMode(mode);
        Play.Run(3);
    }

    private void Try(string prize)
    {
        // The tick in the list and the clothes on the model are set one by one here. The same text
        // serves as the row's name and, parsed, as the item's id, so it has to be a number.
        _top.m_lineupView.m_prizeList.CheckedElement(prize, isChecked: true);
        Gachas.changeViewModelMineEquip(int.Parse(prize), equip: true, GachaType.DRESSUP);
        Play.Run(2);
    }

    /// <summary>Fills the pages as the gacha's window does.</summary>
    private sealed class Owner : Behaviour
    {
        /// <summary>
        /// Fetched at each use, so a data set that the manager replaces is never held on to.
        /// </summary>
        private static ItemGachaDataSet Gacha => Gachas.getItemGachaDataSet(GachaType.DRESSUP)!;

        /// <summary>
        /// Answers the asking node with a message by name, so the text has to match its method
        /// exactly.
        /// </summary>
        public void OnSetupGachaType(Node asker) => asker.Tell("OnSetGachaType", GachaType.DRESSUP);

        public void OnSetupGachaPlayButtonPlayMode(GachaPlayButton button) => button.SetPlayMode((int)PlayMode.ONE);

        public void OnEnableGachaBannerControl(GachaBannerControl banner) => banner.SetImagePath(Gacha.getMainBannerImagePath(""), GachaType.DRESSUP);

        public void OnEnableDressUpGachaTopControl(DressUpGachaTopControl page)
        {
            Fill(page);
            page.SetGachaType(GachaType.DRESSUP);
            page.ResetCharaView();
            // Characters are offered as a view only if the gacha has at least one preview model.
            page.SetupViewModeList(DressUpGachaTopControl.ViewMode.MainBanner, Gacha.CountPreviewModelData() > 0);
        }

        public void OnEnablePopupPrizeList(GachaPopupPrizeList list)
        {
            // Emptied first, or a page that is enabled again would list each prize twice.
            list.Rows.Clear();
            foreach (ItemGachaDataSet.PrizeData prize in Gacha.m_lineupItemList!)
            {
                GachaPrizeElement.Create(list, "Prize").Init(prize.m_gachaItemId, prize.m_name, prize.m_description, prize.m_payItemId,
                    prize.getItemSrcId(), 1, 3, prize.getIconNo(Services.Get<GameDataSet>(INSTANCEID.GAMEDATASET)), prize.m_item!.isCategoryEquip());
            }
        }

        public void OnEnableDressUpGachaResultControl(DressUpGachaResultControl page)
        {
            Fill(page);
            page.GetItemList.Clear();
            // Before the first play there is no result; the empty list then gives a page without
            // rows instead of an exception.
            foreach (ItemGachaDataSet.GetItemData won in Gacha.m_playResultData?.m_getItemList ?? [])
            {
                GachaGetItemElement.Create(page.GetItemList, "Item").Init(won.m_name, won.m_description, won.m_description, won.m_payItemId,
                    won.getItemSrcId(), 1, 3, won.getIconNo(Services.Get<GameDataSet>(INSTANCEID.GAMEDATASET)), true);
            }
        }

        /// <summary>
        /// What both pages have in common. It needs loaded user data, since the silver stars are
        /// read from it without a null check.
        /// </summary>
        private static void Fill(DressUpGachaBaseControl page)
        {
            page.SetGachaTitle(Gacha.m_gachaName);
            page.SetExpireText(Gacha.getExpireDateText());
            page.SetGiftText(Gacha.m_giftText);
            page.SetPoint($"{Services.Get<GameDataSet>(INSTANCEID.GAMEDATASET).m_myStatus.GetAccountPoint()} KX");
            page.SetDisableGachaPoint();
            page.SetSilverStarNum(Gacha.m_userData!.m_silverStarNum, Gacha.m_userData.m_canBonusExchange);
            page.SetDisableCollection();
            page.SetupPlayButton(DressUpGachaBaseControl.PlayButtonFocusSetType.Focus, Gacha.isFreePlay(), Gacha.isSecondHalfPlay(),
                Gacha.isEnablePlayModeBulk(), Gacha.isEnableGachaPoint(), useLottery: false);
            // Comes last, after the texts and buttons that take up room on the page have been set.
            page.ResizeScrollWidget();
        }
    }
}
