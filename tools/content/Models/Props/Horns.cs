namespace ContentBuilder.Models.Props;

/// <summary>Old buildings have horns that hold a flame: the sign of the Waylight.</summary>
public static class Horns
{
    /// <param name="path">Distance from the middle and height, from the root to the tip.</param>
    public static Shape One((double Out, double Y)[] path, double[] radius, string colour) => Shape.Of(Enumerable.Range(0, path.Length - 1).Select(k =>
        Solids.Stick(new(0, (float)path[k].Y, (float)path[k].Out), new(0, (float)path[k + 1].Y, (float)path[k + 1].Out),
            radius[k], radius[k + 1], 6, colour)));

    /// <summary>A gate over a path that runs along z.</summary>
    public static Shape Gate()
    {
        Shape pillar = One([(2.6, 0), (3.0, 2.2), (2.7, 4.2), (1.5, 5.7), (0.45, 6.5)], [0.62, 0.5, 0.42, 0.3, 0.05], Paint.HornOld)
            + Solids.Box(1.7, 0.7, 1.7, Paint.Rock, top: 0.86).Moved(0, -0.2, 2.6);
        return pillar.TurnedY(Math.PI / 2) + pillar.TurnedY(-Math.PI / 2);
    }

    public const float GateFlameHeight = 5.1f;

    /// <summary>Stands around its own middle.</summary>
    public static Shape GateFlame() => Solids.Lathe([(0, 0), (0.42, 0.7), (0.34, 1.1), (0, 1.8)], 6, "FFD873", even: true, cap: false)
        .As(Finish.Glow).Moved(0, 4.2 - GateFlameHeight, 0);
}
