using Wire;

namespace Server;

/// <summary>The skill and the potential of an item, and the parts of a whole outfit.</summary>
public static partial class ItemRecord
{
    private const int NoWeapon = -2, WhiteGloves = -1, PaleGrey = unchecked((int)0xFFE0D8D8);

    private static void WritePowers(MessageWriter to, ItemKind kind)
    {
        if (ItemPower.Of(kind) is not { } power)
        {
            return;
        }
        if (power.Skill is { } skill)
        {
            PutBytes(to, Field.Skills, list => list.Byte("count", 1).Block("skill", entry => WriteEffect(entry, 0, skill.Name, 0).Number("skill", skill.Id)));
        }
        if (power is { Potential: > 0, Value: { } value })
        {
            to.Put(Field.PotentialId, Length.Number, power.Potential)
                .Begin(Field.PotentialName, Length.Text16).Text16("name", power.Name)
                .Begin(Field.PotentialAbout, Length.Text16).Text16("about", power.About);
            PutBytes(to, Field.Potential, list => list
                .Byte("count", 1)
                .Block("effect", entry => WriteEffect(entry.Number("status", value.Id), value.Id, value.Name, power.Amount))
                .Number("icon", power.Icon));
        }
    }

    private static MessageWriter WriteEffect(MessageWriter to, int type, Words name, int value) => to
        .Number("type", type)
        .TextZ("name", name)
        .Number("value", value)
        .Number("percent", 0);

    /// <summary>The parts take the place of all that the character wears. Its hands are in white gloves.</summary>
    private static void WriteOutfit(MessageWriter to, ItemKind kind)
    {
        ItemKind[] parts = [.. kind.Parts.Select(Catalogue.Find)];
        if (parts.Length == 0)
        {
            return;
        }
        PutBytes(to, Field.Outfit, outfit => outfit
            .Byte("version", 1)
            .Block("head", head => head
                .Short("face", 0)
                .Number("skin", WhiteGloves)
                .Number("shaded skin", PaleGrey)
                .Short("right weapon", TypeIn(EquipSlot.RightHand))
                .Short("left weapon", TypeIn(EquipSlot.LeftHand))
                .Flag("shoots", false)
                .Flag("throws", false))
            .Short("parts", parts.Length)
            .Each("parts", parts, static (list, part) => list.Block("part", entry => entry
                .Short("attach", part.Wear!.Attach)
                .Number("model", part.Wear.Model)
                .Short("texture", part.Wear.Texture)
                .Short("weapon type", part.Wear.WeaponType)
                .Short("equipment type", 0)
                .TextZ("name", part.Name)
                .Short("unused", 0)
                .Byte("head flag", part.Wear.HeadFlag)
                .TextZ("resource of a user", ""))));

        int TypeIn(EquipSlot slot) => Array.Find(parts, part => part.Wear!.Slot == (int)slot)?.Wear!.WeaponType ?? NoWeapon;
    }

    private static void PutBytes(MessageWriter to, Field field, Action<MessageWriter> write)
    {
        var bytes = new ByteWriter();
        write(new MessageWriter(bytes, to.Language));
        to.Begin(field, Length.Bytes16).Short("size", bytes.Length).Bytes("value", bytes.Written.ToArray());
    }
}
