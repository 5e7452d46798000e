namespace Server;

/// <summary>What <see cref="Deeds"/> count.</summary>
public enum DeedKind
{
    /// <summary>Monsters beaten; "any" stands for all of them.</summary>
    Hunt,

    /// <summary>Things that monsters, chests and searches gave.</summary>
    Find,

    /// <summary>Chests opened, by their number.</summary>
    Chest,

    Talk, Visit, Quest,

    /// <summary>The highest level so far. Its key is empty.</summary>
    Level
}
