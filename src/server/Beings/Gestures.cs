using System.Numerics;
using static Wire.ProtocolIds;

namespace Server;

/// <summary>What somebody does for the others to see.</summary>
public static class Gestures
{
    /// <summary>Directions travel as whole numbers, times this.</summary>
    public const int DirectionScale = 10000;

    private const int EmotionShown = CL_PLEMOTION_REQUEST + 1;

    /// <summary>An icon over the head.</summary>
    public static void Feel(this Being being, int emotion) => being.Zone.Tell(EmotionShown, to => to
        .Number("group", being.Group)
        .Number("character", being.Id)
        .Number("emotion", emotion));

    /// <param name="direction">Zero for straight up.</param>
    /// <param name="number">0 from the ground, 1 for a second jump in the air.</param>
    public static void Jump(this Being being, Vector3 direction, int number = 0) => being.Zone.Tell(SV_CHARACTER_JUMPING_NOTIFY, to => to
        .Byte("group", being.Group)
        .Number("character", being.Id)
        .Number("x", (int)being.Position.X)
        .Number("y", (int)being.Position.Y)
        .Number("z", (int)being.Position.Z)
        .Short("angle", being.Angle)
        .Number("direction x", (int)(direction.X * DirectionScale))
        .Number("direction y", (int)(direction.Y * DirectionScale))
        .Number("direction z", (int)(direction.Z * DirectionScale))
        .Byte("number", number));
}
