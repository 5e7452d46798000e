/*
 * Opens windows and chat modes in answer to action commands. OpenWindowOf looks the group up in
 * the Windows table and runs its entry with the current Game; groups that also need an action id
 * or parameter have notify methods of their own. Windows that are exclusive layers go through
 * OpenLayer, which cleans up before it switches. The chat commands share state in the main UI and
 * the message window: StartTell and StartGuildChat set the mode and the partner before they start
 * the input.
 */
using System.Collections.Frozen;

namespace gameMainParts;

/// <summary>The action commands that open a window or the chat.</summary>
public sealed partial class AttackKeepAndEffect
{
    /// <summary>
    /// Given as the NPC id when a command, not a person in the world, opens the window. The game
    /// master commands use it too.
    /// </summary>
    private const int NoNpc = -1;

    /// <summary>What opens for each group.</summary>
    public static FrozenDictionary<int, Action<GameDataSet>> Windows { get; } = new Dictionary<int, Action<GameDataSet>>
    {
        [ActionGroup.PartyMembers] = static game => OpenLayer(game.m_partyWindow, game.m_partyWindow.cleanup, param: 1),
        [ActionGroup.PartyRemoval] = static game => OpenLayer(game.m_partyRemove, game.m_partyRemove.cleanup, param: 0),
        [ActionGroup.PartyRecruiting] = static game => OpenLayer(game.m_partyRecruitWindow, game.m_partyRecruitWindow.cleanup, param: 1),
        [ActionGroup.PartyLeave] = static game => OpenLayer(game.m_partyLeaveWindow, game.m_partyLeaveWindow.cleanup, param: 0),
        [ActionGroup.PartyFixedChat] = static game => OpenLayer(game.m_partyFixedChatWindow, game.m_partyFixedChatWindow.cleanup, param: 0),
        [ActionGroup.AutoParty] = static game => game.openDialogAutoParty(),
        [ActionGroup.Status] = static game => game.openPlayerStatusWindow(0, forcedOffline: false),
        [ActionGroup.Titles] = static game => game.openDegreeWindow(),
        [ActionGroup.StatusPoints] = static game => game.openStatAllocateWindow(),
        [ActionGroup.ItemsMode3] = static game => game.openItemWindow(3),
        [ActionGroup.ItemsMode2] = static game => game.openItemWindow(2),
        [ActionGroup.ItemsMode5] = static game => game.openItemWindow(5),
        [ActionGroup.ItemsMode6] = static game => game.openItemWindow(6),
        [ActionGroup.Equipment] = static game => game.openEquipWindow(),
        [ActionGroup.DressUp] = static game => game.openDressUpEquipWindow(),
        [ActionGroup.Reinforce] = static game => game.openReinforceWindow((int)CReinforceWindow.Param.ForgingMaterial),
        [ActionGroup.LimitBreak] = static game => game.openReinforceWindow((int)CReinforceWindow.Param.ForgingLimit),
        [ActionGroup.Repair] = static game => game.openRepairWindow(npcId: 0, mode: 0, modeChange: true),
        [ActionGroup.RepairAnywhere] = static game => game.openRepairWindow(NoNpc, mode: 0, modeChange: true),
        [ActionGroup.DressUpReinforce] = static game => game.openDressUpReinforceWindow(0),
        [ActionGroup.Refine] = static game => game.openRefineWindow(),
        [ActionGroup.DressUpRefine] = static game => game.openDressUpRefineWindow(),
        [ActionGroup.Book] = static game => game.openBookWindowFromMainMenu(),
        [ActionGroup.Friends] = static game => game.openFriendListWindow(),
        [ActionGroup.FriendApplications] = static game => game.openApplyFriendWindow(),
        [ActionGroup.Quests] = static game => game.openQuestWindowFromMainMenu(),
        [ActionGroup.BuffDetails] = static game => game.openBuffDetailsWindow(),
        [ActionGroup.AdventureNote] = static game => game.openAdventureNoteWindowFromMainMenu(),
        [ActionGroup.JobChange] = static game => game.openJobChangeWindow(NoNpc, eventChangeMode: 0),
        [ActionGroup.SkillList] = static game => game.openSkillWindow(),
        [ActionGroup.SkillTree] = static game => game.openSkillTreeWindow(),
        [ActionGroup.SkillSuccession] = static game => game.openSuccessionSkillWindow(NoNpc, eventChangeMode: 0, fromOtherOpen: false),
        [ActionGroup.Guilds] = static game => game.openGuildListWindow(),
        [ActionGroup.Logout] = static game => game.openLogoutWindow(),
        [ActionGroup.MapEscape] = static game => game.openMapEscapeWindow(),
        [ActionGroup.Help] = static game => game.openHelpMenuWindow(),
        [ActionGroup.Achievements] = static game => game.openAchievementWindow(),
        [ActionGroup.PassiveSkills] = static game => game.openPassiveSkillWindow(),
        [ActionGroup.Bank] = static game => game.openBankWindow(NoNpc, 0),
        [ActionGroup.BlockList] = static game => game.openBlockListWindow(0),
        [ActionGroup.Speakers] = static game => game.openChatSpeakerListWindow(0),
        [ActionGroup.Purchase] = static game => game.openPurchaseWindow(),
        [ActionGroup.ItemGacha] = static game => game.openDressUpGachaWindow(0),
        [ActionGroup.Collection] = static game => game.openCollectionWindow(),
        [ActionGroup.DeveloperTalk] = static game => OrvMainThreadDispatcher.Instance.Enqueue(game.openDevelopTalkWindow),
        [ActionGroup.Store] = static game => game.openTstoreWindow(),
        [ActionGroup.Finder] = static game => game.openFinderWindow(isMBox: false),
        [ActionGroup.OreSearch] = static game => game.openOreSearchingWindow(),
        [ActionGroup.ChangeGameMode] = static _ => Requests.changeGameModeRequest(),
    }.ToFrozenDictionary();

