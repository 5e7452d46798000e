namespace yxMobile;

public sealed partial class CAutoSkill
{
    /// <summary>What the action button offers: a skill, an item, or nothing.</summary>
    public sealed class ActionSkill
    {
        public static readonly ActionSkill None = new();

        /// <summary>0 for none.</summary>
        public readonly int m_skillId;
        public readonly long m_itemId;
        public readonly int m_skillTargetType;
        public readonly string m_name = "", m_infoStr = "";

        /// <summary>What the skill was chosen for; 0 for a burst and for an item.</summary>
        public readonly int m_skillEffectType;
        public readonly bool m_elementalCharge;

        public ActionSkill(SkillDataSet skill, int effectType)
        {
            m_skillId = skill.m_id;
            m_skillTargetType = skill.m_targetType;
            m_name = skill.m_name;
            m_infoStr = getActionSkillInfo(skill.m_name, skill.m_skillInfo);
            m_skillEffectType = effectType;
            m_elementalCharge = skill.m_isElementalCharge;
        }

        public ActionSkill(ItemDataSet item)
        {
            m_itemId = item.lItemId;
            m_name = item.getName();
            m_infoStr = getActionSkillInfo(m_name, item.getComment(ItemDataSet.COMMENT_FLAG_BASIC));
        }

        private ActionSkill()
        {
        }
    }
}
