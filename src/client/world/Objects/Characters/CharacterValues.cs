namespace yxMobile;

/// <summary>What the server tells of a character, as far as a record of an image and the character in the world hold it alike.</summary>
/// <remarks>Texts are empty where the server sent none.</remarks>
public abstract class CharacterValues
{
    /// <summary>Party states: in a party, looking for one (which a small icon shows), and taking no invitation.</summary>
    public const int PartyStateMember = 1, PartyStateSeeking = 2, PartyStateRefuses = 3, SeeksPartyIcon = 9;

    public int m_hp, m_hpMax;

    /// <summary>Its way comes from a client, and the images do not change it.</summary>
    public bool m_isMoveTgtPosFromCl;

    /// <summary>Where the server lets it walk to.</summary>
    public readonly Vector3D m_moveGoalPos = new();

    /// <summary>Changes when the character takes another shape.</summary>
    public int m_transformModelCounter;

    /// <summary>The player's connection is lost.</summary>
    public bool m_isLinkDead;

    public DrawObjBuffData[] m_buffList = [];

    public string m_name = "", m_nameId = "", m_title = "";
    public string m_guildId = "", m_guildName = "", m_guildIconUrl = "";
    public int m_level;

    /// <summary>The PARAM_CONDITION bits.</summary>
    public int m_condition;

    /// <summary>Units a second.</summary>
    public float m_speed;

    public int m_constantMovementId;

    /// <summary>Percent.</summary>
    public int m_modelScale = 100;

    public int m_nameHeight, m_camAtOfsY, m_camLookOfsY, m_hitEffectHeight;
    public int m_modelRadiusXZ, m_modelEffectRadiusXZ, m_modelAddBattleRadiusXZ;
    public readonly Vector3D m_modelSize = new(), m_modelCenter = new();

    /// <summary>Of the image that told this.</summary>
    public uint m_serverTime;

    /// <summary>Whom it is hostile to.</summary>
    public int m_hateGroupId, m_hateId;

    public int m_hateTargetNum, m_hateRanking;
    public int m_targetGroupId, m_targetCharacterId;
    public int m_attackMode, m_aiMode, m_aiType;
    public int m_stateFlags, m_stateFlags2;
    public int m_partyState, m_friendState, m_battleBGM, m_questIcon, m_minimapIconId;

    /// <summary>Changes when the server has put the character somewhere else.</summary>
    public int m_jumpCounter;

    /// <summary>How long it stays after its death.</summary>
    public int m_deadDeleteTimeSec;

    public int m_burstComboLeftSec, m_burstComboLimitSec;

    /// <summary>When the seconds of the combo arrived; milliseconds of the client's clock.</summary>
    public long m_burstComboLeftStartTime;

    public int m_activeRange, m_linkRange;
    public int m_attackMoveMin, m_attackMoveMax;

    /// <summary>It walks without a pause after each second.</summary>
    public bool m_nonIntervalMoveMode;

    public int m_partyRecruitId, m_partyRecruitType, m_partyRecruitParamId;

    /// <summary>How the player's first blow on it shows before the server has answered.</summary>
    public int m_firstAttackDamage, m_firstAttackDamageType, m_firstAttackDamageEffectType, m_firstAttackDamageSoundId;

    public int m_firstAttackMotionId, m_firstAttackWeaponVEffectId, m_firstAttackWeaponVEffectScale = 100, m_firstAttackDamageMotionId;

    /// <summary>The kind of client that a player uses.</summary>
    public int m_clType;

    /// <summary>1 when the own player has blocked it.</summary>
    public int m_userBlockStatus;

    public string m_platformAccountId = "", m_platformViewId = "";
    public GameDataSet.PvpPlayerType m_pvpPlayerType;
    public int m_pvpTeamId;

    /// <summary>1 for a ready-made line, which <see cref="m_chatLogMsgId"/> names.</summary>
    public int m_chatLogDataType;

    public int m_chatLogId, m_chatLogMsgId, m_chatLogMsgType, m_chatLogMsgCat;
    public int m_chatLogAllwaysDispMode, m_chatLogTargetDispMode, m_chatLogBalloonType, m_chatLogShowSec, m_chatLogRange;
    public readonly Vector3D m_chatLogPos = new();
    public DateTime m_chatLogTime;
    public string m_chatLogMsg = "", m_chatLogGuildId = "", m_chatLogGuildName = "";

    /// <summary>Red in the lowest byte.</summary>
    public int m_chatLogColor, m_chatLogSubColor;

    /// <summary>A part of the scenery: it always shows, nobody can choose it, and it does not count against the limits on characters.</summary>
    public bool IsScenery => HasFlag(DrawObjectManagerObject.STATE_FLAG_ALWAYS_VISIBLE) && HasFlag(DrawObjectManagerObject.STATE_FLAG_NO_TARGET);

    public bool HasFlag(int stateFlag) => (m_stateFlags & stateFlag) != 0;