    /// <returns>False when the group has no window.</returns>
    private static bool OpenWindowOf(int group, int actionParam)
    {
        const int screenshotQuality = 2;
        // Handled apart from the table because it needs actionParam, and the table's entries
        // receive nothing but the game.
        if (group == ActionGroup.Screenshot)
        {
            Game.m_ScreenShotControl.openWindow(actionParam, screenshotQuality, true);
            return true;
        }
        // A group without an entry leaves open null, so nothing runs and the result is false. An
        // entry that runs gives true, whatever its window then does.
        Windows.TryGetValue(group, out Action<GameDataSet>? open);
        open?.Invoke(Game);
        return open is not null;
    }

    /// <summary>
    /// The cleanup is passed separately because a window may have none, or may have been cleaned by
    /// the caller already.
    /// </summary>
    private static void OpenLayer(IExclusiveLayer layer, Action? cleanup, int param)
    {
        // Runs before the layer changes, so the window opens without what its last use left
        // behind; afterwards it would act on the window just opened.
        cleanup?.Invoke();
        Game.changeExclusiveLayer(layer, layer.getType(), modeChange: true, param);
    }

    /// <summary>
    /// Returns Passes in every case, so the command goes on even when the dialog has been opened.
    /// </summary>
    private static bool notifyPartyRelation(int actionId)
    {
        const int leave = 3;
        // While the recruiting list or its details are showing, leaving does not open the dialog.
        if (actionId == leave
            && Game.m_controlMode is not (GameDataSet.CTRLMODE_PARTY_RECRUIT_LIST_WINDOW or GameDataSet.CTRLMODE_PARTY_RECRUIT_INFO_WINDOW))
        {
            Game.m_partyLeaveWindow.openConfirmDialog();
        }
        return Passes;
    }

    private static bool notifyPlayerSearchWindow(int actionId)
    {
        if (actionId is not (1 or 2))
        {
            return Passes;
        }
        // Action 1 opens the window with parameter 0 and action 2 with parameter 1.
        OpenLayer(Game.m_SearchCharacter, cleanup: null, param: actionId - 1);
        return Consumed;
    }

