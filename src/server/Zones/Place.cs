using System.Numerics;

namespace Server;

/// <param name="Position">In the game's units: y up.</param>
/// <param name="Angle">Degrees.</param>
public readonly record struct Place(Vector3 Position, float Angle);
