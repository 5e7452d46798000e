namespace yxMobile;

/// <summary>Eases the colour and alpha of a thing in the scene that is no model.</summary>
public sealed class ModelColorControl : Behaviour
{
    private const float Snap = 0.1f;
    private const float SlowestSpeed = 0.1f;
    private const float SameSquared = 1e-10f;

    private static readonly Property s_colour = "_Color";
    private static readonly Overrides s_tint = new();
    private static readonly List<Renderer> ms_renderersWork = new(100);

    public Colour m_color = Colour.White;
    public Colour m_goalColor = Colour.White;
    public Colour m_ambientColor = Colour.White;

    /// <summary>Where the colour is going: the goal times the ambient.</summary>
    public Colour m_lastColor = Colour.White;

    /// <summary>A change takes about one second divided by this.</summary>
    public float m_timeSpan = 1;

    /// <summary>Of each channel, in a second.</summary>
    public Colour m_colorSpeed = Colour.White;

    /// <summary>No later goal is more opaque than the first.</summary>
    public float m_startGoalAlpha = 1;

    public static float AdjustMinSpeed(float speed) => speed >= 0 ? MathF.Max(speed, SlowestSpeed) : MathF.Min(speed, -SlowestSpeed);

    public void SetGoalAlpha(float alpha)
    {
        alpha = MathF.Min(m_startGoalAlpha, alpha);
        if (alpha != m_goalColor.A)
        {
            m_goalColor = m_goalColor.WithAlpha(alpha);
            Aim();
        }
    }

    [Spare]
    public void OnChangedAmbientColor(Colour color)
    {
        m_ambientColor = color;
        Aim();
    }

    public void CalcColorSpeed()
    {
        Vector4 speed = (m_lastColor.ToVector() - m_color.ToVector()) * m_timeSpan;
        m_colorSpeed = m_timeSpan == 0
            ? Colour.White
            : new(AdjustMinSpeed(speed.X), AdjustMinSpeed(speed.Y), AdjustMinSpeed(speed.Z), AdjustMinSpeed(speed.W));
    }

    public void UpdateColor(Colour color)
    {
        s_tint.Set(s_colour, color);
        Node.CollectBelow(ms_renderersWork);
        foreach (Renderer renderer in ms_renderersWork)
        {
            renderer.Override(s_tint);
        }
        ms_renderersWork.Clear();
    }

    protected override void Started()
    {
        m_startGoalAlpha = m_goalColor.A;
        Aim();
        UpdateColor(m_color);
    }

    protected override void Frame()
    {
        if (Vector4.DistanceSquared(m_color.ToVector(), m_lastColor.ToVector()) < SameSquared)
        {
            return;
        }
        m_color = new(
            Step(m_color.R, m_lastColor.R, m_colorSpeed.R),
            Step(m_color.G, m_lastColor.G, m_colorSpeed.G),
            Step(m_color.B, m_lastColor.B, m_colorSpeed.B),
            Step(m_color.A, m_lastColor.A, m_colorSpeed.A));
        UpdateColor(m_color);
    }

    /// <summary>Always towards the target and never past it, however long the frame was.</summary>
    private static float Step(float now, float target, float speed)
    {
        float most = MathF.Abs(speed) * FrameTime.Delta;
        return MathF.Abs(target - now) <= Snap ? target : now + Math.Clamp(target - now, -most, most);
    }

    private void Aim()
    {
        m_lastColor = m_goalColor * m_ambientColor;
        CalcColorSpeed();
    }
}
