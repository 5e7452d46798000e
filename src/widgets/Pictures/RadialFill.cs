namespace Widgets;

/// <summary>A picture that is uncovered like the face of a clock.</summary>
internal static class RadialFill
{
    /// <summary>The eight places where a hand passes an edge's middle or a corner, clockwise from twelve, from the middle of a square of size 2.</summary>
    private static readonly Vector2[] s_rim = [new(0, 1), new(1, 1), new(1, 0), new(1, -1), new(0, -1), new(-1, -1), new(-1, 0), new(-1, 1), new(0, 1)];

    /// <param name="area">Left, bottom, right, top.</param>
    public static void Add(Quads quads, Vector4 area, Vector4 uv, Colour colour, float amount, bool inverted)
    {
        Span<Vector2> places = stackalloc Vector2[4], uvs = stackalloc Vector2[4];
        float end = amount * 8;
        for (int i = 0; i < 8 && i < end; i++)
        {
            Vector2 start = s_rim[i], to = end >= i + 1 ? s_rim[i + 1] : OnRim(amount * MathF.Tau);
            if (inverted)
            {
                (start, to) = (to with { X = -to.X }, start with { X = -start.X });
            }
            ReadOnlySpan<Vector2> corners = [Vector2.Zero, start, to, to];
            for (int c = 0; c < 4; c++)
            {
                Vector2 share = (corners[c] + Vector2.One) * 0.5f;
                places[c] = new(area.X + (area.Z - area.X) * share.X, area.Y + (area.W - area.Y) * share.Y);
                uvs[c] = new(uv.X + (uv.Z - uv.X) * share.X, uv.Y + (uv.W - uv.Y) * share.Y);
            }
            quads.Add(places, uvs, colour);
        }
    }

    private static Vector2 OnRim(float angle)
    {
        var hand = new Vector2(MathF.Sin(angle), MathF.Cos(angle));
        return hand / Math.Max(Math.Abs(hand.X), Math.Abs(hand.Y));
    }
}
