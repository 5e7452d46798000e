namespace gameMainParts;

/// <summary>What the action button does with the current target, and how an action ends.</summary>
public sealed partial class InputController
{
    /// <summary>Milliseconds after a talk in which the same NPC does not answer again.</summary>
    private const int ACTION_WAIT_TIME = 500;

    private const int TalkRange = 700;

    /// <summary>Who has started an event camera.</summary>
    private const int TargetCameraId = 1, TalkCameraId = 2, StatusCameraId = 3;

    /// <summary>The target action mode of the last action, and the NPC of the last talk.</summary>
    private int m_lastActionType, m_lastActionTgtGroupId, m_lastActionTgtCharacterId;

    /// <returns>False when nothing could be done.</returns>
    public bool startAction()
    {
        if (m_iGDS.m_battleMode)
        {
            return StartAutoSkill();
        }
        int mode = m_iGDS.m_tgtActMode;
        LogAction(UserActionLog.ActionType.START_ACTION, "startAction", mode);
        if (mode is < GameDataSet.TGTACT_MODE_TARGET_PCNPC or > GameDataSet.TGTACT_MODE_APPROACH)
        {
            return true;
        }
        return m_iGDS.m_myStatus.isActable() && (mode, m_dom.getSelect()) switch
        {
            (GameDataSet.TGTACT_MODE_BATTLE, { } target) => StartBattle(target),
            (GameDataSet.TGTACT_MODE_PLSTATUS, { m_characterGroupId: GameDataSet.OBJECT_GROUP_PC } player) => ShowStatus(player),
            (GameDataSet.TGTACT_MODE_TALK_NPC, { m_characterGroupId: GameDataSet.OBJECT_GROUP_NPC } npc) => Talk(npc),
            (GameDataSet.TGTACT_MODE_TGT_CANCEL, _) => DropTarget(),
            (GameDataSet.TGTACT_MODE_NEAR_MONSTER_SELECT, _) => TurnToNearestMonster(),
            (GameDataSet.TGTACT_MODE_APPROACH, { } target) => WalkTo(target),
            _ => false,
        };
    }

    /// <param name="clearTarget">Also drops a target that the player has chosen.</param>
    public void clearAction(bool stopBattle, bool clearTarget)
    {
        if (m_iGDS.m_battleMode)
        {
            if (stopBattle)
            {
                m_akae.stopAutoAttack();
            }
            m_iGDS.stopAssultMode(m_iGDS.m_autoRunMode, stopBattle: false);
        }
        if (clearTarget)
        {
            if (m_iGDS.isTargetUserSelectTarget())
            {
                m_dom.setSelect(0, 0, userSelect: true);
            }
            ReleaseTargetLock();
        }
    }

    public void clearTargetAndStopBattle() => clearAction(stopBattle: true, clearTarget: true);

    public void clearLastActionParam() => Remember(GameDataSet.TGTACT_MODE_NONE);

    public void onCanceledNpcEvent() => clearLastActionParam();

    public void setLastActionTalkNpc(int npcId) => Remember(GameDataSet.TGTACT_MODE_TALK_NPC, m_lastActionTgtGroupId, npcId);

    public bool ChangeAttackCooperationPlay() => true;

    /// <param name="message">Tells the player why not.</param>
    /// <returns>False for a monster that others are fighting.</returns>
    public bool checkAutoAttackTarget(DrawObjectManagerObject target, bool message)
    {
        bool locked = target.m_characterGroupId == GameDataSet.OBJECT_GROUP_MONSTER && target.isMonsterLockedState();
        if (locked && message)
        {
            m_iGDS.addMonsterOtherLockedMessage(target.m_name);
        }
        return !locked;
    }

