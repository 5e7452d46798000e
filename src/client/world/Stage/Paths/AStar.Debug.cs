/*
 * Draws routes, allowed steps and cell outlines as short-lived lines. The public methods turn
 * their input into points, from cells by way of CentreOf or the cell size, and DrawLine makes a
 * new node for each line and removes it soon after. To keep a line in view, call again before it
 * goes.
 */
namespace yxMobile;

/// <summary>Lines in the world for whoever looks for a fault in the routes. They show for a moment.</summary>
public sealed partial class AStar
{
    private const float DebugLineWidth = 4, DebugLineSeconds = 0.1f;

    private static readonly Colour s_open = new(0, 1, 0), s_blocked = new(1, 0, 0);

    /// <summary>
    /// Here y is added to each point's own height; in the overload for cells it is the height
    /// itself.
    /// </summary>
    [Spare]
    public static void debugDrawRoute(Vector3D[] route, Colour colour, float y) =>
        DrawLine(route.Select(point => point.m_value + new Vector3(0, y, 0)), colour);

    [Spare]
    public void debugDrawRoute(Loc[] route, Colour colour, float y) =>
        DrawLine(route.Select(CentreOf).Select(centre => new Vector3(centre.x, y, centre.z)), colour);

    /// <summary>The steps that each cell of the route allows.</summary>
    [Spare]
    public void debugDrawMoveFlags(Loc[] route, float y)
    {
        foreach (Loc cell in route)
        {
            for (int i = 0; i < 9; i++)
            {
                // Counts through the cell's neighbours: 5 gives the step (1, 0), and 4 gives (0,
                // 0), the cell itself.
                Loc step = new(i % 3 - 1, i / 3 - 1);
                if (m_map?.isMovable(cell.x, cell.z, step.x, step.z) == true)
                {
                    debugDrawRoute([cell, cell + step], s_open, y);
                }
            }
        }
    }

    public void debugDrawCell(int x, int z, float y, Colour colour)
    {
        // The first corner comes again at the end to close the outline.
        Loc[] corners = [new(x, z), new(x + 1, z), new(x + 1, z + 1), new(x, z + 1), new(x, z)];
        DrawLine(corners.Select(corner => new Vector3(corner.x * m_cellSize, y, corner.z * m_cellSize)), colour);
    }

    private static void DrawLine(IEnumerable<Vector3> points, Colour colour)
    {
        LineStrip line = new Engine.Node("AStarDebugLine").Add<LineStrip>();
        line.StartWidth = line.EndWidth = DebugLineWidth;
        line.StartColour = line.EndColour = colour;
        line.Shared = [new Material(Shader.Find("EffectAlpha")!)];
        // The world's X runs opposite to the grid's, so it is mirrored here, once for all callers.
        line.Points.AddRange(points.Select(static point => point with { X = -point.X }));
        line.Changed();
        Scene.Destroy(line.Node, DebugLineSeconds);
    }
}
