using ContentBuilder.Models.Files;
using ContentBuilder.Models.Motions;

namespace ContentBuilder.Models.Creatures;

/// <summary>A beast or a spirit: its body on its bones, and what it can do.</summary>
/// <param name="Number">Of the model, from 1000.</param>
/// <param name="Radius">Of the room that it takes, in metres.</param>
public sealed record Creature(string Name, int Number, double Radius, double Height, Rig Rig, Shape Shape, MotionSketch[] Motions)
{
    /// <summary>Of one with wings, from its middle to their tips, in metres: it is not drawn while the camera is within.</summary>
    public double? Span { get; init; }

    public static Creature[] All() => [Puff.Make(), MossBoar.Make(), Cap.Make(), Tortoise.Make(), DuskWolf.Make(), Wisp.Make(), GloomDrake.Make()];
}
