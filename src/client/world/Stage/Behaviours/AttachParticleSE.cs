namespace yxMobile;

/// <summary>Plays a sound once for each burst of the particles on its node.</summary>
[Spare]
public sealed class AttachParticleSE : Behaviour
{
    public SoundSource? m_clip;

    /// <summary>Seconds from the first particle to the sound.</summary>
    public float m_delayTime;

    private float m_time;
    private bool m_isFire;
    private Particles? m_ps;

    protected override void Started()
    {
        m_ps = Node.Get<Particles>();
        m_time = m_delayTime;
    }

    protected override void Frame()
    {
        if (!m_clip.Live())
        {
            return;
        }
        m_clip.Volume = Options.isSeEnable() ? Options.getSeVolume() / 100f : 0;
        if (m_ps is not { Count: > 0 })
        {
            m_isFire = false;
        }
        else if (!m_isFire && (m_time -= FrameTime.Delta) <= 0)
        {
            m_isFire = true;
            m_time = m_delayTime;
            m_clip.Play();
        }
    }
}
