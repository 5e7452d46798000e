/*
 * Turns messages about bosses and world events into notices, menu entries, music and result
 * screens. Results of both kinds go a similar way: CloseForResult clears open windows, then
 * TellLossOrDraw registers a loss or draw and returns false for the rest, which the caller may
 * register as a win. The loss flag in GameDataSet outlives a message and lasts until the next boss
 * battle starts. Handlers must read or skip the fields in the order of the message, since each
 * read moves on to the next one.
 */
namespace yxMobile;

/// <summary>Mighty enemies, and events for all.</summary>
public sealed partial class RecvMessageMainGame
{
    /// <summary>
    /// Values of the result byte in boss and event messages; they have to match what the server
    /// sends.
    /// </summary>
    private const int Lost = 0, Won = 1, Drawn = 2;

    private void ListenToBosses(RecvMessage rm)
    {
        addProtocolFuncMap(rm, SV_BOSS_APPEARANCE_NOTIFY, TakeBoss);
        addProtocolFuncMap(rm, SV_BOSS_REQ_COOP_NOTIFY, TakeCallForHelp);
        addProtocolFuncMap(rm, SV_BOSS_REQ_COOP_RELEASE_NOTIFY, static (game, _) => game.m_PartyManageInfo.setInviteResultMenu(false));
        addProtocolFuncMap(rm, SV_BOSS_IN_APPEARANCE_NOTIFY, static (game, body) =>
        {
            // The status byte and the flag behind it are reached only once these three fields are
            // passed.
            body.skipInt64();
            body.skipInt32(); // seconds left
            body.skipString8();
            game.m_myStatus.SetBossChallengeStatus(body.readInt8(), body.readInt8() != 0);
        });
        addProtocolFuncMap(rm, SV_BOSS_LEAVE_NOTIFY, static (game, _) => game.m_AdventureNotifier.forceRemoveBossAppearanceNotify());
        addProtocolFuncMap(rm, SV_BOSS_BATTLE_START_NOTIFY, static (game, _) =>
        {
            game.m_gameMenu.m_menuNavi.registerBattleStart();
            // Clears what TakeBossResult gathers, so that a loss in the battle before does not
            // stick.
            game.setBossBattleLose(false);
        });
        addProtocolFuncMap(rm, SV_BOSS_BATTLE_RESULT_NOTIFY, static (game, body) => TakeBossResult(game, body, manyPrizes: false));
        addProtocolFuncMap(rm, SV_BOSS_BATTLE_RESULT_NOTIFY2, static (game, body) => TakeBossResult(game, body, manyPrizes: true));
        addProtocolFuncMap(rm, SV_BOSS_APPEARANCE_EXP_NOTIFY, static (_, _) => { }); // no gauge shows it
    }

    private void ListenToWorldEvents(RecvMessage rm)
    {
        addProtocolFuncMap(rm, SV_WORLD_EVENT_PARTICIPANT_NOTIFY, static (game, body) =>
        {
            body.skipInt16(); // seconds left
            game.setDefensiveWarMessage(body.readString16S());
            game.m_gameMenu.m_menuNavi.registerDefensiveWar();
        });
        addProtocolFuncMap(rm, SV_WORLD_EVENT_PARTICIPANT_NOTIFY2, static (_, _) => { }); // the same again for a dialog
        addProtocolFuncMap(rm, SV_WORLD_EVENT_START_NOTIFY, static (game, body) =>
        {
            body.skipInt16(); // seconds left
            changeBgm(game, body.readString8S(), body.readInt8() == 1);
        });
        addProtocolFuncMap(rm, SV_WORLD_EVENT_END_NOTIFY, TakeEventEnd);
    }

    private static void TakeBoss(GameDataSet game, BinaryAdapter body)
    {
        body.skipInt64();
        body.readString16S(); // for a dialog
        // A message may end before this text; the notice then opens with an empty one.
        string appearance = body.leftSize() >= 1 ? body.readString16S() : "";
        game.setBossAppearanceMessage(game.m_enableZozavurView ? ZozavurUtil.convertZozavurControlMessage(appearance) : appearance);
        game.m_AdventureNotifier.notifyBossAppearanceOpen();
    }

    private static void TakeCallForHelp(GameDataSet game, BinaryAdapter body)
    {
        body.skipInt32(); // who calls
        // Kept in a local because a number lies between the two strings and has to be skipped
        // first.
        string who = body.readString16S();
        body.skipInt32();
        game.m_PartyManageInfo.setInviteBoss(who, body.readString8S());
    }

    private static void TakeBossResult(GameDataSet game, BinaryAdapter body, bool manyPrizes)
    {
        int result = body.readInt8();
        game.setMinimap(false);
        if (game.m_controlMode == GameDataSet.CTRLMODE_LOGOUT)
        {
            game.m_LogoutWindow.cancelLogout();
        }
        else
        {
            CloseForResult(game);
        }
        // A loss sticks: results 0 and then 1 leave the flag true until the next battle start.
        game.setBossBattleLose(game.m_bossBattleLose || result == Lost);
        // TellLossOrDraw stands first because it also registers the loss or draw. An unknown
        // result such as 3 counts as a win with manyPrizes and registers nothing without.
        if (!TellLossOrDraw(game, result) && (manyPrizes || result == Won))
        {
            game.m_gameMenu.m_menuNavi.registerResultWin(); // experience, money and prizes follow, which come again in messages of their own
        }
    }

    /// <returns>False for another result.</returns>
    private static bool TellLossOrDraw(GameDataSet game, int result)
    {
        if (result == Drawn)
        {
            game.m_gameMenu.m_menuNavi.registerResultDraw();
        }
        else if (result == Lost)
        {
            game.m_gameMenu.m_menuNavi.registerResultLose();
        }
        return result is Drawn or Lost;
    }

    /// <summary>Nothing lies over the result. Talks go on.</summary>
    private static void CloseForResult(GameDataSet game)
    {
        // Normal play and NPC events are left untouched; in other modes windows and menus are
        // closed before the mode is set to normal.
        if (game.m_controlMode is not (GameDataSet.CTRLMODE_NORMAL or GameDataSet.CTRLMODE_NPC_EVENT))
        {
            game.close_ExclusiveWindow();
            game.m_gameMenu.cleanup();
            game.changeExclusiveLayer(null, GameDataSet.CTRLMODE_NORMAL, true, 0);
        }
    }

    private static void TakeEventEnd(GameDataSet game, BinaryAdapter body)
    {
        string music = body.readString8S();
        int result = body.readInt8();
        Stage.SetMiniMapType(MiniMapType.MiniMap);
        CloseForResult(game);
        changeBgm(game, music, true);
        // What is neither 0 nor 2 counts as a win here, an unknown number included.
        if (!TellLossOrDraw(game, result))
        {
            game.m_gameMenu.m_menuNavi.registerResultWin();
        }
    }
}
