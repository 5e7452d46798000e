namespace yxMobile;

/// <summary>How high the ground is. Single numbers are the game's coordinates; the places of the two GetGroundHit queries are the engine's.</summary>
/// <remarks>All queries share one buffer of hits: main thread, one at a time.</remarks>
public sealed partial class DrawObjectManager
{
    /// <summary>The ground mesh of the map.</summary>
    public const int GroundLayer = MapLayers.Ground;
    public const uint GroundMask = 1 << GroundLayer;

    /// <summary>What else can be walked on: bridges, floors, rocks.</summary>
    public const uint FloorMask = (1 << MapLayers.Solid) | (1 << MapLayers.NeverFaded);
    public const uint WalkableMask = GroundMask | FloorMask;

    private const float SkyY = 10000, SkyToAbyss = 2 * SkyY;

    /// <summary>A floor is looked for from this far above the feet, and this far down.</summary>
    private const float StepHeight = 60, FloorDepth = 2000;

    /// <summary>Of the normal. What is steeper is no floor.</summary>
    private const float LeastFloorY = 0.5f;
    private const float HighMeshRadius = 50;

    /// <summary>Over a hole, the highest neighbour counts unless it stands this far above the others.</summary>
    private const int NeighbourStep = 100;
    private const int MostHits = 1000;

    private static readonly (float X, float Z)[] s_neighbours =
    [
        (-100, -100), (-100, 0), (-100, 100), (100, -100), (100, 0), (100, 100), (0, -100), (0, 100), (0, -200), (0, 200), (-200, 0), (200, 0),
    ];

    private static Hit[] ms_raycastHitWork = new Hit[256];

    /// <param name="resultY">The height of the ground; y when there is none.</param>
    /// <param name="checkGroundMesh">Also floors that lie up to a step above y.</param>
    /// <param name="noHitGround">Answers at once that y is the ground.</param>
    public static bool testHitGround(float x, float y, float z, out float resultY, bool checkGroundMesh, bool noHitGround)
    {
        resultY = y;
        if (noHitGround)
        {
            return true;
        }
        bool ground = GetGroundHitMaxY(new(-x, SkyY, z), y, out resultY);
        bool floor = checkGroundMesh && CheckGroundMesh(x, y, z, ref resultY);
        return ground || floor || GroundBeside(x, z, ref resultY);
    }

    public static bool testHitGroundWithoutGroundMesh(float x, float y, float z, out float resultY) =>
        testHitGround(x, y, z, out resultY, checkGroundMesh: false, noHitGround: false);

    /// <summary>The height of ground or floor at a place in the game's space; null without any.</summary>
    public static float? GroundAt(Vector3 place, bool noHitGround = false) =>
        testHitGround(place.X, place.Y, place.Z, out float y, checkGroundMesh: true, noHitGround) ? y : null;

    /// <summary>Raises a height to the floor that lies over the ground there.</summary>
    /// <param name="y">Of the feet; 0 for the height in <paramref name="resultY"/>.</param>
    /// <returns>True when anything that can be walked on was hit. The height changes only when the ground mesh is among it.</returns>
    public static bool CheckGroundMesh(float x, float y, float z, ref float resultY)
    {
        float top = resultY;
        bool mesh = false, any = false;
        foreach (ref readonly Hit hit in CastDown(new(-x, (y == 0 ? resultY : y) + StepHeight, z), 0, FloorDepth, WalkableMask))
        {
            bool isGround = hit.Collider.Node.Layer == GroundLayer;
            if (isGround || hit.Normal.Y >= LeastFloorY)
            {
                mesh |= isGround;
                any = true;
                top = Math.Max(top, hit.Point.Y);
            }
        }
        resultY = mesh ? top : resultY;
        return any;
    }

    public static bool GetGroundHitMaxY(Vector3 pos, float defaultY, out float resultY) => GroundBelow(pos, defaultY, highest: true, out resultY);

    public static bool GetGroundHitMinY(Vector3 pos, float defaultY, out float resultY) => GroundBelow(pos, defaultY, highest: false, out resultY);

