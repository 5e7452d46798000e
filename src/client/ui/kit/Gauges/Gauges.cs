namespace Kit;

public static class Gauges
{
    /// <summary>A gauge whose left end stands at the place. From 18 units of height it has the full frame, below that the thin one.</summary>
    public static Gauge Gauge(this Node parent, string name, Colour colour, float x, float y, int width, int height, Colour? lost = null, int depth = 1)
    {
        bool thin = height < 18;
        int inside = thin ? 2 : 3;
        Node node = parent.Add(name);
        Sprite back = node.Sprite(thin ? "gauge_thin_back" : "gauge_back", depth);
        back.Pivot = Pivot.Left;
        back.At(x, y, width, height);
        Sprite Bar(string part, Colour tone, int above)
        {
            Sprite bar = node.Add(part, inside).Sprite(thin ? "gauge_thin_fill" : "gauge_fill", depth + above);
            bar.Pivot = Pivot.Left;
            bar.Colour = tone;
            bar.SetSize(width - 2 * inside, height - 2 * inside);
            return bar;
        }
        return node.Add(new Gauge { Lost = Bar("Lost", lost ?? Tones.Gauges.Lost, 1), Fill = Bar("Fill", colour, 2), Length = width - 2 * inside });
    }
}
