namespace Engine;

public enum FogMode
{
    Linear, Exponential, ExponentialSquared
}

/// <summary>Sky, light and fog of the scene. What is null comes from <see cref="Mood"/>.</summary>
public static class SceneLook
{
    public const float UsualShadowRange = 500;

    private const float UsualFogDensity = 0.01f;

    public static readonly Colour PlainAmbient = Colour.FromBytes(160, 160, 160);

    public static LightMood Mood { get; set; } = LightMood.Day;

    /// <summary>Draws the background of cameras that clear to the sky; null for the mood's own sky.</summary>
    public static Material? Sky { get; set; }

    /// <summary>
    /// Brightens or tints the shade of the mood. <see cref="PlainAmbient"/>, which maps without a light of their own set, leaves it as it
    /// is.
    /// </summary>
    public static Colour? Ambient { get; set; }

    /// <summary>How much of the sun is left in a shadow, by its brightness; null for the mood's.</summary>
    public static Colour? ShadowColour { get; set; }

    public static bool Fog { get; set; } = true;
    public static FogMode FogMode { get; set; } = FogMode.Linear;
    public static Colour? FogColour { get; set; }

    /// <summary>In units from the camera.</summary>
    public static float? FogStart { get; set; }

    public static float? FogEnd { get; set; }

    /// <summary>For the two exponential modes.</summary>
    public static float FogDensity { get; set; } = UsualFogDensity;

    /// <summary>False for none at all, whatever the lights throw.</summary>
    public static bool HasShadows { get; set; } = true;

    /// <summary>
    /// Shadows are drawn around this node. Without one they lie before the main camera, if a directional <see cref="LightSource"/> throws any.
    /// </summary>
    public static Node? ShadowFocus { get; set; }

    /// <summary>
    /// Who must stay in sight: the middle, and w the radius around it. What has "_Opens" in its material is clear before them. Zero for nobody.
    /// </summary>
    public static (Vector4 First, Vector4 Second) InSight { get; set; }

    /// <summary>How far from the focus shadows reach, in units.</summary>
    public static float ShadowRange { get; set; } = UsualShadowRange;

    /// <summary>Pixels along one side. Where the processor draws, half of them are used.</summary>
    public static int ShadowMapSize { get; set; } = 2048;

    /// <summary>Back to what a new scene has. Every change of the scene does it.</summary>
    public static void Reset()
    {
        Mood = LightMood.Day;
        Sky = null;
        Ambient = ShadowColour = FogColour = null;
        Fog = true;
        FogMode = FogMode.Linear;
        FogStart = FogEnd = null;
        FogDensity = UsualFogDensity;
        HasShadows = true;
        ShadowFocus = null;
        InSight = default;
        ShadowRange = UsualShadowRange;
    }
}
