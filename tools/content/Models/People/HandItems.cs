using ContentBuilder.Models.Props;

namespace ContentBuilder.Models.People;

/// <summary>Things to hold. The hand is at 0, the thing points up; sizes are those of a figure one metre high.</summary>
public static class HandItems
{
    public static Shape Staff(string gem = "7EE4D2") => Solids.Stick(new(0, -0.31f, 0), new(0, 0.36f, 0), 0.014, 0.012, 6, Paint.Beam)
        + Solids.Stick(new(0, 0.34f, 0), new(0.07f, 0.45f, 0), 0.013, 0.008, 5, Paint.Beam)
        + Solids.Stick(new(0.07f, 0.45f, 0), new(0.03f, 0.54f, 0), 0.009, 0.004, 5, Paint.Beam)
        + Solids.Blob(0.036, 0.05, 0.036, gem, fine: 0).As(Finish.Glow).Moved(0.012, 0.455, 0);

    /// <summary>Covers the outside of the arm: it looks toward -z.</summary>
    public static Shape Shield(string colour = "3FB39C") => (Solids.Lathe([(0.135, 0), (0.12, 0.03), (0, 0.045)], 10, colour, even: true)
        + Solids.Lathe([(0.145, -0.006), (0.146, 0.014), (0.13, 0.03)], 10, Paint.Hem, even: true, cap: false)).TurnedX(-Math.PI / 2)
        + Solids.Blob(0.034, 0.034, 0.03, Paint.Hem, fine: 0).Moved(0, 0, -0.045);

    /// <summary>Around the forearm, from the elbow down.</summary>
    public static Shape Bracer() => Solids.Stick(new(0, -0.015f, 0), new(0, -0.1f, 0), [(0.056, 0), (0.047, 0.5), (0.052, 1)], 8, "8C93B8")
        + Solids.Blob(0.02, 0.026, 0.02, "7EE4D2", fine: 0).As(Finish.Glow).Moved(-0.048, -0.055, 0);

    public static Shape Bow()
    {
        Vector3[] curve = [.. Enumerable.Range(0, 9).Select(static i => (i / 8.0 - 0.5) * 2.4)
            .Select(static a => new Vector3(0, (float)(Math.Sin(a) * 0.27), (float)(0.2 - Math.Cos(a) * 0.2)))];
        return Shape.Of(Enumerable.Range(0, 8).Select(i => Solids.Stick(curve[i], curve[i + 1], 0.013, 0.013, 4, Paint.Beam, cap: false)))
            + Solids.Stick(curve[0], curve[^1], 0.003, 0.003, 3, Paint.Wall, cap: false);
    }

    /// <summary>Hangs from the hand.</summary>
    public static Shape Lantern() => Solids.Stick(new(0, 0, 0), new(0, -0.05f, 0), 0.005, 0.005, 4, "5B4A63", cap: false)
        + Lanterns.Make().Scaled(0.5).Moved(0, -0.20, 0);

    /// <summary>Hangs from a rod, which keeps it off wide skirts.</summary>
    public static Shape LanternOnRod() => Solids.Stick(new(0, -0.02f, 0.05f), new(0, 0.05f, -0.25f), 0.009, 0.007, 5, Paint.Beam) + Lantern().Moved(0, 0.05, -0.25);
}
