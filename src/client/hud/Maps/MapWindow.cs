namespace yxMobile;

/// <summary>The square of a zone's grid that the maps enlarge to their full size. Small zones would be a few pixels otherwise.</summary>
/// <param name="Middle">In cells.</param>
/// <param name="Magnification">1 shows the whole grid.</param>
public readonly record struct MapWindow(Vector3 Middle, float Magnification)
{
    public const int GridCells = 64;

    private const int MarginCells = 2;
    private const float MostMagnification = 4.5f;

    public static MapWindow Whole => new(new(GridCells / 2, 0, GridCells / 2), 1);

    /// <summary>Holds all cells that can be walked on.</summary>
    public static MapWindow Around(AStarMapInterface? ground)
    {
        Vector3 low = new(GridCells), high = Vector3.Zero;
        for (int cell = 0; ground is not null && cell < GridCells * GridCells; cell++)
        {
            (int z, int x) = Math.DivRem(cell, GridCells);
            if (ground.isGround(x, z))
            {
                low = Vector3.Min(low, new(x, 0, z));
                high = Vector3.Max(high, new(x + 1, 0, z + 1));
            }
        }
        float side = Math.Max(high.X - low.X, high.Z - low.Z) + MarginCells;
        return high == Vector3.Zero || side >= GridCells ? Whole : new((low + high) / 2, Math.Min(GridCells / side, MostMagnification));
    }
}
