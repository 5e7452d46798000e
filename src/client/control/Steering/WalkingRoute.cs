namespace yxMobile;

/// <summary>Finds a way for the own character past the things that stand on the ground. Game coordinates.</summary>
/// <remarks>
/// The zone's own path finder works in cells of 200 units and knows no houses or trees. This search feels its way on a fine grid with the same
/// tests that stop the character. It runs once for a click and gives up after a fixed amount of work.
/// </remarks>
internal static class WalkingRoute
{
    private const float Cell = 24;

    /// <summary>The way keeps this far from obstacles; it is tested at this height above the feet.</summary>
    private const float Clearance = 12, TestHeight = 18;

    private const float ShortestStep = 4;

    private const int MostCells = 1500;

    private static readonly (int X, int Z)[] s_neighbours = [(1, 0), (-1, 0), (0, 1), (0, -1), (1, 1), (1, -1), (-1, 1), (-1, -1)];

    /// <param name="route">
    /// Gets the corners from the last to the first; never empty. When the goal cannot be reached, the way ends as near to it as was
    /// found.
    /// </param>
    public static void Find(Vector3 start, Vector3 goal, List<Vector3> route)
    {
        route.Clear();
        if (IsClear(start, goal))
        {
            route.Add(goal);
            return;
        }
        Place end = Search(start, goal);
        if (end.From is null || IsClear(end.Position, goal))
        {
            end = new(goal, end, 0);
        }
        for (Place corner = end; corner.From is { } before;)
        {
            route.Add(corner.Position);
            while (before.From is { } earlier && IsClear(earlier.Position, corner.Position))
            {
                before = earlier;
            }
            corner = before;
        }
    }

    /// <returns>The place found nearest to the goal.</returns>
    private static Place Search(Vector3 start, Vector3 goal)
    {
        const float Greed = 1.3f;
        Place best = new(start, null, 0);
        PriorityQueue<(Place Place, int X, int Z), float> open = new([((best, 0, 0), 0)]);
        HashSet<(int, int)> reached = [(0, 0)];
        while (reached.Count < MostCells && Left(best) > Cell && open.TryDequeue(out (Place Place, int X, int Z) now, out _))
        {
            foreach ((int dx, int dz) in s_neighbours)
            {
                (int x, int z) = (now.X + dx, now.Z + dz);
                Vector3 step = new Vector3(dx, 0, dz) * Cell;
                if (reached.Contains((x, z)) || !TryStep(now.Place.Position, step, out Vector3 position))
                {
                    continue;
                }
                Place next = new(position, now.Place, now.Place.Length + step.Length());
                reached.Add((x, z));
                open.Enqueue((next, x, z), next.Length + Greed * Left(next));
                best = Left(next) < Left(best) ? next : best;
            }
        }
        return best;

        float Left(Place place) => (goal - place.Position).Flat().Length();
    }

    private static bool IsClear(Vector3 from, Vector3 to)
    {
        Vector3 way = (to - from).Flat();
        int steps = (int)(way.Length() / Cell) + 1;
        for (int i = 0; i < steps; i++)
        {
            if (!TryStep(from, way / steps, out from))
            {
                return false;
            }
        }
        return true;
    }

    private static bool TryStep(Vector3 from, Vector3 step, out Vector3 to)
    {
        to = from + step;
        if (!GroundProbe.At(to.Mirrored(), out Hit ground))
        {
            return false;
        }
        bool onSolid = GroundProbe.Below(to.Mirrored().Raised(TestHeight), out Hit solid, mask: CastMasks.Solid);
        to.Y = onSolid ? Math.Max(ground.Point.Y, solid.Point.Y) : ground.Point.Y;
        if (to.Y - from.Y > MyCharacterController.HighestEdge)
        {
            return step.Length() > ShortestStep && TryStep(from, step / 2, out to) && TryStep(to, step / 2, out to); // a ramp, or an edge that stops the character
        }
        Vector3 origin = from.Mirrored().Raised(TestHeight), move = (to - from).Mirrored();

        // A ball misses what it touches at its start, as it does for a character who stands at a wall; the ray does not.
        return !MyCharacterController.TouchesWallMap(to)
            && !Casts.Ray(origin, move.Unit(), out _, move.Length(), MyCharacterController.WallMask)
            && !PhysicsUtil.SphereCastWrap(origin, Clearance, move.Unit(), out _, move.Length(), MyCharacterController.WallMask);
    }

    /// <param name="Length">Of the way from the start.</param>
    private sealed record Place(Vector3 Position, Place? From, float Length);
}
