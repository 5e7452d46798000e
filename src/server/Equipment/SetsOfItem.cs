namespace Server;

/// <summary>The sets of clothes to which a garment belongs.</summary>
public sealed class SetsOfItem
{
    public int[] Main { get; set; } = [];

    public int[] Beside { get; set; } = [];

    /// <summary>Some set shows it.</summary>
    public bool IsLook { get; set; }
}
