/*
 * Builds the water as a flat sheet at height 0, in rows that grow deeper and wider with z. Make
 * asks the land for its height at each cell, leaves out cells well under the ground and colours
 * the others by depth. Glint makes a single glowing face to lie just above that sheet.
 */
namespace ContentBuilder.Models.Scenes;

/// <summary>Flat water, lighter near the shore.</summary>
public static class SeaMesh
{
    private const int Columns = 44;

    /// <param name="tint">A colour that lies over all of it, and how strongly: the light of the evening.</param>
    public static Shape Make(Landscape land, double from, double to, (string Colour, double Share)? tint = null)
    {
        var faces = new List<Face>();
        int row = 0;
        // Depth grows with distance: 3.2 at z = 4, 23 at z = 400. The start must be above 0, since
        // the width is taken from z and would vanish there.
        for (double z = from, step; z < to; z += step, row++)
        {
            step = 3 + z * 0.05;
            double half = z * 1.2, shift = Noise.Hash(row, 1, 5); // else the edges of all rows would draw lines to the horizon
            // One cell more than Columns, so that a row shifted to the left still reaches its
            // right edge.
            for (int k = 0; k <= Columns; k++)
            {
                double left = ((k - shift) / Columns * 2 - 1) * half, right = ((k + 1 - shift) / Columns * 2 - 1) * half, middle = (left + right) / 2;
                bool open = z >= 330;
                if (!open && land.Height(middle, z) > 3 && land.Height(left, z + step) > 3 && land.Height(right, z + step) > 3)
                {
                    continue; // well under the land
                }
                // Land above water counts as depth 0. From z = 330 on the land isn't asked, and
                // the depth is 20.
                double depth = -Math.Min(0, open ? -20 : land.Height(middle, z + step / 2));
                Vector3 colour = Paint.Mix(Paint.Mix(Paint.WaterShore, Paint.Water, Noise.Step(0, 2.4, depth)), Paint.Hex(Paint.WaterDeep),
                    Noise.Step(2, 10, depth) * 0.75)
                    * (float)(1 + (Noise.Hash(k, row, 8) - 0.5) * 0.06);
                Vector3 a = P(left, z), b = P(right, z), d = P(left, z + step), e = P(right, z + step);
                foreach (Vector3[] half_ in (Vector3[][])((k + row) % 2 == 1 ? [[a, d, b], [d, e, b]] : [[a, d, e], [a, e, b]]))
                {
                    // The second corner is on the left in one triangle and on the right in the
                    // other, so the two halves differ slightly in shade.
                    faces.Add(new(half_, Tinted(colour * (float)(1 + (Noise.Hash(k * 3 + (int)half_[1].X, row, 2) - 0.5) * 0.03),
                        tint))
                    { Finish = Finish.Water });
                }
            }
        }
        return new(faces);
    }

    /// <summary>A spark on the water.</summary>
    public static Face Glint(double x, double z, double width, Vector3 colour)
    {
        Vector3 at = new((float)x, 0.12f, (float)z), side = new((float)width, 0, 0), deep = new(0, 0, 0.8f);
        return new([at - side, at + deep, at + side, at - deep], colour) { Finish = Finish.Glow };
    }

    private static Vector3 Tinted(Vector3 colour, (string Colour, double Share)? tint) =>
        tint is { } t ? Paint.Mix(colour, Paint.Hex(t.Colour), t.Share) : colour;

    private static Vector3 P(double x, double z) => new((float)x, 0, (float)z);
}
