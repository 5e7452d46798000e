namespace Engine;

/// <summary>On a camera's node: the upper and lower edge are blurred, as if one looked at a small model.</summary>
public sealed class TiltShift : Component
{
    /// <summary>In tenths of half the height of the picture.</summary>
    public float BlurArea { get; set; } = 5;
}
