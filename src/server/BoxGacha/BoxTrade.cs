namespace Server;

/// <summary>Prizes that the player does not want become medals.</summary>
public static class BoxTrade
{
    private const int MedalId = 2801;

    public static ItemKind Medal => Catalogue.Find(MedalId);

    /// <summary>Medals for one piece.</summary>
    public static int WorthOf(ItemKind kind) => kind.Rarity switch
    {
        Rarity.SuperRare => 11,
        Rarity.Rare => 3,
        _ => 1,
    };
}
