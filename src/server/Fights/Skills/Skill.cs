namespace Server;

/// <summary>
/// A row of "skills.csv": something that a class or a monster can do. Its id is also the line with which it cools down. On a skill tree it can
/// grow; each higher level is a skill of its own.
/// </summary>
public sealed class Skill(Row row) : IEntry<Skill, int>
{
    private const int IdsOfLevels = 10, PowerOfLevel = 20, MpOfLevel = 10, SecondsOfLevel = 5;

    private static readonly string[] s_marks = ["", "", " II", " III", " IV", " V"];

    private readonly Words _about = row.Words("about");

    public static IReadOnlyList<Skill> All { get; } = Table.Read("skills", static row => new Skill(row));

    /// <summary>With those that have grown.</summary>
    static IReadOnlyList<Skill> IEntry<Skill, int>.All => [.. All, .. TreeNode.All.SelectMany(static node => node.Skills.Skip(1))];

    public int Id { get; private set; } = row.Number("id");
    public int Level { get; } = row.Number("level");
    public SkillKind Kind { get; } = row.Choice<SkillKind>("kind");
    public Words Name { get; private set; } = row.Words("name");
    public Words About => _about.Naming($"{Power}", $"{Seconds}");
    public int Icon { get; } = row.Number("icon");
    public bool IsMagic { get; } = row.Flag("magic");

    /// <summary>Percent of the user's attack or magic.</summary>
    public int Power { get; private set; } = row.Number("power");
    public int Mp { get; private set; } = row.Number("mp");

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
    public int Sound { get; } = row.Number("sound");

    /// <summary>How long it stays on its target; 0 when it does not.</summary>
    public int Seconds { get; private set; } = row.Number("seconds");
    public int AttackPercent { get; } = row.Number("attack");
    public int DefencePercent { get; } = row.Number("defence");
    public int HpEachSecond { get; } = row.Number("hp");

    public bool IsHostile => Kind is SkillKind.Blow or SkillKind.Curse or SkillKind.Burst;

    /// <summary>The client's kind of stance: attack, magic, or help.</summary>
    public int Stance => !IsHostile ? 3 : IsMagic ? 2 : 1;

    private string[] Users { get; } = row.List("users");

    public static Skill Find(int id) => All.First(skill => skill.Id == id);

    /// <summary>A character knows what its class learns by itself, what it has learned on its skill tree, what it has carried over, and what its equipment gives.</summary>
    public static IEnumerable<Skill> KnownTo(Being being) => being switch
    {
        Monster beast => Of(beast.Kind.Key, beast.Level),
        Character me => me.State<SkillTree>().SkillsOf(me, me.Class).Concat(me.State<Succession>().SkillsOf(me))
            .Concat(me.Bag.InUse.Select(static item => ItemPower.Of(item.Kind)?.Skill).OfType<Skill>()),
        _ => [],
    };

    /// <summary>What every character of the class knows by its level. A class without skills of its own has the fighter's.</summary>
    public static IEnumerable<Skill> ByLevel(int job, int level) => Of(All.Any(skill => skill.Users.Contains($"{job}")) ? $"{job}" : "0", level);

    /// <summary>The same skill, grown.</summary>
    /// <param name="level">From 1, which is the skill itself.</param>
    public Skill Grown(int level)
    {
        if (level == 1)
        {
            return this;
        }
        var grown = (Skill)MemberwiseClone();
        grown.Id = Id * IdsOfLevels + level;
        grown.Name = new(Name.Ja + s_marks[level], Name.En + s_marks[level], Name.Tw + s_marks[level]);
        grown.Power = Power * (100 + PowerOfLevel * (level - 1)) / 100;
        grown.Mp = Mp * (100 + MpOfLevel * (level - 1)) / 100;
        grown.Seconds = Seconds > 0 ? Seconds + SecondsOfLevel * (level - 1) : 0;
        return grown;
    }

    private static IEnumerable<Skill> Of(string user, int level) => All.Where(skill => skill.Level <= level && skill.Users.Contains(user));
}
