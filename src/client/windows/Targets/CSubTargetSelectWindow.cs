/*
 * Holds one pending skill, item or command and sends it once the player has confirmed a
 * sub-target. One of the three open-mode setters has to run before openLayer, which reads the
 * group filter to place the first sub-target. While the layer is open, proceed refreshes the
 * current choice and keyEventProceed reads back, touch, select and arrows; a confirmation goes to
 * UseOnSubTarget, which sends by m_openType. The choice itself lives in Game.m_subTargetGroup and
 * Game.m_subTargetId, not here, and clearParam resets it together with the pending use.
 */
namespace yxMobile;

/// <summary>The player picks on whom a skill, an item or a command works. It has no view: the main screen shows the game state's sub-target.</summary>
public sealed partial class CSubTargetSelectWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_SUBTARGET_WINDOW, "SubTargetSelectWindow")
{
    private const int OPENTYPE_ACTION = 0, OPENTYPE_ITEM = 1, OPENTYPE_COMMAND = 2;
    private const int Players = GameDataSet.OBJECT_GROUP_PC, Monsters = GameDataSet.OBJECT_GROUP_MONSTER;
    private const string GuideGroup = "SubTargetSelectWindow";

    /// <summary>Seconds in which the touch that opened the choice cannot answer it.</summary>
    private const float TouchDelay = 0.5f;

    private static readonly JoyConInformationDataSet m_joyconInfo = new(GuideGroup,
    [
        new JoyConInformationContents(NICON_TYPE.BTN_ARROW, 3421),
        new JoyConInformationContents(NICON_TYPE.BTN_CLEAR, 3422),
        new JoyConInformationContents(NICON_TYPE.BTN_SELECT, 3417),
    ]);

    public bool m_bOpenFlag;

    /// <summary>The object groups that may be chosen, as bits.</summary>
    private int m_groupViewId;

    /// <summary>
    /// m_openType tells which of the ids below counts: m_itemId for an item, m_groupActionId for an
    /// action or a command. An id of 0 means that nothing is pending.
    /// </summary>
    private int m_subTgtMode, m_openType;
    private int m_groupActionId, m_actionId, m_actionParam, m_itemCommand;
    private long m_itemId;
    private string m_useName = "";
    private int m_skillTgtType;

    /// <summary>Above 0 the living only, below 0 the dead only.</summary>
    private int m_checkAlive;

    /// <summary>-1 for none.</summary>
    private float m_limitRange = -1;
    private bool m_checkNoTouch = true;

    /// <summary>
    /// closeLayer returns early when the layer is closed, so clearParam is called again here to
    /// drop a use that was set but never opened.
    /// </summary>
    public void cleanup()
    {
        closeLayer();
        clearParam();
    }

    public void setActionOpenMode(int subTgtMode, int groupActionId, int actionId, int actionParam, string useName, int groupViewId, int checkAlive,
        float limitRange, int skillTgtType)
    {
        (m_groupActionId, m_actionId, m_actionParam) = (groupActionId, actionId, actionParam);
        (m_touchInvalidTime, m_checkNoTouch) = (TouchDelay, true);
        SetChoice(subTgtMode, useName, groupViewId, checkAlive, limitRange, skillTgtType);
        Announce(OPENTYPE_ACTION, actionId, actionParam);
    }

    public void setItemOpenMode(int subTgtMode, int itemCommand, long itemId, string useName, int groupViewId, int checkAlive, float limitRange,
        int skillTgtType)
    {
        (m_itemCommand, m_itemId) = (itemCommand, itemId);
        (m_touchInvalidTime, m_checkNoTouch) = (TouchDelay, true);
        SetChoice(subTgtMode, useName, groupViewId, checkAlive, limitRange, skillTgtType);
        // The log takes ints, so only the low 32 bits of the id are kept: 4294967301 is logged as
        // 5. An item that is not found is logged with source id 0.
        Announce(OPENTYPE_ITEM, Game.findItemDataSet(itemId)?.nItemSrcId ?? 0, unchecked((int)itemId));
    }

