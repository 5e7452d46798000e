namespace Engine;

/// <summary>On a camera's node: the upper and lower edge are to be blurred. Its value is kept; nothing is blurred yet.</summary>
public sealed class TiltShift : Component
{
    public float BlurArea { get; set; } = 1;
}
