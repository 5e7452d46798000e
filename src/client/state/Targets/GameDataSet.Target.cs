/*
 * Keeps a snapshot of the chosen target and derives from it what the action button does and how
 * the ring below the target looks. updateTarget turns an object of the world into a TargetInfo and
 * hands it to setTargetState, which stores it with its three flags and then refreshes the action
 * mode, the ring and the hate line, in that order. The mode also depends on battle, on the control
 * mode and on the last talk, so updateTargetActionMode must run again after one of these changes.
 * The bools that come back tell callers whether anybody needs to hear of the change.
 */
namespace yxMobile;

/// <summary>Whom the player has chosen: a copy of what the selected object showed in the last frame.</summary>
public sealed partial class GameDataSet
{
    public bool m_targetClearMode { get; private set; }

    /// <summary>What is in the world. A thing is known by its group and its id.</summary>
    public const int OBJECT_GROUP_PC = 1, OBJECT_GROUP_CPU = 2, OBJECT_GROUP_MONSTER = 16, OBJECT_GROUP_MYSELF = 32, OBJECT_GROUP_NPC = 64;

    /// <summary>
    /// These numbers are also the indexes into m_tgtActText, so a new mode needs its text at the
    /// same place there.
    /// </summary>
    public const int TGTACT_MODE_NONE = 0, TGTACT_MODE_TARGET_PCNPC = 1, TGTACT_MODE_BATTLE = 2, TGTACT_MODE_PLSTATUS = 3;
    public const int TGTACT_MODE_TALK_NPC = 4, TGTACT_MODE_TGT_CANCEL = 5, TGTACT_MODE_NEAR_MONSTER_SELECT = 6, TGTACT_MODE_APPROACH = 7;

    /// <summary>Milliseconds after a talk in which the same person cannot be talked to again.</summary>
    private const int TalkPause = 1000;

    /// <summary>
    /// The world object's value for no icon; updateTarget turns it into -1 or the party seeking
    /// icon before it is stored.
    /// </summary>
    private const int NoEmotionIcon = 255;
    private const int PlainCircle = 0, LockedCircle = 1, AutomaticCircle = 2;

    /// <summary>
    /// Indexed by TGTACT_MODE: 4 gives 話す, while 0 and 1 have no text.
    /// </summary>
    private readonly string[] m_tgtActText = ["", "", "戦う", "見る", "話す", "ｸﾘｱ", "敵選", "接近"];

    public TargetInfo m_nowTarget { get; private set; } = TargetInfo.None;
    public int m_nowTargetGroup => m_nowTarget.Group;
    public int m_nowTargetId => m_nowTarget.Id;
    public int m_nowTargetNowHP => m_nowTarget.Hp;
    public int m_nowTargetMaxHP => m_nowTarget.MostHp;
    public int m_nowTargetLevel => m_nowTarget.Level;
    public string m_nowTargetName => m_nowTarget.Name;
    public int m_nowTargetSmallEmotionIconId => m_nowTarget.EmotionIcon;
    public string m_nowTargetPlatformViewId => m_nowTarget.PlatformViewId;
    /// <summary>
    /// Also true while nobody is targeted, because updateTarget passes true with TargetInfo.None.
    /// Check the group as well, as isTargetUserSelectTarget does.
    /// </summary>
    public bool m_nowTargetUserSelect { get; private set; }
    public bool m_nowTargetEnableAttack { get; private set; }
    private bool m_nowTargetEnableActionRange;

    /// <summary>What the action button would do with the target: one of the TGTACT_MODE constants.</summary>
    public int m_tgtActMode { get; private set; }
    public bool m_enableAutoTargetPlayer { get; private set; } = true;

    /// <summary>-1 for none.</summary>
    public int m_lastTalkNpcId = -1;

    /// <summary>Milliseconds of the client's clock.</summary>
    public long m_lastTalkNpcEndTime;

