/*
 * Loads three tables once and turns each row into an ItemKind. Common reads the columns that the
 * tables share; Equipment, Outfit and Thing copy its result and add their own, so what they leave
 * out keeps the default of ItemKind. Find looks up the finished kinds by id.
 */
namespace Server;

/// <summary>Every kind of item, from the tables in "content/server/items".</summary>
public static class Catalogue
{
    /// <summary>
    /// Must stay above s_byId: static initialisers run in the order of the text, and that one reads
    /// this list.
    /// </summary>
    public static IReadOnlyList<ItemKind> All { get; } = [.. Table.Read("items/equipment", Equipment), .. Table.Read("items/outfits", Outfit), .. Table.Read("items/things", Thing)];

    /// <summary>
    /// An id may occur only once across all three tables, as ToDictionary throws on a second one.
    /// </summary>
    private static readonly Dictionary<int, ItemKind> s_byId = All.ToDictionary(static kind => kind.Id);

    /// <exception cref="BadFieldException">There is no such kind.</exception>
    public static ItemKind Find(int id) => s_byId.GetValueOrDefault(id) ?? throw Fields.Bad("kind of item");

    /// <summary>
    /// ItemIcon is the start value, so each kind has it even when its row lists no flags.
    /// </summary>
    private static ItemKind Common(Row row) => new(
        row.Number("id"),
        row.Words("name"),
        row.Words("about"),
        row.Choice<Rarity>("rarity"),
        row.Number("icon"),
        row.Number("price"),
        row.List("flags").Aggregate(ItemFlags.ItemIcon, (flags, name) => flags | Flag(row, name)));

    /// <summary>
    /// Class numbers become bits: 0 and 2 give 1 + 4 = 5. An empty list lets all classes wear it. A
    /// number may stand only once in a row, because the bits are summed.
    /// </summary>
    private static ItemKind Equipment(Row row) => Common(row) with
    {
        Category = ItemCategory.Equipment,
        Wear = Worn.In(row.Choice<EquipSlot>("slot"), row.Number("model"), row.Number("texture"), row.Number("weapon type")),
        Classes = row.Numbers("classes") is { Length: > 0 } classes ? classes.Sum(static one => 1 << one) : ItemKind.AllClasses,
        Level = row.Number("level"),
        Attack = row.Number("attack"),
        Defence = row.Number("defence"),
        Magic = row.Number("magic"),
        Durability = row.Number("durability"),
        IsGarment = row.Flag("garment"),
        StartSets = row.Numbers("start"),
    };

    private static ItemKind Outfit(Row row) => Common(row) with
    {
        Category = ItemCategory.Equipment,
        Wear = Worn.In(EquipSlot.Outfit, model: 0, texture: 0),
        Level = row.Number("level"),
        Defence = row.Number("defence"),
        IsGarment = true,
        Parts = row.Numbers("parts"),
    };

    private static ItemKind Thing(Row row) => Common(row) with
    {
        Category = row.Choice<ItemCategory>("category"),
        Stack = row.Number("stack"),
        Kit = row.Text("kit").Length > 0 ? row.Choice<KitUse>("kit") : KitUse.None,
        Hp = row.Number("hp"),
        Mp = row.Number("mp"),
        StartCount = row.Number("start"),
    };

    private static ItemFlags Flag(Row row, string name) =>
        Enum.TryParse(name, ignoreCase: true, out ItemFlags flag) ? flag : throw row.Bad("flags", $"has an unknown flag: {name}");
}
