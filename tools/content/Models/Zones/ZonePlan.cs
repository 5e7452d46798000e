using ContentBuilder.Models.Files;

namespace ContentBuilder.Models.Zones;

/// <summary>
/// One zone as its designer describes it: land, light and what stands there. Places are metres in the engine's space, around
/// the zone's own zero. A class made from it is found by itself and becomes the zone's map, walls, small map and list of places.
/// </summary>
public abstract class ZonePlan : IContentMaker
{
    /// <summary>The side of one of the game's cells.</summary>
    public const double Cell = 200 / Units.PerMetre;

    /// <summary>The number in the ids of its files.</summary>
    public abstract int Id { get; }

    /// <summary>Its name in the server's tables.</summary>
    public abstract string Key { get; }

    public abstract ZoneLook Look { get; }

    /// <summary>Half the side of the finely built land.</summary>
    public abstract double Half { get; }

    /// <summary>The middle of that land, and of the game's grid: four cells meet there.</summary>
    public abstract Vector2 Middle { get; }

    /// <summary>
    /// Where the plan's zero lies in the world, in metres. The game's grid begins at x = 0 and runs toward -x and +z; the plan's land lies in its
    /// middle.
    /// </summary>
    public Vector3 Origin => new(-ZoneMaps.Side / 2 - Middle.X, 0, ZoneMaps.Side / 2 - Middle.Y);

    /// <summary>The map also ships with the client, under its key, for scenes and tests.</summary>
    public virtual bool IsBuiltIn => false;

    public abstract IEnumerable<ZoneGate> Gates { get; }

    /// <summary>Where players, people, beasts and traps begin. Turns are degrees.</summary>
    public abstract IEnumerable<(string Name, double X, double Z, double Turn)> Places { get; }

    public void Make(ContentOutput output) => new ZoneWriter(this).Write(output);

    public abstract double Height(double x, double z);

    public abstract Vector3 Colour(Vector3 at, Vector3 normal);

    public abstract GroundKind KindAt(double x, double z);

    /// <summary>Asked for the middle of each cell. The cells of gates are always open.</summary>
    public abstract bool IsWalkable(double x, double z);

    public abstract void Furnish(ZoneThings things);

    /// <summary>Grass or a flower for a random place; null where nothing grows.</summary>
    public abstract Shape? PlantAt(double x, double z, int seed);

    /// <summary>What lies beyond the hills, made with <see cref="Distance"/>.</summary>
    public abstract IEnumerable<ModelNode> Horizon();

    /// <summary>Moves a corner of the ground's grid sideways, to make the facets finer where people walk.</summary>
    /// <param name="side">-1 to 1.</param>
    public virtual double GridX(double side, double z) => Middle.X + side * Half;

    public Vector3 On(double x, double z, double above = 0) => new((float)x, (float)(Height(x, z) + above), (float)z);

    /// <summary>From the middle, along the axis on which it is farther.</summary>
    public double Reach(double x, double z) => Math.Max(Math.Abs(x - Middle.X), Math.Abs(z - Middle.Y));

    public bool IsOpen(double x, double z) => IsWalkable(x, z) || Gates.Any(gate => Math.Abs(gate.X - x) + Math.Abs(gate.Z - z) < Cell / 2);

    protected static double Apart(double x, double z, double otherX, double otherZ) => double.Hypot(x - otherX, z - otherZ);
}
