/*
 * Builds the tortoise from a lathed shell, a cluster of crystals, a head and four legs, and gives
 * it the shared four-legged motions. Make adds the crystals to the body, so they ride on the
 * shell, and hangs each leg on the bone that its end and side name. It goes down on its belly, by
 * 0.434 for its Height of 0.7.
 */
using ContentBuilder.Models.Files;

namespace ContentBuilder.Models.Creatures;

/// <summary>An old tortoise that carries crystals, slow and heavy.</summary>
public static class Tortoise
{
    private const string Skin = "8FB7A6", SkinDark = "6C9490", Shell = "B78F7A", ShellEdge = "E9CFA0";

    private static readonly Rig s_rig = new("m:", 2.2, ("bone", "", Vector3.Zero), ("body", "bone", new(0, 0.32f, 0)),
        ("head", "body", new(0, 0.36f, -0.42f)), ("tail", "body", new(0, 0.24f, 0.5f)),
        ("leg_FR", "bone", new(-0.32f, 0.24f, -0.28f)), ("leg_FL", "bone", new(0.32f, 0.24f, -0.28f)),
            ("leg_BR", "bone", new(-0.32f, 0.24f, 0.3f)), ("leg_BL", "bone", new(0.32f, 0.24f, 0.3f)));

    public static Creature Make()
    {
        // The dome has no cap, and its foot, 0.49 wide at height 0.32, sits on the rim's top,
        // which is 0.50 wide there. Both need the same depth of 1.12, or the ovals would no longer
        // match.
        Shape body = Solids.Lathe([(0.42, 0.20), (0.52, 0.25), (0.50, 0.32)], 10, ShellEdge, even: true, depth: 1.12)
            + Solids.Lathe([(0.49, 0.32), (0.45, 0.46), (0.30, 0.60), (0.10, 0.67), (0, 0.68)], 8, Shell, cap: false, rough: 0.05,
            depth: 1.12, seed: 5).Varied(5, 0.09);
        foreach ((float x, float y, float z, float size, string colour) in ((float, float, float, float, string)[])[
            (0, 0.62f, 0.06f, 0.34f, "9FE3F0"), (-0.2f, 0.55f, 0.16f, 0.24f, "C9A4FF"), (0.2f, 0.56f, -0.04f, 0.22f, "7FB8FF"),
                (0.06f, 0.58f, 0.32f, 0.18f, "C9A4FF")])
        {
            // The outline grows with the size, but starts at -0.06 to sink the foot into the
            // shell. The turns come before the move, so a crystal tilts about its own foot, and by
            // its place: the one at x -0.2 gets 0.26 about z, the one at x 0 none.
            body += Solids.Lathe([(size * 0.22, -0.06), (size * 0.3, size * 0.4), (size * 0.2, size * 0.8), (0, size)], 5, colour, even: true, cap: false)
                .TurnedZ(-x * 1.3).TurnedX(z * 0.9).Moved(x, y, z);
        }
        Shape head = Solids.Stick(new(0, 0.30f, -0.40f), new(0, 0.42f, -0.62f), 0.10, 0.10, 7, Skin, cap: false)
            + Solids.Blob(0.16, 0.14, 0.19, Skin, rough: 0.05, seed: 3).Moved(0, 0.46, -0.70);
        Shape legs = Shape.Empty;
        foreach ((int x, string side) in ((int, string)[])[(-1, "R"), (1, "L")])
        {
            // Made at the origin, turned and only then moved. An eye made in its place would be
            // swung around the middle of the model by the turn.
            head += Limbs.Eye(0, 0, 0, 0.036).TurnedY(x * -0.5).Moved(x * 0.092, 0.49, -0.852)
                + Solids.Tuft(new(x * 0.05f, 0.57f, -0.72f), new(x * 0.16f, 0.62f, -0.62f), 0.035, ShellEdge, 0.7, 4);
            foreach ((string end, float z) in ((string, float)[])[("F", -0.28f), ("B", 0.3f)])
            {
                // The foot stands 0.06 further out than the hip and is wider, 0.14 against 0.12.
                legs += Solids.Stick(new(x * 0.32f, 0.28f, z), new(x * 0.38f, 0, z), [(0.12, 0), (0.12, 0.7), (0.14, 1)], 7, SkinDark)
                    .Hang(s_rig, "leg_" + end + side);
            }
        }
        Shape tail = Solids.Tuft(new(0, 0.25f, 0.5f), new(0, 0.12f, 0.76f), 0.07, SkinDark, 1, 5);
        return new("tortoise", 1003, 1.1, 2.2, s_rig,
            s_rig.Stand(body.Hang(s_rig, "body") + head.Hang(s_rig, "head") + tail.Hang(s_rig, "tail") + legs),
            new FourLegs(1.6, 0.7, Sinks: true).Motions());
    }
}
