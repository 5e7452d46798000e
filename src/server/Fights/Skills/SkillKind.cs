namespace Server;

public enum SkillKind
{
    Blow, Heal, Buff, Curse,

    /// <summary>A blow that is paid with elemental charge.</summary>
    Burst
}
