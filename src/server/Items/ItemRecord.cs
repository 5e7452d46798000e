using System.Numerics;

namespace Server;

/// <summary>An item as a head and a run of fields. Each field says how long it is and what.</summary>
public static partial class ItemRecord
{
    private const int HasHead = 1, HasDetails = 2;
    private const int BothSexes = 3, GivesItsLook = 1, OnOneself = 3, NoChoiceOfTarget = 2;
    private const int HealsHp = 1 << 17, HealsMp = 1 << 18, AnotherClass = 1;

    private enum Length
    {
        End = 0, Byte = 1, Short = 2, Medium = 3, Number = 4, Text8 = 5, Text16 = 6, Bytes16 = 10, Long = 14
    }

    private enum Field
    {
        Kind = 1, WornAt = 4, FitsSlots = 5, Attach = 6, Model = 7, Texture = 8, Durability = 9, Classes = 13, Level = 14, Sexes = 15,
        Attack = 16, Defence = 17, Target = 21, TargetChoice = 22, Uses = 23, BuffLine = 24, Hp = 26, Mp = 27, About = 28,
        SellPrice = 29, BuyPrice = 30, DressUp = 35, Icon = 37, Flags = 40, Acquired = 42, Wearers = 45, MostDurability = 46, WeaponType = 48,
        Locked = 64, ModelOfMen = 67, ModelOfWomen = 68, WornByClasses = 69, Stack = 87, Count = 88, Rarity = 103, Bonuses = 104,
        WorldManaged = 106, NftItem = 109, MainInSets = 79, BesideInSets = 80, IsLook = 85,
        RarityRule = 51, Forged = 52, GarmentRank = 75, GarmentForged = 70, Limits = 57, LimitChance = 58, Extras = 89,
        PotentialName = 59, PotentialAbout = 61, Skills = 84, Outfit = 98, Potential = 99, PotentialId = 111,
        StorageFee = 86, PostalFee = 110, RepairsLeft = 95, MostRepairs = 96, RepairLevel = 97, GroupName = 102, RepairCost = 105, SaleId = 66,
        HeadFlag = 113, HeadFlagOfMen = 114, HeadFlagOfWomen = 115
    }

    /// <param name="isOn">The present class wears it.</param>
    public static void Write(MessageWriter to, Item item, bool isOn = false)
    {
        ItemKind kind = item.Kind;
        to.Byte("holds", HasHead | HasDetails)
            .Medium("slots", 1)
            .Number("check value", item.Version)
            .Byte("category", (int)kind.Category)
            .Byte("slot type", 0)
            .Number("sync flags", 0)
            .Text8("name", kind.Name)
            .Put(Field.Kind, Length.Number, kind.Id)
            .Put(Field.SaleId, Length.Number, kind.Id) // gachas tell their prizes by it
            .Put(Field.Flags, Length.Number, (int)kind.Flags)
            .Put(Field.Rarity, Length.Byte, (int)kind.Rarity)
            .Put(Field.Icon, Length.Number, kind.Icon)
            .Put(Field.BuyPrice, Length.Long, kind.Price)
            .Put(Field.SellPrice, Length.Long, kind.SellPrice)
            .Put(Field.StorageFee, Length.Long, kind.StorageFee)
            .Put(Field.PostalFee, Length.Long, kind.PostalFee)
            .Put(Field.Stack, Length.Number, kind.Stack)
            .Put(Field.Count, Length.Number, item.Count)
            .Put(Field.Classes, Length.Number, kind.Classes)
            .Put(Field.Level, Length.Short, kind.Level)
            .Put(Field.Sexes, Length.Byte, BothSexes)
            .Put(Field.Locked, Length.Byte, item.IsLocked ? 1 : 0)
            .Put(Field.Acquired, Length.Number, item.Acquired)
            .Put(Field.WorldManaged, Length.Byte, kind.IsWorldManaged ? 1 : 0)
            .Begin(Field.NftItem, Length.Text8).Text8("token", item.NftItemId)
            .Begin(Field.GroupName, Length.Text8).Text8("group's name", kind.GroupName)
            .Begin(Field.About, Length.Text16).Text16("about", kind.About);
        if (kind.Wear is { } wear)
        {
            WriteEquipment(to, item, wear, isOn);
            WritePowers(to, kind);
            WriteOutfit(to, kind);
        }
        else if (kind.Category == ItemCategory.Use)
        {
            WriteUse(to, kind);
        }
        WriteForging(to, item);
        to.Byte("end of the fields", (int)Length.End);
    }

