namespace yxMobile;

/// <summary>Destroys an effect when its last particle has gone.</summary>
public sealed class AutoDestroyParticle : Behaviour
{
    /// <summary>Seconds that an effect has to bring forth its first particle.</summary>
    private const float Grace = 0.5f;

    private static readonly List<Particles> s_emitters = [];

    private float time;

    protected override void Frame()
    {
        time += FrameTime.Delta;
        if (time < Grace)
        {
            return;
        }
        Node.CollectBelow(s_emitters);
        if (s_emitters.TrueForAll(static emitter => emitter.Count == 0))
        {
            Scene.Destroy(Node);
        }
        s_emitters.Clear();
    }
}
