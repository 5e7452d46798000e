namespace Engine;

/// <summary>Spots of light between this node and the middle of the screen, for cameras with a <see cref="FlareLayer"/>.</summary>
public sealed class LensFlare : Component
{
    public Colour Colour { get; set; } = Colour.White;
    public float Brightness { get; set; } = 1;
}
