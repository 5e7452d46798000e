using ContentBuilder.Models.Props;

namespace ContentBuilder.Models.Zones;

/// <summary>One shape of tree that a zone plants many times.</summary>
/// <param name="Fine">How round the crown is: 2 near the eye, 1 in the wood.</param>
public sealed record TreeSort(string Name, TreeKind Kind, Foliage Foliage, int Seed, int Fine = 1)
{
    public static readonly TreeSort Big = new("round_big", TreeKind.Round, Foliage.Green, 55, Fine: 2);
    public static readonly TreeSort Gold = new("gold", TreeKind.Round, Foliage.Gold, 60, Fine: 2);
    public static readonly TreeSort Blossom = new("blossom", TreeKind.Round, Foliage.Blossom, 131, Fine: 2);
    public static readonly TreeSort Pine = new("pine_a", TreeKind.Pine, Foliage.Pine, 52);
    public static readonly TreeSort Fir = new("pine_b", TreeKind.Pine, Foliage.Pine, 88);
    public static readonly TreeSort Tall = new("tall_a", TreeKind.Tall, Foliage.Green, 61);

    /// <summary>What grows in a wood.</summary>
    public static readonly TreeSort[] Wood =
    [
        new("round_a", TreeKind.Round, Foliage.Green, 7), new("round_b", TreeKind.Round, Foliage.Green, 12),
        new("round_c", TreeKind.Round, Foliage.Green, 21), Pine, Fir, Tall, new("tall_b", TreeKind.Tall, Foliage.Green, 33),
    ];
}
