namespace Server;

/// <summary>The goods of a shop as messages tell them.</summary>
internal static class GoodsList
{
    private const int BothSexes = 3, GivesItsLook = 1, UsualDelay = 0, ForEver = -1;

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

    private static void WriteItem(MessageWriter to, Offer offer)
    {
        ItemKind kind = offer.Kind;
        to.Number("item", kind.Id)
            .TextZ("name", kind.Name)
            .TextZ("about", kind.About)
            .Number("flags", (int)kind.Flags)
            .Byte("category", (int)kind.Category)
            .Long("price", offer.Price)
            .Long("price when sold", kind.SellPrice)
            .Number("stack", kind.Stack)
            .Byte("unused", 0)
            .Long("unused", 0)
            .Number("unused", 0)
            .Block("details", details =>
            {
                if (kind.Wear is { } wear)
                {
                    WriteEquipment(details, kind, wear);
                }
                else if (kind.Category == ItemCategory.Use)
                {
                    details
                        .Number("classes", kind.Classes)
                        .Short("level", kind.Level)
                        .Byte("sexes", BothSexes)
                        .Number("uses", (int)kind.Kit);
                }
            })
            .Number("icon", kind.Icon)
            .TextZ("group", "")
            .TextZ("group's name", kind.Category switch
            {
                ItemCategory.Equipment => new Words("装備", "Equipment", "裝備"),
                ItemCategory.Use => new Words("使うもの", "Consumable", "消耗品"),
                _ => new Words("素材", "Material", "素材"),
            })
            .Byte("rarity", (int)kind.Rarity);
    }

    private static void WriteEquipment(MessageWriter to, ItemKind kind, Worn wear)
    {
        const int otherBonuses = 8;
        to.Number("fits slots", 1 << wear.Slot)
            .Number("classes", kind.Classes)
            .Short("level", kind.Level)
            .Byte("sexes", BothSexes)
            .Short("weapon type", wear.WeaponType)
            .Number("attack", kind.Attack)
            .Number("delay", UsualDelay)
            .Number("defence", kind.Defence)
            .Number("durability", kind.Durability)
            .TextZ("effect", "")
            .Number("model", wear.Model)
            .Number("texture", wear.Texture)
            .Byte("attach", wear.Attach)
            .Short("guard", 0)
            .Byte("unused", 0)
            .Short("skills", 0)
            .Short("size of the bonuses", (2 + otherBonuses) * sizeof(int))
            .Block("bonuses", bonuses => bonuses
                .Number("magic", kind.Magic)
                .Bytes("health, mana and the six attributes", new byte[otherBonuses * sizeof(int)]))
            .Block("potential", static potential => potential.Number("skill", 0))
            .Byte("dress-up", kind.IsGarment ? GivesItsLook : 0)
            .Number("rarity number", 0)
            .Short("highest reinforcement", 0)
            .Number("dress-up rank", 0)
            .Short("highest reinforcement of the look", 0);
    }
}
