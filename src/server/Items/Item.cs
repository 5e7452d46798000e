namespace Server;

/// <summary>One slot of a bag: a piece of equipment, or a stack. After a change of it, call <see cref="Bag.Changed"/>.</summary>
/// <param name="id">Unique in the world.</param>
public sealed class Item(long id, ItemKind kind) : Stateful
{
    public long Id => id;

    public ItemKind Kind => kind;

    public int Count { get; set; } = 1;

    /// <summary>A bit for each class of its owner that has it on.</summary>
    public int WornBy { get; set; }

    public bool IsWorn => WornBy != 0;

    /// <summary>The player keeps it from being spent.</summary>
    public bool IsLocked { get; set; }

    /// <summary>Of the token that the item is tied to; empty for none.</summary>
    public string NftItemId { get; init; } = "";

    public int Durability { get; set; } = kind.Durability;

    /// <summary>It helps no more until it is mended.</summary>
    public bool IsBroken => Durability == 0 && kind.Durability > 0;

    /// <summary>Seconds since 1970; the client marks what is newer than its last look.</summary>
    public int Acquired { get; init; }

    // Its values with all that the smith has added
    public int Attack => LevelledAttack + Extra("ATK");
    public int Defence => LevelledDefence + Extra("DEF");
    public int Magic => Worth(kind.Magic, isPlain: false);

    // The same without the extra values, which clients add themselves
    public int LevelledAttack => Worth(kind.Attack, isPlain: !kind.IsGarment);
    public int LevelledDefence => Worth(kind.Defence, isPlain: !kind.IsGarment);

    /// <summary>Rises with each change. The client adds these up to see that its list is the server's.</summary>
    public int Version { get; set; } = 1;

    /// <summary>What the smith and a released potential add to a value.</summary>
    public int Extra(string key) =>
        State<Forging>().Extra(key) + (ItemPower.ReleasedIn(this) is { } power && power.Value!.Key == key ? power.Amount : 0);

    private int Worth(int value, bool isPlain) => State<Forging>().Worth(ForgeRule.Of(kind), value, isPlain);
}
