/*
 * Brings up notices, guidance, tower windows and the steps of a rewarded ad on demand.
 * NotifyGameMasterTool calls the handlers by group, and each answers whether the command goes on
 * to the server. Some act at once; others hand their work to Later, which queues it for the main
 * thread. Where a number is missing, a prompt asks for it, and it then goes either to the server
 * or back to the same handler.
 */
namespace gameMainParts;

/// <summary>Notices, guidance, ads and windows that developers bring up without their cause.</summary>
public sealed partial class AttackKeepAndEffect
{
    private static bool notifyReceiveDeliveryBoxAtLogin()
    {
        // Width and height are needed twice, for the dialog and to centre it: on a virtual screen
        // 1000 wide, x is (1000 - 300) / 2 = 350.
        const int dialogId = 1000, paper = 13, width = 300, height = 184;
        const string text = "受取箱に次のアイテムが追加されました@n@cffff00２　テストテキスト@cdefault@n@cffff00３　テストテキスト@cdefault@n"
            + "@cffff00４　テストテキスト@cdefault@n詳しくはアイテム受取箱を見てください";
        Game.m_InfoDlgMan.startDialog(dialogId, text, CInfoDialogManager.MB_YESNO, defBtnIdx: 0, paper, r: 255, g: 255, b: 255,
            CInfoDialogManager.DIALOG_FLAG_BTN_DELIVERY, x: (LayoutObject.VirtualScrWidth - width) / 2, y: (LayoutObject.VirtualScrHeight - height) / 2,
            width, height, msgId: 0);
        return Consumed;
    }

    private static bool notifyNoticeEventTest(int actionId, int actionParam)
    {
        // The first three are parameters, 0x9002, 0x9001 and 0x9000 in hex; the last two are
        // actions. The parameters are tested first, so these three show their notices on the
        // client whatever the action is, and are not sent as an event number.
        const int allWithText = 36866, bookWithoutText = 36865, questWithoutText = 0x9000, serverNotice = 1024, roadMap = 1025;
        CAdventureNotifier notices = Game.m_AdventureNotifier;
        switch (actionParam)
        {
            case allWithText:
                notices.notifyCompleteMonster("テストモンスター");
                notices.notifyRegistMonster("テストモンスター");
                notices.notifyRegistItem("テストアイテム");
                notices.notifyBookGet("テストブック");
                notices.notifyBookComplete();
                notices.notifyQuestTargetSet("テストプレイヤー");
                return Consumed;
            case bookWithoutText:
                notices.notifyBookComplete();
                notices.notifyRegistMonster(null);
                notices.notifyCompleteMonster(null);
                notices.notifyRegistItem(null);
                return Consumed;
            case questWithoutText:
                notices.notifyBookGet(null);
                notices.notifyQuestTargetSet(null);
                notices.notifyQuestClearSet();
                return Consumed;
        }
        switch (actionId)
        {
            // With another parameter this action falls to the default and passes on to the server.
            case roadMap when actionParam == 1:
                Later(FinishChapter);
                return Consumed;
            case serverNotice:
                // A parameter of 0 means that no event number was given, so the prompt asks for
                // one in hex.
                return actionParam != 0 ? SendToServer(serverNotice, actionParam) : AskForServer(serverNotice, "通知イベントＩＤ", hexMode: true);
            default:
                return Passes;
        }
    }

    /// <summary>As if the last quest of the first chapter had just been finished.</summary>
    private static void FinishChapter()
    {
        const int finished = 10010, next = 10020, accepted = 2, lastQuest = 20015003, opensRoadMap = 16;
        // Changes only the client's data; nothing is sent. Without road map data the loop is
        // skipped and the guidance below is still registered.
        foreach (RoadMapData.RoadMapChapterData chapter in Game.m_roadMapData?.m_roadMapChapterList ?? [])
        {
            if (chapter.m_chapterId == finished)
            {
                chapter.m_rewardAccept = accepted;
            }
            else if (chapter.m_chapterId == next)
            {
                foreach (RoadMapData.RoadMapOne quest in chapter.m_roadMapList.Where(static quest => quest.m_questStatus is 2 or 3))
                {
                    // The filter runs lazily, but only a field of the entry changes and not the
                    // list, so the loop is not disturbed. A quest with status 3 becomes 0, one
                    // with 1 is left alone.
                    quest.m_questStatus = 0;
                }
            }
        }
        Game.m_gameMenu.m_menuNavi.registerQuestCompleteNavi(opensRoadMap, lastQuest, chapterFinish: true);
    }