    /// <summary>Names, level, condition and speed.</summary>
    public void CopyIdentityFrom(CharacterValues from)
    {
        m_name = from.m_name;
        m_nameId = from.m_nameId;
        m_title = from.m_title;
        m_guildId = from.m_guildId;
        m_guildName = from.m_guildName;
        m_guildIconUrl = from.m_guildIconUrl;
        m_level = from.m_level;
        m_condition = from.m_condition;
        m_speed = from.m_speed;
        m_constantMovementId = from.m_constantMovementId;
    }

    /// <summary>The measures of the model.</summary>
    public void CopyMeasuresFrom(CharacterValues from)
    {
        m_modelScale = from.m_modelScale;
        m_nameHeight = from.m_nameHeight;
        m_camAtOfsY = from.m_camAtOfsY;
        m_camLookOfsY = from.m_camLookOfsY;
        m_hitEffectHeight = from.m_hitEffectHeight;
        m_modelRadiusXZ = from.m_modelRadiusXZ;
        m_modelEffectRadiusXZ = from.m_modelEffectRadiusXZ;
        m_modelAddBattleRadiusXZ = from.m_modelAddBattleRadiusXZ;
        m_modelSize.copyFrom(from.m_modelSize);
        m_modelCenter.copyFrom(from.m_modelCenter);
    }

    /// <summary>What the character does and how it stands to others.</summary>
    public void CopyStateFrom(CharacterValues from)
    {
        m_serverTime = from.m_serverTime;
        m_hateGroupId = from.m_hateGroupId;
        m_hateId = from.m_hateId;
        m_hateTargetNum = from.m_hateTargetNum;
        m_hateRanking = from.m_hateRanking;
        m_targetGroupId = from.m_targetGroupId;
        m_targetCharacterId = from.m_targetCharacterId;
        m_attackMode = from.m_attackMode;
        m_aiMode = from.m_aiMode;
        m_aiType = from.m_aiType;
        m_stateFlags = from.m_stateFlags;
        m_stateFlags2 = from.m_stateFlags2;
        m_partyState = from.m_partyState;
        m_friendState = from.m_friendState;
        m_battleBGM = from.m_battleBGM;
        m_questIcon = from.m_questIcon;
        m_minimapIconId = from.m_minimapIconId;
        m_jumpCounter = from.m_jumpCounter;
        m_deadDeleteTimeSec = from.m_deadDeleteTimeSec;
        m_burstComboLeftSec = from.m_burstComboLeftSec;
        m_burstComboLimitSec = from.m_burstComboLimitSec;
        m_burstComboLeftStartTime = from.m_burstComboLeftStartTime;
        m_activeRange = from.m_activeRange;
        m_linkRange = from.m_linkRange;
        m_attackMoveMin = from.m_attackMoveMin;
        m_attackMoveMax = from.m_attackMoveMax;
        m_nonIntervalMoveMode = from.m_nonIntervalMoveMode;
        m_partyRecruitId = from.m_partyRecruitId;
        m_partyRecruitType = from.m_partyRecruitType;
        m_partyRecruitParamId = from.m_partyRecruitParamId;
        m_firstAttackDamage = from.m_firstAttackDamage;
        m_firstAttackDamageType = from.m_firstAttackDamageType;
        m_firstAttackDamageEffectType = from.m_firstAttackDamageEffectType;
        m_firstAttackDamageSoundId = from.m_firstAttackDamageSoundId;
        m_firstAttackMotionId = from.m_firstAttackMotionId;
        m_firstAttackWeaponVEffectId = from.m_firstAttackWeaponVEffectId;
        m_firstAttackWeaponVEffectScale = from.m_firstAttackWeaponVEffectScale;
        m_firstAttackDamageMotionId = from.m_firstAttackDamageMotionId;
        m_clType = from.m_clType;
        m_userBlockStatus = from.m_userBlockStatus;
        m_platformAccountId = from.m_platformAccountId;
        m_platformViewId = from.m_platformViewId;
        m_pvpPlayerType = from.m_pvpPlayerType;
        m_pvpTeamId = from.m_pvpTeamId;
    }

    /// <summary>The last line that the character said.</summary>
    public void CopyChatLogFrom(CharacterValues from)
    {
        m_chatLogDataType = from.m_chatLogDataType;
        m_chatLogId = from.m_chatLogId;
        m_chatLogMsgId = from.m_chatLogMsgId;
        m_chatLogMsgType = from.m_chatLogMsgType;
        m_chatLogMsgCat = from.m_chatLogMsgCat;
        m_chatLogAllwaysDispMode = from.m_chatLogAllwaysDispMode;
        m_chatLogTargetDispMode = from.m_chatLogTargetDispMode;
        m_chatLogBalloonType = from.m_chatLogBalloonType;
        m_chatLogShowSec = from.m_chatLogShowSec;
        m_chatLogRange = from.m_chatLogRange;
        m_chatLogPos.copyFrom(from.m_chatLogPos);
        m_chatLogTime = from.m_chatLogTime;
        m_chatLogMsg = from.m_chatLogMsg;
        m_chatLogGuildId = from.m_chatLogGuildId;
        m_chatLogGuildName = from.m_chatLogGuildName;
        m_chatLogColor = from.m_chatLogColor;
        m_chatLogSubColor = from.m_chatLogSubColor;
    }
}
