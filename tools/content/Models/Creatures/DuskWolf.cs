/*
 * Builds the wolf from coloured solids hung on named bones, and sends it out with the motions that
 * four-legged beasts share. Make shapes the parts where they stand in the model, gives each to its
 * bone, adds them up and lets the rig stand the sum. The bone names are the bond between the two
 * halves: FourLegs turns "body", "head", "tail" and the four legs by name, so the rig here must
 * carry those names.
 */
using ContentBuilder.Models.Files;

namespace ContentBuilder.Models.Creatures;

/// <summary>A wolf of the dark places, with a pale ruff and a light at the tip of its tail.</summary>
public static class DuskWolf
{
    private const string Fur = "6A72B8", FurDark = "4B4F8F", Ruff = "D5DBFA", Light = "8FF0F0";

    /// <summary>
    /// An entry is name, parent and joint. The joint is a place in the model, not a step from the
    /// parent: the head's 0.68 lies inside the head shape, whose middle is at 0.78. Move a shape
    /// and its joint must go with it.
    /// </summary>
    private static readonly Rig s_rig = new("m:", 1.7,
        ("bone", "", Vector3.Zero), ("body", "bone", new(0, 0.55f, 0)), ("head", "body", new(0, 0.68f, -0.36f)), ("tail", "body", new(0, 0.62f, 0.42f)),
        ("leg_FR", "bone", new(-0.14f, 0.48f, -0.24f)), ("leg_FL", "bone", new(0.14f, 0.48f, -0.24f)),
        ("leg_BR", "bone", new(-0.14f, 0.48f, 0.3f)), ("leg_BL", "bone", new(0.14f, 0.48f, 0.3f)));

    public static Creature Make()
    {
        Shape body = Solids.Blob(0.21, 0.21, 0.45, Fur, rough: 0.04, seed: 3).Moved(0, 0.55, 0.03)
            + Solids.Blob(0.25, 0.27, 0.22, Ruff, rough: 0.12).Moved(0, 0.6, -0.26);
        // The mane: from first to last tuft the tips sink from 0.92 to 0.815, and each tip lies
        // 0.16 behind its foot.
        for (int i = 0; i < 4; i++)
        {
            body += Solids.Tuft(new(0, 0.72f, -0.14f + i * 0.13f), new(0, 0.92f - i * 0.035f, 0.02f + i * 0.13f), 0.06, FurDark);
        }
        Shape head = Solids.Blob(0.21, 0.19, 0.2, Fur).Moved(0, 0.78, -0.46) + Solids.Stick(new(0, 0.73f, -0.56f), new(0, 0.7f, -0.8f), 0.105, 0.055, 6, Ruff)
            + Solids.Blob(0.035, 0.03, 0.03, Paint.EyeDark, fine: 0).Moved(0, 0.73, -0.81);
        Shape legs = Shape.Empty;
        foreach ((int x, string side) in ((int, string)[])[(-1, "R"), (1, "L")])
        {
            head += Solids.Tuft(new(x * 0.11f, 0.88f, -0.42f), new(x * 0.18f, 1.14f, -0.4f), 0.075, FurDark, 0.6)
                + Solids.Tuft(new(x * 0.15f, 0.73f, -0.46f), new(x * 0.33f, 0.68f, -0.36f), 0.07, Ruff)
                + Limbs.GlowingEye(x, new(0.095f, 0.83f, -0.625f), 0.042, Paint.Light);
            foreach ((string end, float z) in ((string, float)[])[("F", -0.24f), ("B", 0.3f)])
            {
                // Hung inside the loop because each leg has its own bone: "F" and "R" make
                // "leg_FR".
                legs += (Solids.Stick(new(x * 0.14f, 0.54f, z), new(x * 0.15f, 0.04f, z), [(0.1, 0), (0.055, 0.55), (0.048, 1)], 6, FurDark)
                    + Solids.Blob(0.065, 0.045, 0.09, Ruff, fine: 0).Moved(x * 0.15, 0.04, z - 0.025)).Hang(s_rig, "leg_" + end + side);
            }
        }
        Shape tail = Solids.Tuft(new(0, 0.6f, 0.4f), new(0, 0.86f, 0.84f), 0.11, Fur, 1, 6)
            + Solids.Tuft(new(0, 0.8f, 0.75f), new(0, 1.02f, 0.9f), 0.055, Light, 1, 5).As(Finish.Glow);
        Shape shape = body.Hang(s_rig, "body") + head.Hang(s_rig, "head") + tail.Hang(s_rig, "tail") + legs;
        return new("dusk_wolf", 1004, 0.75, 1.9, s_rig, s_rig.Stand(shape), new FourLegs(0.8, 0.85).Motions());
    }
}
