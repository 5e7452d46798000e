namespace Server;

/// <summary>What all items of a kind have in common: one row of the <see cref="Catalogue"/>.</summary>
/// <param name="Icon">Number among the client's item icons, from 1.</param>
/// <param name="Price">In Korb; a vendor pays half of it.</param>
public sealed record ItemKind(int Id, Words Name, Words About, Rarity Rarity, int Icon, int Price, ItemFlags Flags) : IEntry<ItemKind, int>
{
    public const int AllClasses = 0xFFFF;

    /// <summary>The durability of what never wears.</summary>
    public const int Lasting = -1;

    static IReadOnlyList<ItemKind> IEntry<ItemKind, int>.All => Catalogue.All;

    public ItemCategory Category { get; init; }

    public Words GroupName => Category switch
    {
        ItemCategory.Equipment => new("装備", "Equipment", "裝備"),
        ItemCategory.Use => new("使うもの", "Consumable", "消耗品"),
        _ => new("素材", "Material", "素材"),
    };

    /// <summary>How many share a slot.</summary>
    public int Stack { get; init; } = 1;

    /// <summary>One bit for each class that may wear or use it.</summary>
    public int Classes { get; init; } = AllClasses;
    public int Level { get; init; } = 1;

    // What a use gives back
    public int Hp { get; init; }
    public int Mp { get; init; }
    public KitUse Kit { get; init; }

    /// <summary>What it is on a body; null when it cannot be worn.</summary>
    public Worn? Wear { get; init; }

    /// <summary>Worn over the equipment, through a set of clothes.</summary>
    public bool IsGarment { get; init; }

    /// <summary>Of a whole outfit: the kinds of item whose looks it is made of.</summary>
    public int[] Parts { get; init; } = [];
    public int Attack { get; init; }
    public int Defence { get; init; }
    public int Magic { get; init; }
    public int Durability { get; init; } = Lasting;

    /// <summary>The sets of the character creation whose characters begin with it on.</summary>
    public int[] StartSets { get; init; } = [];

    /// <summary>How many every new character carries.</summary>
    public int StartCount { get; init; }

    /// <summary>Items of one line share a cool-down: those for HP, and those for MP. 0 for none.</summary>
    public int Line => Hp > 0 ? 1 : Mp > 0 ? 2 : 0;

    /// <summary>The world has only so many.</summary>
    public bool IsWorldManaged => Rarity == Rarity.Legend;

    public int SellPrice => Price / 2;

    /// <summary>In Korb, for one of them: to the storekeeper and to the post.</summary>
    public int StorageFee => 1 + Price / 100;
    public int PostalFee => 2 * StorageFee;

    public bool Suits(Character character) => Suits(character, character.Class);

    /// <param name="job">One of the character's classes.</param>
    public bool Suits(Character character, int job) => (Classes & (1 << job)) != 0 && character.State<Jobs>().LevelOf(character, job) >= Level;
}
