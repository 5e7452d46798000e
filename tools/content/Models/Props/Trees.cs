/*
 * Grows trees and bushes from dice that a seed starts, as coloured shapes. Make builds a trunk,
 * takes the crown from RoundCrown or PineCrown or turns one on a lathe itself, tints it toward its
 * top colour and joins both. The crown helpers go on drawing from Make's dice, so the order of the
 * draws is part of the result: an extra draw changes what comes after it.
 */
namespace ContentBuilder.Models.Props;

public enum TreeKind
{
    Round, Pine, Tall
}

/// <summary>The leaves' colour below and at the top.</summary>
public readonly record struct Foliage(string Leaf, string Top)
{
    public static readonly Foliage Green = new(Paint.Leaf, Paint.LeafTop), Pine = new(Paint.Pine, Paint.LeafTop),
        Gold = new(Paint.Gold, Paint.GoldTop), Blossom = new(Paint.Blossom, Paint.BlossomTop);

    /// <summary>What grows where nobody chose.</summary>
    public static Foliage Of(TreeKind kind) => kind == TreeKind.Pine ? Pine : Green;
}

public static class Trees
{
    /// <summary>How many facets the trunk has: they come before those of the crown.</summary>
    public static int TrunkFacets(int fine) => fine == 0 ? 4 : 5;

    /// <param name="fine">How round the crown is: 2 near the eye, 1 in the wood, 0 far away.</param>
    public static Shape Make(int seed, double height, TreeKind kind, Foliage foliage, int fine = 1)
    {
        var dice = new Dice(seed * 97 + 5);
        double lean = dice.Between(-0.2, 0.2);
        // The trunk begins 0.4 below the ground, so that a slope shows no gap, and ends at 0.48 of
        // the height within the crown, which hides its open end.
        Shape trunk = Solids.Stick(new(0, -0.4f, 0), new((float)(lean * 0.5), (float)(height * 0.48), 0), height * 0.05, height * 0.032,
            TrunkFacets(fine), Paint.Trunk, cap: false);
        Shape crown = kind switch
        {
            TreeKind.Round => RoundCrown(dice, seed, height, lean, foliage.Leaf, fine),
            TreeKind.Pine => PineCrown(dice, seed, height, lean, foliage.Leaf, fine),
            _ => Solids.Lathe([(0.02, 0), (height * 0.13, height * 0.1), (height * 0.16, height * 0.32), (height * 0.1, height * 0.56), (0, height * 0.72)],
                fine == 0 ? 5 : 7, foliage.Leaf, cap: false, rough: 0.12, seed: seed).Moved(lean * 0.5, height * 0.28, 0),
        };
        Vector3 top = Paint.Hex(foliage.Top);
        // Share of the top colour: a facet at 0.85 of the height that looks straight up gets 0.4 *
        // 0.9 + 0.25 = 0.61; one at 0.45 that looks sideways gets none.
        crown = crown.Each(f => f with { Colour = Paint.Mix(f.Colour, top, Math.Clamp((f.Centre.Y / height - 0.45) * 0.9 + f.Normal.Y * 0.25, 0, 1)) });
        return (trunk + crown).Varied(seed, 0.045);
    }

    public static Shape Bush(int seed, double size, string colour = Paint.LeafTop)
    {
        var dice = new Dice(seed * 13 + 1);
        return Shape.Of(Enumerable.Range(0, 3).Select(i =>
            Solids.Blob(size * dice.Between(0.5, 0.8), size * dice.Between(0.42, 0.6), size * dice.Between(0.5, 0.8), colour, rough: 0.18, seed: seed + i)
                .Moved((i - 1) * size * 0.62, size * 0.3, dice.Between(-0.3, 0.3) * size))).Varied(seed, 0.06);
    }

    private static Shape RoundCrown(Dice dice, int seed, double height, double lean, string colour, int fine)
    {
        int balls = 3 + (int)(dice.Next() * 2);
        return Shape.Of(Enumerable.Range(0, balls).Select(i =>
        {
            // Lump 0 sits in the middle; the others stand around it, 0.17 of the height out, each
            // with a draw added to its even angle.
            double angle = (double)i / balls * 6.28 + dice.Next(), out_ = i == 0 ? 0 : height * 0.17;
            double size = (i == 0 ? 0.3 : dice.Between(0.2, 0.26)) * height;
            double turn = dice.Next() * 6;
            return Solids.Blob(size, size * 0.84, size, colour, fine, fine > 1 ? 0.11 : 0.16, seed + i).TurnedY(turn)
                .Moved(lean + Math.Sin(angle) * out_, height * (i == 0 ? 0.72 : 0.5 + dice.Next() * 0.18), Math.Cos(angle) * out_);
        }).ToArray());
    }

    private static Shape PineCrown(Dice dice, int seed, double height, double lean, string colour, int fine) =>
        Shape.Of(Enumerable.Range(0, 4).Select(i =>
        {
            // Tiers start at 0.2, 0.4, 0.6 and 0.8 of the height and are 0.3 tall, so neighbours
            // overlap and the tip reaches 1.1. Their sideways shift grows with y, to follow the
            // leaning trunk.
            double y = height * (0.2 + 0.2 * i), radius = height * (0.25 - 0.05 * i);
            return Solids.Lathe([(radius * 0.25, -height * 0.02), (radius, 0), (radius * 0.35, height * 0.17), (0, height * 0.3)],
                fine == 0 ? 5 : 7, colour, rough: 0.12, seed: seed + i).TurnedY(dice.Next() * 6).Moved(lean * y / height, y, 0);
        }).ToArray());
}
