namespace Server;

/// <summary>The goods of a shop as messages tell them.</summary>
internal static class GoodsList
{
    private const int BothSexes = 3, ForEver = -1;

    public static void Write(MessageWriter to, Shop shop) => to
        .Number("unused", 0)
        .TextZ("vendor", "")
        .Byte("money", (int)shop.Money)
        .Number("time", 0)
        .Long("unused", 0)
        .Block("goods", list => list
            .Short("count", shop.Offers.Count)
            .Each("goods", shop.Offers, static (each, offer) => each.Block("item", record => WriteItem(record, offer))));

    /// <summary>The goods for account points have a form of their own.</summary>
    public static void WriteAccountGoods(MessageWriter to, Shop shop) => to
        .Byte("count", shop.Offers.Count)
        .Each("goods", shop.Offers, static (each, offer) => each
            .Number("offer", offer.Kind.Id)
            .Number("item", offer.Kind.Id)
            .Text8("name", offer.Kind.Name)
            .Text8("about", offer.Kind.About)
            .Long("price", offer.Price)
            .Short("stack", offer.Kind.Stack)
            .Short("lot", offer.Lot)
            .Byte("category", (int)ItemCategory.Use)
            .Short("classes", offer.Kind.Classes)
            .Byte("level", offer.Kind.Level)
            .Byte("sexes", BothSexes)
            .Number("uses", (int)offer.Kind.Kit))
        .Byte("looks", shop.Offers.Count)
        .Each("looks", shop.Offers, static (each, offer) => each
            .Long("unused", 0)
            .Number("flags", (int)offer.Kind.Flags)
            .Byte("category", (int)ItemCategory.Use)
            .Number("icon", offer.Kind.Icon)
            .Text16("unused", "")
            .Long("unused", 0)
            .Long("unused", 0))
        .Number("vendor", shop.Id)
        .Number("seconds to keep it", ForEver);

    private static void WriteItem(MessageWriter to, Offer offer) => to
        .KindHead(offer.Kind)
        .Long("price", offer.Price)
        .Long("price when sold", offer.Kind.SellPrice)
        .Number("stack", offer.Kind.Stack)
        .Byte("unused", 0)
        .Long("unused", 0)
        .Number("unused", 0)
        .KindDetails(offer.Kind);
}
