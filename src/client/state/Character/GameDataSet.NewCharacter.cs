/*
 * Puts the game state back to starting values between two characters. startCharacterCleanUp runs
 * when a character is chosen and goes through a chain of private resets, each covering one group
 * of the fields that the partial class shares. exit runs when the world is left and does a shorter
 * clean-up of its own, without calling that chain. The two overlap in places, such as the used
 * item and the mission variables, so for those neither relies on the other having run. A new field
 * that belongs to one character needs a line in one of the resets, or its value carries over to
 * the next.
 */
namespace yxMobile;

/// <summary>Forgets the character that played before.</summary>
public sealed partial class GameDataSet
{
    /// <summary>The player has chosen a character.</summary>
    public void startCharacterCleanUp()
    {
        ResetModel();
        ResetStatusAndBelongings();
        ResetView();
        ResetWarps();
        ResetNews();
        ResetOffers();
        ResetCounters();
        ResetWindows();
        ResetProgress();
        ResetServices();
        ForgetServerLists();
    }

    /// <summary>The player leaves the world.</summary>
    public void exit()
    {
        _firstPage.End();
        // Ended directly, since exit does not go through changeControlMode, which ends the warp
        // when the input leaves CTRLMODE_QUEST_WARP.
        _questWarp.End();
        m_gameMenu.releaseMenu();
        m_missionActiveVariableData.clear();
        m_supportMoney = 0;
        m_supportedCount = 0;
        m_supportedUserCount = 0;
        m_supportBuffName = "";
        m_supportedUserName = "";
        m_confirmSupportGetFlag = false;
        ForgetUsedItem();
        m_MessageUI.closeWindow();
        m_playBattleBGM = true;
    }

    private void ResetStatusAndBelongings()
    {
        m_partyMemberInfo = null;
        m_myStatus = new();
        UpdateDispEquipLimitClassBitMask();
        m_StatusShow = new();
        m_myTitle = "";
        // No list, no slots and none used: the three go together, so that the counts do not
        // outlive the list.
        setItemList(null, slotMax: 0, usedSlotNum: 0);
        // A position kept from the old list would point into one that is gone; -1 cannot be a
        // valid index.
        m_itemListIndexCache_RightHand = -1;
        m_bookList = null;
        m_itemDressUpCompKitCount = m_itemDressUpSepKitCount = 0;
        m_MySearchInfo = new();
        m_MySearchInfo.clear();
        cleanupFriendList();
    }

    private void ResetView()
    {
        cancelEventCamera(EVENTCAMERA_FORCE_CLEAR); // the connection may have been lost in a talk
        // The view follows the player's option and not a fixed value, so it stays the same from
        // one character to the next.
        setFpvViewMode(Options.isEnableFPVMode());
        m_battleTargetLockMode = true;
        m_myCameraCfgBtl.m_angAim[1] = 0;
        m_myCameraCfgEvent.reset();
        m_moveMode = MOVEMODE_NORMAL;
        m_autoRunMode = AUTORUNMODE_NONE;
        // While this is true, MayTakePosture is false and setSitting(true) leaves the character
        // standing. A cast left over from the last character would therefore block the new one;
        // m_battleMode below has the same effect.
        m_nowCasting = false;
        m_nowCastSkillType = 0;
        m_castEffectTime = 0;
        m_battleMode = m_isSitting = false;
        m_MessageWindow.initialize();
    }

    private void ResetWarps()
    {
        cleanUpAreaWarpData();
        cleanUpGMZoneNameList();
        cleanUpGMAreaWarpList();
        m_AreaWarpInfo.cleanup();
    }

    private void ResetNews()
    {
        m_AdventureNotifier.initialize();
        m_PartyManageInfo.initialize();
        m_PartyManageInfo.cleanup();
        m_FixedChatListWindow.resetList();
        m_svoptAutoTrackingQuest = true;
        m_svoptFriendInvitePermission = true;
        m_onMapReqCount = 0;
        m_lastGameState_First = false;
        m_InfoDlgMan.cleanup();
        m_ottOpenWeb.Cleanup();
    }

