/*
 * Scatters 20 star sprites over an ellipse and moves them with one clock. Sparkle makes a single
 * burst; Fireworks makes five smaller ones that start 0.55 s apart. The constructor creates the
 * stars invisible, and Frame then computes place and alpha afresh from the age of the burst. A
 * finished burst only disables itself, so whoever owns the parent node has to destroy it.
 */
namespace yxMobile;

/// <summary>One burst of stars that fly apart, sink and fade.</summary>
internal sealed class DropSparks : Behaviour
{
    private const int Count = 20, StarSize = 24, Sinking = 30;
    private const float Life = 1.1f, GoldenAngle = 2.39996f, BetweenRockets = 0.55f;

    private static readonly Vector2 s_sparkleReach = new(280, 90), s_rocketReach = new(120);
    private static readonly Vector2[] s_rockets = [new(-260, 40), new(240, 70), new(-110, 100), new(320, -30), new(60, 90)];

    private readonly Sprite[] _stars = new Sprite[Count];
    private readonly Vector2 _reach;
    private readonly float _turn;
    /// <summary>
    /// Starts at minus the delay, so a burst is waiting while this is not above zero.
    /// </summary>
    private float _time;

    private DropSparks(Node node, Colour colour, Vector2 reach, float delay)
    {
        (_reach, _time, _turn) = (reach, -delay, node.Parent!.Children.Count);
        for (int i = 0; i < Count; i++)
        {
            _stars[i] = node.Add("Star").Sprite("glyph_star-four-points", 0).At(0, 0, StarSize, StarSize);
            _stars[i].Colour = colour.WithAlpha(0);
        }
    }

    public static void Sparkle(Node parent, Colour colour)
    {
        Node node = parent.Add("Sparkle");
        node.Add(new DropSparks(node, colour, s_sparkleReach, delay: 0));
    }

    public static void Fireworks(Node parent)
    {
        Node all = parent.Add("Fireworks");
        for (int i = 0; i < s_rockets.Length; i++)
        {
            Node node = all.Add("Rocket", s_rockets[i].X, s_rockets[i].Y);
            // Rocket 4 starts after 4 * 0.55 = 2.2 s and is gone at 3.3 s. A notice that shows
            // fireworks must play longer than that plus its own wait before the sparks.
            node.Add(new DropSparks(node, (Rarity.M + i).Tone(), s_rocketReach, i * BetweenRockets));
        }
    }

    protected override void Frame()
    {
        _time += FrameTime.RealDelta;
        float age = Math.Clamp(_time / Life, 0, 1);
        for (int i = 0; i < Count; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * GoldenAngle + _turn);
            // The golden angle keeps neighbours apart, and the root spreads the stars evenly over
            // the area: star 0 flies to 0.22 of the reach, star 19 to all of it. The product goes
            // by component, so a reach of (280, 90) gives a flat ellipse.
            Vector2 place = new Vector2(cos, sin) * _reach * MathF.Sqrt((i + 1f) / Count) * Times.EaseOut.At(age);
            // Sinking grows with the square of the age: 7.5 at half the life, 30 at its end.
            _stars[i].Node.LocalPosition = new(place.X, place.Y - Sinking * age * age, 0);
            // During the delay the age is clamped to 0, which alone would give full alpha; the
            // test of the time hides the waiting stars.
            _stars[i].Alpha = _time > 0 ? 1 - age * age : 0;
        }

        // The last frame has age 1 and so alpha 0; no star stays visible after the updates stop.
        Enabled = age < 1;
    }
}