    public void onChangedTarget()
    {
        GameDataSet game = m_iGDS;
        if (game.m_autoRunMode is GameDataSet.AUTORUNMODE_ASSAULT or GameDataSet.AUTORUNMODE_APPROACH or GameDataSet.AUTORUNMODE_ASSAULT2
            && (game.m_nowTargetGroup, game.m_nowTargetId) != (game.m_assaultTargetGroupId, game.m_assaultTargetId))
        {
            game.stopAssultMode(game.m_autoRunMode, stopBattle: true);
        }
        if (game.m_battleMode)
        {
            m_akae.m_startBattleMusicFlag |= !game.isRaidBossZone() && game.m_playBattleBGM;
            game.m_myCameraCfgBtl.m_needInit = true;
            game.m_myCameraCfgBtl.m_atVecAim[1] = 0;
        }
        if (game.m_nowTargetGroup == 0 && game.m_nowTargetId == 0)
        {
            ReleaseTargetLock();
        }
        clearLastActionParam();
        game.cancelEventCamera(TargetCameraId);
        game.m_targetClearMode = false;
    }

    private static void ReleaseTargetLock()
    {
        if (m_iGDS.m_moveMode == GameDataSet.MOVEMODE_TARGETLOCK)
        {
            m_iGDS.m_moveMode = GameDataSet.MOVEMODE_NORMAL;
        }
    }

    private static void AssaultCurrentTarget() =>
        (m_iGDS.m_assaultTargetGroupId, m_iGDS.m_assaultTargetId) = (m_iGDS.m_nowTargetGroup, m_iGDS.m_nowTargetId);

    private static bool StartAutoSkill()
    {
        const int AutoSkillOff = 2, LoggedSkill = 3, LoggedItem = 4;
        if (m_gods.getAutoSkillType() == AutoSkillOff || m_iGDS.isUIHide())
        {
            return false;
        }
        CAutoSkill offer = m_iGDS.m_autoSkill;
        (int kind, int id) = offer.isActionSkill_Skill() ? (LoggedSkill, offer.getActionSkill_SkillId())
            : offer.isActionSkill_Item() ? (LoggedItem, m_iGDS.findItemDataSet(offer.getActionSkill_ItemId())?.nItemSrcId ?? 0)
            : (0, 0);
        LogAction(UserActionLog.ActionType.AUTO_SKILL, "startAction:autoSkill", kind, id);
        if (offer.isActionSkill())
        {
            m_akae.startActionButtonEffect();
        }
        return offer.exeAutoSkill();
    }

    private static void Assault(bool firstAttack)
    {
        m_iGDS.m_moveMode = GameDataSet.MOVEMODE_ASSAULT;
        AssaultCurrentTarget();
        bool movable = m_iGDS.m_myStatus.isMovable();
        if (movable)
        {
            m_akae.startAutoRun(GameDataSet.AUTORUNMODE_ASSAULT);
        }
        m_iGDS.startAutoAttack(firstAttack && movable);
    }

    private static void TurnTo(DrawObjectManagerObject target)
    {
        m_iGDS.resetInputMyCharacterControl();
        m_iGDS.lookAtTarget(target, true);
    }

    private static bool TurnToNearestMonster()
    {
        if (m_ts.searchNearMonster() is not { } monster)
        {
            return false;
        }
        TurnTo(monster);
        m_myCharaControl.copyToInnerParam(m_iGDS.getRotate(), m_iGDS.getRotate());
        if (m_dom.getDrawChara(monster.m_characterGroupId, monster.m_characterId) is null)
        {
            m_cameraMove.cameraReset();
        }
        m_akae.stopAutoRun();
        return true;
    }

    private static bool WalkTo(DrawObjectManagerObject target)
    {
        if (target.getTransform() is not { } model)
        {
            return false;
        }
        m_myCharaControl.m_controlData.onTouchCharacter(model, m_iGDS.m_myStatus.isMovable());
        return true;
    }

    private static void StartTalk(DrawObjectManagerObject npc)
    {
        GameDataSet game = m_iGDS;
        int id = npc.m_characterId;
        m_dom.setUserSelect(true);
        TurnTo(npc);
        game.m_lastTalkNpcId = id;
        game.startEventCamera(GameDataSet.EVENTCAMERA_TYPE_APPROACH1, TalkCameraId);
        if (!npc.isStateFlag_NoRotate())
        {
            npc.m_goalRotate = (game.m_myPos.m_value - npc.m_nowPos.m_value).Yaw();
        }
        if (m_akae.getSkillStackId() != -1)
        {
            m_akae.initSkillStackData();
        }
        m_akae.stopAutoRun();
        m_myCharaControl.stopWalk();
        if (npc.isStateFlag_TreasureBox())
        {
            game.openTreasureBox(id);
            return;
        }
        m_sendMessage.clientSendNPCActionLogingNortify(game.m_myCharacterId, id);
        m_npcman.NpcEventStart(game.m_myCharacterId, id, npc.m_name, m_npcman.GetNpcCurrentEvent(id));
    }

