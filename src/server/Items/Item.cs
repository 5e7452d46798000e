namespace Server;

/// <summary>Some things of one kind in a character's bag.</summary>
/// <param name="Id">Of these very things.</param>
/// <param name="Kind">The same for all of a kind.</param>
/// <param name="Icon">Number in the client's table of icons for usable things.</param>
/// <param name="Wear">What it is on a body; null when it cannot be worn.</param>
public sealed record Item(long Id, int Kind, Words Name, Words About, int Icon = 0, Worn? Wear = null)
{
    public int Count { get; set; } = 1;

    /// <summary>Of the health it gives back when used.</summary>
    public int Heals { get; init; }

    public int Attack { get; init; }
    public int Defence { get; init; }
    public int Price { get; init; } = 10;

    public bool IsWorn { get; set; }
}
