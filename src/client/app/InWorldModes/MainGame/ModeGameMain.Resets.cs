/*
 * Returns the windows and managers held by the game data to their starting state in two plain
 * sweeps. ResetPeople takes the party, avatar, item and message parts, ResetWindows the other
 * windows along with characters and delays. A few steps have to follow the cleanup of the same
 * part, because they set a value or a link that is to hold afterwards.
 */
namespace mainMode;

/// <summary>Brings all windows into their closed state.</summary>
public sealed partial class ModeGameMain
{
    private static void ResetPeople(GameDataSet game)
    {
        game.m_partyWindow.cleanup();
        game.ClearPartyMemberId();
        game.m_partyMemberInfo = null;
        // Refreshed after the member ids and the member info are gone; any earlier, the list could
        // still show the old party.
        game.m_partyWindow.Update_PTList();
        game.m_PlayerStatusWindow.resetAvatarData();
        game.m_syncItemManager.cleanupGameMain();
        game.m_ItemWindow.cleanup();
        game.m_itemSimpleWindow.cleanup();
        game.m_BookWindow.cleanup();
        game.m_QuestWindow.cleanup();
        game.m_ActionParamInput.cleanup();
        game.m_MessageWindow.cleanup();
        game.m_MainUI.initialize();
        game.m_MessageUI.cleanup();
        // Linked after both sides were cleaned up, so that neither cleanup can undo the link.
        game.m_MessageWindow.addObserver(game.m_MessageUI);
    }

    private void ResetWindows(GameDataSet game)
    {
        game.m_SearchCharacter.cleanup();
        game.m_LogoutWindow.cleanup();
        game.m_SubTargetWindow.cleanup();
        Npcs.cleanup();
        Delays.cleanup();
        game.m_OpWindow2.cleanup();
        // Set after the cleanup, so the value stands whatever the cleanup does to it.
        game.m_OpWindow2.m_isGameMain = true;
        game.m_ScreenShotControl.cleanup();
        game.m_partyInviteWindow.cleanup();
        game.m_partyRecruitManager.cleanup();
        game.m_partyRecruitWindow.cleanup();
        game.m_partyRecruitInfoWindow.cleanup();
        game.m_partyRecruitRequestWaitWindow.cleanup();
        game.m_successionSkillWindow.cleanup();
        game.m_mapEscapeWindow.cleanup();
        game.m_adventureNoteWindow.cleanup();
        // The mark follows the cleanup for the same reason; the job change window below gets the
        // same pair.
        game.m_adventureNoteWindow.setReload(true);
        game.m_jobChangeWindow.cleanup();
        game.m_jobChangeWindow.setReload(true);
        game.m_treasureInfo.init();
        game.m_dressUpGachaWindow.cleanup();
        game.m_chatModeWindow.cleanup();
        CharacterPlaces.clear();
        game.m_operationNaviWindow.cleanup();
        game.m_helpMenuWindow.cleanup();
        game.m_hdrEditWindow.cleanup();
        game.m_developTalkWindow.cleanup();
        game.m_innWindow.cleanup();
        game.m_areaWarpSelectListWindow.cleanup();
        game.m_bankWindow.cleanup();
        game.m_cmTowerInfoWindow.cleanup();
        game.m_cmTowerEnterWindow.cleanup();
        game.m_fullscreenVideo.cleanup();
        game.m_itemViewerWindow.cleanup();
    }
}
