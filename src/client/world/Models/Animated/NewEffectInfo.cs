namespace zq3d;

/// <summary>Tells whether an effect still plays, so that it can end like the action of any other model.</summary>
public sealed class NewEffectInfo : Behaviour
{
    /// <summary>Seconds after which even a loop counts as over.</summary>
    public const float TIMEOUT = 10;

    private ClipPlayer[] m_animations = [];
    private Particles[] m_particles = [];

    /// <summary>Seconds since the start.</summary>
    private float m_time;

    public bool IsAvailable { get; private set; }

    public void SetParam()
    {
        m_animations = [.. Below<ClipPlayer>.All(Node)];
        m_particles = [.. Below<Particles>.All(Node)];
        IsAvailable = true;
        m_time = 0;
    }

    /// <summary>For an effect that is used again. Its particles are left to the first drawing.</summary>
    public void Restart()
    {
        foreach (ClipPlayer player in m_animations)
        {
            player.Rewind();
            player.Play();
        }
        IsAvailable = true;
        m_time = 0;
    }

    protected override void Frame()
    {
        if (IsAvailable)
        {
            m_time += FrameTime.Delta;
            IsAvailable = m_time < TIMEOUT
                && (Array.Exists(m_animations, static player => player.Moving) || Array.Exists(m_particles, static particles => particles.Alive()));
        }
    }
}
