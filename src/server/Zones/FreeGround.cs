using System.Numerics;

namespace Server;

/// <summary>Where beasts can stand in a zone, and how they get around what is in their way. A map tells it in squares.</summary>
public sealed class FreeGround
{
    private const int Square = 25, Squares = Zone.Side / Square;

    /// <summary>Units between the points of a way that are looked at.</summary>
    private const int Near = 3;

    /// <summary>A search that has seen so many goes for the nearest of them.</summary>
    private const int MostSeen = 2500;

    /// <summary>One bit a square, row by row. Null where the map has none: then all is free.</summary>
    private readonly byte[]? _bits;

    // Of the last search, by square: from which one it was reached, in how many steps
    private readonly Dictionary<int, (int From, int Steps)> _seen = [];
    private readonly PriorityQueue<int, float> _open = new();

    /// <param name="zone">Folder of the zone in the built-in content.</param>
    public FreeGround(string zone)
    {
        string path = Path.Combine(Packages.Content, "builtin", zone, "free.bytes");
        _bits = File.Exists(path) ? File.ReadAllBytes(path) : null;
    }

    public bool IsFree(Vector3 place) => IsFree(SquareAt(place));

    /// <returns>False when something stands in the straight way. Where it begins does not matter.</returns>
    public bool IsClear(Vector3 from, Vector3 to)
    {
        Vector3 way = (to - from) with { Y = 0 };
        int start = SquareAt(from), steps = 1 + (int)way.Length() / Near;
        for (int i = 1; i <= steps; i++)
        {
            int square = SquareAt(from + way * i / steps);
            if (square != start && !IsFree(square))
            {
                return false;
            }
        }
        return true;
    }

    /// <returns>Where to walk straight to, on the way to a place: the place itself, a corner, or from where no step leads nearer.</returns>
    public Vector3 Toward(Vector3 from, Vector3 to)
    {
        if (IsClear(from, to))
        {
            return to;
        }
        int start = SquareAt(from);
        for (int at = Search(start, to); at != start; at = _seen[at].From)
        {
            if (IsClear(from, MiddleOf(at)))
            {
                return MiddleOf(at);
            }
        }
        return from;
    }

    private static int SquareAt(Vector3 place) =>
        Math.Clamp((int)place.Z / Square, 0, Squares - 1) * Squares + Math.Clamp((int)place.X / Square, 0, Squares - 1);

    private static Vector3 MiddleOf(int square) => new((square % Squares + 0.5f) * Square, 0, (square / Squares + 0.5f) * Square);

    private bool IsFree(int square) => _bits is null || ((uint)square < Squares * Squares && (_bits[square / 8] >> square % 8 & 1) != 0);

    /// <returns>The square of the goal, or the nearest to it that can be reached.</returns>
    private int Search(int start, Vector3 goal)
    {
        _seen.Clear();
        _open.Clear();
        _seen[start] = (start, 0);
        _open.Enqueue(start, 0);
        (int nearest, float left) = (start, Left(start));
        while (left > 0 && _seen.Count < MostSeen && _open.TryDequeue(out int here, out _))
        {
            int steps = _seen[here].Steps + 1;
            foreach (int next in (ReadOnlySpan<int>)[here - 1, here + 1, here - Squares, here + Squares])
            {
                if (IsFree(next) && _seen.TryAdd(next, (here, steps)))
                {
                    _open.Enqueue(next, steps + Left(next));
                    (nearest, left) = Left(next) < left ? (next, Left(next)) : (nearest, left);
                }
            }
        }
        return nearest;

        float Left(int square) => square == SquareAt(goal) ? 0 : Vector3.Distance(MiddleOf(square), goal with { Y = 0 }) / Square;
    }
}
