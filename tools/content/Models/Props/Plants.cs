/*
 * Makes flowers and grass that depend on a seed, all rooted at y = 0. Petal gives a colour to pass
 * to either kind of flower. Swaying writes each corner's height times Sway into Uv2, so it should
 * be called while the plant still stands on y = 0: a corner at 0.4 gets 1.2.
 */
namespace ContentBuilder.Models.Props;

public static class Plants
{
    /// <summary>Units to the side for each metre of height.</summary>
    private const float Sway = 3;

    /// <summary>
    /// Petal picks by position, so the order matters. For evenly spread chances the shares are
    /// 0.35, 0.27, 0.23 and 0.15.
    /// </summary>
    private static readonly string[] s_petals = [Paint.White, Paint.Blossom, "FFD35E", "B9A2FF"];

    /// <param name="chance">0 to 1: which of the colours, the white ones first.</param>
    public static string Petal(double chance) => s_petals[chance < 0.35 ? 0 : chance < 0.62 ? 1 : chance < 0.85 ? 2 : 3];

    public static Shape Flower(int seed, string colour)
    {
        var dice = new Dice(seed);
        double height = dice.Between(0.22, 0.42);
        Shape stalk = Solids.Stick(Vector3.Zero, new((float)dice.Between(-0.05, 0.05), (float)height, 0), 0.018, 0.014, 3, Paint.Pine, cap: false);
        Shape petals = Solids.Lathe([(0, 0), (0.085, 0.05), (0.02, 0.075)], 5, colour, even: true, cap: false).TurnedX(-0.5).Moved(0, height, 0);
        return stalk + petals + Solids.Blob(0.028, 0.028, 0.028, Paint.Light, fine: 0).Moved(0, height + 0.07, -0.03);
    }

    /// <summary>A flower for fields with hundreds of them.</summary>
    public static Shape PlainFlower(int seed, string colour)
    {
        // Height and lean are drawn in the same order and ranges as in Flower, so one seed gives
        // both kinds the same stalk. A draw added before them would change that.
        var dice = new Dice(seed);
        float height = (float)dice.Between(0.22, 0.42), lean = (float)dice.Between(-0.05, 0.05);
        // The stalk is a single triangle whose tip reaches 0.02 above the base of the head, so the
        // two stay joined.
        return Solids.Of([[new(-0.02f, 0, 0), new(0.02f, 0, 0), new(lean, height + 0.02f, 0)]], Paint.Pine)
            + (Solids.Lathe([(0, 0), (0.09, 0.05)], 5, colour, even: true, cap: false)
            + Solids.Lathe([(0.045, 0.04), (0, 0.075)], 4, Paint.Light, even: true, cap: false))
                .TurnedX(-0.5).Moved(lean, height, 0);
    }

    /// <summary>Lets it bend in the wind, more the higher it is.</summary>
    public static Shape Swaying(this Shape shape) =>
        shape.As(Finish.Blade).Each(static f => f with { Uv2 = [.. f.Corners.Select(static c => new Vector2(c.Y * Sway, 0))] });

    /// <summary>Four blades.</summary>
    public static Shape Grass(int seed, string colour, double size = 1)
    {
        var dice = new Dice(seed * 3 + 1);
        return Solids.Of(Enumerable.Range(0, 4).Select(_ =>
        {
            double angle = dice.Next() * 6.28, height = dice.Between(0.18, 0.4) * size;
            float width = (float)(0.045 * size);
            // The direction is as long as size, so the whole tuft scales with it. At size 1 a
            // blade starts 0.08 from the middle and its tip leans out to 0.2.
            Vector3 out_ = new((float)(Math.Cos(angle) * size), 0, (float)(Math.Sin(angle) * size)), foot = out_ * 0.08f;
            return new[] { foot - new Vector3(width, 0, 0), foot + new Vector3(width, 0, 0), foot + out_ * 0.12f + new Vector3(0, (float)height, 0) };
        }).ToArray(), colour).As(Finish.Blade).TwoSided().Marking();
    }
}
