namespace yxMobile;

/// <summary>The trees of all classes.</summary>
public sealed partial class SkillTreeDataSet
{
    public void clear() => NotBuilt.Yet();
}
