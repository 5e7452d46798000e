/*
 * Adds up simple solids into held weapons, with no state shared between the methods. Those with a
 * handle get it from Pole or Grip, which pass through the fist at y = 0, and their heads are
 * placed by fixed heights on that same axis. Heads start a little inside the handle or guard, so
 * whoever changes the end of a handle has to move what sits on it. Curved blades are built
 * straight and then bent corner by corner.
 */
namespace ContentBuilder.Models.People;

/// <summary>One weapon of each kind. The fist is at 0 and the grip runs along y; what is aimed points toward -z.</summary>
public static class Weapons
{
    /// <summary>
    /// Pole takes Wood as a default argument, so it has to stay const, and so do the Paint members
    /// named here.
    /// </summary>
    private const string Steel = "DFE9F7", Iron = "8C93B8", Gold = Paint.Hem, Wood = Paint.Beam, Red = "E8605A", Dark = "4B4A73";

    /// <summary>Where a guard sits: just clear of the fist.</summary>
    private const float Hilt = 0.042f;

    /// <summary>
    /// Blade starts at Hilt + 0.01, inside the 0.02 high guard, so that no gap shows. Its length
    /// counts from Hilt: 0.4 puts the tip at 0.442 and the shoulder, at 0.84 of the length, at
    /// 0.378.
    /// </summary>
    public static Shape Sword() => Grip() + Solids.Box(0.12, 0.02, 0.034, Gold).Moved(0, Hilt, 0) + Blade(0.4, 0.03);

    public static Shape Dagger() => Grip() + Solids.Box(0.075, 0.016, 0.03, Iron).Moved(0, Hilt, 0) + Blade(0.19, 0.026);

    public static Shape Rapier() =>
        Grip() + Solids.Lathe([(0.05, 0), (0.04, 0.025), (0.012, 0.04)], 8, Gold, even: true).Moved(0, Hilt, 0) + Blade(0.46, 0.012);

    /// <summary>
    /// The blade has rings along its length because Bent can only move corners that exist. The
    /// shift of 0.25 * y * y grows toward the tip: at y = 0.52 it is 0.068 toward +z, away from the
    /// aim.
    /// </summary>
    public static Shape Katana() => Pole(-0.1f, Hilt, Red) + Solids.Lathe([(0.036, 0), (0.036, 0.012)], 8, Dark, even: true).Moved(0, Hilt, 0)
        + Solids.Stick(Up(Hilt), Up(0.52f), [(0.018, 0), (0.018, 0.3), (0.018, 0.6), (0.017, 0.88), (0, 1)], 4, Steel)
        .Bent(static p => p with { Z = p.Z + p.Y * p.Y * 0.25f });

    public static Shape Kunai() => Pole(-0.05f, Hilt, Red) + Solids.Blob(0.022, 0.022, 0.008, Iron, fine: 0).Moved(0, -0.068, 0)
        + Solids.Lathe([(0.008, Hilt), (0.036, 0.085), (0, 0.2)], 4, Iron, even: true, depth: 0.35);

    public static Shape Mace() => Pole(-0.07f, 0.24f) + Solids.Blob(0.056, 0.06, 0.056, Iron).Moved(0, 0.27, 0)
        + Shape.Of(Enumerable.Range(0, 6).Select(static i => Spike(Up(0.27f), new(0.1f, 0.27f, 0), 0.03, Steel).TurnedY(i * Math.Tau / 6)))
        + Spike(Up(0.28f), Up(0.37f), 0.03, Steel);

    public static Shape Halberd() => Pole(-0.3f, 0.55f) + Spike(Up(0.54f), Up(0.68f), 0.022, Steel) + Spike(Up(0.47f), new(0.1f, 0.45f, 0), 0.024, Iron)
        + Solids.Box(0.06, 0.12, 0.014, Steel, top: 3).Scaled(1, 1, 0.5).TurnedZ(Math.PI / 2).Moved(0, 0.47, 0);

    public static Shape Lance() => Pole(-0.3f, 0.5f, Dark) + Solids.Lathe([(0.01, 0.48), (0.042, 0.54), (0, 0.74)], 4, Steel, even: true, depth: 0.4)
        + Solids.Lathe([(0.036, 0.42), (0.016, 0.48)], 6, Red, even: true);

