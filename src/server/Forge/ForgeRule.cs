namespace Server;

/// <summary>How things of one rarity are forged: a row of the tables in "content/server/forge".</summary>
/// <param name="Id">The client's number for the rarity of equipment, or for the rank of a garment.</param>
/// <param name="Rarity">Null for things that are only materials.</param>
/// <param name="Exp">What one gives as a material.</param>
public sealed record ForgeRule(int Id, string Name, int Mark, Rarity? Rarity, int[] Materials, int MostLevel, int Gain, int Step, int Price, int Exp)
{
    /// <summary>Of refining a whole outfit, for each level and whatever its rarity.</summary>
    public const int OutfitFee = 50;

    private const int Whole = 10000, PassedOn = 3000;

    public static IReadOnlyList<ForgeRule> Equipment { get; } = Table.Read("forge/equipment", static row => Common(row) with
    {
        BreakPrice = row.Number("break price"),
        BreakGrowth = row.Number("break growth"),
        Chances = row.Numbers("chances"),
        Support = [.. row.Numbers("support").CountBy(static kind => kind).Select(static some => (Catalogue.Find(some.Key), some.Value))],
        Charm = row.Number("charm"),
        CharmRate = row.Number("charm rate"),
    });

    public static IReadOnlyList<ForgeRule> Garments { get; } = Table.Read("forge/garments", static row => Common(row) with
    {
        SlotCost = row.Number("slot cost"),
        BaseCost = row.Number("base cost"),
        CostDown = row.Number("cost down"),
    });

    public int Weight { get; private init; }

    /// <summary>In 1/10000: what arrives of a material that is worn in another place. 10000 for one that has no experience of its own.</summary>
    public int OtherPlace { get; private init; }

    /// <summary>Of a refining, for each level.</summary>
    public int Fee { get; private init; }

    public int BreakPrice { get; private init; }
    public int BreakGrowth { get; private init; }

    /// <summary>Of each limit break, in 1/10000.</summary>
    public int[] Chances { get; private init; } = [];

    public (ItemKind Kind, int Count)[] Support { get; private init; } = [];

    /// <summary>The kind of item that raises a chance.</summary>
    public int Charm { get; private init; }

    public int CharmRate { get; private init; }
    public int SlotCost { get; private init; }
    public int BaseCost { get; private init; }
    public int CostDown { get; private init; }

    /// <returns>Null for what the smith has no use for.</returns>
    public static ForgeRule? Of(ItemKind kind) => Find(kind.IsGarment || Garments.Any(rule => rule.Materials.Contains(kind.Id)) ? Garments : Equipment, kind);

    /// <summary>Of a refining, for each level.</summary>
    public static int FeeOf(ItemKind kind) => kind.Parts.Length > 0 ? OutfitFee : Of(kind)?.Fee ?? 0;

    /// <summary>Garments have the mark of their rarity too.</summary>
    public static ForgeRule? MarkOf(ItemKind kind) => Find(Equipment, kind);

    /// <summary>Of the whole way from level 0.</summary>
    public int ExpFor(int level) => Step * level * (level + 1) / 2;

    /// <summary>What a value is worth at a level, in percent.</summary>
    public int PercentAt(int level) => 100 + Gain * level;

    /// <summary>What one piece of this rule gives to an item of another one.</summary>
    /// <param name="gathered">The experience that the piece has itself.</param>
    public int ExpAs(ForgeRule target, int gathered, bool samePlace)
    {
        if (OtherPlace == Whole)
        {
            return Exp;
        }
        int weights = target.Weight + Weight;
        long all = Exp + (long)gathered * ((weights == 0 ? 0 : target.Weight / weights) + PassedOn) / Whole;
        return (int)(samePlace ? all : all * OtherPlace / Whole);
    }

    private static ForgeRule? Find(IReadOnlyList<ForgeRule> rules, ItemKind kind) =>
        rules.FirstOrDefault(rule => kind.Wear is null ? rule.Materials.Contains(kind.Id) : rule.Rarity == kind.Rarity);

    private static ForgeRule Common(Row row) => new(
        row.Number("id"),
        row.Text("name"),
        row.Number("mark"),
        row.Text("rarity").Length > 0 ? row.Choice<Rarity>("rarity") : null,
        row.Numbers("materials"),
        row.Number("levels"),
        row.Number("gain"),
        row.Number("step"),
        row.Number("price"),
        row.Number("exp"))
    {
        Weight = row.Number("weight"),
        OtherPlace = row.Number("other place"),
        Fee = row.Number("fee"),
    };
}
