using ContentBuilder.Models.People;

namespace ContentBuilder.Models.Motions;

/// <summary>
/// Poses a person's arms by where the hands are. A side is 1 for right and -1 for left. Places are those of a figure one metre high:
/// x away from the middle to that side, y up, z forward. A shoulder is near (0.11, 0.58, 0), and an arm reaches 0.26.
/// </summary>
public static class Hands
{
    /// <summary>Where a held thing points at rest.</summary>
    public static readonly Vector3 Upright = new(0.2f, 1, 0.5f);

    /// <param name="place">Moves with the chest.</param>
    public static Pose Reach(this Pose pose, int side, Vector3 place)
    {
        string end = End(side);
        Vector3 shoulder = At("arm" + end), upper = At("forearm" + end) - shoulder, lower = At("item_Hand_0" + end) - At("forearm" + end);
        Vector3 way = Mirrored(place, side) - shoulder, along = Vector3.Normalize(way);
        float a = upper.Length(), b = lower.Length(), distance = Math.Clamp(way.Length(), 0.05f, (a + b) * 0.995f);

        // The elbow points outwards, down and back.
        Vector3 hint = new(side, -0.7f, -0.6f), aside = Vector3.Normalize(hint - along * Vector3.Dot(hint, along));
        float toElbow = (a * a - b * b + distance * distance) / (2 * distance);
        Vector3 elbow = along * toElbow + aside * MathF.Sqrt(a * a - toElbow * toElbow);
        Quaternion arm = Between(upper, elbow);
        return pose.Set("arm" + end, arm).Set("forearm" + end, Between(lower, Vector3.Transform(along * distance - elbow, Quaternion.Inverse(arm))));
    }

    public static Pose Reach(this Pose pose, int side, double x, double y, double z) => pose.Reach(side, new((float)x, (float)y, (float)z));

    public static Pose ReachBoth(this Pose pose, double x, double y, double z) => pose.Reach(1, x, y, z).Reach(-1, x, y, z);

    /// <summary>Points what the hand holds, however the body is bent. Call it when all else is posed.</summary>
    public static Pose Aim(this Pose pose, int side, Vector3 direction)
    {
        Quaternion hand = Quaternion.Identity;
        for (string bone = "hand" + End(side); bone != "root"; bone = Skeleton.Rig.ParentOf(bone))
        {
            hand = pose.Turned(bone) * hand;
        }
        return pose.Set("item_Hand_0" + End(side), Quaternion.Inverse(hand) * Between(Vector3.UnitY, Mirrored(direction, side)));
    }

    /// <summary>For each hand that has not been aimed.</summary>
    public static Pose HoldUpright(this Pose pose)
    {
        foreach (int side in ((int[])[1, -1]).Where(side => !pose.Bones.Contains("item_Hand_0" + End(side))))
        {
            pose.Aim(side, Upright);
        }
        return pose;
    }

    private static string End(int side) => side > 0 ? "_R" : "_L";

    private static Vector3 Mirrored(Vector3 place, int side) => place with { X = place.X * side };

    private static Vector3 At(string bone) => Skeleton.Rig.At(bone) * new Vector3(-1, 1, -1);

    private static Quaternion Between(Vector3 from, Vector3 to)
    {
        (from, to) = (Vector3.Normalize(from), Vector3.Normalize(to));
        return Quaternion.Normalize(new(Vector3.Cross(from, to), 1 + Vector3.Dot(from, to)));
    }
}
