/*
 * Builds the tower from stacked rings around the y axis, then adds horns, windows and two annexes.
 * Those are first moved out from the axis and then turned, so the angle picks their place on the
 * wall. The flame is a separate shape moved down by FlameHeight, the middle of its span from 25.6
 * to 34.6, and has to be put back at that height to float between the horns.
 */
namespace ContentBuilder.Models.Props;

/// <summary>The landmark of the world: a pale tower whose horns hold a floating flame.</summary>
public static class LampTower
{
    /// <summary>The flame's middle above the foot.</summary>
    public const float FlameHeight = 30.1f;

    public static Shape Make()
    {
        // Rings have no caps, so each end must meet or enter its neighbour, or close at radius 0
        // as at the top. The coral bands must stay wider than the wall: at y = 10 the wall's
        // radius is about 3.71 and the band's 3.72.
        Shape tower = Ring([(7.2, -4), (6.1, 0), (5.0, 4.6)], Paint.Rock, 0.05) + Ring([(5.0, 4.6), (5.3, 5.2), (4.4, 5.6)], Paint.RockDark)
            + Ring([(4.2, 5.4), (3.6, 11), (3.25, 16.5), (3.05, 21)], Paint.Wall)
            + Ring([(3.05, 21), (4.5, 22.6), (4.5, 23.5), (3.0, 23.8), (0, 24)], Paint.RoofTeal)
            + Ring([(3.72, 10), (3.9, 10.4), (3.66, 11.2)], Paint.RoofCoral) + Ring([(3.36, 15.7), (3.56, 16.1), (3.3, 16.9)], Paint.RoofCoral);
        for (int i = 0; i < 4; i++)
        {
            tower += Horns.One([(3.1, 22.8), (4.9, 26), (5.1, 29.6), (4.0, 33), (2.0, 36.2)], [0.95, 0.8, 0.62, 0.42, 0.05], Paint.Horn)
                .TurnedY(Math.Tau * i / 4 + 0.78);
        }
        foreach ((double angle, double y) in ((double, double)[])[(0.25, 7.2), (-0.35, 13), (0.3, 18.4)])
        {
            // The distance shrinks with height to follow the narrowing wall: 3.80 at y = 7.2, 3.19
            // at y = 18.4.
            tower += Solids.Box(1.15, 1.9, 0.5, Paint.Light, top: 0.55).As(Finish.Glow).Moved(0, y, 4.2 - y * 0.055).TurnedY(angle + 3.14);
        }
        foreach ((double angle, double width, double height, double depth) in ((double, double, double, double)[])[(3.6, 3.6, 3.4, 3.2), (2.5, 3, 2.8, 3)])
        {
            tower += (Solids.Box(width, height, depth, Paint.Wall) + Solids.Gable(width, 2.2, depth, Paint.RoofCoral, over: 0.35).Moved(0, height, 0))
                .Moved(0, 0.2, 6.3).TurnedY(angle);
        }
        return tower;
    }

    /// <summary>Apart from the tower, because it moves. Stands around its own middle.</summary>
    public static Shape Flame() => Solids.Lathe([(0, 25.6), (1.9, 29.2), (1.6, 31.2), (0, 34.6)], 6, "FFE39A", even: true, cap: false)
        .Each(static (f, i) => f with { Colour = Paint.Mix("FFD873", i % 2 == 1 ? "FFB13D" : "FFF6CF", 0.62) }).As(Finish.Glow).Moved(0, -FlameHeight, 0);

    private static Shape Ring((double, double)[] outline, string colour, double rough = 0) =>
        Solids.Lathe(outline, 10, colour, even: true, cap: false, rough: rough);
}