    /// <summary>The ring below the target; null outside the world.</summary>
    public ORVPlayerCharacter? m_targetCircle { get; private set; }
    /// <summary>
    /// The texture set last, so that updateTargetCircle looks up the animation below the ring only
    /// when the number differs.
    /// </summary>
    private int m_targetCircleTexNo;

    /// <summary>When another player's menu is asked for and nobody is targeted.</summary>
    public static string m_stOthrePlayerInfoNoTarget => Util.getGameMessageFromLabel("MES_OTHER_PLAYER_NO_TARGET");

    public bool isTargetUserSelectTarget() => m_nowTargetGroup != 0 && m_nowTargetUserSelect;

    /// <param name="targetObj">Null for none.</param>
    /// <returns>True when it is another one than before.</returns>
    public bool updateTarget(DrawObjectManagerObject? targetObj, bool userSelect, bool enableActionRange, bool enableAttack)
    {
        (int, int) before = (m_nowTargetGroup, m_nowTargetId);
        if (targetObj is not { } target)
        {
            // None has group 0 and id 0, so the comparison with (0, 0) answers whether somebody
            // was targeted until now.
            setTargetState(TargetInfo.None, userSelect: true, enableActionRange: false, enableAttack: false);
            return before != (0, 0);
        }
        bool isPlayer = target.m_characterGroupId == OBJECT_GROUP_PC;
        // For a party member the hit points come from the party's data. Anyone else, or a member
        // without such data, gets those of the world object through the ?? below.
        PlayerDataSet? member = isPlayer && isPartyMember(target.m_characterId) ? getPartyMemberInfo(target.m_characterId) : null;
        int icon = target.m_smallEmotionIcon;
        // An emotion icon of the object's own wins. Without one, a player who seeks a party gets
        // the seeking icon, and everybody else gets -1.
        if (icon == NoEmotionIcon)
        {
            icon = isPlayer && target.m_partyState == CharacterValues.PartyStateSeeking ? CharacterValues.SeeksPartyIcon : -1;
        }
        setTargetState(new(target.m_characterGroupId, target.m_characterId, member?.m_nHP ?? target.m_hp, member?.GetMaxHP() ?? target.m_hpMax,
            target.m_name, target.m_level, icon, target.m_platformViewId), userSelect, enableActionRange, enableAttack);
        // Compares group and id only: a target that merely lost hit points is stored anew, yet the
        // answer is false.
        return before != (m_nowTargetGroup, m_nowTargetId);
    }

    public void setEnableAutoTargetPlayer(bool enable) => m_enableAutoTargetPlayer = enable;

    public void setTargetCircle(ORVPlayerCharacter? ring) => m_targetCircle = ring;

    public void setTargetClearMode(bool mode) => m_targetClearMode = mode;

    /// <summary>Nobody is chosen, in the world either.</summary>
    public void clearTarget()
    {
        // The world's selection goes first. The controls hear of it only if somebody was targeted,
        // so clearing twice notifies them once.
        Objects.setSelect(0, 0, true);
        if (updateTarget(null, true, false, false))
        {
            Controls.onChangedTarget();
        }
    }

    public void setTargetState(in TargetInfo target, bool userSelect, bool enableActionRange, bool enableAttack)
    {
        // The four values must be stored before the calls below, since updateTargetActionMode
        // reads them from the fields and not from parameters.
        m_nowTarget = target;
        m_nowTargetUserSelect = userSelect;
        m_nowTargetEnableActionRange = enableActionRange;
        m_nowTargetEnableAttack = enableAttack;

        updateTargetActionMode();
        // && binds tighter than ||: the lock and assault move modes count as locked on their own,
        // whereas battle counts only together with the easy pad.
        bool locked = m_moveMode is MOVEMODE_TARGETLOCK or MOVEMODE_ASSAULT || m_battleMode && PlayerControlData.IsEasyPadMode;
        updateTargetCircle(target.Group, target.Id, locked, userSelect);
        PointMyHateLine();
    }

