namespace yxMobile;

/// <summary>Effects on the character, and the skills that its equipment can release.</summary>
public sealed partial class PlayerDataSet
{
    public const int BUFF_DETAIL_FLAG_NONE = 0;
    public const int BUFF_DETAIL_FLAG_NEXT_INTERVAL_END = 1;
    public const int BUFF_DETAIL_FLAG_ACCOUNT = 2;
    public const int BUFF_DETAIL_FLAG_COVER_HEAD = 4;
    public const int BUFF_DETAIL_FLAG_COVER_MEMBER = 8;
    public const int BUFF_DETAIL_FLAG_SUPPORT_BUFF = 0x10;
    public const int BUFF_DETAIL_FLAG_EAT_BUFF = 0x20;

    /// <summary>Null without buffs.</summary>
    public Buff_Detail[]? m_buff_detail;

    /// <summary>As the party images report it.</summary>
    public int m_buff_count;
    public PotentialSkillData[]? m_potentialSkillDataList;

    /// <summary>Fills the array with copies of the buffs.</summary>
    /// <returns>How many were copied.</returns>
    [Spare]
    public int GetBuffState(Buff_Detail?[] buffs)
    {
        int count = Math.Min(buffs.Length, GetBuffDetailLength());
        for (int i = 0; i < count; i++)
        {
            buffs[i] = new Buff_Detail(m_buff_detail![i]);
        }
        return count;
    }

    /// <summary>The first buffs without a copy, for views that look in every frame.</summary>
    public ReadOnlySpan<Buff_Detail> FirstBuffs(int most) => m_buff_detail.AsSpan(0, Math.Min(most, GetBuffDetailLength()));

    public int GetBuffDetailLength() => m_buff_detail?.Length ?? 0;

    [Spare]
    public Buff_Detail? GetBuffDetailFromIndex(int index) => (uint)index < (uint)GetBuffDetailLength() ? m_buff_detail![index] : null;

    /// <summary>One effect on the character.</summary>
    public sealed class Buff_Detail()
    {
        public int m_buffId, m_skillId;

        /// <summary>BUFF_DETAIL_FLAG bits.</summary>
        public int m_flags;
        public int m_iconIndex, m_coverSkillGroupId, m_buffLine, m_leftSecond;

        /// <summary>Who cast it.</summary>
        public int m_useCharaGroupId, m_useCharaId;

        public Buff_Detail(Buff_Detail other) : this()
        {
            m_buffId = other.m_buffId;
            m_skillId = other.m_skillId;
            m_flags = other.m_flags;
            m_iconIndex = other.m_iconIndex;
            m_coverSkillGroupId = other.m_coverSkillGroupId;
            m_buffLine = other.m_buffLine;
            m_leftSecond = other.m_leftSecond;
            m_useCharaGroupId = other.m_useCharaGroupId;
            m_useCharaId = other.m_useCharaId;
        }

        public int skillId => m_skillId;

        public int flags => m_flags;

        public int iconIndex => m_iconIndex;

        public int coverSkillGroupId => m_coverSkillGroupId;

        public int buffLine => m_buffLine;
    }

    /// <summary>A skill that a fully reinforced item releases.</summary>
    public sealed class PotentialSkillData
    {
        public int m_lineId, m_iconId, m_skillId, m_equipFlag;
        public string m_skillName = "", m_skillExposition = "";
    }
}
