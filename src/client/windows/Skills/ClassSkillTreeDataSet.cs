namespace yxMobile;

/// <summary>The skill tree of one class.</summary>
public sealed partial class ClassSkillTreeDataSet
{
    public SkillInfo? getSkillInfo(int skillId) => NotBuilt.Yet<SkillInfo?>();

    public sealed partial class SkillInfo
    {
        public int m_baseSkillId;
    }
}
