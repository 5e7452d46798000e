namespace Engine;

/// <summary>A shape that casts can hit. Nothing is moved by it.</summary>
public sealed class Collider : Component
{
    public ColliderKind Kind { get; set; }

    /// <summary>A volume that things are in or out of; most casts can leave it out.</summary>
    public bool Trigger { get; set; }

    /// <summary>In the node's space, for boxes and balls.</summary>
    public Vector3 Centre { get; set; }

    /// <summary>Of a box.</summary>
    public Vector3 Size { get; set; } = Vector3.One;

    /// <summary>Of a ball.</summary>
    public float Radius { get; set; } = 0.5f;

    /// <summary>Hit from its front only.</summary>
    public Mesh? Mesh { get; set; }

    /// <summary>In the world.</summary>
    public Bounds Bounds => NotBuilt.Yet<Bounds>();
}
