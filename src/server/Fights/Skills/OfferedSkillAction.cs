namespace Server;

/// <summary>The player uses the skill that the action button has offered.</summary>
public sealed class OfferedSkillAction : SkillAction
{
    public override int Group => 0x10007;
}
