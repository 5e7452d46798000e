namespace Engine;

public enum LightKind
{
    /// <summary>The sun: shines everywhere along the node's forward axis.</summary>
    Directional,

    Point, Spot
}

/// <summary>A light. The first directional one that is on stands for the sun of <see cref="SceneLook"/>.</summary>
public sealed class LightSource : Component
{
    internal static List<LightSource> AllOn { get; } = [];

    public LightKind Kind { get; set; } = LightKind.Directional;
    public Colour Colour { get; set; } = Colour.White;
    public float Strength { get; set; } = 1;
    public float ShadowStrength { get; set; } = 0.8f;

    /// <summary>How far a point or spot light reaches.</summary>
    public float Range { get; set; } = 10;

    /// <summary>A bit for each layer that it lights.</summary>
    public uint Mask { get; set; } = uint.MaxValue;

    protected override void TurnedOn() => AllOn.Add(this);

    protected override void TurnedOff() => AllOn.Remove(this);
}
