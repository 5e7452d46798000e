namespace gameMainParts;

/// <summary>Lets the arrow on the ground flash. It shows only while <see cref="Visible"/> is set anew in every frame.</summary>
public sealed class TrackingArrowAnimation : Behaviour
{
    private const float FlashEnd = 180, ProjectorSize = 30;

    /// <summary>Degrees of the phase for each second.</summary>
    public float FlashSpeed = 120;

    /// <summary>Of this frame and of the one before.</summary>
    public float m_alpha = 1, m_alphaOld = 1;

    /// <summary>The phase of the flash, in degrees.</summary>
    private float m_work;
    private Material? m_material;

    public bool Visible { get; set; }

    private GroundProjector m_projector => Node.GetOrAdd<GroundProjector>();

    protected override void LateFrame()
    {
        if (Visible)
        {
            m_work += FrameTime.Delta * FlashSpeed;
            m_work = m_work > FlashEnd ? 0 : m_work;
            (m_alphaOld, m_alpha) = (m_alpha, Math.Clamp(2 * MathF.Sin(float.DegreesToRadians(m_work)), 0, 1));
            m_material ??= m_projector.Material = m_projector.Material is { } shared ? new(shared) : null;
            m_material?.Colour = Colour.White.WithAlpha(m_alpha);
            m_projector.Size = ProjectorSize;
        }
        m_projector.Enabled = Visible;
        Visible = false;
    }
}
