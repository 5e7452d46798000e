using System.Numerics;

namespace Server;

/// <param name="Position">In the game's units: y up.</param>
/// <param name="Angle">Degrees.</param>
/// <param name="Ground">The height of the ground there, where the map has told it.</param>
public readonly record struct Place(Vector3 Position, float Angle, float Ground = 0);
