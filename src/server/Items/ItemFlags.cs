namespace Server;

/// <summary>What may not be done with a kind of item, and which list shows it; by the bits that the client knows.</summary>
[Flags]
public enum ItemFlags
{
    NoSell = 1,
    NoTrade = 1 << 1,

    /// <summary>Bought with the account's points.</summary>
    Point = 1 << 2,

    /// <summary>Its icon is one of the items', not one of the skills'.</summary>
    ItemIcon = 1 << 8,

    /// <summary>Good for nothing but its price.</summary>
    Cash = 1 << 10,
    NoStorage = 1 << 11,

    /// <summary>It may be sent by post.</summary>
    Export = 1 << 13,
    Indestructible = 1 << 16,
    Ore = 1 << 21
}
