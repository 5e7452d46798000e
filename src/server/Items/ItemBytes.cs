/*
 * Writes one item in binary form: a head of fixed order with the name at its end, then tagged
 * fields, then a zero byte. Field writes only the two bytes before a value, its length code and
 * its meaning, and returns the writer so that Write can append the value itself. The two must
 * therefore agree, or a reader loses its place in all that follows.
 */
using Wire;

namespace Server;

/// <summary>An item as a head and a run of fields. Each field says what it is and how long.</summary>
internal static class ItemBytes
{
    private const int Head = 1, Detail = 2;
    private const int Equipment = 1, ToUse = 2;

    // How long a field is
    private const int Byte = 1, Short = 2, Medium = 3, Int = 4, Text16 = 6, Long = 14;

    // What a field is
    private const int Source = 1, EquipPoint = 4, FitsPoints = 5, AttachId = 6, ModelId = 7, Texture = 8, Durability = 9, Classes = 13, Level = 14, Sexes = 15,
        Attack = 16, Defence = 17, HealHp = 26, Comment = 28, SellPrice = 29, BuyPrice = 30, Icon = 37, MostDurability = 46, WeaponType = 48, EquippedClasses = 69, MostStacked = 87, Stacked = 88;

    private const int Everybody = 0xFFFF, BothSexes = 3, Lasts = -1, MostOfAKind = 99;

    public static void Write(ByteWriter to, Item item, string language)
    {
        to.U8(Head | Detail).U24(1).I32(item.Kind).U8(item.Wear is null ? ToUse : Equipment).U8(0).I32(0).Text8(item.Name.In(language));
        Field(to, Int, Source).I32(item.Kind);
        Field(to, Text16, Comment).Text16(item.About.In(language));
        // Whole-number division rounds down, so a price of 5 sells for 2.
        Field(to, Long, SellPrice).I64(item.Price / 2);
        Field(to, Long, BuyPrice).I64(item.Price);
        Field(to, Int, Icon).I32(item.Icon);
        // Anything that can be worn takes a slot of its own.
        Field(to, Int, MostStacked).I32(item.Wear is null ? MostOfAKind : 1);
        Field(to, Int, Stacked).I32(item.Count);
        Field(to, Int, Classes).I32(Everybody);
        Field(to, Short, Level).U16(1);
        Field(to, Byte, Sexes).U8(BothSexes);
        Field(to, Int, HealHp).I32(item.Heals);
        // Only wearable items get these fields; for others they are left out, not sent as zero.
        if (item.Wear is { } wear)
        {
            Field(to, Byte, EquipPoint).U8(item.IsWorn ? wear.Slot : 0);
            Field(to, Int, EquippedClasses).I32(item.IsWorn ? Everybody : 0);
            // A bit mask, unlike the plain slot number in EquipPoint: slot 3 gives 8, whether or
            // not the item is worn.
            Field(to, Int, FitsPoints).I32(1 << wear.Slot);
            Field(to, Byte, AttachId).U8(wear.Attach);
            Field(to, Int, ModelId).I32(wear.Model);
            Field(to, Int, Texture).I32(wear.Texture);
            Field(to, Short, WeaponType).U16(wear.WeaponType);
            Field(to, Short, Attack).U16(item.Attack);
            Field(to, Short, Defence).U16(item.Defence);
            Field(to, Medium, Durability).U24(Lasts);
            Field(to, Medium, MostDurability).U24(Lasts);
        }
        // Stands where the next length code would be; no code is 0, so it ends the run.
        to.U8(0);
    }

    private static ByteWriter Field(ByteWriter to, int length, int what) => to.U8(length).U8(what);
}
