/*
 * Makes street furniture from boxes, lathed rings and flat faces, each piece standing near its own
 * middle with the ground at y = 0. Posts and bases reach slightly below the ground in several of
 * them. The video board comes in two shapes that share ScreenWidth and ScreenHeight: BoardFrame
 * stands on the ground, while BoardScreen is centred on its own middle and has to be moved into
 * the frame.
 */
using ContentBuilder.Models.Files;

namespace ContentBuilder.Models.Props;

/// <summary>What stands about in a town.</summary>
public static partial class TownThings
{
    /// <summary>Of a video board, in the shape of films.</summary>
    private const double ScreenWidth = 5.4, ScreenHeight = ScreenWidth * 9 / 16;

    /// <summary>A lantern on a post, 2.4 high. Its arm points toward +x.</summary>
    public static Shape LampPost() => (Solids.Box(0.5, 0.25, 0.5, Paint.Rock, top: 0.8) + Solids.Box(0.13, 2.4, 0.13, Paint.Trunk).Moved(0, 0.1, 0)
        + Solids.Box(0.75, 0.1, 0.1, Paint.Trunk).Moved(0.3, 2.3, 0)).Made(Materials.Trunk) + Lanterns.Make().Scaled(1.5).Moved(0.55, 1.82, 0);

    /// <summary>
    /// The outline climbs the outside, crosses the rim and goes down the inside to 0.2. The water
    /// at 0.3 has a radius of 0.68 where the inner wall has about 0.667, so its edge is hidden in
    /// the stone. Crown is given to the posts, beam and roof, not to the basin.
    /// </summary>
    public static Shape Well() => Solids.Lathe([(0.9, -0.1), (0.85, 0.75), (0.7, 0.78), (0.66, 0.2)], 10, Paint.Rock, even: true, cap: false).Varied(3, 0.05)
        + Solids.Lathe([(0.68, 0.3), (0, 0.31)], 10, Paint.WaterDeep, even: true, cap: false)
        + (Solids.Box(0.12, 1.9, 0.12, Paint.Trunk).Moved(-0.8, 0.3, 0) + Solids.Box(0.12, 1.9, 0.12, Paint.Trunk).Moved(0.8, 0.3, 0)
        + Solids.Stick(new(-0.8f, 1.7f, 0), new(0.8f, 1.7f, 0), 0.07, 0.07, 6, Paint.Beam)
        + Solids.Gable(1.3, 0.7, 1.7, Paint.RoofTeal, over: 0.15).TurnedY(Math.PI / 2).Moved(0, 2.1, 0)).Made(Materials.Crown);

    /// <summary>The boards point to +x and -x.</summary>
    public static Shape SignPost() =>
        (Solids.Box(0.12, 2, 0.12, Paint.Trunk) + Board(1.55).Moved(0.45, 0, 0) + Board(1.15).TurnedY(Math.PI).Moved(-0.45, 0, 0)).Made(Materials.Trunk);

    /// <summary>
    /// The upper band runs from 0.9 to 1.04 of the size, so a crate of 0.8 is really 0.832 high,
    /// which counts when stacking.
    /// </summary>
    public static Shape Crate(double size = 0.8) => Solids.Box(size, size, size, "C98F6B") + Solids.Box(size * 1.06, size * 0.14, size * 1.06, Paint.Trunk)
        + Solids.Box(size * 1.06, size * 0.14, size * 1.06, Paint.Trunk).Moved(0, size * 0.9, 0);

    /// <summary>Two fields of a fence along x, 4 long.</summary>
    public static Shape Fence()
    {
        Shape fence = Solids.Box(4, 0.12, 0.07, Paint.Beam).Moved(0, 0.4, 0) + Solids.Box(4, 0.12, 0.07, Paint.Beam).Moved(0, 0.75, 0);
        // The end posts are centred on the ends of the rails, so fences set 4 apart meet in one
        // post.
        foreach (double x in (double[])[-2, 0, 2])
        {
            fence += Solids.Box(0.15, 1.15, 0.15, Paint.Trunk, top: 0.7).Moved(x, -0.1, 0);
        }
        return fence;
    }

    /// <summary>Two posts that hold a screen, 3.1 above the ground.</summary>
    public static Shape BoardFrame()
    {
        // The frame is 0.2 wider than the screen on each side, so the screen's lower edge belongs
        // at 2.9 + 0.2 = 3.1 and its middle at about 4.62.
        Shape frame = Solids.Box(ScreenWidth + 0.4, ScreenHeight + 0.4, 0.16, Paint.Trunk).Moved(0, 2.9, 0);
        foreach (int side in (int[])[-1, 1])
        {
            frame += Solids.Box(0.24, 6.3, 0.24, Paint.Beam).Moved(side * (ScreenWidth / 2 + 0.3), -0.1, 0)
                + Solids.Box(0.5, 0.4, 0.5, Paint.Rock, top: 0.8).Moved(side * (ScreenWidth / 2 + 0.3), -0.1, 0);
        }
        return frame;
    }

    /// <summary>Around its middle; it faces -z.</summary>
    public static Shape BoardScreen()
    {
        float x = (float)ScreenWidth / 2, y = (float)ScreenHeight / 2;
        // Built directly as a Face, in order to set its texture coordinates. They are listed in
        // the order of the corners, so the two lists must change together.
        return new([new Face([new(-x, -y, 0), new(-x, y, 0), new(x, y, 0), new(x, -y, 0)], Vector3.One)
        {
            Uv = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
            Finish = Finish.Glow,
            Casts = false,
        }]);
    }

    /// <summary>
    /// An arrow with its tip at x = 0.6; height is that of its lower edge. The shift to z = -0.08
    /// puts it 0.02 in front of the post, whose half depth is 0.06.
    /// </summary>
    private static Shape Board(double height) =>
        Solids.Of([[new(-0.5f, 0, 0), new(0.4f, 0, 0), new(0.6f, 0.16f, 0), new(0.4f, 0.32f, 0), new(-0.5f, 0.32f, 0)]], Paint.Wall)
        .Moved(0, height, -0.08).TwoSided();
}
