/*
 * Creates the window objects along with the GameDataSet and keeps the same instances in readonly
 * fields for as long as it lives. Openers hand these objects to changeExclusiveLayer instead of
 * making new ones. Whatever an opener writes into a window, such as an NPC id, therefore outlasts
 * its closing unless the window resets it, which is why openers set such values anew each time
 * before they open it.
 */
namespace yxMobile;

/// <summary>The windows in the world. They are made once and opened again and again.</summary>
public sealed partial class GameDataSet
{
    // Others
    public readonly CPartyMemberRemove m_partyRemove = new();
    public readonly CPartyFixedChatWindow m_partyFixedChatWindow = new();
    public readonly CPartyLeaveWindow m_partyLeaveWindow = new();
    public readonly CPartyMemberWindow2 m_partyWindow = new();
    public readonly CPartyRecruitListWindow m_partyRecruitWindow = new();
    public readonly CPartyRecruitInfoWindow m_partyRecruitInfoWindow = new();
    public readonly CPartyRecruitRequestWaitWindow m_partyRecruitRequestWaitWindow = new();
    public readonly CSearchCharacter m_SearchCharacter = new();
    /// <summary>
    /// Private, so code outside GameDataSet cannot reach the window itself.
    /// </summary>
    private readonly CAutoPartyWindow m_autoPartyWindow = new();
    /// <summary>
    /// Asked through requestFinder and not opened directly, since it comes up with the server's
    /// answer.
    /// </summary>
    public readonly CFinderWindow m_finderWindow = new();
    public readonly CPartyInviteWindow m_partyInviteWindow = new();
    /// <summary>
    /// Serves three purposes, chosen by the parameter: the list with its back button, picking whom
    /// to whisper to, and applying for friendship.
    /// </summary>
    public readonly CFriendListWindow m_friendListWindow = new();
    public readonly CBlockListWindow m_blockListWindow = new();
    public readonly CGuildApplyWindow m_guildApplyWindow = new();
    public readonly CGuildWindow m_guildWindow = new();

    // The character
    public readonly CPlayerStatusWindow m_PlayerStatusWindow = new();
    public readonly CBookWindow2 m_BookWindow = new();
    public readonly CDegreeWindow m_degreeWindow = new();
    /// <summary>
    /// openDialogLV30 shows it only when no other window is busy, and its result lets the caller
    /// try again later.
    /// </summary>
    public readonly CNotifyLV30Window m_notifyLV30Window = new();
    /// <summary>
    /// Needs its NPC through setSuccessionSkillParameter first. Its parameter combines the event's
    /// flag 1 with 2 for coming from another window, so 3 means both.
    /// </summary>
    public readonly CSuccessionSkillWindow m_successionSkillWindow = new();
    public readonly CBuffDetailsWindow m_buffDetailsWindow = new();
    public readonly CJobChangeWindow m_jobChangeWindow = new();
    public readonly CSkillTreeWindow m_skillTreeWindow = new();
    public readonly StatAllocationExclusiveLayer m_statAllocateExclusiveLayer = new();
    public readonly CAchievementWindow m_achievementWindow = new();
    /// <summary>
    /// Like the achievement window, it stays closed when its opener finds another window busy.
    /// </summary>
    public readonly CPassiveSkillWindow m_passiveWindow = new();
    public readonly CCollectionWindow m_collectionWindow = new();
    public readonly CSkillWindow m_skillWindow = new();

