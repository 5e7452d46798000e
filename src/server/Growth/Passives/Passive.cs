namespace Server;

/// <summary>A skill that works by itself.</summary>
/// <param name="Level">Of its class, from which it is known; 0 when only the skill tree teaches it.</param>
/// <param name="Kept">On a change of class: 1 always, 2 never, 3 when chosen.</param>
public sealed record Passive(int Id, int Class, int Level, int Kept, int Icon, Words Name, Words About)
{
    public const int Always = 1, WhenChosen = 3;

    public static IReadOnlyList<Passive> All { get; } = Table.Read("passives", static row =>
        new Passive(row.Number("id"), row.Number("class"), row.Number("level"), row.Number("kept"), row.Number("icon"), row.Words("name"), row.Words("about"))
        {
            Attack = row.Number("attack"),
            Defence = row.Number("defence"),
            Magic = row.Number("magic"),
        });

    // As the status shows them
    public int Attack { get; private init; }
    public int Defence { get; private init; }
    public int Magic { get; private init; }

    /// <summary>Those that work now.</summary>
    public static IEnumerable<Passive> Of(Character me) => All.Where(skill => skill.IsKnownTo(me)
        && (skill.Class == me.Class || skill.Kept == Always || me.State<Succession>().Has(me, skill.Id)));

    /// <summary>The character has learned it in its class.</summary>
    public bool IsKnownTo(Character me) =>
        (Level > 0 && Level <= me.State<Jobs>().LevelOf(me, Class)) || me.State<SkillTree>().LevelOf(me, Class, Id) > 0;
}