    private void Remember(int actionType, int groupId = 0, int characterId = 0) =>
        (m_lastActionType, m_lastActionTgtGroupId, m_lastActionTgtCharacterId) = (actionType, groupId, characterId);

    private bool StartBattle(DrawObjectManagerObject target)
    {
        GameDataSet game = m_iGDS;
        bool wasChosen = m_dom.isUserSelect();
        m_dom.setSelect(target.m_characterGroupId, target.m_characterId, userSelect: true);
        if (!checkAutoAttackTarget(target, message: true))
        {
            return false;
        }
        m_myCharaControl.resetApproachTimeout();
        if (game.m_nowCasting && !game.isSkillCanAttackOnCast(game.m_skillCastId))
        {
            return false;
        }
        if (game.m_moveMode is not (GameDataSet.MOVEMODE_ASSAULT or GameDataSet.MOVEMODE_APPROACH))
        {
            game.m_assaultPrevMoveMode = game.m_moveMode;
        }

        // This direction stays when the character stands exactly on its target.
        if (game.m_myCamera.m_currentView.m_at.m_value.Flat().Unit() is var front && front != Vector3.Zero)
        {
            game.m_myWorld.m_matrix.Face(front);
        }
        game.lookAtTarget(target, true);

        if (!game.m_enableFirstAutoAttack)
        {
            Assault(firstAttack: false);
            return true;
        }
        bool inReach = MyCharacterController.checkMinBattleRange(target, game.m_myPos);
        if (inReach || m_gods.isActionAssultMode())
        {
            m_akae.startActionButtonEffect();
            Assault(firstAttack: inReach);
        }
        else if (game.m_myStatus.isMovable())
        {
            game.m_moveMode = GameDataSet.MOVEMODE_APPROACH;
            if (wasChosen)
            {
                AssaultCurrentTarget();
            }
            m_akae.startAutoRun(GameDataSet.AUTORUNMODE_APPROACH);
        }
        Remember(GameDataSet.TGTACT_MODE_BATTLE);
        return true;
    }

    private bool ShowStatus(DrawObjectManagerObject player)
    {
        TurnTo(player);
        m_iGDS.startEventCamera(GameDataSet.EVENTCAMERA_TYPE_APPROACH2, StatusCameraId);
        m_iGDS.openPlayerStatusWindow(player.m_characterId, false, false);
        Remember(GameDataSet.TGTACT_MODE_PLSTATUS);
        return true;
    }

    private bool Talk(DrawObjectManagerObject npc)
    {
        if (m_iGDS.isCastingAnimMeter())
        {
            return false;
        }
        npc.SetTalingControl(m_iGDS.m_myPos);
        if (!GameDataSet.IsRange(m_iGDS.m_myPos, npc.m_nowPos, TalkRange))
        {
            m_akae.setDispText(Texts.MES_INDEX_SP_31202, r: 255, g: 255, b: 0, time: 1500, bFlag: false);
        }
        else if (m_lastActionType == GameDataSet.TGTACT_MODE_TALK_NPC && m_lastActionTgtCharacterId == npc.m_characterId
            && m_npcman.isLastEventEndTimer() && m_npcman.getLastEventEndTimerDiff() < ACTION_WAIT_TIME)
        {
            return false;
        }
        else
        {
            StartTalk(npc);
        }
        Remember(GameDataSet.TGTACT_MODE_TALK_NPC, npc.m_characterGroupId, npc.m_characterId);
        return true;
    }

    private bool DropTarget()
    {
        clearAction(stopBattle: false, clearTarget: true);
        Remember(GameDataSet.TGTACT_MODE_TGT_CANCEL);
        return true;
    }
}
