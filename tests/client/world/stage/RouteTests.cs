/*
 * Checks route finding and wall contacts on small grids drawn as strings, with cells 200 wide.
 * Grid turns the drawing into a map, which goes either into the route finder or, through Walls,
 * into the wall lookup. Expected turns are written as cells, and contacts as a point followed by a
 * normal, both in x and z only.
 */
using Xunit;
using yxMobile;
using zq3d;

namespace ClientTests;

public sealed class RouteTests
{
    /// <param name="cells">Rows from z = 0 on; "." is ground.</param>
    /// <param name="turns">The cells between start and goal, or null for no way.</param>
    [Theory]
    [InlineData(".....", 4, 0, "")]
    [InlineData(".", 0, 0, "")]
    [InlineData("...|##.|##.", 2, 2, "2,0")]
    [InlineData("..|#.", 1, 1, "1,0")] // no corner is cut
    [InlineData("...|...|...", 2, 2, "")]
    [InlineData(".#.|.#.|...", 2, 0, "0,2 2,2")]
    [InlineData(".#.", 2, 0, null)]
    [InlineData(".#|#.", 1, 1, null)]
    [InlineData("...", 70000, 0, null)]
    [InlineData("...", -5, 0, null)]
    public void A_route_holds_only_its_turning_points(string cells, int goalX, int goalZ, string? turns)
    {
        AStar finder = new();
        finder.initialize(Grid(cells), 200);
        // Both ends lie off the middle of their cells, so the last check proves that the exact
        // points are kept.
        Vector3D start = new(30, 75, 40), goal = new(goalX * 200 + 150, 0, goalZ * 200 + 160);

        Vector3D[] route = finder.searchRoute(start, goal, slant: true);

        // Start and goal are cut off, and the turns, which lie at cell middles, are turned back
        // into cells: 500 gives (500 - 100) / 200 = 2. An empty string is a straight way, null is
        // no way.
        Assert.Equal(turns, route.Length == 0 ? null : string.Join(' ', route[1..^1].Select(static p => $"{(p.getX() - 100) / 200},{(p.getZ() - 100) / 200}")));
        Assert.True(route.Length == 0 || route[0] == start && route[^1] == goal);
    }

    [Fact]
    public void Routes_are_forgotten_with_their_zone()
    {
        AStar finder = new();
        finder.initialize(Grid(".#."), 200);
        // The same two points are asked again after the second initialize, so a remembered failure
        // would show.
        Assert.Empty(finder.searchRoute(new(100, 0, 100), new(500, 0, 100), slant: true));
        finder.initialize(Grid("..."), 200);
        Assert.NotEmpty(finder.searchRoute(new(100, 0, 100), new(500, 0, 100), slant: true));
    }

    [Fact]
    public void A_walk_along_a_route_keeps_its_pace_on_high_ground()
    {
        Vector3D[] route = [new(0, 300, 0), new(100, 0, 0), new(100, 300, 200)];
        // Height is left out of the length: 100 along x and 200 along z make 300.
        Assert.Equal(300, AStar.calcDistance(route));
        Assert.Equal(new(99, 0, 0), AStar.calcPos(route, 99, new()).m_value);
        Assert.Equal(new(100, 0, 150), AStar.calcPosReverse(route, 50, new()).m_value);
        // Past the end the last point itself comes back, not a copy of its values in the given
        // vector.
        Assert.Same(route[^1], AStar.calcPos(route, 301, new()));
    }

    /// <summary>
    /// The normal points back towards the mover. In the fifth row the wall above the blocked cell
    /// ends at x 200, yet the move meets its line at 250.
    /// </summary>
    [Theory]
    [InlineData("..#", 100, 100, 500, 100, "400,100 -1,0")]
    [InlineData("..#", 100, 100, 400, 100, null)] // ends on the wall
    [InlineData("..#", 100, 100, 100, 100, null)]
    [InlineData("..", 100, 100, 100, -50, "100,0 0,1")] // the border of the grid
    [InlineData("..|#.", 150, 100, 350, 300, "250,200 0,-1")] // a wall of the first cell counts beyond its end
    [InlineData("#..", 400, 100, 100, 100, "200,100 1,0")] // from exactly between two cells
    public void A_move_meets_the_first_wall(string cells, float x, float z, float toX, float toZ, string? contact)
    {
        Vector3D point = new(), normal = new();
        bool hit = Walls(cells).getCrossPoint(new(x, 0, z), new(toX, 0, toZ), point, normal);
        Assert.Equal(contact, hit ? Told(point, normal) : null);
    }

    /// <summary>
    /// The radius is 30. At 212, 216 the corner is 12 and 16 away, a distance of 20, so the normal
    /// is 0.6, 0.8. At 222, 222 it is about 31 away and out of reach.
    /// </summary>
    [Theory]
    [InlineData(".", 100, 100, null)]
    [InlineData(".", 20, 10, "20,0 0,1")]
    [InlineData("#.|..", 212, 216, "200,200 0.6,0.8")] // an outer corner is round,
    [InlineData("#.|..", 222, 222, null)] // and leaves free who passes beside the end of its walls
    [InlineData("..|..", 210, 210, null)]
    public void A_circle_meets_the_nearest_wall(string cells, float x, float z, string? contact)
    {
        Vector3D point = new(), normal = new();
        bool hit = Walls(cells).getCrossPointSphere(new(x, 0, z), 30, point, normal);
        Assert.Equal(contact, hit ? Told(point, normal) : null);
    }

    // The zeros turn "-0" into "0".
    private static string Told(Vector3D point, Vector3D normal) => $"{(int)point.getX()},{(int)point.getZ()} {normal.getX() + 0:0.#},{normal.getZ() + 0:0.#}";

    private static AStarMapWall Walls(string cells)
    {
        AStarMapWall walls = new();
        walls.initialize(Grid(cells), 200);
        return walls;
    }

    /// <summary>
    /// A dot becomes 1, anything else 0. Rows are joined one after another and the width comes from
    /// the first, so all must be equally long.
    /// </summary>
    private static AStarMap Grid(string cells)
    {
        string[] rows = cells.Split('|');
        AStarMap map = new();
        map.initialize(rows[0].Length, rows.Length, [.. string.Concat(rows).Select(static cell => (byte)(cell == '.' ? 1 : 0))]);
        return map;
    }
}
