namespace Engine;

public enum Care
{
    /// <summary>Smooth edges, soft shadows, glow.</summary>
    Fine,
    Plain,

    /// <summary>Plain, with fewer pixels and simpler forms.</summary>
    Swift,
}
