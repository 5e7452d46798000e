/*
 * Turns a press of the action button into one deed and undoes it again. In battle, startAction
 * uses the offered auto skill; otherwise the target action mode and the selected object together
 * choose between fighting, talking, looking at a player, walking and dropping the target. Most
 * branches leave a note through Remember, which Talk reads to keep the same NPC from answering
 * twice in a row. clearAction and onChangedTarget end runs, battles and the target lock.
 */
namespace gameMainParts;

/// <summary>What the action button does with the current target, and how an action ends.</summary>
public sealed partial class InputController
{
    /// <summary>Milliseconds after a talk in which the same NPC does not answer again.</summary>
    private const int ACTION_WAIT_TIME = 500;

    /// <summary>
    /// The distance between player and NPC within which a talk starts, in the units of the
    /// positions; Talk passes it to IsRange.
    /// </summary>
    private const int TalkRange = 700;

    /// <summary>The target action mode of the last action, and the NPC of the last talk.</summary>
    private int m_lastActionType, m_lastActionTgtGroupId, m_lastActionTgtCharacterId;

    /// <returns>False when nothing could be done.</returns>
    public bool startAction()
    {
        // In battle the button belongs to the auto skill, so the target action mode is not looked
        // at.
        if (Game.isBattleMode())
        {
            return StartAutoSkill();
        }
        int mode = Game.m_tgtActMode;
        LogAction(UserActionLog.ActionType.START_ACTION, "startAction", mode);
        // A mode outside the range has no deed here, yet the press counts as handled: the result
        // is true.
        if (mode is < GameDataSet.TGTACT_MODE_TARGET_PCNPC or > GameDataSet.TGTACT_MODE_APPROACH)
        {
            return true;
        }
        // Mode and target must fit together: TALK_NPC with a player selected matches no branch and
        // gives false, as does a mode that needs a target when none is selected. A player who
        // cannot act gets false before the target is even looked up.
        return Game.m_myStatus.isActable() && (mode, Objects.getSelect()) switch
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
        // Outside battle neither the attack nor the run is touched, whatever stopBattle says.
        // Inside it, the run stops in both cases and the auto attack only on request.
        if (Game.isBattleMode())
        {
            if (stopBattle)
            {
                Attacks.stopAutoAttack();
            }
            Game.stopAssultMode(Game.getAutoRunMode(), stopBattle: false);
        }
        if (clearTarget)
        {
            // A target that the game selected by itself stays selected, but the target lock is
            // released either way.
            if (Game.isTargetUserSelectTarget())
            {
                Objects.setSelect(0, 0, userSelect: true);
            }
            ReleaseTargetLock();
        }
    }

    public void clearTargetAndStopBattle() => clearAction(stopBattle: true, clearTarget: true);

    public void clearLastActionParam() => Remember(GameDataSet.TGTACT_MODE_NONE);

    public void onCanceledNpcEvent() => clearLastActionParam();

    /// <summary>
    /// Replaces only the NPC and keeps the group of the last action; Talk compares the NPC id
    /// alone.
    /// </summary>
    public void setLastActionTalkNpc(int npcId) => Remember(GameDataSet.TGTACT_MODE_TALK_NPC, m_lastActionTgtGroupId, npcId);

    public bool ChangeAttackCooperationPlay() => true;

    /// <param name="message">Tells the player why not.</param>
    /// <returns>False for a monster that others are fighting.</returns>
    public bool checkAutoAttackTarget(DrawObjectManagerObject target, bool message)
    {
        // Only monsters can be refused; players and NPCs pass whatever their state.
        bool locked = target.m_characterGroupId == GameDataSet.OBJECT_GROUP_MONSTER && target.isMonsterLockedState();
        if (locked && message)
        {
            Game.addMonsterOtherLockedMessage(target.m_name);
        }
        return !locked;
    }

    public void onChangedTarget()
    {
        // A run at the old target must not go on towards an object that is no longer selected.
        // Group and id are compared as a pair, so the same id in another group counts as a
        // different target.
        if (GameDataSet.IsRunAtTarget(Game.getAutoRunMode())
            && (Game.m_nowTargetGroup, Game.m_nowTargetId) != (Game.m_assaultTargetGroupId, Game.m_assaultTargetId))
        {
            Game.stopAssultMode(Game.getAutoRunMode(), stopBattle: true);
        }
        if (!Game.isBattleMode())
        {
            Game.setMoveMode(GameDataSet.MOVEMODE_NORMAL); // else the character would circle the new one
        }
        else
        {
            // The OR keeps a flag that is already set: a change of target can ask for the battle
            // music but not withdraw the request.
            Attacks.setStartBattleMusicFlag(Attacks.m_startBattleMusicFlag | (!Game.isRaidBossZone() && Game.isPlayBattleBGM()));
            Game.m_myCameraCfgBtl.m_needInit = true;
            Game.m_myCameraCfgBtl.m_atVecAim[1] = 0;
        }
        // Group 0 with id 0 stands for no target, the same pair that clearAction passes to
        // setSelect.
        if (Game.m_nowTargetGroup == 0 && Game.m_nowTargetId == 0)
        {
            ReleaseTargetLock();
        }
        // Also forgets the last NPC, so Talk's waiting time no longer applies after a change of
        // target.
        clearLastActionParam();
        Game.cancelEventCamera(GameDataSet.EVENTCAMERA_ID_NONE_FROM_TARGETCHANGED);
        Game.setTargetClearMode(false);
    }

