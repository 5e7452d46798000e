namespace Server;

public enum SkillKind
{
    Blow, Heal, Buff, Curse,

    /// <summary>A blow that is paid with elemental charge.</summary>
    Burst,

    /// <summary>The way back to a safe place. The menu uses it, and no list shows it.</summary>
    Escape
}
