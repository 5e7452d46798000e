namespace yxMobile;

/// <summary>What the character has learned on its tree.</summary>
public sealed partial class SkillTreeStatus
{
    public void clear() => NotBuilt.Yet();
}
