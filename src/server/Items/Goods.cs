namespace Server;

/// <summary>Money and items that change hands together: a reward, or a price. No amount is negative.</summary>
/// <param name="Korb">Of the character's purse. As a price, first of what was given to the player and then of what was paid for.</param>
/// <param name="Kx">Of the account's points.</param>
public sealed record Goods(long Korb = 0, long Kx = 0)
{
    /// <summary>What the purse holds, as players read it.</summary>
    public static Words MoneyName { get; } = new("ミニKORB", "mini KORB", "迷你KORB");

    public static Words KxName { get; } = new("ミニKX", "mini KX", "迷你KX");

    public static Goods None { get; } = new();

    /// <summary>Only of what was given to the player.</summary>
    public long FreeKorb { get; init; }

    /// <summary>Only of what was paid for.</summary>
    public long PaidKorb { get; init; }

    /// <summary>Of the account, in the bank.</summary>
    public long BankedKorb { get; init; }

    /// <summary>As lists of rewards tell it: the account's points, then the items.</summary>
    public (Words Name, int Count)[] Listed => [.. Kx > 0 ? [(KxName, (int)Kx)] : Array.Empty<(Words, int)>(), .. Items.Select(static some => (some.Kind.Name, some.Count))];

    /// <summary>So many of each kind. A price takes any that are neither worn nor locked.</summary>
    public (ItemKind Kind, int Count)[] Items { get; init; } = [];

    /// <summary>For a price alone: so many out of these very slots.</summary>
    public (Item Item, int Count)[] Pieces { get; init; } = [];

    /// <summary>Items of a table, as "401 3" (the item and how many), parted by "|".</summary>
    public static Goods Read(Row row, string column)
    {
        return new() { Items = [.. row.List(column).Select(Parse)] };

        (ItemKind, int) Parse(string entry) => entry.Split(' ') is [var id, var count] && int.TryParse(id, out int item) && int.TryParse(count, out int many)
            ? (Catalogue.Find(item), many)
            : throw row.Bad(column, $"has \"{entry}\", which is no item with its count");
    }

    public static Goods Of(ItemKind kind, int count = 1) => new() { Items = [(kind, count)] };

    public static Goods Of(Item item, int count = 1) => new() { Pieces = [(item, count)] };

    internal bool HasNegativeAmount => Korb < 0 || FreeKorb < 0 || PaidKorb < 0 || BankedKorb < 0 || Kx < 0 || Items.Any(static some => some.Count < 0) || Pieces.Any(static some => some.Count < 0);
}
