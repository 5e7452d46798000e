/*
 * Builds a striped balloon with its mouth at y = 0 and the basket and flame hanging below.
 */
namespace ContentBuilder.Models.Props;

public static class Balloons
{
    public static Shape Make(string colour)
    {
        Shape balloon = Solids.Lathe([(0.35, 0), (1.25, 1.5), (1.5, 2.7), (1.1, 3.9), (0, 4.5)], 8, colour, even: true, cap: false)
            .Each(static (f, i) => i % 2 == 1 ? f with { Colour = Paint.Hex(Paint.Wall) } : f);
        balloon += Solids.Box(0.62, 0.5, 0.62, Paint.Trunk).Moved(0, -1.15, 0);
        foreach ((float x, float z) in ((float, float)[])[(-0.3f, -0.3f), (0.3f, -0.3f), (0.3f, 0.3f), (-0.3f, 0.3f)])
        {
            // Each rope starts 0.05 below the basket's rim, at -0.65, and ends 0.05 inside the
            // balloon, so both ends are hidden.
            balloon += Solids.Stick(new(x, -0.7f, z), new(x * 0.9f, 0.05f, z), 0.03, 0.03, 3, Paint.Trunk, cap: false);
        }
        return balloon + Solids.Blob(0.2, 0.24, 0.2, Paint.Light, fine: 0).As(Finish.Glow).Moved(0, -0.22, 0);
    }
}
