namespace yxMobile;

/// <summary>Stars that wind up around the new character when it sets out.</summary>
public sealed class DepartureSparks : Behaviour
{
    private const int Count = 36, Radius = 130, Foot = -230, Rise = 520, Size = 44;

    // Seconds.
    private const float Duration = 2.8f, Life = 1.3f;

    /// <summary>Radians from one star to the next, and that each turns in its life.</summary>
    private const float Spread = 2.4f, Winding = 4;

    private readonly List<Sprite> _stars = [];
    private float _time = Duration;

    public bool IsPlaying => _time < Duration;

    public void Play()
    {
        _time = 0;
        while (_stars.Count < Count)
        {
            _stars.Add(Node.Add("Star").Sprite("glyph_star-four-points", 1));
        }
        Place();
    }

    protected override void Frame()
    {
        if (IsPlaying)
        {
            _time += FrameTime.RealDelta;
            Place();
        }
    }

    private void Place()
    {
        for (int i = 0; i < _stars.Count; i++)
        {
            float age = Math.Clamp((_time - (Duration - Life) * i / Count) / Life, 0, 1), glow = Math.Max(MathF.Sin(age * MathF.PI), 0);
            int size = (int)(Size * glow) + 2;
            _stars[i].At(MathF.Cos(i * Spread + age * Winding) * Radius * (1 - age / 2), Foot + Rise * age * age, size, size);
            _stars[i].Colour = (i % 3 == 0 ? Tones.PaperLight : Tones.Reward).WithAlpha(glow);
        }
    }
}