    /// <returns>True when it is another one than before.</returns>
    public bool setTargetActionMode(int mode)
    {
        bool changed = m_tgtActMode != mode;
        m_tgtActMode = mode;
        return changed;
    }

    /// <summary>
    /// An index outside the array, such as -1 or 8, gives an empty text and no exception.
    /// </summary>
    [Spare]
    public string getTargetActionText(int mode) => m_tgtActText.ElementAtOrDefault(mode) ?? "";

    public void updateTargetActionMode()
    {
        // What the button does with nobody to act on: nothing while automatic targeting is on,
        // otherwise picking a player or NPC.
        int withoutTarget = m_enableAutoTargetPlayer ? TGTACT_MODE_NONE : TGTACT_MODE_TARGET_PCNPC;
        // The first arm that fits wins, so the order is the rule. Battle overrides everything, and
        // groups such as OBJECT_GROUP_CPU keep the mode they find. NPCs are settled before the
        // attack arm and so never give battle there. A monster in action range that may be
        // attacked gives TGTACT_MODE_BATTLE; if it may not be, one the player selected gives
        // TGTACT_MODE_TGT_CANCEL and one selected automatically gives TGTACT_MODE_NONE.
        setTargetActionMode(m_nowTargetGroup switch
        {
            _ when m_battleMode => TGTACT_MODE_BATTLE,
            0 or -1 => withoutTarget,
            not (OBJECT_GROUP_PC or OBJECT_GROUP_MONSTER or OBJECT_GROUP_NPC) => m_tgtActMode,
            _ when !m_nowTargetEnableActionRange => m_nowTargetUserSelect ? TGTACT_MODE_TGT_CANCEL : withoutTarget,
            OBJECT_GROUP_NPC => MayTalkToTarget() ? TGTACT_MODE_TALK_NPC : TGTACT_MODE_NONE,
            _ when m_nowTargetEnableAttack => TGTACT_MODE_BATTLE,
            OBJECT_GROUP_PC => TGTACT_MODE_PLSTATUS,
            _ => m_nowTargetUserSelect ? TGTACT_MODE_TGT_CANCEL : TGTACT_MODE_NONE,
        });
    }

    public void updateTargetCircle(int groupId, int characterId, bool targetLockMode, bool userSelect)
    {
        if (m_targetCircle?.getEngineObject() is not { } circle)
        {
            return;
        }
        // A sub target takes the ring over: it moves there and turns plain, whatever the lock or
        // the way the main target was selected.
        bool aiming = m_subTargetGroup != 0;
        int texture = aiming ? PlainCircle : !userSelect ? AutomaticCircle : targetLockMode ? LockedCircle : PlainCircle;
        if (texture != m_targetCircleTexNo)
        {
            circle.GetBelow<TargetCircleAnimation>(inactiveToo: true)?.SetTexture(texture);
            m_targetCircleTexNo = texture;
        }
        // Runs even when the texture stays the same, because the ring may have to move to another
        // character.
        circle.GetOrAdd<ORVCharacterInfo>().Initialize(aiming ? m_subTargetGroup : groupId, aiming ? m_subTargetId : characterId);
    }

    /// <summary>A talk has begun that waits for the server.</summary>
    public void SetTimeAnimd() => m_lastTalkNpcEndTime = JavaSystem.currentTimeMillisStatic();

    /// <summary>
    /// Ends the pause at once, since the id of the last person no longer matches a target's.
    /// </summary>
    public void resetLastTalkNpc() => (m_lastTalkNpcId, m_lastTalkNpcEndTime) = (-1, 0);

    /// <summary>
    /// The pause concerns the last person alone; another NPC can be addressed immediately. With an
    /// end time of 5000, the same NPC is refused at 5999 and accepted at 6000.
    /// </summary>
    private bool MayTalkToTarget() => m_controlMode == CTRLMODE_NORMAL
        && (m_nowTargetId != m_lastTalkNpcId || JavaSystem.currentTimeMillisStatic() - m_lastTalkNpcEndTime >= TalkPause);
}
