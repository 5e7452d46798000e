namespace Server;

/// <summary>A row of "skills.csv": something that a class or a monster can do. Its id is also the line with which it cools down.</summary>
public sealed class Skill(Row row)
{
    public static IReadOnlyList<Skill> All { get; } = Table.Read("skills", static row => new Skill(row));

    public int Id { get; } = row.Number("id");
    public int Level { get; } = row.Number("level");
    public SkillKind Kind { get; } = row.Choice<SkillKind>("kind");
    public Words Name { get; } = row.Words("name");
    public Words About { get; } = row.Words("about");
    public int Icon { get; } = row.Number("icon");
    public bool IsMagic { get; } = row.Flag("magic");

    /// <summary>Percent of the user's attack or magic.</summary>
    public int Power { get; } = row.Number("power");
    public int Mp { get; } = row.Number("mp");

    // Milliseconds
    public int CastTime { get; } = row.Number("cast");
    public int CoolTime { get; } = row.Number("cool");

    /// <summary>0 when it works on or around its user.</summary>
    public int Range { get; } = row.Number("range");

    /// <summary>Of its area; 0 when it works on one.</summary>
    public int Radius { get; } = row.Number("radius");

    // The client's numbers; 0 for none
    public int Motion { get; } = row.Number("motion");
    public int Bullet { get; } = row.Number("bullet");
    public int Effect { get; } = row.Number("effect");
    public int BuffIcon { get; } = row.Number("buff icon");

    /// <summary>How long it stays on its target; 0 when it does not.</summary>
    public int Seconds { get; } = row.Number("seconds");
    public int AttackPercent { get; } = row.Number("attack");
    public int DefencePercent { get; } = row.Number("defence");
    public int HpEachSecond { get; } = row.Number("hp");

    public bool IsHostile => Kind is SkillKind.Blow or SkillKind.Curse or SkillKind.Burst;

    /// <summary>The client's kind of stance: attack, magic, or help.</summary>
    public int Stance => !IsHostile ? 3 : IsMagic ? 2 : 1;

    private string[] Users { get; } = row.List("users");

    /// <summary>A class without skills of its own has the fighter's.</summary>
    public static IEnumerable<Skill> KnownTo(Being being) =>
        (being switch { Monster beast => Of(beast.Kind.Key), Character me => Of($"{me.Class}") is { Length: > 0 } own ? own : Of("0"), _ => [] })
        .Where(skill => skill.Level <= being.Level);

    private static Skill[] Of(string user) => [.. All.Where(skill => skill.Users.Contains(user))];
}
