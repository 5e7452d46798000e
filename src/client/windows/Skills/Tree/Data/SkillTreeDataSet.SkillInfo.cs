namespace yxMobile;

public sealed partial class SkillTreeDataSet
{
    /// <summary>One level of one skill.</summary>
    public sealed class SkillInfo
    {
        public int m_skillId, m_baseSkillId;
        public string m_skillName = "";

        /// <summary>From 1.</summary>
        public int m_level;
        public bool m_isElementalCharge;
        public TargetType m_targetType;
        public SubTargetType m_subTargetType;
        public int m_buffLine;

        /// <summary>The description.</summary>
        public string m_exposition = "";
        public int m_shortcutGroupId, m_requestLevel;
        public EffectType m_effectType;
        public int m_needMp, m_needHp;

        /// <summary>Further cost, in percent of the maximum.</summary>
        public int m_needMpRate, m_needHpRate;
        public int m_iconNo;
        public SkillType m_skillType;

        /// <summary>Milliseconds.</summary>
        public int m_castingTime, m_afterDownTime;
        public int m_targetRange, m_effectRange;
        public bool m_isAttackAtCast, m_isSuccession;
        public PassiveType m_passiveType;

        /// <summary>Its place in the order of learning, from 1; 0 when it has none.</summary>
        public int m_getPriority;

        /// <summary>Skill points that this level costs.</summary>
        public int m_needPoint;
        public int m_needSkillRank;

        /// <summary>Base skill ids that must be learned first.</summary>
        public int[] m_needSkillIdList = [];
        public QuestInfo[] m_needQuestIdList = [];
        public int m_buffType;
    }
}
