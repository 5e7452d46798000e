namespace Server;

/// <summary>What a piece of equipment gives beyond its values: a row of "items/powers.csv".</summary>
/// <param name="Skill">Whoever wears it can use it; null for none.</param>
/// <param name="Potential">0 for none.</param>
/// <param name="Icon">Among the skill icons, from 1.</param>
/// <param name="Value">What the potential raises; null without one.</param>
public sealed record ItemPower(int Item, Skill? Skill, int Potential, Words Name, Words About, int Icon, ExtraValue? Value, int Amount)
{
    public static IReadOnlyList<ItemPower> All { get; } = Table.Read("items/powers", static row => new ItemPower(
        row.Number("item"),
        row.Number("skill") is > 0 and var skill ? Server.Skill.Find(skill) : null,
        row.Number("potential"),
        row.Words("name"),
        row.Words("about"),
        row.Number("icon"),
        row.Text("key") is { Length: > 0 } key ? ExtraValue.All.First(one => one.Key == key) : null,
        row.Number("value")));

    /// <returns>Null for most items.</returns>
    public static ItemPower? Of(ItemKind kind) => All.FirstOrDefault(power => power.Item == kind.Id);

    /// <returns>What works now: a potential waits until its item has reached the highest level of all.</returns>
    public static ItemPower? ReleasedIn(Item item) =>
        Of(item.Kind) is { Potential: > 0 } power && item.State<Forging>().Level >= ForgeRule.Of(item.Kind)?.MostLevel ? power : null;
}
