namespace yxMobile;

/// <summary>A snapshot of one character for name boards and target displays. Good until the frame ends.</summary>
public sealed class PlayerObjectInfo
{
    /// <summary>Null in the snapshot of the player's own character.</summary>
    public DrawObjectManagerObject? m_dobj;
    public bool m_isMe;
    public int m_characterGroupId, m_characterId;
    public string m_name = "", m_nameId = "", m_title = "", m_guildId = "", m_guildName = "", m_guildIconUrl = "";
    public int m_level, m_nowhp, m_maxhp;
    public readonly Vector3D m_nowPos = new();

    /// <summary>The squared distance from the place of the search.</summary>
    public float m_fDist2;
    public float m_height;
    public int m_nameHeight, m_hitEffectHeight, m_scale;
    public int m_hateGroupId, m_hateId, m_hateTargetNum, m_hateRanking;
    public int m_smallEmotionIconId, m_GMStatusFlags, m_monsterLockState, m_partyState, m_questIcon, m_collectState;
    public int m_burstComboCount, m_burstComboLeftSec, m_burstComboLimitSec;
    public int m_castTime, m_castSkillId, m_castSkillCastingId, m_castEffectRange;
    public string m_castSkillName = "";
    public long m_castAnimTimer;
    public Vector3D? m_castEffectPos;
    public int m_clType, m_userBlockStatus;
    public string m_platformViewId = "";
    public bool m_alwaysShowName, m_alwaysShowHpBar, m_enableAttackTo, m_pvpSkillAffectTo, m_pvpAllySkillAffectTo, m_noNameBB;
    public GameDataSet.PvpPlayerType m_pvpPlayerType;
    public int m_pvpTeamId;

    public void initialize()
    {
        m_dobj = null;
        m_isMe = false;
        m_characterGroupId = m_characterId = m_level = m_nowhp = m_maxhp = 0;
        m_name = m_nameId = m_title = m_guildId = m_guildName = m_guildIconUrl = m_castSkillName = m_platformViewId = "";
        m_nowPos.set(0, 0, 0);
        m_fDist2 = m_height = 0;
        m_nameHeight = m_hitEffectHeight = m_scale = 0;
        m_hateGroupId = m_hateId = m_hateTargetNum = m_hateRanking = 0;
        m_smallEmotionIconId = m_GMStatusFlags = m_monsterLockState = m_partyState = m_questIcon = m_collectState = 0;
        m_burstComboCount = m_burstComboLeftSec = m_burstComboLimitSec = 0;
        m_castAnimTimer = m_castTime = m_castSkillId = m_castSkillCastingId = m_castEffectRange = 0;
        m_castEffectPos = null;
        m_clType = m_userBlockStatus = m_pvpTeamId = 0;
        m_alwaysShowName = m_alwaysShowHpBar = m_enableAttackTo = m_pvpSkillAffectTo = m_pvpAllySkillAffectTo = m_noNameBB = false;
        m_pvpPlayerType = GameDataSet.PvpPlayerType.NONE;
    }

    internal void Take(DrawObjectManagerObject obj)
    {
        m_dobj = obj;
        m_characterGroupId = obj.m_characterGroupId;
        m_characterId = obj.m_characterId;
        m_name = obj.m_name;
        m_nameId = obj.m_nameId;
        m_title = obj.m_title;
        m_guildId = obj.m_guildId;
        m_guildName = obj.m_guildName;
        m_guildIconUrl = obj.m_guildIconUrl;
        m_level = obj.m_level;
        m_nowhp = obj.m_hp;
        m_maxhp = obj.m_hpMax;

        m_nowPos.copyFrom(obj.m_nowPos);
        m_height = obj.getModelHeight();
        m_nameHeight = obj.m_nameHeight;
        m_hitEffectHeight = obj.m_hitEffectHeight;
        m_scale = obj.getModelScale();

        m_hateGroupId = obj.m_hateGroupId;
        m_hateId = obj.m_hateId;
        m_hateTargetNum = obj.m_hateTargetNum;
        m_hateRanking = obj.m_hateRanking;
        m_smallEmotionIconId = obj.m_smallEmotionIcon;
        m_GMStatusFlags = obj.m_GMStatusFlags;
        m_monsterLockState = obj.m_monsterLockState;
        m_partyState = obj.m_partyState;
        m_questIcon = obj.m_questIcon;
        m_collectState = obj.getStateFlag_CollectState();
        m_burstComboCount = obj.getBurstComboCount();
        m_burstComboLeftSec = obj.getBurstComboRealLeftSec();
        m_burstComboLimitSec = obj.m_burstComboLimitSec;

        m_castTime = obj.m_castTime;
        m_castSkillId = obj.m_castSkillId;
        m_castSkillName = obj.m_castSkillName;
        m_castSkillCastingId = obj.m_castSkillCastingId;
        m_castAnimTimer = obj.m_castAnimTimer;
        m_castEffectRange = obj.m_castEffectRange;
        m_castEffectPos = obj.m_castEffectPos;

        m_clType = obj.m_clType;
        m_userBlockStatus = obj.m_userBlockStatus;
        m_platformViewId = obj.m_platformViewId;
        m_pvpPlayerType = obj.m_pvpPlayerType;
        m_pvpTeamId = obj.m_pvpTeamId;

        // No name and no bar hang over a place where nobody shows yet.
        bool shows = obj.m_sprite?.isModelCreatedAll() == true;
        m_alwaysShowName = shows && obj.isStateFlag_AlwaysShowName();
        m_alwaysShowHpBar = shows && obj.isStateFlag_AlwaysShowHpBar();
        m_enableAttackTo = obj.isStateFlag_EnableAttackTo();
        m_pvpSkillAffectTo = obj.isStateFlag_PvpSkillAffectTo();
        m_pvpAllySkillAffectTo = obj.isStateFlag_PvpAllySkillAffectTo();
        m_noNameBB = obj.isStateFlag_NoNameBB();
    }
}
