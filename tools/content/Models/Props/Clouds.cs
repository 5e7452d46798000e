/*
 * Builds a cloud from a row of rough balls along x, shaped by the seed.
 */
namespace ContentBuilder.Models.Props;

public static class Clouds
{
    public static Shape Make(int seed, double size)
    {
        var dice = new Dice(seed * 101 + 9);
        int balls = 5 + (int)(dice.Next() * 3);
        return Shape.Of(Enumerable.Range(0, balls).Select(i =>
        {
            // Before the dice, the middle ball has the full size and the outer ones 1 - 0.5 * 1.25
            // = 0.375 of it.
            double at = i / (balls - 1.0) - 0.5, radius = size * (1 - Math.Abs(at) * 1.25) * dice.Between(0.55, 0.8) + size * 0.2;
            return Solids.Blob(radius * 1.25, radius * 0.9, radius, Paint.Cloud, rough: 0.14, seed: seed + i, floor: -radius * 0.28)
                .Moved(at * size * 4.4, radius * 0.25, dice.Between(-0.4, 0.4) * size);
        }).ToArray()).As(Finish.Cloud).Scaled(1.15, 1, 1);
    }
}
