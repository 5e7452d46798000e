namespace yxMobile;

/// <summary>
/// Effects over the chart and the character: a glow while points wait, a burst with each point, and after the decision a light that flies from
/// the chart to the character.
/// </summary>
public sealed class StatAllocationPowerupEffect : Behaviour
{
    private const string Folder = "effect/Particle/StatAllocation";
    private const int Above = 6;

    /// <summary>Seconds.</summary>
    private const float FlightTime = 0.9f, TriggerBeforeEnd = 0.35f, EmissionTime = 0.1f, BurstTime = 1;

    private readonly Node m_objTweenPowerup;
    private readonly MoveTween m_tweenPosition;
    private readonly Panel _panel;

    private Node? m_objEffect044, m_objEffect045, m_objEffect046, m_objEffect047, _chart, _character;

    /// <summary>0 idle, 1 the light flies, 2 it has arrived.</summary>
    private int m_stepEffect;

    /// <summary>Seconds in the present step.</summary>
    private float m_timeEffect047;

    private StatAllocationPowerupEffect(Node node)
    {
        _panel = node.Panel(Above);
        m_objTweenPowerup = node.Add("Powerup");
        m_tweenPosition = m_objTweenPowerup.Add(new MoveTween { Duration = FlightTime, Curve = Times.EaseIn });
        m_tweenPosition.Enabled = false;
        m_tweenPosition.OnFinished.Add(() => m_objEffect046?.Active = false);
    }

    public static StatAllocationPowerupEffect Create(Node parent)
    {
        Node node = parent.Add("Effects");
        return node.Add(new StatAllocationPowerupEffect(node));
    }

    /// <summary>The emission of every particle system below, or of those of a name.</summary>
    public static void SetEmissionEnable(Node? obj, bool flag, string name = "")
    {
        if (obj is null)
        {
            return;
        }
        foreach (Particles particles in Below<Particles>.Of(obj))
        {
            particles.Emitting = name.Length > 0 && particles.Node.Name != name ? particles.Emitting : flag;
        }
    }

    public static void PlayParticleSystem(Node? obj)
    {
        if (obj is null)
        {
            return;
        }
        foreach (Particles particles in Below<Particles>.Of(obj))
        {
            particles.Stop(children: false);
            particles.Play(children: false);
        }
    }

    /// <param name="chart">Where the light begins.</param>
    /// <param name="character">Where it goes.</param>
    public void Follow(Node chart, Node character)
    {
        (_chart, _character) = (chart, character);
        _panel.Depth = ZQUITools.GetDepth(Node.Parent) + Above;
    }

    /// <summary>One that glows already goes on.</summary>
    public void PlayEffect44()
    {
        if (m_objEffect044 is { Active: true } && m_objEffect044.GetBelow<Particles>() is { Playing: true, Emitting: true })
        {
            return;
        }
        Start(ref m_objEffect044, "044", _chart);
    }

    /// <summary>Its last sparks die out.</summary>
    public void StopEffect44Soft() => SetEmissionEnable(m_objEffect044, false);

    public void StopEffect44() => m_objEffect044?.Active = false;

    public void PlayEffect45() => Start(ref m_objEffect045, "045", _character);

    public void StopEffect45() => m_objEffect045?.Active = false;

    public void PlayPowerUpEffect()
    {
        if (_chart is null || _character is null)
        {
            return;
        }
        Start(ref m_objEffect046, "046", _chart);
        m_objEffect046?.SetParent(m_objTweenPowerup);
        m_objEffect046?.LocalPosition = Vector3.Zero;
        (m_tweenPosition.From, m_tweenPosition.To) = (_chart.LocalPosition, _character.LocalPosition);
        m_tweenPosition.Play(forward: true);
        m_tweenPosition.Restart();
        m_objEffect047?.Active = false;
        (m_stepEffect, m_timeEffect047) = (1, 0);
    }

    public void StopEffect()
    {
        m_objEffect046?.Active = false;
        m_objEffect047?.Active = false;
        StopEffect44();
        StopEffect45();
        m_stepEffect = 0;
    }

    protected override void Frame()
    {
        if (m_stepEffect == 0)
        {
            return;
        }
        m_timeEffect047 += FrameTime.Delta;
        if (m_stepEffect == 1 && m_timeEffect047 > FlightTime - TriggerBeforeEnd)
        {
            Start(ref m_objEffect047, "047", _character);
            (m_stepEffect, m_timeEffect047) = (2, 0);
        }
        else if (m_stepEffect == 2 && m_timeEffect047 > BurstTime)
        {
            StopEffect();
        }
        else if (m_stepEffect == 2 && m_timeEffect047 > EmissionTime)
        {
            SetEmissionEnable(m_objEffect047, false);
        }
    }

    private void Start(ref Node? effect, string name, Node? at)
    {
        if (effect is null && BuiltIn.Load<Node>(Folder + name)?.Copy() is { } copy)
        {
            copy.SetParent(Node);
            CharaViewRenderPanel.SetModelLayerRecursive(copy, UiRoot.Layer);
            effect = copy;
        }
        if (effect is not null && at is not null)
        {
            effect.Position = at.Position;
            effect.Active = true;
            SetEmissionEnable(effect, true);
            PlayParticleSystem(effect);
        }
    }
}
