/*
 * Turns a point of the figure into the bones that move it, with weights that add up to 1. Hang
 * ties a whole shape to one bone; the others choose a pair of bones by height, or along the arm,
 * and let Blend share the point between them. The heights are written for the joints in Skeleton,
 * so moving a bone there may call for new ones here.
 */
namespace ContentBuilder.Models.People;

/// <summary>Tells which bones hold a corner, by its place in the figure.</summary>
public static class Rigging
{
    /// <summary>Hangs all of it on one bone.</summary>
    public static Shape Hang(this Shape shape, string bone) => shape.On(_ => One(bone));

    private static Influence[] One(string bone) => [new(Skeleton.Rig.Prefix + bone, 1)];

    /// <summary>Hips, belly and chest; below the belt the four sides of the skirt.</summary>
    public static Influence[] Torso(Vector3 p)
    {
        if (p.Y > 0.33f)
        {
            // The two ranges meet at 0.44, where both give spine alone, so the surface does not
            // tear.
            return p.Y < 0.44f ? Blend("hip", "spine", (p.Y - 0.36) / 0.08) : Blend("spine", "chest", (p.Y - 0.44) / 0.09);
        }
        // The skirt takes over from the hip between 0.335 and 0.285. At (0.13, 0.31, 0.1) loose
        // and share are both 0.5: hip 0.5, skirt_L 0.25, skirt_B 0.25. The tiny addend prevents 0
        // / 0 on the axis.
        double loose = Math.Clamp((0.335 - p.Y) / 0.05, 0, 1), side = Math.Abs(p.X), front = Math.Abs(p.Z) * 1.3, share = side / (side + front + 1e-6);
        return [new(Skeleton.Rig.Prefix + "hip", (float)(1 - loose)), new(Skeleton.Rig.Prefix + (p.X < 0 ? "skirt_R" : "skirt_L"), (float)(loose * share)),
            new(Skeleton.Rig.Prefix + (p.Z < 0 ? "skirt_F" : "skirt_B"), (float)(loose * (1 - share)))];
    }

    /// <param name="side">"_R" or "_L".</param>
    public static Func<Vector3, Influence[]> Leg(string side) => p =>
        p.Y > 0.1f ? Blend("shin" + side, "thigh" + side, (p.Y - 0.165) / 0.05) : Blend("foot" + side, "shin" + side, (p.Y - 0.055) / 0.03);

    /// <param name="side">"_R" or "_L".</param>
    public static Func<Vector3, Influence[]> Arm(string side)
    {
        // Arms stand at a slant, so distance along the arm counts, not height: 0.02 before the
        // elbow is all arm, at it half, 0.02 past it all forearm.
        Vector3 elbow = Skeleton.Rig.At("forearm" + side), along = Vector3.Normalize(Skeleton.Rig.At("hand" + side) - Skeleton.Rig.At("arm" + side));
        return p => Blend("arm" + side, "forearm" + side, Vector3.Dot(p - elbow, along) / 0.04 + 0.5);
    }

    public static Influence[] Cape(Vector3 p) =>
        p.Y > 0.46f ? Blend("cape_1", "chest", (p.Y - 0.52) / 0.1) : p.Y > 0.3f
            ? Blend("cape_2", "cape_1", (p.Y - 0.36) / 0.1)
            : Blend("cape_3", "cape_2", (p.Y - 0.2) / 0.1);

    public static Influence[] Tail(Vector3 p) =>
        p.Y > 0.74f ? Blend("hair_1", "head", (p.Y - 0.82) / 0.06) : p.Y > 0.62f
            ? Blend("hair_2", "hair_1", (p.Y - 0.68) / 0.06)
            : Blend("hair_3", "hair_2", (p.Y - 0.56) / 0.06);

    /// <summary>
    /// A share beyond 0 to 1 is clamped, and at either end one bone is left rather than a second
    /// with no weight.
    /// </summary>
    private static Influence[] Blend(string low, string high, double share)
    {
        float s = (float)Math.Round(Math.Clamp(share, 0, 1), 2);
        return s <= 0 ? One(low) : s >= 1 ? One(high) : [new(Skeleton.Rig.Prefix + low, 1 - s), new(Skeleton.Rig.Prefix + high, s)];
    }
}
