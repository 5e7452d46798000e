namespace ContentBuilder.Models.Geometry;

/// <summary>
/// Finds out how a body shades itself: which facets the sun does not reach, and which lie close to others or to the ground.
/// The second goes into the colours, the first into <see cref="Face.Sun"/>.
/// </summary>
public static class ShadeBaker
{
    private const float Lift = 0.004f; // off the facet before a ray starts, as a share of the reach

    /// <param name="reach">How near another facet must be to shade this one.</param>
    /// <param name="ground">The height of the ground below, which shades too.</param>
    public static Shape Bake(Shape shape, DayLight light, float reach = 1.4f, float? ground = null, int rays = 14, double strength = 0.6)
    {
        var tree = new TriangleTree(shape.Where(static f => f.Casts));
        var dice = new Dice(5);
        return shape.Each(face =>
        {
            Vector3 normal = face.Normal;
            if (!face.TakesShade || normal == Vector3.Zero || face.Finish == Finish.Glow)
            {
                return face;
            }
            Vector3[] from = Starts(face);
            Vector3 lift = normal * (Lift * reach);
            float shaded = Vector3.Dot(normal, light.ToSun) <= 0 ? 0
                : from.Count(p => tree.Hits(p + lift, light.ToSun, float.MaxValue)) / (float)from.Length;

            float near = (float)(Near(tree, dice, from, normal, lift, reach, rays, ground) * strength);
            return face with { Sun = 1 - 0.8f * shaded, Colour = face.Colour * light.Nearness(normal, 1 - 0.8f * shaded, near) };
        });
    }

    /// <summary>Only the shade of what lies close, for bodies that turn in the light.</summary>
    /// <param name="others">What else shades it.</param>
    public static Shape Touch(Shape shape, Shape others, float reach, double strength = 0.5, int rays = 24)
    {
        var tree = new TriangleTree((shape + others).Where(static f => f.Casts));
        var dice = new Dice(5);
        return shape.Each(face => !face.TakesShade || face.Normal == Vector3.Zero || face.Finish is Finish.Glow or Finish.Skin ? face : face with
        {
            Colour = face.Colour * (float)(1 - Near(tree, dice, Starts(face), face.Normal, face.Normal * (Lift * reach), reach, rays, null) * strength),
        });
    }

    /// <summary>The share of rays from a facet that end at something close.</summary>
    private static double Near(TriangleTree tree, Dice dice, Vector3[] from, Vector3 normal, Vector3 lift, float reach, int rays, float? ground)
    {
        double near = 0;
        for (int i = 0; i < rays; i++)
        {
            Vector3 to = Vector3.Normalize(Direction(dice) + normal * 1.02f), p = from[i % from.Length];
            near += tree.Hits(p + lift, to, reach) ? 1 : ground is { } floor && to.Y < 0 && (p.Y - floor) / -to.Y < reach ? 0.7 : 0;
        }
        return near / rays;
    }

    private static Vector3[] Starts(Face face)
    {
        Vector3 centre = face.Centre;
        return [centre, .. face.Corners.Select(c => c * 0.6f + centre * 0.4f)];
    }

    private static Vector3 Direction(Dice dice)
    {
        while (true)
        {
            var d = new Vector3((float)(dice.Next() * 2 - 1), (float)(dice.Next() * 2 - 1), (float)(dice.Next() * 2 - 1));
            if (d.LengthSquared() is > 1e-6f and <= 1)
            {
                return Vector3.Normalize(d);
            }
        }
    }
}
