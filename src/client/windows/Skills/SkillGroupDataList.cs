namespace yxMobile;

/// <summary>Skills that exclude each other.</summary>
public sealed partial class SkillGroupDataList
{
    public void clear() => NotBuilt.Yet();
}
