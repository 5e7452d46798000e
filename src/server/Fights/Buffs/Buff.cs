namespace Server;

/// <summary>A skill that stays on a being for a time, for good or ill.</summary>
public sealed class Buff(Skill skill, Being by)
{
    private const int WarningSeconds = 6;

    public Skill Skill => skill;

    public Being By => by;

    /// <summary>Seconds.</summary>
    public float Left { get; set; } = skill.Seconds;

    /// <summary>Its icon blinks.</summary>
    public bool EndsSoon => Left < WarningSeconds;
}
