/*
 * Stacks foot, glowing body and lid, each starting where the one below ends, at 0.04 and at 0.2.
 */
namespace ContentBuilder.Models.Props;

public static class Lanterns
{
    /// <summary>Stands on y = 0, 0.31 high.</summary>
    public static Shape Make() => Solids.Lathe([(0.10, 0), (0.12, 0.02), (0.10, 0.04)], 6, Paint.Beam, even: true)
        + Solids.Lathe([(0.085, 0.04), (0.1, 0.12), (0.075, 0.2)], 6, "FFE08A", even: true, cap: false).As(Finish.Glow)
        + Solids.Lathe([(0.12, 0.2), (0.05, 0.27), (0, 0.31)], 6, Paint.Beam, even: true);
}