    /// <summary>Shows a guidance again. The main menu offers it too, when a developer has opened all of it.</summary>
    public bool notifyTutorialReproduction(int actionParam)
    {
        if (!Game.isMyPermissionDev)
        {
            return Consumed;
        }
        MenuNavi guide = Game.m_gameMenu.m_menuNavi;
        // A number outside 0 to 3 shows nothing, and the command is consumed all the same.
        switch (actionParam)
        {
            case 0:
                guide.registerBeginnerOperationSlide();
                break;
            case 1:
                guide.registerStatAllocationNavi();
                break;
            case 2:
                guide.registerSkillRankNavi();
                break;
            case 3:
                guide.registerBookMenuNavi();
                break;
        }
        return Consumed;
    }

    private static bool notifyCMTower(int actionGroupId, int actionId, int actionParam)
    {
        const int askForInfo = 1, info = 2, askForEntry = 3, entry = 4;
        switch (actionId)
        {
            case askForInfo or askForEntry:
                // The prompt gets the same group and the action after the present one, so the
                // number comes back to this method: 3 asks, 7 is typed, then 4 arrives with 7 and
                // opens the entry window.
                Prompt.start(actionGroupId, actionId == askForInfo ? info : entry, "タワーＩＤ");
                return Consumed;
            case info:
                Later(() => Game.openCMTowerInfoWindow(actionParam));
                return Consumed;
            case entry:
                Later(() => Game.openCMTowerEnterWindow(actionParam));
                return Consumed;
            default:
                return Passes;
        }
    }

    /// <summary>Goes through the steps of a rewarded ad one by one, with the next ad of the player's list.</summary>
    private static bool notifyRewardAdTest(int actionId, int actionParam)
    {
        if (actionId is < 1 or > 5)
        {
            return Passes;
        }
        if (Game.isMyPermissionDev)
        {
            // Only the step number is fixed now; the ad data is read when the queued work runs.
            Later(() => TestRewardAd(actionId));
        }
        return Consumed;
    }

    private static void TestRewardAd(int step)
    {
        const int show = 1, watch = 2, finish = 3, reward = 4, status = 5, watchOrder = 50, finishOrder = 99;
        const GameDataSet.RewardAdType type = GameDataSet.RewardAdType.MKORB;
        if (step == status)
        {
            // Handled before the lookup below, since this request needs no ad and so works without
            // any ad data.
            Requests.clientRewardAdStatusRequest();
            return;
        }
        RewardAdDataSet? ads = Game.m_rewardAdDataMap.GetRewardAdData(type);
        // The next ad is the one after those already rewarded, so after 2 rewards number 3 is
        // looked up. Without data for the type, or without such an entry, the step does nothing.
        if (ads?.GetRewardData(ads.m_rewardedCount + 1) is not { } next)
        {
            return;
        }
        bool isEnabled = ads.m_appStatus == GameDataSet.RewardAdAppStatus.ENABLED && next.m_appStatus == GameDataSet.RewardAdAppStatus.ENABLED;
        long now = DateTimeOffset.UtcNow.ToUnixTimeSeconds();
        switch (step)
        {
            case show when isEnabled:
                Game.showRewardVideoAd(type, next.m_adUnitId, next.m_adTransactionId, next.m_count);
                break;
            case watch when isEnabled:
                Requests.clientRewardAdWatchEventNotify(type, next.m_adTransactionId, "", GameDataSet.RewardAdEvent.IMPRESSION_RECORDED, now, watchOrder, fromQueue: false);
                break;
            case finish when isEnabled:
                Requests.clientRewardAdWatchFinishRequest(type, next.m_adTransactionId, "", GameDataSet.RewardAdFinishStatus.CLOSED, "", now, finishOrder, fromQueue: false);
                break;
            // Here the ad has to be waiting for its reward, which rules out the ENABLED state that
            // the steps above need, so isEnabled cannot serve.
            case reward when ads.m_appStatus == GameDataSet.RewardAdAppStatus.ENABLED && next.m_appStatus == GameDataSet.RewardAdAppStatus.REWARD_AVAILABLE:
                Requests.clientRewardAdWatchRewardRequest(type, next.m_adTransactionId);
                break;
        }
    }
}
