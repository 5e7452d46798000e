namespace Engine;

/// <summary>Many small pictures that are born at the node, fly and fade. Their material is the first of <see cref="Renderer.Shared"/>.</summary>
public sealed class Particles : Renderer
{
    public override Bounds Bounds => new(Node.Position, Node.Position);

    internal override void Gather(in GatherContext context) => NotBuilt.Yet();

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

    /// <summary>Degrees a second.</summary>
    public float Spin { get; set; }

    /// <summary>How long they are drawn along their way, in seconds of flight; 0 keeps them square.</summary>
    public float Stretch { get; set; }

    /// <summary>Born ones stay where they are in the world when the node moves.</summary>
    public bool WorldSpace { get; set; }

    /// <summary>The scale of the nodes above counts too.</summary>
    public bool ScaleWithParents { get; set; }

    /// <summary>Whether new ones are born while it plays.</summary>
    public bool Emitting { get; set; } = true;

    public bool Playing { get; private set; }

    /// <summary>Neither plays nor has any left.</summary>
    public bool Stopped => !Playing && Count == 0;

    public int Count => 0;

    public void Play(bool children = true) => NotBuilt.Yet();

    /// <summary>Nothing new is born; what lives flies on.</summary>
    public void Stop(bool children = true) => NotBuilt.Yet();

    /// <summary>Takes away all that live.</summary>
    public void Clear(bool children = true) => NotBuilt.Yet();

    /// <summary>Whether it plays or any is left.</summary>
    public bool Alive(bool children = true) => NotBuilt.Yet<bool>();
}