    // Items and shops
    public readonly CItemWindow m_ItemWindow = new();
    /// <summary>
    /// openItemWindow opens this one for the bag, with parameter 2.
    /// </summary>
    public readonly CItemSimpleWindow m_itemSimpleWindow = new();
    public readonly CRepairWindow m_repairWindow = new();
    public readonly CReinforceWindow m_reinforceWindow = new();
    public readonly CRefineWindow m_refineWindow = new();
    public readonly CDressUpReinforceWindow m_dressUpReinforceWindow = new();
    public readonly CDressUpRefineWindow m_dressUpRefineWindow = new();
    /// <summary>
    /// Comes up in two ways: at once through openVendorWindow, or through requestVendor after the
    /// server has sent the goods.
    /// </summary>
    public readonly CVendorWindow m_vendorWindow = new();
    /// <summary>
    /// Its NPC is also set by openPostWindow, so the id may be that of a post NPC until
    /// openStorageWindow sets it again.
    /// </summary>
    public readonly CStorageWindow m_storageWindow = new();
    /// <summary>
    /// Private: other classes get to it through openPostWindow, which supplies the NPC to this
    /// window and to the storage window.
    /// </summary>
    private readonly CPostWindow m_postWindow = new();
    public readonly CDressUpGachaWindow m_dressUpGachaWindow = new();
    /// <summary>
    /// One window for shared and postal storage; the parameter 0 or 2 decides which of them is
    /// sold.
    /// </summary>
    public readonly CBuySharedStorageSlotWindow m_buySharedStorageSlotWindow = new();
    public readonly CInnWindow m_innWindow = new();
    public readonly CBankWindow m_bankWindow = new();
    public readonly CItemViewerWindow m_itemViewerWindow = new();
    public readonly CPurchaseWindow m_purchaseWindow = new();
    /// <summary>
    /// Opened with Reopen. Whether a banner led here is kept in m_isGachaSelectedBanner and not in
    /// the window.
    /// </summary>
    public readonly Gacha2Window m_gacha2Window = new();
    public readonly COreSearchingWindow m_oreSearchingWindow = new();
    public readonly CEquipWindow m_EquipWindow = new();
    public readonly CDressUpEquipWindow m_DressUpEquipWindow = new();

    // Quests and places
    public readonly CQuestWindow m_QuestWindow = new();
    public readonly CMapEscapeWindow m_mapEscapeWindow = new();
    public readonly CAdventureNoteWindow m_adventureNoteWindow = new();
    public readonly CWorldMapWindow m_worldMapWindow = new();
    /// <summary>
    /// Private, and reached from outside through openQuestRoadMapWindow.
    /// </summary>
    private readonly CQuestRoadMapWindow m_questRoadMapWindow = new();
    public readonly CDevelopTalkWindow m_developTalkWindow = new();
    public readonly CEventJoinWindow m_eventJoinWindow = new();
    public readonly CAreaWarpSelectListWindow m_areaWarpSelectListWindow = new();
    /// <summary>
    /// Takes the NPC and the tower id together in setTowerId before it opens, as does the window
    /// for entering.
    /// </summary>
    public readonly CCMTowerInfoWindow m_cmTowerInfoWindow = new();
    public readonly CCMTowerEnterWindow m_cmTowerEnterWindow = new();

    // Chat
    public readonly CFixedChatListWindow m_FixedChatListWindow = new();
    public readonly CChatModeWindow m_chatModeWindow = new();
    public readonly CChatUserListWindow m_chatUserListWindow = new();
    public readonly CChatSpeakerListWindow m_chatSpeakerListWindow = new();

    // The game
    public readonly CScreenShot m_screenShot = new();
    /// <summary>
    /// A successful opening during battle also stops the automatic attack; see openLogoutWindow.
    /// </summary>
    public readonly CLogoutWindow m_LogoutWindow = new();
    public readonly COptionWindow2 m_OpWindow2 = new();
    public readonly CSubTargetSelectWindow m_SubTargetWindow = new();
    public readonly CAccountOperationWindow m_accountDataOperationWindow = new();
    public readonly CAccountDataDeleteWindow m_accountDataDeleteWindow = new();
    public readonly CCharaMakeWindow m_charaMakeWindow = new();
    public readonly COperationNaviWindow m_operationNaviWindow = new();
    public readonly CHelpWindow m_helpMenuWindow = new();
    public readonly CHDREditWindow m_hdrEditWindow = new();
    /// <summary>
    /// Holds one film and one m_onClose at a time, so openFullscreenVideo closes the running film
    /// before it fills in the next.
    /// </summary>
    public readonly CFullscreenVideo m_fullscreenVideo = new();
}
