namespace Engine;

/// <summary>Throws a picture along the node's forward axis onto the ground: target circles, arrows, round shadows.</summary>
public sealed class GroundProjector : Component
{
    public Material? Material { get; set; }

    public bool Ortho { get; set; } = true;

    /// <summary>Half the height of the picture on the ground, when orthographic.</summary>
    public float Size { get; set; } = 10;

    /// <summary>In degrees, when it is not orthographic.</summary>
    public float Fov { get; set; } = 60;

    /// <summary>Width by height.</summary>
    public float Aspect { get; set; } = 1;

    public float Near { get; set; } = 0.1f;
    public float Far { get; set; } = 100;

    /// <summary>A bit for each layer on which the picture may fall.</summary>
    public uint Mask { get; set; } = (1u << 10) | (1u << 19) | (1u << 20);
}
