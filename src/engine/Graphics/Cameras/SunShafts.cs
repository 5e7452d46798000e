namespace Engine;

/// <summary>On a camera's node: rays spread from the sun over what does not hide it.</summary>
public sealed class SunShafts : Component
{
    public int Iterations { get; set; } = 2;
    public Colour Colour { get; set; } = Colour.White;
    public float BlurRadius { get; set; } = 2.5f;
    public float Intensity { get; set; } = 1;

    /// <summary>How far from the sun they reach, as a share of the screen.</summary>
    public float MostRadius { get; set; } = 0.75f;

    /// <summary>Stands where the sun is; null for the sun of <see cref="SceneLook"/>.</summary>
    public Node? Sun { get; set; }
}
