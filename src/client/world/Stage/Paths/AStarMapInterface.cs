namespace yxMobile;

/// <summary>The ground of a zone as square cells that can be walked on or not. A cell outside the grid is no ground and allows no step.</summary>
public interface AStarMapInterface
{
    int cellNumX { get; }

    int cellNumZ { get; }

    bool isMovable(int x, int z, int dx, int dz);

    /// <summary>What a straight step into the cell costs.</summary>
    int getCost(int x, int z);

    byte getMoveFlags(int x, int z);

    /// <param name="index">x + z * <see cref="cellNumX"/>.</param>
    byte getMoveFlags(int index);

    bool isGround(int x, int z);
}
