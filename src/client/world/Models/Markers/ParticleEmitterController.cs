namespace gameMainParts;

/// <summary>Lets the particles below its node fly only while the node has a size, so that a clip can switch them by scaling it.</summary>
public sealed class ParticleEmitterController : Behaviour
{
    private const float NoSize = 1e-10f;

    private List<Particles> partice = [];

    public bool isEmitterEnable { get; private set; }

    public bool pauseUpdate { get; set; }

    /// <summary>Looks for the particles anew, and stops them.</summary>
    public void reset()
    {
        partice = Below<Particles>.All(Node);
        Switch(on: false);
    }

    protected override void Started() => reset();

    protected override void Frame()
    {
        bool hasSize = Node.LocalScale.LengthSquared() >= NoSize;
        if (!pauseUpdate && hasSize != isEmitterEnable)
        {
            Switch(hasSize);
        }
    }

    private void Switch(bool on)
    {
        isEmitterEnable = on;
        foreach (Particles particles in partice)
        {
            particles.Emitting = on;
            if (on)
            {
                particles.Play();
            }
            else
            {
                particles.Stop();
            }
        }
    }
}
