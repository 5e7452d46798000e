using System.Numerics;

namespace Server;

/// <summary>A line that somebody has said in a zone.</summary>
/// <param name="Number">Rises with each line of the zone.</param>
/// <param name="Seconds">That its balloon shows.</param>
public sealed record SpokenLine(int Number, int Type, Words Text, Vector3 Place, int Seconds)
{
    public const int White = -1, PlainBalloon = 1;

    /// <summary>How far near chat carries.</summary>
    public const int Range = 1000;

    /// <summary>Seconds since 1970.</summary>
    public int Time { get; } = (int)DateTimeOffset.UtcNow.ToUnixTimeSeconds();

    public bool Reaches(Being listener) => Type != Zone.ChatNear || ((listener.Position - Place) with { Y = 0 }).Length() <= Range;
}
