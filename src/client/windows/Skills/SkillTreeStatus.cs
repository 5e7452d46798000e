namespace yxMobile;

/// <summary>What the character has learned on its tree.</summary>
public sealed partial class SkillTreeStatus
{
    public void clear() => NotBuilt.Yet();

    /// <returns>Null when it cannot be read.</returns>
    public static SkillTreeStatus? recvSkillTreeInfoNotify(BinaryAdapter body) => NotBuilt.Yet<SkillTreeStatus?>();
}
