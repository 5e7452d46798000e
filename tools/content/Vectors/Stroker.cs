/*
 * Builds the area of a stroke from simple overlapping pieces instead of tracing its border. For
 * each straight part of a contour Stroke adds a rectangle, a cap at the ends of an open line, and
 * a join towards the next part. Join and Fan make the corners and round parts, and all of them end
 * in Piece, which gives them one direction and adds them to the result.
 */
namespace ContentBuilder.Vectors;

/// <summary>Turns a line with a width into a shape to fill.</summary>
public static class Stroker
{
    /// <summary>Pieces that overlap and all turn the same way: fill them by the non-zero rule.</summary>
    /// <param name="fine">How far a round join may be off the true circle.</param>
    /// <param name="miterLimit">Longest point of a sharp corner, in widths; a longer one is cut off.</param>
    public static Outline Stroke(Outline line, float width, LineJoin join, LineCap cap, float fine, float miterLimit = 4)
    {
        var shape = new Outline();
        float half = width / 2;
        foreach (Contour contour in line.Contours)
        {
            Vector2[] p = contour.Points;
            // A lone point has no direction, so it gets a full circle for round caps and nothing
            // for the others.
            if (p.Length == 1)
            {
                if (cap == LineCap.Round)
                {
                    Fan(p[0], new Vector2(half, 0), MathF.Tau);
                }
                continue;
            }
            // A closed contour has one part more, from the last point back to the first.
            int pieces = contour.Closed ? p.Length : p.Length - 1;
            for (int i = 0; i < pieces; i++)
            {
                Vector2 a = p[i], b = p[(i + 1) % p.Length];
                // Half a width long, so it serves both as the reach of a square cap and, turned,
                // as the way to the border.
                Vector2 along = Vector2.Normalize(b - a) * half;
                Vector2 side = Side(along);
                bool first = !contour.Closed && i == 0, last = !contour.Closed && i == pieces - 1;
                if (cap == LineCap.Square)
                {
                    a -= first ? along : default;
                    b += last ? along : default;
                }
                else if (cap == LineCap.Round)
                {
                    if (first)
                    {
                        // Half a turn from this side passes behind the start; the one at the end
                        // begins on the opposite side and passes in front.
                        Fan(a, side, MathF.PI);
                    }
                    if (last)
                    {
                        Fan(b, -side, MathF.PI);
                    }
                }
                Piece(a + side, a - side, b - side, b + side);
                if (!last)
                {
                    Join(b, along, Vector2.Normalize(p[(i + 2) % p.Length] - p[(i + 1) % p.Length]) * half);
                }
            }
        }
        return shape;

        void Join(Vector2 at, Vector2 before, Vector2 after)
        {
            float cross = before.X * after.Y - before.Y * after.X, dot = Vector2.Dot(before, after);
            // A part that goes straight on leaves no gap. One that turns back also has a cross of
            // 0, but a negative dot.
            if (cross == 0 && dot > 0)
            {
                return;
            }
            // The gap opens on the side away from the turn.
            float sign = cross > 0 ? -1 : 1;
            Vector2 from = Side(before) * sign, to = Side(after) * sign;
            float angle = MathF.Atan2(cross, dot);
            if (join == LineJoin.Round)
            {
                Fan(at, from, angle);
                return;
            }
            float share = MathF.Cos(angle / 2); // half the width over half the length of the point
            // The point is 1 / share widths long. At a right angle share is 0.707, so the length
            // is 1.41 and a limit of 4 lets it stand.
            if (join == LineJoin.Miter && share * miterLimit >= 1)
            {
                Piece(at, from + at, at + (from + to) / (2 * share * share), to + at);
            }
            else
            {
                Piece(at, from + at, to + at);
            }
        }

        void Fan(Vector2 centre, Vector2 from, float angle)
        {
            // The same chord rule as for arcs: half a width of 1 and a fineness of 0.02 give steps
            // of 0.4, so 16 for a full circle.
            float step = 2 * MathF.Acos(1 - MathF.Min(0.5f, fine / half));
            int steps = Math.Max(1, (int)MathF.Ceiling(MathF.Abs(angle) / step));
            var points = new Vector2[steps + 2];
            points[0] = centre;
            for (int i = 0; i <= steps; i++)
            {
                points[i + 1] = centre + Vector2.Transform(from, Matrix3x2.CreateRotation(angle * i / steps));
            }
            Piece(points);
        }

        void Piece(params Vector2[] points)
        {
            // Twice the signed area; its sign tells the direction. Pieces that turned against each
            // other would cancel out where they overlap and leave holes under the non-zero rule.
            float area = 0;
            for (int i = 0; i < points.Length; i++)
            {
                Vector2 a = points[i] - points[0], b = points[(i + 1) % points.Length] - points[0];
                area += a.X * b.Y - a.Y * b.X;
            }
            if (area < 0)
            {
                Array.Reverse(points);
            }
            shape.Add(points, true);
        }
    }

    /// <summary>
    /// A quarter turn that keeps the length: (1, 0) becomes (0, 1).
    /// </summary>
    private static Vector2 Side(Vector2 v) => new(-v.Y, v.X);
}
