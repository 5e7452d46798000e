namespace ContentBuilder.Models.Zones;

/// <summary>Where beasts can stand: on the ground, beside all things and in none, and not cut off from where players arrive.</summary>
public sealed class FreeGround(ZonePlan plan, ZoneThings things)
{
    /// <summary>Squares along a side. Each is a metre wide.</summary>
    private const int Squares = (int)ZoneMaps.Side, SquaresInCell = Squares / ZoneMaps.Cells;

    /// <summary>Metres above the ground: what lies lower is walked over, what lies higher is walked under.</summary>
    private const double Step = 0.35, Head = 2.4;

    /// <summary>Metres that a body needs beside a thing.</summary>
    private const double Room = 0.9;

    /// <summary>One bit a square, row by row like the cells; the first square is the lowest bit of the first byte.</summary>
    public byte[] ToBytes()
    {
        byte[] walls = new ZoneMaps(plan).Walls()[3..];
        bool[] free = [.. Enumerable.Range(0, Squares * Squares)
            .Select(i => walls[i / Squares / SquaresInCell * ZoneMaps.Cells + i % Squares / SquaresInCell] == 1)];
        foreach (Face face in things.Solid.SelectMany(static shape => shape))
        {
            TakeOut(free, face);
        }
        byte[] bits = new byte[free.Length / 8];
        foreach (int square in Connected(free))
        {
            bits[square / 8] |= (byte)(1 << square % 8);
        }
        return bits;
    }

    private void TakeOut(bool[] free, Face face)
    {
        const float Apart = 0.5f;
        for (int i = 1; i + 1 < face.Corners.Length; i++)
        {
            Vector3 a = face.Corners[0], b = face.Corners[i] - a, c = face.Corners[i + 1] - a;
            int parts = 1 + (int)(Math.Max(b.Length(), c.Length()) / Apart);
            for (int u = 0; u <= parts; u++)
            {
                for (int v = 0; u + v <= parts; v++)
                {
                    TakeOut(free, a + b * u / parts + c * v / parts);
                }
            }
        }
    }

    private void TakeOut(bool[] free, Vector3 solid)
    {
        (double column, double row) = SquareOf(solid.X, solid.Z);
        for (int z = (int)(row - Room); z <= (int)(row + Room); z++)
        {
            for (int x = (int)(column - Room); x <= (int)(column + Room); x++)
            {
                if ((uint)x < Squares && (uint)z < Squares && free[z * Squares + x] && double.Hypot(x + 0.5 - column, z + 0.5 - row) < Room
                    && solid.Y - plan.Height(solid.X, solid.Z) is > Step and < Head)
                {
                    free[z * Squares + x] = false;
                }
            }
        }
    }

    private HashSet<int> Connected(bool[] free)
    {
        (_, double startX, double startZ, _) = plan.Places.First(static place => place.Name == "player_0");
        (double column, double row) = SquareOf(startX, startZ);
        var open = new Queue<int>([(int)row * Squares + (int)column]);
        HashSet<int> found = [.. open];
        while (open.TryDequeue(out int here))
        {
            foreach (int next in (int[])[here - 1, here + 1, here - Squares, here + Squares])
            {
                if (free[next] && found.Add(next))
                {
                    open.Enqueue(next);
                }
            }
        }
        return found;
    }

    private (double Column, double Row) SquareOf(double x, double z) => (plan.Middle.X - x + Squares / 2, z - plan.Middle.Y + Squares / 2);
}
