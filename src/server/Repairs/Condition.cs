namespace Server;

/// <summary>How often a piece can still be mended.</summary>
public sealed class Condition
{
    public const int MostRepairs = 20;

    public int RepairsLeft { get; set; } = MostRepairs;
}
