namespace Server;

/// <summary>A kind of item as shops, pools and towers tell of it, where nobody has a piece of it yet.</summary>
internal static class KindRecord
{
    private const int BothSexes = 3, GivesItsLook = 1, OtherBonuses = 8;

    public static MessageWriter KindHead(this MessageWriter to, ItemKind kind) => to
        .Number("item", kind.Id)
        .TextZ("name", kind.Name)
        .TextZ("about", kind.About)
        .Number("flags", (int)kind.Flags)
        .Byte("category", (int)kind.Category);

    /// <param name="isSold">Shops and pools send one byte more.</param>
    public static MessageWriter KindDetails(this MessageWriter to, ItemKind kind, bool isSold = true) => to
        .Block("details", details =>
        {
            if (kind.Wear is { } wear)
            {
                WriteEquipment(details, kind, wear, isSold);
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
        .TextZ("group's name", kind.GroupName)
        .Byte("rarity", (int)kind.Rarity);

    private static void WriteEquipment(MessageWriter to, ItemKind kind, Worn wear, bool isSold) => to
        .Number("fits slots", 1 << wear.Slot)
        .Number("classes", kind.Classes)
        .Short("level", kind.Level)
        .Byte("sexes", BothSexes)
        .Short("weapon type", wear.WeaponType)
        .Number("attack", kind.Attack)
        .Number("delay", 0)
        .Number("defence", kind.Defence)
        .Number("durability", kind.Durability)
        .TextZ("effect", "")
        .Number("model", wear.Model)
        .Number("texture", wear.Texture)
        .Byte("attach", wear.Attach)
        .Short("guard", 0)
        .Bytes("unused", new byte[isSold ? 1 : 0])
        .Short("skills", 0)
        .Short("size of the bonuses", (2 + OtherBonuses) * sizeof(int))
        .Block("bonuses", bonuses => bonuses
            .Number("magic", kind.Magic)
            .Bytes("health, mana and the six attributes", new byte[OtherBonuses * sizeof(int)]))
        .Block("potential", static potential => potential.Number("skill", 0))
        .Byte("dress-up", kind.IsGarment ? GivesItsLook : 0)
        .Number("rarity number", ForgeRule.MarkOf(kind)?.Id ?? 0)
        .Short("highest reinforcement", 0)
        .Number("dress-up rank", 0)
        .Short("highest reinforcement of the look", 0);
}