    private static void ReleaseTargetLock()
    {
        // Only the lock is undone; a move mode such as ASSAULT or APPROACH stays as it is.
        if (Game.getMoveMode() == GameDataSet.MOVEMODE_TARGETLOCK)
        {
            Game.setMoveMode(GameDataSet.MOVEMODE_NORMAL);
        }
    }

    /// <summary>
    /// Uses what m_autoSkill offers at the moment and returns whether that worked; false at once
    /// when the option is off or the interface is hidden.
    /// </summary>
    private static bool StartAutoSkill()
    {
        const int AutoSkillOff = 2, LoggedSkill = 3, LoggedItem = 4;
        if (Options.getAutoSkillType() == AutoSkillOff || Game.isUIHide())
        {
            return false;
        }
        // Kind and id serve the log only: a skill gives 3 and its id, an item gives 4 and its
        // source id, or 4 and 0 if the item is not found, and anything else gives 0 and 0.
        CAutoSkill offer = Game.m_autoSkill;
        (int kind, int id) = offer.isActionSkill_Skill() ? (LoggedSkill, offer.getActionSkill_SkillId())
            : offer.isActionSkill_Item() ? (LoggedItem, Game.findItemDataSet(offer.getActionSkill_ItemId())?.nItemSrcId ?? 0)
            : (0, 0);
        LogAction(UserActionLog.ActionType.AUTO_SKILL, "startAction:autoSkill", kind, id);
        if (offer.isActionSkill())
        {
            Attacks.startActionButtonEffect();
        }
        return offer.exeAutoSkill();
    }

    /// <summary>
    /// Enters the assault on the current target. The run needs a character that can move, and so
    /// does the first strike: firstAttack true with an immovable character starts the auto attack
    /// with false.
    /// </summary>
    private static void Assault(bool firstAttack)
    {
        Game.setMoveMode(GameDataSet.MOVEMODE_ASSAULT);
        Game.setAssaultTarget();
        bool movable = Game.m_myStatus.isMovable();
        if (movable)
        {
            Attacks.startAutoRun(GameDataSet.AUTORUNMODE_ASSAULT);
        }
        Game.startAutoAttack(firstAttack && movable);
    }

    private static void TurnTo(DrawObjectManagerObject target)
    {
        Game.resetInputMyCharacterControl();
        Game.lookAtTarget(target, true);
    }

    private static bool TurnToNearestMonster()
    {
        // Without a monster nearby nothing changes, neither rotation nor run, and the press counts
        // as not done.
        if (Targets.searchNearMonster() is not { } monster)
        {
            return false;
        }
        TurnTo(monster);
        Walker.copyToInnerParam(Game.getRotate(), Game.getRotate());
        if (Objects.getDrawChara(monster.m_characterGroupId, monster.m_characterId) is null)
        {
            PlayerCamera.cameraReset();
        }
        Attacks.stopAutoRun();
        return true;
    }

    private static bool WalkTo(DrawObjectManagerObject target)
    {
        // The walk follows the model's transform, so a target without one cannot be walked to.
        if (target.getTransform() is not { } model)
        {
            return false;
        }
        Walker.m_controlData.onTouchCharacter(model, Game.m_myStatus.isMovable());
        return true;
    }

    /// <summary>
    /// Puts the selection, view and camera on the NPC, then stops all movement before the event
    /// begins. Talk has already checked casting, range and waiting time.
    /// </summary>
    private static void StartTalk(DrawObjectManagerObject npc)
    {
        int id = npc.m_characterId;
        Objects.setUserSelect(true);
        TurnTo(npc);
        Game.m_lastTalkNpcId = id;
        Game.startEventCamera(GameDataSet.EVENTCAMERA_TYPE_APPROACH1, GameDataSet.EVENTCAMERA_ID_NPC_TALK);
        // The vector runs from the NPC to the player, so its yaw makes the NPC face the player.
        // NPCs flagged NoRotate keep their direction.
        if (!npc.isStateFlag_NoRotate())
        {
            npc.m_goalRotate = (Game.m_myPos.m_value - npc.m_nowPos.m_value).Yaw();
        }
        if (Attacks.getSkillStackId() != -1)
        {
            Attacks.initSkillStackData();
        }
        Attacks.stopAutoRun();
        Walker.stopWalk();
        // A treasure box opens instead of talking: no action notice is sent and no NPC event
        // starts.
        if (npc.isStateFlag_TreasureBox())
        {
            Game.openTreasureBox(id);
            return;
        }
        Requests.clientSendNPCActionLogingNortify(Game.m_myCharacterId, id);
        Npcs.NpcEventStart(Game.m_myCharacterId, id, npc.m_name, Npcs.GetNpcCurrentEvent(id));
    }

