namespace ContentBuilder.Models.Zones;

/// <summary>The light and the air of a zone. Colours are RRGGBB.</summary>
/// <param name="FogFrom">In the game's units; it is full at <paramref name="FogTo"/>.</param>
/// <param name="Shade">The colour of shadows on the ground.</param>
/// <param name="Sky">From the top down to the horizon.</param>
/// <param name="Glow">How strongly bright things glow, in hundredths; 0 for not at all.</param>
public sealed record ZoneLook(DayLight Light, string Fog, int FogFrom, int FogTo, string Shade, string Rim, string[] Sky, int Glow = 0)
{
    public Vector3 CloudLight { get; init; } = new(0.808f, 0.863f, 0.973f);

    public Vector3 CloudShade { get; init; } = new(0.729f, 0.769f, 0.925f);

    /// <summary>The fields of the engine's light mood.</summary>
    public object Mood => new
    {
        SunFrom = Numbers(Light.ToSun),
        Sun = Numbers(Light.Sun),
        AmbientFromSky = Numbers(Light.Sky),
        AmbientFromGround = Numbers(Light.Ground),
        Light.RampStart,
        Rim = Rim + "40",
        Fog = Fog + "E6",
        SkyTop = Sky[0],
        SkyHigh = Sky[1],
        SkyLow = Sky[2],
        Horizon = Sky[3],
        GroundShadow = Shade + "4D",
        CloudFromSky = Numbers(CloudLight),
        CloudFromGround = Numbers(CloudShade),
    };

    /// <summary>The fog as the names of a map's nodes tell it.</summary>
    public string FogFields => $"{Fields(Fog)}_{FogFrom}_{FogTo}";

    /// <summary>A colour as the names of a map's nodes tell it.</summary>
    public static string Fields(string colour) => string.Join('_', Convert.FromHexString(colour));

    private static float[] Numbers(Vector3 v) => [v.X, v.Y, v.Z];
}