    public void setCommandOpenMode(int subTgtMode, int groupActionId, int actionId, int actionParam, string useName, int groupViewId, int checkAlive,
        float limitRange, int skillTgtType, bool checkNoTouch)
    {
        (m_groupActionId, m_actionId, m_actionParam) = (groupActionId, actionId, actionParam);
        // Unlike the other two modes, this one leaves m_touchInvalidTime as it is, which is 0
        // after clearParam, and lets the caller set m_checkNoTouch.
        m_checkNoTouch = checkNoTouch;
        SetChoice(subTgtMode, useName, groupViewId, checkAlive, limitRange, skillTgtType);
        Announce(OPENTYPE_COMMAND, actionId, actionParam);
    }

    public int getGroupViewId() => m_groupViewId;

    public int getCheckAlive() => m_checkAlive;

    public override bool isOpenLayer() => m_bOpenFlag;

    public override bool openLayer(int param)
    {
        if (m_bOpenFlag)
        {
            return false;
        }
        m_bOpenFlag = true;
        // Group 0 means that no sub-target is set; one that is already there is kept. The filter
        // must equal the player group exactly for selectParty to be used: players combined with
        // another group go to select.
        if (Game.m_subTargetGroup == 0 && m_groupViewId == Players)
        {
            selectParty(0);
        }
        else if (Game.m_subTargetGroup == 0)
        {
            select(0);
        }
        updateCurrentSelect(Game.m_subTargetGroup, Game.m_subTargetId);
        return true;
    }

    public override void closeLayer()
    {
        if (!m_bOpenFlag)
        {
            return;
        }
        m_bOpenFlag = false;
        clearParam();
        if (!Game.isBattleMode())
        {
            Objects.getSelect()?.setGlowLight(true);
        }
        EngineUtil.setPlayerTouchEnable(false);
        Game.joyconInfo?.Hide(GuideGroup);
    }

    public override bool keyEventProceed(MultiKeyInput mkeyInput)
    {
        if (!m_bOpenFlag)
        {
            return false;
        }
        // Back and a two-finger touch win over a confirmation in the same frame. This method only
        // returns false; it does not call closeLayer.
        if (mkeyInput.oneCheckBack() || InputPoller.HasTwoFingers)
        {
            Play(CSEManager.JoyConSE.Cancel);
            return false;
        }
        // Touch is read before the key test, so it is handled even when the select key is down
        // too. A touch taken by the gauge keeps touchTargetSelect from running.
        bool byTouch = TakeGaugeTouch() || touchTargetSelect();
        if (mkeyInput.oneCheckKey(DisplayKeyCode.KEY_SELECT) || byTouch)
        {
            Play(CSEManager.JoyConSE.Select);
            UseOnSubTarget();
            return false;
        }
        ReadArrows(mkeyInput);
        return m_bOpenFlag;
    }

    public override bool proceed(float oneFrameSpeed)
    {
        if (m_bOpenFlag)
        {
            updateCurrentSelect(Game.m_subTargetGroup, Game.m_subTargetId);
            Targets.proceed(oneFrameSpeed);
            Game.BounceSubTarget(oneFrameSpeed);
        }
        return m_bOpenFlag;
    }

    private static void Play(CSEManager.JoyConSE sound) => Sounds.PlaySEJoyCon(sound);

    private void SetChoice(int subTgtMode, string useName, int groupViewId, int checkAlive, float limitRange, int skillTgtType)
    {
        m_subTgtMode = subTgtMode;
        m_useName = useName;
        m_groupViewId = groupViewId;
        m_checkAlive = checkAlive;
        m_limitRange = limitRange;
        m_skillTgtType = skillTgtType;
    }

