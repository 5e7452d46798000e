namespace yxMobile;

/// <summary>The groups of skills of which only so many buffs can be active at once.</summary>
public sealed class SkillGroupDataList
{
    private readonly Dictionary<int, SkillGroupData> m_listBTL = [];

    public void clear() => m_listBTL.Clear();

    /// <summary>Replaces a group with the same id.</summary>
    public void addData(SkillGroupData data) => m_listBTL[data.m_id] = data;

    public SkillGroupData? findData(int id) => m_listBTL.GetValueOrDefault(id);

    public sealed class SkillGroupData
    {
        public int m_id;
        public string m_name = "";
        public int m_type, m_coverCountMax;
    }
}
