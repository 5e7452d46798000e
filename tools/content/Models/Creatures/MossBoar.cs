/*
 * Builds the boar with moss, leaf tufts and flowers on its back, and gives it the shared
 * four-legged motions at their plain speed. Make shapes the parts and hangs them on the rig, with
 * the growth added to the body before that, so it moves with the back. Moss cuts its sheet from a
 * ball a little larger than the body.
 */
using ContentBuilder.Models.Files;

namespace ContentBuilder.Models.Creatures;

/// <summary>A boar on whose back a piece of the wood grows.</summary>
public static class MossBoar
{
    private const string Hide = "8B7FB0", HideDark = "6F6796", Hoof = "4B4A73";

    private static readonly Rig s_rig = new("m:", 1.9, ("bone", "", Vector3.Zero), ("body", "bone", new(0, 0.5f, 0.05f)),
        ("head", "body", new(0, 0.52f, -0.36f)), ("tail", "body", new(0, 0.6f, 0.62f)),
        ("leg_FR", "bone", new(-0.24f, 0.36f, -0.28f)), ("leg_FL", "bone", new(0.24f, 0.36f, -0.28f)),
            ("leg_BR", "bone", new(-0.24f, 0.36f, 0.36f)), ("leg_BL", "bone", new(0.24f, 0.36f, 0.36f)));

    public static Creature Make()
    {
        Shape body = Solids.Blob(0.42, 0.40, 0.60, Hide, fine: 2, rough: 0.07, seed: 4).Moved(0, 0.52, 0.05) + Moss();
        // The row is highest near the third tuft: the tips go from 1.02 at the first to 1.14 at i
        // 2 and down to 0.96 at the last. Odd ones take the leaf colour, even ones the other
        // green.
        for (int i = 0; i < 6; i++)
        {
            float z = -0.34f + i * 0.17f;
            body += Solids.Tuft(new(0, 0.86f - Math.Abs(i - 2.2f) * 0.03f, z), new(0, 1.14f - Math.Abs(i - 2) * 0.06f, z + 0.12f), 0.085,
                i % 2 == 1 ? Paint.LeafTop : "58BA86", 0.45, 5);
        }
        foreach ((float x, float y, float z, string colour) in ((float, float, float, string)[])[(0.18f, 0.93f, 0.05f, Paint.Blossom),
            (-0.2f, 0.9f, 0.25f, Paint.GoldTop), (0.1f, 0.95f, 0.35f, Paint.White)])
        {
            body += Solids.Lathe([(0, 0), (0.07, 0.04), (0.02, 0.06)], 5, colour, even: true, cap: false).Moved(x, y, z);
        }
        Shape head = Solids.Blob(0.27, 0.26, 0.27, Hide, fine: 1, rough: 0.05, seed: 6).Moved(0, 0.50, -0.52)
            + Solids.Stick(new(0, 0.44f, -0.70f), new(0, 0.41f, -0.90f), 0.15, 0.115, 8, "C9A3B4");
        Shape legs = Shape.Empty;
        foreach ((int x, string side) in ((int, string)[])[(-1, "R"), (1, "L")])
        {
            // The place of the eye is mirrored by x, but Eye sets its light to the same side in
            // both, as one lamp would. The nostril lies at -0.907, just before the snout's end at
            // -0.90, or the snout would hide it.
            head += Solids.Tuft(new(x * 0.13f, 0.40f, -0.78f), new(x * 0.25f, 0.60f, -0.90f), 0.045, Paint.Wall, 1, 5)
                + Solids.Tuft(new(x * 0.17f, 0.68f, -0.46f), new(x * 0.33f, 0.88f, -0.42f), 0.085, HideDark, 0.4, 5)
                + Limbs.Eye(x * 0.105, 0.585, -0.765, 0.040) + Solids.Disc(x * 0.045, 0.42, -0.907, 0.018, 0.024, "7A5064", 6);
            foreach ((string end, float z) in ((string, float)[])[("F", -0.28f), ("B", 0.36f)])
            {
                // The leg has no caps; its open lower end at 0.05 is hidden in the hoof, which
                // reaches up to 0.06 and is wider.
                legs += (Solids.Stick(new(x * 0.24f, 0.34f, z), new(x * 0.25f, 0.05f, z), 0.11, 0.075, 7, HideDark, cap: false)
                    + Solids.Stick(new(x * 0.25f, 0, z), new(x * 0.25f, 0.06f, z), 0.085, 0.08, 7, Hoof)).Hang(s_rig, "leg_" + end + side);
            }
        }
        Shape tail = Solids.Tuft(new(0, 0.6f, 0.6f), new(0.04f, 0.46f, 0.78f), 0.04, HideDark, 1, 5);
        return new("moss_boar", 1001, 0.9, 2.2, s_rig,
            s_rig.Stand(body.Hang(s_rig, "body") + head.Hang(s_rig, "head") + tail.Hang(s_rig, "tail") + legs), new FourLegs(1, 0.95).Motions());
    }

    /// <summary>A second skin over the back.</summary>
    private static Shape Moss()
    {
        (Vector3[] points, int[][] triangles) = Solids.BallParts(2);
        // The ball's points are stretched and moved first, so the limit of 0.7 is a height in the
        // model. Triangles whose middle is lower are dropped, which leaves an open rim; two-sided
        // faces keep the sheet visible from below there. Outwards gets the same centre that the
        // points were moved to, and the two must stay equal.
        return Solids.Of(triangles.Select(t => Array.ConvertAll(t, i => points[i] * new Vector3(0.445f, 0.43f, 0.62f) + new Vector3(0, 0.54f, 0.07f)))
            .Where(static t => (t[0] + t[1] + t[2]).Y / 3 >= 0.7f), Paint.GrassDeep).Outwards(new(0, 0.54f, 0.07f)).TwoSided();
    }
}