    /// <summary>
    /// SetChoice has to run first, since the log text is made from m_useName.
    /// </summary>
    private void Announce(int openType, int logged1, int logged2)
    {
        m_openType = openType;
        Game.m_userActionLog.addUserActionLog(UserActionLog.ActionType.SUBTARGET_SELECT_START, openType, logged1, logged2, "SubTargetSelect: " + m_useName);
        if (isGroupPlayer())
        {
            EngineUtil.setPlayerTouchEnable(true);
        }
        Game.joyconInfo?.SetJoyConInformation(m_joyconInfo, true);
    }

    private void clearParam()
    {
        // m_openType is not reset. UseOnSubTarget still sends nothing afterwards, because both ids
        // it could test are 0.
        m_groupActionId = m_actionId = m_actionParam = m_itemCommand = 0;
        m_itemId = 0;
        m_checkNoTouch = true;
        SetChoice(GameDataSet.SUBTGT_MODE_NONE, "", groupViewId: 0, checkAlive: 0, limitRange: -1, skillTgtType: 0);
        m_targetWindowGroupId = m_targetWindowCharacterId = m_partyTargetId = 0;
        m_touchInvalidTime = 0;
        ForgetTap();
        Game.clearSubTarget();
    }

    private void ReadArrows(MultiKeyInput keys)
    {
        // Left wins over right, up over down, and sideways over both: with left and down held,
        // select(-1) runs and down is dropped. One call moves one step at most.
        int across = keys.repeatCheckKey(DisplayKeyCode.KEY_LEFT) ? -1 : keys.repeatCheckKey(DisplayKeyCode.KEY_RIGHT) ? 1 : 0;
        int down = keys.repeatCheckKey(DisplayKeyCode.KEY_UP) ? -1 : keys.repeatCheckKey(DisplayKeyCode.KEY_DOWN) ? 1 : 0;
        if (across != 0)
        {
            select(across);
        }
        else if (down != 0)
        {
            selectParty(down);
        }
        else
        {
            return;
        }
        Play(CSEManager.JoyConSE.Cursor);
    }

    private void UseOnSubTarget()
    {
        (int group, int id) = (Game.m_subTargetGroup, Game.m_subTargetId);
        if (group == 0 || (m_openType == OPENTYPE_ITEM ? m_itemId == 0 : m_groupActionId == 0))
        {
            return;
        }
        if (m_openType == OPENTYPE_ACTION)
        {
            // The same skill is not sent again while its cast meter runs: with skill 12 being
            // cast, a confirmation for 12 does nothing and one for 15 goes out.
            if (!Game.isCastingAnimMeter() || Game.m_skillCastId != m_actionId)
            {
                Attacks.skillUseFromSubTarget(Game.m_myPos, Game.getJumpCounter(), m_groupActionId, m_actionId, m_actionParam, group, id);
            }
            return;
        }
        DrawObjectManagerObject? target = Objects.getObject(group, id);
        bool isItemOnNpc = m_openType == OPENTYPE_ITEM && group == GameDataSet.OBJECT_GROUP_NPC;
        // The aim test comes first, so TakesItem posts its message only for an NPC that may be
        // aimed at.
        if (!AttackKeepAndEffect.MayAimAt(Game, group, id) || (isItemOnNpc && !TakesItem(target)))
        {
            return;
        }
        Game.lookAtTarget(target, force: false);
        if (m_openType == OPENTYPE_ITEM)
        {
            Game.SendItemUse(m_itemCommand, m_itemId, group, id);
        }
        else
        {
            Requests.clientActionCommandNotifyNetOnly(Game.m_myPos, Game.getJumpCounter(), m_groupActionId, m_actionId, m_actionParam, group, id);
        }
    }

    private bool TakesItem(DrawObjectManagerObject? npc)
    {
        // Only the NPC skill target type asks for the flag; for other types an NPC that was found
        // is enough. A missing NPC is refused without a message.
        if (npc is not null && m_skillTgtType == GameDataSet.SKILLTGT_TYPE_NPC && !npc.isStateFlag_ApplySkillEffect())
        {
            Game.addNpcNotAvailableSkillMessage();
            return false;
        }
        return npc is not null;
    }
}
