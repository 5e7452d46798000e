namespace yxMobile;

/// <summary>Forgets the character that played before.</summary>
public sealed partial class GameDataSet
{
    /// <summary>The player has chosen a character.</summary>
    public void startCharacterCleanUp()
    {
        ResetModel();
        ResetPerson();
        ResetView();
        ResetWays();
        ResetNews();
        ResetOffers();
        ResetCounters();
        ResetWindows();
        ResetProgress();
        ResetServices();
    }

    /// <summary>The player leaves the world.</summary>
    public void exit()
    {
        m_gameMenu.releaseMenu();
        m_missionActiveVariableData.clear();
        (m_supportMoney, m_supportedCount, m_supportedUserCount, m_supportBuffName, m_supportedUserName, m_confirmSupportGetFlag) = (0, 0, 0, "", "", false);
        m_quickLogoutTimer = 0;
        ForgetUsedItem();
        m_MessageUI.closeWindow();
        (m_specialMove, m_specialSubParam, m_playBattleBGM) = (-1, 0, true);
        ForgetTutorial();
    }

    private void ResetPerson()
    {
        (m_partyMemberInfo, m_myStatus) = (null, new());
        UpdateDispEquipLimitClassBitMask();
        m_StatusShow = new();
        (m_myTitle, m_itemList, m_itemListIndexCache_RightHand, m_bookList) = ("", null, -1, null);
        m_itemDressUpCompKitCount = m_itemDressUpSepKitCount = 0;
        m_MySearchInfo = new();
        m_MySearchInfo.clear();
        m_characterStarted = false;
        cleanupFriendList();
    }

    private void ResetView()
    {
        setFpvViewMode(Options?.isEnableFPVMode() == true);
        (m_prevViewMode, m_battleTargetLockMode) = (-1, true);
        m_myCameraCfgBtl.m_angAim[1] = 0;
        m_myCameraCfgEvent.reset();
        (m_moveMode, m_autoRunMode) = (0, 0);
        (m_nowCasting, m_nowCastSkillType, m_castEffectTime) = (false, 0, 0);
        m_battleMode = m_isSitting = false;
        m_MessageWindow.initialize();
    }

    private void ResetWays()
    {
        (m_areaWarpDataList, m_areaWarpStartTime, m_areaWarpRequestAreaWarpId, m_lastCheckAreaWarpIndex) = (null, 0, 0, -1);
        (m_GM_zoneNameDataList, m_GM_areaWarpDataList) = (null, null);
        m_AreaWarpInfo.cleanup();
    }

    private void ResetNews()
    {
        m_AdventureNotifier.initialize();
        m_PartyManageInfo.initialize();
        m_PartyManageInfo.cleanup();
        m_FixedChatListWindow.initialize();
        m_FixedChatListWindow.resetList();
        m_QuestWindow.initialize();
        (m_svoptPartyAutoJoin, m_svoptAlwaysMonsterLockOpen, m_svoptAutoTrackingQuest, m_svoptFriendInvitePermission) = (false, false, true, true);
        (m_onMapReqCount, m_lastGameState_First) = (0, false);
        m_InfoDlgMan.cleanup();
        m_ottOpenWeb.cleanup();
    }

    private void ResetOffers()
    {
        (m_elementalCharge, m_elementalChargeTimer, m_elementalChargeTimerMax) = (0, 0, 0);
        m_confirmDeliveryBoxFlag = m_confirmSupportGetFlag = m_isDeliveryItem = m_isExistPopupCheckDeliveryItem = false;
        (m_deliveryItemDUKitFlags, m_isPartyOperation, m_isMinimap, m_isJobChange) = (0, false, false, false);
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
        (m_mapTypeFlags, m_oldMapTypeFlags, m_createCharaChangeZone) = (0, 0, false);
        m_gameResultData.Cleanup();
        (m_miniMailRecvNum, m_miniMapMode) = (0, MINIMAP_MODE_NORMAL);
        m_updateCollectCount_Item = m_updateCollectCount_Monster = 0;
        m_brokenItemCount = m_brokenItemCountDU = m_alreadyBrokenItemCount = m_alreadyBrokenItemCountDU = 0;
        (m_quickLogoutTimer, m_quickLogoutUserLogout) = (0, false);
        if (m_autoEquipDialog.isOpen())
        {
            m_autoEquipDialog.close();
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
        m_MessageUI.reset();
        (m_shownQuestNaviUI, m_openAdventureNoteQuestDetailsRequestStartTime) = (false, 0);
        (m_zoneEffectId, m_changeZoneEffectId) = (0, 0);
        m_playBattleBGM = true;
        m_syncItemManager.startCharacterCleanUp();
        m_lastCheckDeliveryItemNewInfoDate = "";
        m_vendorWindow.characterCleanup();
    }

    private void ResetProgress()
    {
        ForgetTutorial();
        m_trackingQuestTitle = "";
        clearAllLastChatLogId();
        (m_deadProc, m_skillCastAnimTimer, m_skillCastFlag) = (false, 0, false);
        m_gachaBadgeInfo.clear();
        initGachaTutorialStatus();
        m_partyRecruitManager.characterCleanup();
        (m_bossExp, m_bossExpMax, m_bossBattleLose) = (0, 1, false);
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

    private void ResetServices()
    {
        switch (ms_rewardAdSystemType)
        {
            case 1:
                m_googleAdsManager.Initialize();
                break;
            case 2:
                m_appLovinMaxManager.Initialize();
                break;
        }
        resetElementalChargeBarAnim();
        m_tutorialCoreTimeFlag = false;
        m_characterEmoteDataSet = new();
        m_errLogGameStartDate = Now;
        IsDirtyBlockedAccountDataCache = true;
        ClearBlockListDataCache();
        clearZoneInNotifyDataSet();
        clearOnMapAdInfo();
        m_doubleJumpExpiry = 0;
        ms_mainLoopRewardAdSendList.Clear();
        m_mainMenuShopBadge = false;
        m_GameInfoWindow.characterCleanup();
    }
}
