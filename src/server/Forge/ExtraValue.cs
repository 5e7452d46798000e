namespace Server;

/// <summary>A value that forging can add to an item: a row of "forge/extras.csv".</summary>
/// <param name="Key">As the client calls it.</param>
public sealed record ExtraValue(int Id, string Key, Words Name, int Least, int Most) : IEntry<ExtraValue, int>
{
    public static IReadOnlyList<ExtraValue> All { get; } = Table.Read("forge/extras", static row => new ExtraValue(
        row.Number("id"),
        row.Text("key"),
        row.Words("name"),
        row.Number("least"),
        row.Number("most")));

    public int LeastOf(ForgeRule rule) => Least + rule.Mark;

    public int MostOf(ForgeRule rule) => Most * (rule.Mark + 1);
}
