namespace yxMobile;

/// <summary>One skill.</summary>
public sealed partial class SkillDataSet
{
    public int m_id;
}