    /// <summary>Grows the buffer for the next query when this many hits have filled it.</summary>
    public static void AdjustRaycastHitWork(int num)
    {
        int length = Math.Min(2 * num, MostHits);
        if (num == ms_raycastHitWork.Length && length > num)
        {
            Log.Error($"ms_raycastHitWork realloc {num} -> {length}");
            ms_raycastHitWork = new Hit[length];
        }
    }

    /// <summary>The lowest ground at a place, and the highest thing that can be walked on over it.</summary>
    /// <returns>False when there is no ground; then both heights are y.</returns>
    public bool getHitGroundInfo(float x, float y, float z, out float groundY, out float highMeshY)
    {
        float near = GroundAt(new(x, y, z)) ?? y;
        bool ground = GetGroundHitMinY(new(-x, SkyY, z), near, out groundY);
        highMeshY = groundY;
        float lowest = float.MaxValue;
        GetGroundHighMesh(x, groundY, z, ref lowest, ref highMeshY);
        if (ground || lowest < float.MaxValue)
        {
            groundY = lowest < float.MaxValue ? lowest : groundY;
            return true;
        }
        foreach ((float dx, float dz) in s_neighbours)
        {
            if (GetGroundHitMinY(new(-x - dx, SkyY, z + dz), near, out float beside) && beside < lowest)
            {
                groundY = highMeshY = lowest = beside;
            }
        }
        return lowest < float.MaxValue;
    }

    /// <summary>Looks with a wide ball: lowers the first height to the lowest ground, and raises the second to the highest floor.</summary>
    public static bool GetGroundHighMesh(float x, float y, float z, ref float resultY, ref float resultMeshY)
    {
        float top = resultMeshY;
        bool mesh = false, any = false;
        foreach (ref readonly Hit hit in CastDown(new(-x, y + SkyY, z), HighMeshRadius, SkyToAbyss, WalkableMask))
        {
            bool isGround = hit.Collider.Node.Layer == GroundLayer;
            bool touchedAtStart = hit.Distance == 0 && hit.Point == Vector3.Zero;
            if (isGround || (!touchedAtStart && hit.Normal.Y >= LeastFloorY))
            {
                resultY = isGround ? Math.Min(resultY, hit.Point.Y) : resultY;
                mesh |= isGround;
                any = true;
                top = Math.Max(top, hit.Point.Y);
            }
        }
        resultMeshY = mesh ? top : resultMeshY;
        return any;
    }

    private static bool GroundBelow(Vector3 pos, float defaultY, bool highest, out float resultY)
    {
        ReadOnlySpan<Hit> hits = CastDown(pos, 0, SkyToAbyss, GroundMask);
        resultY = hits.IsEmpty ? defaultY : hits[0].Point.Y;
        foreach (ref readonly Hit hit in hits)
        {
            resultY = highest ? Math.Max(resultY, hit.Point.Y) : Math.Min(resultY, hit.Point.Y);
        }
        return !hits.IsEmpty;
    }

    /// <summary>Over a hole in the ground mesh: a whole height from the ground around.</summary>
    private static bool GroundBeside(float x, float z, ref float resultY)
    {
        int count = 0;
        float sum = 0, top = float.MinValue;
        foreach ((float dx, float dz) in s_neighbours)
        {
            if (GetGroundHitMaxY(new(-x - dx, SkyY, z + dz), 0, out float y))
            {
                count++;
                sum += y;
                top = Math.Max(top, y);
            }
        }
        if (count > 0)
        {
            int mean = (int)(sum / count);
            resultY = (int)top - mean < NeighbourStep ? (int)top : mean;
        }
        return count > 0;
    }

    /// <param name="radius">0 for a ray.</param>
    /// <returns>Good until the next cast; nothing for a place that is no number.</returns>
    private static ReadOnlySpan<Hit> CastDown(Vector3 from, float radius, float length, uint mask)
    {
        Hit[] hits = ms_raycastHitWork;
        int count = float.IsFinite(from.X + from.Y + from.Z) ? Casts.BallAll(from, radius, -Vector3.UnitY, hits, length, mask) : 0;
        AdjustRaycastHitWork(count);
        return hits.AsSpan(0, count);
    }
}
