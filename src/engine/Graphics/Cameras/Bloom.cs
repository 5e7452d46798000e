namespace Engine;

/// <summary>On a camera's node: bright places glow.</summary>
public sealed class Bloom : Component
{
    public float Intensity { get; set; } = 0.5f;

    /// <summary>How bright a place must be, 0 to 1.</summary>
    public float Threshold { get; set; } = 0.8f;

    public Colour ThresholdColour { get; set; } = Colour.White;

    /// <summary>Each one widens the glow.</summary>
    public int Iterations { get; set; } = 2;
}
