namespace Server;

/// <summary>A skill that works by itself, from a level of its class on.</summary>
/// <param name="Kept">On a change of class: 1 always, 2 never, 3 when chosen.</param>
public sealed record Passive(int Id, int Class, int Level, int Kept, int Icon, Words Name, Words About)
{
    private static readonly Passive[] s_all = Table.Read("passives", static row =>
        new Passive(row.Number("id"), row.Number("class"), row.Number("level"), row.Number("kept"), row.Number("icon"), row.Words("name"), row.Words("about"))
        {
            Attack = row.Number("attack"),
            Defence = row.Number("defence"),
            Magic = row.Number("magic"),
        });

    public int Attack { get; private init; }

    public int Defence { get; private init; }

    public int Magic { get; private init; }

    public static IEnumerable<Passive> Of(Character me) => s_all.Where(skill => skill.Class == me.Class && skill.Level <= me.Level);
}
