namespace Server;

/// <summary>A row of "monsters.csv". One of them lives at each place "monster_KEY_N" of a map.</summary>
public sealed class MonsterKind(Row row)
{
    public static IReadOnlyList<MonsterKind> All { get; } = Table.Read("monsters", static row => new MonsterKind(row));

    public string Key { get; } = row.Text("key");
    public int Model { get; } = row.Number("model");
    public Words Name { get; } = row.Words("name");
    public int Level { get; } = row.Number("level");
    public int Hp { get; } = row.Number("hp");
    public int Attack { get; } = row.Number("attack");
    public int Defence { get; } = row.Number("defence");

    /// <summary>What the one who beats it learns.</summary>
    public int Exp { get; } = row.Number("exp");

    public int Radius { get; } = row.Number("radius");
    public int Height { get; } = row.Number("height");

    /// <summary>Units a second.</summary>
    public int Speed { get; } = row.Number("speed");

    public bool IsBoss { get; } = row.Flag("boss");
}
