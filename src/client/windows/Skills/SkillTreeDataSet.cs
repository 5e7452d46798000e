namespace yxMobile;

/// <summary>The trees of all classes.</summary>
public sealed partial class SkillTreeDataSet
{
    public void clear() => NotBuilt.Yet();

    /// <returns>Null when it cannot be read.</returns>
    public static SkillTreeDataSet? recvSkillTreeDataNotify(BinaryAdapter body) => NotBuilt.Yet<SkillTreeDataSet?>();

    public ClassSkillTreeDataSet? getClassSkillTreeData(int classId) => NotBuilt.Yet<ClassSkillTreeDataSet?>();
}
