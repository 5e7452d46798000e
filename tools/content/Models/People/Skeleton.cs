/*
 * Defines the one rig that all figures, motions and worn items share, and the measures from which
 * shapes are placed. Middle lists the bones on the body's axis, and Side is called once for each
 * side with the sign of x. Each entry is a name, its parent and a place measured from the figure's
 * origin, not from the parent; parents come before their children.
 */
using ContentBuilder.Models.Files;

namespace ContentBuilder.Models.People;

/// <summary>The bones of all people, who are drawn up one metre high.</summary>
public static class Skeleton
{
    /// <summary>
    /// HeadY is the middle of the skull, not the head bone, which sits lower at 0.65 so that the
    /// head turns at the neck.
    /// </summary>
    public const double HipY = 0.33, ShoulderY = 0.60, HeadY = 0.775, Waist = 0.118, Stance = 0.055;

    /// <summary>How near things shade each other on a body.</summary>
    public const float Reach = 0.11f;

    private const double ArmOut = 0.35; // radians; how far the arms stand off in the bind pose

    public static readonly Rig Rig = new("ch1:", 1.75, [.. Middle(), .. Side(-1, "_R"), .. Side(1, "_L")]);

    private static IEnumerable<(string, string, Vector3)> Middle() => [
        ("bone", "", Vector3.Zero), ("root", "bone", Vector3.Zero), ("hip", "root", new(0, 0.35f, 0)), ("spine", "hip", new(0, 0.42f, 0)),
        ("chest", "spine", new(0, 0.5f, 0)), ("neck", "chest", new(0, 0.615f, 0)), ("head", "neck", new(0, 0.65f, 0)),
        ("hair_1", "head", new(0, 0.865f, 0.13f)), ("hair_2", "hair_1", new(0.02f, 0.74f, 0.18f)), ("hair_3", "hair_2", new(0.035f, 0.62f, 0.21f)),
        ("skirt_F", "hip", new(0, 0.35f, -0.07f)), ("skirt_B", "hip", new(0, 0.35f, 0.07f)),
        ("cape_1", "chest", new(0, 0.6f, 0.09f)), ("cape_2", "cape_1", new(0, 0.46f, 0.12f)), ("cape_3", "cape_2", new(0, 0.3f, 0.14f))];

    private static IEnumerable<(string, string, Vector3)> Side(int x, string end)
    {
        // On the left the shoulder is at (0.108, 0.58), the elbow near (0.153, 0.458) and the hand
        // near (0.179, 0.351). The forearm takes 0.7 of the angle and so hangs straighter.
        Vector3 shoulder = new((float)(x * (Waist - 0.01)), (float)ShoulderY - 0.02f, 0);
        Vector3 elbow = shoulder + Down(ArmOut) * 0.13f, hand = elbow + Down(ArmOut * 0.7) * 0.11f;
        return [
            ("shoulder" + end, "chest", new(x * 0.05f, 0.59f, 0)), ("arm" + end, "shoulder" + end, shoulder), ("forearm" + end, "arm" + end, elbow),
            ("hand" + end, "forearm" + end, hand), ("item_Hand_0" + end, "hand" + end, hand + Down(ArmOut * 0.7) * 0.022f),
            ("thigh" + end, "hip", new(x * 0.055f, 0.34f, 0)), ("shin" + end, "thigh" + end, new(x * 0.062f, 0.19f, 0)),
            ("foot" + end, "shin" + end, new(x * 0.071f, 0.06f, 0)), ("toe" + end, "foot" + end, new(x * 0.071f, 0.02f, -0.05f)),
            ("skirt" + end, "hip", new(x * 0.09f, 0.35f, 0))];

        // A direction of length 1, turned outward from straight down; x mirrors it.
        Vector3 Down(double angle) => new((float)(x * Math.Sin(angle)), (float)-Math.Cos(angle), 0);
    }
}
