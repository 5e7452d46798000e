namespace yxMobile;

/// <summary>Four stars that tell the level of a skill: the first level has none. They twinkle every three seconds.</summary>
public sealed class Skill4Stars : Behaviour
{
    private const string Unlit = "baseStar", Lit = "aStar0";
    private const float Cycle = 3, FirstTwinkle = 2.6f, TwinkleStep = 0.1f, PulseTime = 1, PulseSize = 1.5f;
    private const int PlainFrame = 1, TwinkleFrames = 4;

    public readonly Sprite[] m_stars;
    public readonly bool[] m_isEnable;
    public bool m_isActive, m_isScale;

    /// <summary>-1 before the first level.</summary>
    public int m_lv = -1;

    private int _frame;

    private Skill4Stars(Sprite[] stars) => (m_stars, m_isEnable) = (stars, new bool[stars.Length]);

    /// <summary>A row of stars whose first one stands at the node's place.</summary>
    internal static Skill4Stars Create(Node parent, int size, int depth)
    {
        const int count = 4;
        Node node = parent.Add("Stars");
        return node.Add(new Skill4Stars([.. Enumerable.Range(0, count).Select(i => node.Add($"Star{i}").Sprite(Unlit, depth).At(i * size, 0, size, size))]));
    }

    /// <param name="isScaleAnim">The star of this level pulses.</param>
    public void SetStars(int lv, bool isScaleAnim)
    {
        (m_lv, m_isScale, m_isActive) = (lv, isScaleAnim, true);
        Span<bool> lit = stackalloc bool[m_stars.Length];
        for (int i = 0; i < lit.Length; i++)
        {
            lit[i] = i < lv - 1;
        }
        SetStars(lit, PlainFrame, isScaleAnim);
    }

    /// <summary>Nothing happens when there are not as many flags as stars.</summary>
    /// <param name="animeID">The picture of the lit ones, from 1 to 5.</param>
    public void SetStars(ReadOnlySpan<bool> flags, int animeID, bool scale)
    {
        if (flags.Length != m_stars.Length)
        {
            return;
        }
        _frame = animeID;
        for (int i = 0; i < flags.Length; i++)
        {
            m_isEnable[i] = flags[i];
            m_stars[i].SpriteName = flags[i] ? s_litNames[animeID] : Unlit;
            Pulse(m_stars[i].Node, scale && flags[i] && i == m_lv - 2);
        }
    }

    protected override void Frame()
    {
        if (!m_isActive)
        {
            return;
        }
        float time = (float)(FrameTime.RealNow % Cycle) + FrameTime.Delta;
        int frame = time is > FirstTwinkle and <= Cycle ? Math.Min((int)((time - FirstTwinkle) / TwinkleStep) + 2, TwinkleFrames + 1) : PlainFrame;
        if (frame != _frame)
        {
            SetStars(m_isEnable, frame, m_isScale);
        }
    }

    private static readonly string[] s_litNames = [.. Enumerable.Range(0, TwinkleFrames + 2).Select(static frame => $"{Lit}{frame}")];

    private static void Pulse(Node star, bool on)
    {
        ScaleTween? tween = star.Get<ScaleTween>();
        if (on && tween is not { Enabled: true })
        {
            tween = Tween.Begin<ScaleTween>(star, PulseTime);
            (tween.From, tween.To, tween.Loop) = (Vector3.One, new(PulseSize, PulseSize, 1), Loop.ThereAndBack);
        }
        else if (!on)
        {
            tween?.Enabled = false;
            star.LocalScale = Vector3.One;
        }
    }
}
