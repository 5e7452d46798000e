namespace ContentBuilder.Models.Props;

/// <summary>Striped cloth over a stall or a door, thick enough to be seen from its side, with tongues along its lower edge.</summary>
public static class Awnings
{
    private const int Stripes = 5;
    private const double Thickness = 0.07, Tongue = 0.24;

    /// <param name="colour">Of every other stripe, beginning with the outer ones.</param>
    /// <param name="edge">Height and z of the lower edge, which hangs toward -z.</param>
    /// <param name="back">Height and z of the upper one.</param>
    public static Shape Make(double width, string colour, (double Y, double Z) edge, (double Y, double Z) back)
    {
        const double Stripe = 1.0 / Stripes;
        (double depth, double rise) = (back.Z - edge.Z, back.Y - edge.Y);
        return Shape.Of(Enumerable.Range(0, Stripes).Select(i =>
        {
            string own = i % 2 == 0 ? colour : Paint.Wall;
            Shape cloth = Solids.Box(width * Stripe, Thickness, depth, own).Bent(p => p with { Y = p.Y + (float)(rise * (p.Z / depth + 0.5)) });
            Shape tongue = Solids.Box(width * Stripe * 0.5, Tongue, Thickness * 0.5, own, top: 2).Moved(0, -Tongue, (Thickness - depth) / 2);
            return (cloth + tongue).Moved(width * ((i + 0.5) * Stripe - 0.5), edge.Y, (edge.Z + back.Z) / 2);
        }));
    }
}