    /// <param name="characterId">0 for the selected player.</param>
    private static bool notifyGetStatusAnotherPlayer(int characterId)
    {
        const int dialogId = 2000, top = 80, width = 300, height = 184;
        // The selection matters only when no id was given, and it counts only if it is a player. A
        // selected monster leaves the id at 0 and leads to the dialog below.
        if (characterId == 0 && SelectedObject is { } selected && selected.isPC())
        {
            characterId = selected.m_characterId;
        }
        if (characterId != 0)
        {
            Game.openPlayerStatusWindow(characterId, forcedOffline: false);
            return Consumed;
        }
        // Tells the player that there is no target. The x centres the box: on a virtual screen 960
        // wide, (960 - 300) / 2 puts it at 330.
        Game.m_InfoDlgMan.startDialog(dialogId, GameDataSet.m_stOthrePlayerInfoNoTarget, CInfoDialogManager.MB_OK, defBtnIdx: 0,
            UI_ResourceManager.RS_WINDOW_TYPE_SMT1, r: 255, g: 255, b: 255, CInfoDialogManager.DIALOG_FLAG_NONE,
            x: (LayoutObject.VirtualScrWidth - width) / 2, top, width, height, msgId: 0);
        return Consumed;
    }

    private static bool notifyOption()
    {
        COptionWindow2 options = Game.m_OpWindow2;
        // Cleaned here and not by OpenLayer, which gets null for it. That way the cleanup comes
        // before m_isGameMain is set and cannot run again after it.
        options.cleanup();
        options.m_isGameMain = true;
        OpenLayer(options, cleanup: null, param: 1);
        return Consumed;
    }

    private static bool notifyChatUI(int actionParam)
    {
        // Any other parameter is consumed without opening anything.
        if (actionParam == 0)
        {
            Game.openFixedChatListWindow();
        }
        return Consumed;
    }

    /// <summary>
    /// Several ids share one effect, such as 3 and 19 for free chat. Known ids return Consumed even
    /// if nothing could be opened, for example a guild chat without a guild.
    /// </summary>
    private static bool notifyChatWindow(int actionId, int actionParam)
    {
        const int phrases = 1, phrases2 = 17, plainPhrases = 33, freeChat = 3, freeChat2 = 19, tell = 4, guild = 5;
        switch (actionId)
        {
            case phrases or phrases2:
                // The back button is left out for parameter 1 and shown for every other value.
                Game.openFixedChatListWindow(dispBackBtn: actionParam != 1);
                break;
            case plainPhrases:
                Game.openFixedChatListWindow();
                break;
            case freeChat or freeChat2:
                Game.m_MessageWindow.startFreeChat();
                break;
            case tell:
                // Parameter 0 allows the friend list as a way to find a partner when none is set.
                StartTell(Game, offersFriends: actionParam == 0);
                break;
            case guild:
                StartGuildChat(Game);
                break;
            // Ids 2, 18, 34 and 35 match no case, so they leave the switch and are consumed
            // without effect; all other unknown ids pass.
            case not (2 or 18 or 34 or 35):
                return Passes;
        }
        return Consumed;
    }

    private static void StartTell(GameDataSet game, bool offersFriends)
    {
        // An id of 0 means that no partner is set. The friend list is then offered if allowed, and
        // otherwise nothing happens.
        if (game.getTellCharacterId() != 0)
        {
            // Mode and partner are set before the input starts, so that what is typed goes to this
            // partner.
            game.m_MainUI.setChatMode(CMainUI.CHAT_MODE_TELL);
            game.m_MessageWindow.changeTellCharacterCurrentId(game.getTellCharacterId());
            game.m_MessageWindow.startFreeChat();
        }
        else if (offersFriends)
        {
            game.openFriendListWindow(backBtn: false);
        }
    }

    private static void StartGuildChat(GameDataSet game)
    {
        // Covers both a null and an empty id, so without a guild the chat mode and the tab stay as
        // they were.
        if (game.getGuildChatGuildId() is not { Length: > 0 } guildId)
        {
            return;
        }
        CMessageWindow log = game.m_MessageWindow;
        game.m_MainUI.setChatMode(CMainUI.CHAT_MODE_GUILD);
        // The tab for all messages is kept, as is the guild's own; from any other tab the log
        // moves to the guild channel.
        if (log.getCurrentTabId() is not (CMessageWindow.MESSAGETYPE_GUILD or CMessageWindow.MESSAGETYPE_ALL))
        {
            log.setCurrentTabFromChannel(CMessageWindow.MESSAGETYPE_GUILD);
        }
        log.changeGuildCurrentId(guildId);
        log.startFreeChat();
    }
}
