namespace Engine;

/// <summary>What renderers get when they hand over what a camera draws of them.</summary>
internal readonly struct GatherContext
{
    public required DrawPass Pass { get; init; }

    /// <summary>Null for shadow maps, in which particles and lines have no part.</summary>
    public QuadStream? Stream { get; init; }

    public required FloatBuffer Bones { get; init; }

    /// <summary>Bones are worked out once for each round, whoever asks first.</summary>
    public required long Round { get; init; }

    public required Vector3 Eye { get; init; }
    public required Vector3 Forward { get; init; }
    public Vector3 Right { get; init; }
    public Vector3 Up { get; init; }

    /// <summary>Nothing gets smaller with its distance, so nothing takes its simpler form.</summary>
    public bool Ortho { get; init; }

    /// <summary>Where shadows can fall.</summary>
    public Bounds ShadowArea { get; init; }

    public float DistanceTo(Vector3 point) => Vector3.Dot(point - Eye, Forward);
}
