namespace Engine;

/// <summary>On a camera's node: values for screens with a wider range of light. They are kept; the picture stays as it is.</summary>
public sealed class ToneMap : Component
{
    public float PaperWhite { get; set; } = 200;
    public float Saturation { get; set; } = 1;
    public int Curve { get; set; }
}