    private void ResetOffers()
    {
        m_elementalCharge = 0;
        m_elementalChargeTimer = 0;
        m_elementalChargeTimerMax = 0;
        m_confirmDeliveryBoxFlag = m_confirmSupportGetFlag = m_isDeliveryItem = m_isExistPopupCheckDeliveryItem = false;
        m_deliveryItemDUKitFlags = 0;
        m_isPartyOperation = false;
        m_isMinimap = false;
        m_isJobChange = false;
        m_repairWindow.clear();
        m_missionActiveVariableData.clear();
        m_skillGroupDataList.clear();
        m_autoEquipDialog.initialize();
        m_autoSkill.initialize();
        m_autoPartyWindow.initialize();
        m_notifyLV30Window.initialize();
        m_autoEquipInfoList.clear();
    }

    private void ResetCounters()
    {
        m_mapTypeFlags = 0;
        m_createCharaChangeZone = false;
        m_gameResultData.Cleanup();
        m_miniMailRecvNum = 0;
        m_miniMapMode = MINIMAP_MODE_NORMAL;
        m_updateCollectCount_Item = m_updateCollectCount_Monster = 0;
        m_brokenItemCount = m_brokenItemCountDU = m_alreadyBrokenItemCount = m_alreadyBrokenItemCountDU = 0;
        // ResetOffers has already initialized this dialog earlier in the chain, so exit is called
        // only if it still reports itself open after that.
        if (m_autoEquipDialog.isOpen())
        {
            m_autoEquipDialog.exit();
        }
        ForgetUsedItem();
    }

    private void ResetWindows()
    {
        m_vendorWindow.cleanup();
        m_finderWindow.cleanup();
        m_finderInfo.id = -1;
        m_degreeWindow.cleanup();
        clearTellChatParam();
        clearGuildChatParam();
        m_MainUI.m_chatMode = CMainUI.CHAT_MODE_NEAR;
        m_MessageUI.reset();
        m_shownQuestNaviUI = false;
        m_zoneEffectId = 0;
        m_changeZoneEffectId = 0;
        m_playBattleBGM = true;
        m_syncItemManager.startCharacterCleanUp();
        m_lastCheckDeliveryItemNewInfoDate = "";
        m_vendorWindow.startCharacterCleanUp();
    }

    private void ResetProgress()
    {
        m_trackingQuestTitle = "";
        clearAllLastChatLogId();
        // If this stayed true, changeControlMode would turn a request for CTRLMODE_NORMAL into
        // CTRLMODE_PLDEAD, and the new character would start in the menu of the fallen.
        m_deadProc = false;
        // The bar of the cast is cleared here, but m_nowCasting and m_castEffectTime are cleared
        // in ResetView. A change to the state of casting has to consider both places.
        m_skillCastAnimTimer = 0;
        m_skillCastFlag = false;
        m_gachaBadgeInfo.clear();
        initGachaTutorialStatus();
        m_partyRecruitManager.startCharacterCleanUp();
        m_bossBattleLose = false;
        // Covers only the skill tree and its status, which become null; the skill lists are left
        // to ForgetServerLists at the end of the chain.
        ResetSkills();
        m_questProgressInfo = null;
        m_statAllocateExclusiveLayer.initialize();
        m_characterTutorialStatusData.clear();
        m_achievementWindow.initialize();
        m_passiveWindow.initialize();
        m_worldMapWindow.initialize();
        m_questRoadMapWindow.initialize();
        m_collectionWindow.initialize();
        m_purchaseWindow.initialize();
    }

    /// <summary>The server need not send a list that is empty, and the new character would then keep the last one's.</summary>
    private void ForgetServerLists()
    {
        // Emptied in place, as the field is readonly. Until it is filled again,
        // getSkillDataSetFromAll returns null for every id.
        m_skillListAll.Clear();
        m_skillListView = null;
        // A new list, not a cleared one: a reference taken earlier still holds the last
        // character's skills, so read the field afresh.
        m_ItemSkillList = [];
        m_passiveSkillList = null;
        m_inheritedSkillList = null;
        m_skillStatus = null;
        linkSetItemList = [];
        m_dressupSlotNameList.Clear();
        m_QuestList = null;
        m_naviPathData = null;
    }

    private void ResetServices()
    {
        StartAds();
        resetElementalChargeBarAnim();
        m_tutorialCoreTimeFlag = false;
        m_characterEmoteDataSet = new();
        // Taken anew for each chosen character, so a time measured from it leaves out the play of
        // the one before.
        m_errLogGameStartDate = Now;
        IsDirtyBlockedAccountDataCache = true;
        ClearBlockListDataCache();
        clearZoneInNotifyDataSet();
        clearOnMapAdInfo();
        ms_mainLoopRewardAdSendList.Clear();
        setMainMenuShopBadge(false);
        m_GameInfoWindow.characterCleanup();
    }
}
