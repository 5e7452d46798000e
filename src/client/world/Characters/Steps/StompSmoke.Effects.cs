namespace gameMainParts;

/// <summary>Dust, grass, snow and water. An effect is made when its type is first needed, and then only switched.</summary>
public sealed partial class StompSmoke
{
    /// <summary>The size of the round shadow for which the splash is drawn up.</summary>
    private const float UsualShadowSize = 18;
    private const float SplashSize = 10;
    private const float RippleSize = 100;

    private static readonly List<GroundProjector> s_projectors = new(100);
    private static readonly Vector3 s_upwards = new(-90, 0, 0);

    /// <summary>The particles of each effect that was made, by type.</summary>
    private readonly List<Particles>?[] m_stompEffectDic = new List<Particles>?[(int)StompType.MAX];

    /// <param name="moveF">The effect of the current type emits.</param>
    /// <param name="isSplash">The ripples emit.</param>
    public void FireEffect(bool moveF, bool isSplash)
    {
        bool wanted = Options.isWeatherEffect();
        for (StompType type = StompType.NONE; type < StompType.MAX; type++)
        {
            if (m_stompEffectDic[(int)type] is not { } effect)
            {
                continue;
            }
            foreach (Particles particles in effect)
            {
                particles.Emitting = wanted && ((isSplash && type == StompType.RIPPLE) || (moveF && type == m_currentType));
                if (particles.Emitting)
                {
                    particles.Play();
                }
            }
        }
    }

    private void UpdateEffects(bool moved)
    {
        if (m_stompEffectDic[(int)m_currentType] is null)
        {
            MakeCurrentEffect();
            FireEffect(moved, isSplash: false);
        }
        else if (m_currentType == StompType.SPLASH)
        {
            FireEffect(moved, isSplash: true);
        }
    }

    private void MakeCurrentEffect() => _ = m_currentType switch
    {
        StompType.DASH_SMOKE => Make(m_currentType, "ParticleObjStomp", new(0, 5, 0)),
        StompType.SPLASH => MakeSplash(),
        StompType.SPLASHSMALL => Make(m_currentType, "ParticleObjSplashSmall", Vector3.Zero),
        StompType.GRASS => Make(m_currentType, "ParticleObjGrassDust", new(0, 5, -10), s_upwards),
        StompType.STONE => Make(m_currentType, "ParticleObjSmallDust", new(0, 2, 0)),
        StompType.SNOW => Make(m_currentType, "ParticleObjFootStomp", Vector3.Zero, s_upwards),
        _ => null,
    };

    /// <summary>As large as the character's round shadow; without one, as for a person.</summary>
    private Node? MakeSplash()
    {
        Node.CollectBelow(s_projectors);
        GroundProjector? shadow = s_projectors.FindLast(static p => p.Name.Contains("blobShadow", StringComparison.Ordinal));
        float size = (shadow?.Size ?? UsualShadowSize) / UsualShadowSize;
        s_projectors.Clear();
        Make(StompType.RIPPLE, "ParticleObjRipple", Vector3.Zero)?.GetBelow<RippleWater>()?.SetRippleSize(MathF.Max(size, 1) * RippleSize);
        Node? splash = Make(StompType.SPLASH, "ParticleObjSplash", new(0, -11, 0));
        splash?.GetBelow<Particles>()?.StartSize = size * SplashSize;
        return splash;
    }

    private Node? Make(StompType type, string name, Vector3 place, Vector3 turn = default)
    {
        List<Particles> particles = m_stompEffectDic[(int)type] = [];
        Node? effect = ZQResources.Load<Node>("effect/Particle/" + name)?.Copy(Node);
        effect?.SetLocalPose(place, Angles.ToRotation(turn), effect.LocalScale);
        effect?.CollectBelow(particles);
        return effect;
    }
}