    /// <summary>
    /// Left-out arguments become 0, so remembering any other action also wipes the last NPC.
    /// </summary>
    private void Remember(int actionType, int groupId = 0, int characterId = 0) =>
        (m_lastActionType, m_lastActionTgtGroupId, m_lastActionTgtCharacterId) = (actionType, groupId, characterId);

    /// <summary>
    /// Selects the target, checks that it may be attacked now, turns to it and then either strikes,
    /// runs up to it or only approaches.
    /// </summary>
    private bool StartBattle(DrawObjectManagerObject target)
    {
        // Must be read before setSelect, which marks the target as chosen by the player.
        bool wasChosen = Objects.isUserSelect();
        Objects.setSelect(target.m_characterGroupId, target.m_characterId, userSelect: true);
        if (!checkAutoAttackTarget(target, message: true))
        {
            return false;
        }
        Walker.resetApproachTimeout();
        // A running cast blocks the attack unless its skill allows attacking meanwhile. The target
        // is already selected by now and stays so.
        if (Game.m_nowCasting && !Game.isSkillCanAttackOnCast(Game.m_skillCastId))
        {
            return false;
        }
        Walker.m_controlData.onTouchMap(); // it no longer walks to a clicked place
        Game.KeepMoveMode();

        // This direction stays when the character stands exactly on its target.
        if (Game.m_myCamera.m_currentView.m_at.m_value.Flat().Unit() is var front && front != Vector3.Zero)
        {
            Game.m_myWorld.m_matrix.Face(front);
        }
        Game.lookAtTarget(target, true);

        // Without a first auto attack the assault starts all the same, but with no strike of its
        // own.
        if (!Game.isEnableFirstAutoAttack())
        {
            Assault(firstAttack: false);
            return true;
        }
        // In reach, the character strikes at once. Out of reach, the assault option makes it run
        // up without a first strike; without that option it only approaches, if it can move.
        bool inReach = MyCharacterController.checkMinBattleRange(target, Game.m_myPos);
        if (inReach || Options.isActionAssultMode())
        {
            Attacks.startActionButtonEffect();
            Assault(firstAttack: inReach);
        }
        else if (Game.m_myStatus.isMovable())
        {
            Game.setMoveMode(GameDataSet.MOVEMODE_APPROACH);
            // Only a target that the player had chosen before this press becomes the assault
            // target here.
            if (wasChosen)
            {
                Game.setAssaultTarget();
            }
            Attacks.startAutoRun(GameDataSet.AUTORUNMODE_APPROACH); // the next action strikes
        }
        Remember(GameDataSet.TGTACT_MODE_BATTLE);
        return true;
    }

    private bool ShowStatus(DrawObjectManagerObject player)
    {
        TurnTo(player);
        Game.startEventCamera(GameDataSet.EVENTCAMERA_TYPE_APPROACH2, GameDataSet.EVENTCAMERA_ID_PC_LOOK_STATUS);
        Game.openPlayerStatusWindow(player.m_characterId, forcedOffline: false);
        Remember(GameDataSet.TGTACT_MODE_PLSTATUS);
        return true;
    }

    private bool Talk(DrawObjectManagerObject npc)
    {
        // A cast whose meter is showing must not be broken off by a talk.
        if (Game.isCastingAnimMeter())
        {
            return false;
        }
        npc.SetTalingControl(Game.m_myPos);
        // Too far away, the player gets a message instead of a talk, but the press still counts as
        // done and is remembered.
        if (!GameDataSet.IsRange(Game.m_myPos, npc.m_nowPos, TalkRange))
        {
            Attacks.setDispText(Texts.MES_INDEX_SP_31202, r: 255, g: 255, b: 0, time: 1500, bFlag: false);
        }
        else if (m_lastActionType == GameDataSet.TGTACT_MODE_TALK_NPC && m_lastActionTgtCharacterId == npc.m_characterId
            && Npcs.isLastEventEndTimer() && Npcs.getLastEventEndTimerDiff() < ACTION_WAIT_TIME)
        {
            // With the same NPC, 499 ms after the last event still refuses and 500 ms starts a new
            // talk. The refusal keeps the button press that ended a talk from opening it again.
            return false;
        }
        else
        {
            StartTalk(npc);
        }
        Remember(GameDataSet.TGTACT_MODE_TALK_NPC, npc.m_characterGroupId, npc.m_characterId);
        return true;
    }

    /// <summary>
    /// startAction comes here only outside battle, so of clearAction just the target part takes
    /// effect.
    /// </summary>
    private bool DropTarget()
    {
        clearAction(stopBattle: false, clearTarget: true);
        Remember(GameDataSet.TGTACT_MODE_TGT_CANCEL);
        return true;
    }
}