    /// <summary>
    /// The bend reads x, so it must come after TurnedZ lays the blade along x and before TurnedY
    /// swings it about the pole. Squaring x makes the blade drop whichever way it points: 0.32 out,
    /// the tip is at 0.53 - 0.133 = 0.397.
    /// </summary>
    public static Shape Sickle() => Pole(-0.3f, 0.56f, Dark) + Solids.Blob(0.026, 0.026, 0.026, Gold, fine: 0).Moved(0, 0.56, 0)
        + Solids.Lathe([(0.04, 0), (0.044, 0.1), (0.032, 0.2), (0, 0.32)], 4, Steel, even: true, depth: 0.25).TurnedZ(Math.PI / 2)
            .Bent(static p => p with { Y = p.Y + 0.53f - p.X * p.X * 1.3f }).TurnedY(-0.7);

    public static Shape Wand() => Pole(-0.06f, 0.2f, Paint.Wall) + Solids.Lathe([(0.012, 0.18), (0.03, 0.21)], 6, Gold, even: true)
        + Solids.Blob(0.032, 0.045, 0.032, "FF9FC8", fine: 0).As(Finish.Glow).Moved(0, 0.245, 0);

    /// <summary>
    /// The pale block is 0.006 higher than the cover but narrower and thinner. Its shift lets it
    /// show by 0.003 at the top, the bottom and the -x edge, and hides it at the +x edge.
    /// </summary>
    public static Shape Bible() => (Solids.Box(0.13, 0.17, 0.042, "7A4FB5") + Solids.Box(0.122, 0.176, 0.028, Paint.Wall).Moved(-0.007, -0.003, 0)
        + Solids.Blob(0.026, 0.036, 0.03, Gold, fine: 0).Moved(0, 0.09, 0)).Moved(0, 0.012, -0.01);

    public static Shape Glove() => Solids.Blob(0.058, 0.058, 0.062, Red) + Solids.Box(0.075, 0.04, 0.02, Gold).Moved(0, -0.02, -0.058);

    public static Shape Claw() => Solids.Blob(0.05, 0.048, 0.052, Iron)
        + Shape.Of(((float[])[-1, 0, 1]).Select(static x => Spike(new(x * 0.024f, 0.01f, -0.03f), new(x * 0.045f, -0.015f, -0.2f), 0.014, Steel)));

    public static Shape Gun() => Pole(-0.055f, 0.05f) + Solids.Box(0.036, 0.045, 0.1, Wood).Moved(0, 0.035, -0.02)
        + Solids.Stick(new(0, 0.062f, -0.04f), new(0, 0.062f, -0.22f), [(0.018, 0), (0.016, 0.7), (0.03, 1)], 7, Gold)
        + Solids.Blob(0.018, 0.018, 0.024, "7EE4D2", fine: 0).As(Finish.Glow).Moved(0, 0.09, -0.02);

    public static Shape Arrow() => Solids.Stick(Up(-0.06f), Up(0.28f), 0.006, 0.006, 4, Wood) + Spike(Up(0.27f), Up(0.34f), 0.018, Steel)
        + Solids.Tuft(Up(-0.1f), Up(-0.03f), 0.022, Red);

    private static Vector3 Up(float y) => new(0, y, 0);

    private static Shape Pole(float from, float to, string colour = Wood) => Solids.Stick(Up(from), Up(to), 0.013, 0.013, 6, colour);

    private static Shape Grip() => Pole(-0.055f, Hilt, Paint.Leather) + Solids.Blob(0.019, 0.019, 0.019, Gold, fine: 0).Moved(0, -0.06, 0);

    /// <summary>With a ridge, so that it is seen from every side.</summary>
    private static Shape Blade(double length, double halfWidth) =>
        Solids.Lathe([(halfWidth, Hilt + 0.01), (halfWidth * 0.9, Hilt + length * 0.84), (0, Hilt + length)], 4, Steel, even: true, depth: 0.45);

    private static Shape Spike(Vector3 from, Vector3 to, double radius, string colour) => Solids.Stick(from, to, radius, 0, 4, colour);
}