    private static void WriteUse(MessageWriter to, ItemKind kind) => to
        .Put(Field.Uses, Length.Number, (int)kind.Kit | (kind.Hp > 0 ? HealsHp : 0) | (kind.Mp > 0 ? HealsMp : 0))
        .Put(Field.Target, Length.Byte, OnOneself)
        .Put(Field.TargetChoice, Length.Byte, NoChoiceOfTarget)
        .Put(Field.BuffLine, Length.Number, kind.Line)
        .Put(Field.Hp, Length.Number, kind.Hp)
        .Put(Field.Mp, Length.Number, kind.Mp);

    private static void WriteEquipment(MessageWriter to, Item item, Worn wear, bool isOn)
    {
        const int otherBonuses = 8, otherBase = 8, bonusesSize = (2 + otherBonuses + 3 + otherBase) * sizeof(int);
        ItemKind kind = item.Kind;
        SetsOfItem sets = item.State<SetsOfItem>();
        to.Put(Field.WornAt, Length.Byte, isOn ? wear.Slot : 0)
            .Put(Field.WornByClasses, Length.Number, item.WornBy)
            .Put(Field.Wearers, Length.Number, BitOperations.PopCount((uint)item.WornBy) > (isOn ? 1 : 0) ? AnotherClass : 0)
            .PutSets(Field.MainInSets, sets.Main)
            .PutSets(Field.BesideInSets, sets.Beside)
            .Put(Field.IsLook, Length.Byte, sets.IsLook ? 1 : 0)
            .Put(Field.FitsSlots, Length.Number, 1 << wear.Slot)
            .Put(Field.DressUp, Length.Byte, kind.IsGarment ? GivesItsLook : 0)
            .Put(Field.Attach, Length.Byte, wear.Attach)
            .Put(Field.Model, Length.Number, wear.Model)
            .Put(Field.ModelOfMen, Length.Number, wear.Model)
            .Put(Field.ModelOfWomen, Length.Number, wear.Model)
            .Put(Field.HeadFlag, Length.Byte, wear.HeadFlag)
            .Put(Field.HeadFlagOfMen, Length.Byte, wear.HeadFlag)
            .Put(Field.HeadFlagOfWomen, Length.Byte, wear.HeadFlag)
            .Put(Field.Texture, Length.Number, wear.Texture)
            .Put(Field.WeaponType, Length.Short, wear.WeaponType)
            .Put(Field.Attack, Length.Short, item.LevelledAttack)
            .Put(Field.Defence, Length.Short, item.LevelledDefence)
            .Put(Field.Durability, Length.Medium, item.Durability)
            .Put(Field.MostDurability, Length.Medium, kind.Durability)
            .Put(Field.RepairsLeft, Length.Medium, item.State<Condition>().RepairsLeft)
            .Put(Field.MostRepairs, Length.Medium, Condition.MostRepairs)
            .Put(Field.RepairCost, Length.Number, RepairPrices.BaseIdOf(kind))
            .Put(Field.RepairLevel, Length.Short, kind.Level)
            .Begin(Field.Bonuses, Length.Bytes16)
            .Short("size", bonusesSize)
            .Block("bonuses", bonuses => bonuses
                .Number("magic", item.Magic)
                .Bytes("health, mana and the six attributes", new byte[otherBonuses * sizeof(int)])
                .Number("attack of its kind", kind.Attack)
                .Number("defence of its kind", kind.Defence)
                .Number("magic of its kind", kind.Magic)
                .Bytes("health, mana and the six attributes of its kind", new byte[otherBase * sizeof(int)]));
    }

    private static MessageWriter PutSets(this MessageWriter to, Field field, int[] sets) => to.Begin(field, Length.Bytes16)
        .Short("size", sizeof(int) + sets.Length)
        .Number("sets", sets.Length)
        .Each("sets", sets, static (list, set) => list.Byte("set", set));

    private static MessageWriter Begin(this MessageWriter to, Field field, Length length) => to.Byte("length", (int)length).Byte("field", (int)field);

    private static MessageWriter Put(this MessageWriter to, Field field, Length length, int value)
    {
        to.Begin(field, length);
        string name = field.ToString();
        return length switch
        {
            Length.Byte => to.Byte(name, value),
            Length.Short => to.Short(name, value),
            Length.Medium => to.Medium(name, value),
            Length.Long => to.Long(name, value),
            _ => to.Number(name, value),
        };
    }
}
