namespace Engine;

/// <summary>Many small pictures that are born at the node, fly and fade. Their material is the first of <see cref="Renderer.Shared"/>.</summary>
/// <remarks>Without a texture they are soft round spots.</remarks>
public sealed partial class Particles : Renderer
{
    private float _age, _toBeBorn;
    private bool _begins; // the burst comes with the next step: whoever made the node may still be placing it
    private Vector3 _lastPlace;

    /// <summary>Born particles a second.</summary>
    public float Rate { get; set; } = 10;

    /// <summary>Born particles for each unit that the node moves; only in world space.</summary>
    public float RateOverDistance { get; set; }

    /// <summary>Born all at once when it begins to play.</summary>
    public int Burst { get; set; }

    /// <summary>Never more than this at a time.</summary>
    public int Most { get; set; } = 1000;

    /// <summary>Seconds of one round of emission.</summary>
    public float Duration { get; set; } = 5;

    public bool Loop { get; set; } = true;
    public bool PlayAtStart { get; set; } = true;

    public Colour StartColour { get; set; } = Colour.White;
    public float StartSize { get; set; } = 1;
    public float StartSpeed { get; set; } = 5;

    /// <summary>Seconds that one lives.</summary>
    public float Lifetime { get; set; } = 5;

    /// <summary>The share by which size, speed and lifetime differ from one to the next, 0 to 1.</summary>
    public float Variation { get; set; }

    /// <summary>How much of 9.81 units a second, each second, pulls them down.</summary>
    public float Gravity { get; set; }

    /// <summary>How strongly they stray, in units a second.</summary>
    public float Noise { get; set; }

    /// <summary>Units a second; 0 for none.</summary>
    public float SpeedLimit { get; set; }

    /// <summary>Half the opening of the cone about the node's forward axis in which they leave, in degrees; 180 is all around.</summary>
    public float Spread { get; set; } = 25;

    /// <summary>They are born within this distance of the node.</summary>
    public float Radius { get; set; }

    /// <summary>They are born on this body instead.</summary>
    public SkinRenderer? Body { get; set; }

    /// <summary>The size at the end of the life, as a share of the size at birth.</summary>
    public float EndSize { get; set; } = 1;

    /// <summary>Multiplied with the colour at birth as the life goes on.</summary>
    public Colour EndColour { get; set; } = Colour.White.WithAlpha(0);

    /// <summary>Degrees a second, to either side.</summary>
    public float Spin { get; set; }

    /// <summary>How long they are drawn along their way, in seconds of flight; 0 keeps them square.</summary>
    public float Stretch { get; set; }

    /// <summary>Those nearer than this to the camera fade, and are gone at half of it: one petal could cover a face. 0 for none.</summary>
    public float FadeNear { get; set; }

    /// <summary>Born ones stay where they are in the world when the node moves.</summary>
    public bool WorldSpace { get; set; }

    /// <summary>The scale of the nodes above counts too.</summary>
    public bool ScaleWithParents { get; set; }

    /// <summary>Whether new ones are born while it plays.</summary>
    public bool Emitting { get; set; } = true;

    /// <summary>Until it is stopped, or until its last one has died when it does not loop.</summary>
    public bool Playing { get; private set; }

    public bool Stopped => !Playing;

    public int Count { get; private set; }

    /// <summary>Goes on when it plays already.</summary>
    public void Play(bool children = true) => Each(Node, children, static p =>
    {
        if (!p.Playing)
        {
            p.Playing = true;
            p._age = p._toBeBorn = 0;
            p._begins = true;
        }
    });

    /// <summary>Nothing new is born; what lives flies on.</summary>
    public void Stop(bool children = true) => Each(Node, children, static p => p.Playing = false);

    /// <summary>Takes away all that live.</summary>
    public void Clear(bool children = true) => Each(Node, children, static p => p.Count = 0);

    /// <summary>Whether it plays or any is left.</summary>
    public bool Alive(bool children = true)
    {
        if (Playing || Count > 0)
        {
            return true;
        }
        foreach (Node child in Node.Children)
        {
            if (children && AnyAlive(child))
            {
                return true;
            }
        }
        return false;
    }

    protected override void TurnedOn()
    {
        s_on.Add(this);
        if (PlayAtStart)
        {
            Play(children: false);
        }
    }

    protected override void TurnedOff()
    {
        s_on.Remove(this);
        Playing = false;
        Count = 0;
    }

    protected internal override void Copied()
    {
        base.Copied();
        Playing = false;
        Count = 0;
        _grains = [];
    }

    private static bool AnyAlive(Node node)
    {
        if (node.Get<Particles>()?.Alive(children: false) == true)
        {
            return true;
        }
        foreach (Node child in node.Children)
        {
            if (AnyAlive(child))
            {
                return true;
            }
        }
        return false;
    }

    private static void Each(Node node, bool children, Action<Particles> act)
    {
        if (node.Get<Particles>() is { } own)
        {
            act(own);
        }
        foreach (Node child in node.Children)
        {
            if (children)
            {
                Each(child, true, act);
            }
        }
    }
}
