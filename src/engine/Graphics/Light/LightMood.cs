namespace Engine;

/// <summary>The light of a time of day. The numbers are factors for the colour of a surface.</summary>
public sealed record LightMood
{
    public static readonly LightMood Day = new();

    public static readonly LightMood Dusk = new()
    {
        SunFrom = new(-0.76f, 0.33f, -0.56f),
        Sun = new(1.05f, 0.77f, 0.59f),
        AmbientFromSky = new(0.44f, 0.42f, 0.73f),
        AmbientFromGround = new(0.38f, 0.31f, 0.55f),
        RampStart = -0.1f,
        Rim = Colour.Hex("FFC58A").WithAlpha(0.3f),
        Fog = Colour.Hex("E9A48F").WithAlpha(0.9f),
        FogStart = 0.05f,
        SkyTop = Colour.Hex("4A4B9C"),
        SkyHigh = Colour.Hex("9A6BB0"),
        SkyLow = Colour.Hex("EE9A93"),
        Horizon = Colour.Hex("FFD19A"),
        GroundShadow = Colour.Hex("45306E").WithAlpha(0.34f),
        CloudFromSky = new(0.745f, 0.549f, 0.745f),
        CloudFromGround = new(0.588f, 0.431f, 0.667f),
    };

    /// <summary>The way to the sun.</summary>
    public Vector3 SunFrom { get; init; } = new(-0.5f, 0.66f, -0.56f);

    public Vector3 Sun { get; init; } = new(1.07f, 1.01f, 0.91f);

    /// <summary>In the shade, for faces that look up.</summary>
    public Vector3 AmbientFromSky { get; init; } = new(0.67f, 0.73f, 0.94f);

    /// <summary>In the shade, for faces that look down.</summary>
    public Vector3 AmbientFromGround { get; init; } = new(0.69f, 0.61f, 0.77f);

    /// <summary>The cosine between face and sun from which light begins, and the one from which it is full.</summary>
    public float RampStart { get; init; } = -0.3f;

    public float RampEnd { get; init; } = 0.8f;

    /// <summary>How much a shadow takes from the sun, 0 to 1.</summary>
    public float ShadowStrength { get; init; } = 0.8f;

    /// <summary>The light along outlines; alpha is its strength.</summary>
    public Colour Rim { get; init; } = Colour.Hex("FFF3D6").WithAlpha(0.22f);

    /// <summary>Alpha is the most that it may cover.</summary>
    public Colour Fog { get; init; } = Colour.Hex("CFE3F2").WithAlpha(0.9f);

    /// <summary>Shares of the camera's far end.</summary>
    public float FogStart { get; init; } = 0.06f;

    public float FogEnd { get; init; } = 1;

    public Colour SkyTop { get; init; } = Colour.Hex("3FA8E6");
    public Colour SkyHigh { get; init; } = Colour.Hex("7FCDF0");
    public Colour SkyLow { get; init; } = Colour.Hex("C7ECF0");
    public Colour Horizon { get; init; } = Colour.Hex("FFF0D2");

    /// <summary>Alpha is its strength.</summary>
    public Colour GroundShadow { get; init; } = Colour.Hex("3A4A9A").WithAlpha(0.3f);

    public Vector3 CloudFromSky { get; init; } = new(0.808f, 0.863f, 0.973f);
    public Vector3 CloudFromGround { get; init; } = new(0.729f, 0.769f, 0.925f);
}
