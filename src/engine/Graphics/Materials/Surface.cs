/*
 * Turns a material and the overrides of one renderer into final flags, queue, textures and numbers
 * for drawing. Refresh must run before the results are read, and again when the material or
 * overrides may have changed; it returns at once while both are as before. Overrides win over the
 * material, and the material over its shader's defaults. Values must be equal within a shared draw
 * call, while Record may differ. Key is a quick hash for that, and Fits decides.
 */
namespace Engine;

/// <summary>What drawing needs of a material, worked out once for each change of it.</summary>
internal sealed class Surface
{
    private static readonly Property s_cutoff = "_Cutoff", s_culling = "_Culling", s_fogColour = "_FogColor", s_fogNear = "_FogNear", s_fogFar = "_FogFar",
        s_soft = "_Soft", s_distance = "_Distance", s_emissive = "_Emissive", s_emissiveColour = "_EmissiveColor", s_skinBase = "_SkinBase",
        s_skinShadow = "_SkinShadow", s_stone = "_Stone", s_toon = "_Matcap_toon", s_ramp = "_Ramp", s_metal = "_Matcap_metal",
        s_clipRange = "_ClipRange0", s_clipArgs = "_ClipArgs0", s_glowColour = "_GlowColor", s_glowOpacity = "_GlowOpacity", s_outline = "_Outline",
        s_modelScale = "_ModelScale", s_scaleTrick = "_ScaleTrick", s_opens = "_Opens";

    /// <summary>From here on things are drawn far to near and hide nothing.</summary>
    public const int FirstSeeThroughQueue = 2501;

    /// <summary>After everything solid, before what is always see-through.</summary>
    private const int FadingQueue = 2900;

    /// <summary>
    /// Made on first use and then shared by the surfaces that need no shadow shape of their own.
    /// </summary>
    private static Surface? s_closedCaster, s_openCaster;

    private int _materialVersion = -1, _overridesVersion = -1;
    private Material? _material;
    private Overrides? _overrides;

    public Look Look { get; private set; }
    public int Queue { get; private set; }

    /// <summary>Equal for surfaces that can share a draw call, and almost never for others.</summary>
    public int Key { get; private set; }

    public Texture? Main { get; private set; }
    public Texture? Tone { get; private set; }
    public Texture? Metal { get; private set; }
    public SurfaceValues Values { get; private set; }
    public SurfaceRecord Record { get; private set; }

    /// <summary>0 shows both sides, 1 only the inner, 2 only the outer.</summary>
    public int Culling => Values.Culling;

    /// <summary>
    /// Alpha 0 hides only looks in which alpha makes things clear; a solid surface with alpha 0 is
    /// still drawn.
    /// </summary>
    public bool IsHidden => Record.Colour.W <= 0 && (Look & (Look.SeeThrough | Look.Fades | Look.NearFade)) != 0 || (Look & Look.NameOnly) != 0;

    public bool IsSeeThrough => Queue >= FirstSeeThroughQueue;

    /// <summary>What is half gone does not glow.</summary>
    public bool HasOutline => (Look & (Look.Outline | Look.Fading)) == Look.Outline && Values.Outline.W > 0 && Values.OutlineScale != default;

    /// <summary>Stands for this one in shadow maps, where most surfaces are alike and then go in one call.</summary>
    public Surface Caster => (Look & (Look.Cutout | Look.Wind)) != 0 ? this : Culling == 0 ? s_openCaster ??= Plain(0) : s_closedCaster ??= Plain(2);

    public void Refresh(Material material, Overrides? overrides)
    {
        // Null overrides count as version 0. The references are compared too, as two objects can
        // have the same version.
        if (_material == material && _materialVersion == material.Version && _overrides == overrides && _overridesVersion == (overrides?.Version ?? 0))
        {
            return;
        }
        (_material, _materialVersion, _overrides, _overridesVersion) = (material, material.Version, overrides, overrides?.Version ?? 0);
        Look look = material.Shader.Look;
        Main = Picture(Material.MainTextureProperty);
        // One slot serves both ways of lighting: the picture of a lit ball for Matcap, else the
        // light ramp. Unlit surfaces leave it empty, so they can share calls more often.
        Tone = (look & Look.Lit) == 0 ? null : (look & Look.Matcap) != 0 ? Picture(s_toon) : Picture(s_ramp);
        Metal = (look & Look.Metal) != 0 ? Picture(s_metal) ?? PlainPictures.Metal : null;
        Vector4 colour = Value(Material.ColourProperty);
        Vector4 flash = Value(s_emissiveColour);
        Vector4 skinLight = Value(s_skinBase), skinShade = Value(s_skinShadow);
        float stone = Value(s_stone).X;
        if (stone > 0 || skinLight != default || skinShade != default)
        {
            look |= Look.SkinTone;
        }
        float fadeEnd = (look & Look.NearFade) != 0 ? Value(s_distance).X : 0;
        // Colour alpha 0.5 is enough to start fading. With NearFade a positive "_Distance" is too,
        // even at alpha 1, because alpha then depends on the distance.
        if ((look & Look.Fades) != 0 && (colour.W < 1 || fadeEnd > 0))
        {
            look |= Look.Fading;
        }
        if (Value(s_opens).X > 0)
        {
            look |= Look.Opens;
        }
        // The keyword gives an outline to shaders whose row has none. Such a row has no defaults
        // for it either, so opacity and scale read as zero and HasOutline stays false until they
        // are set.
        if (material.IsSwitched("_GLOW_ON"))
        {
            look |= Look.Outline;
        }
        Record = new(colour, new(flash.X, flash.Y, flash.Z, flash.W * Value(s_emissive).X), Value(Material.MainTextureProperty.Placement),
            new(Or1(skinLight), stone), new(Or1(skinShade), 0));
        // Without a main picture the cutoff becomes 0 and the flag falls away below, which also
        // lets Caster use a shared plain surface.
        float cutoff = (look & Look.Cutout) != 0 && Main is not null ? Value(s_cutoff).X : 0;
        if (cutoff <= 0)
        {
            look &= ~Look.Cutout; // cheaper: what is hidden need not be looked at
        }
        // Setting "_FogFar" is the switch for a fog of its own, as no row of ShaderCatalog has a
        // default for it. Its colour is white unless set.
        bool ownFog = TryValue(s_fogFar, out Vector4 far);
        // TwoSided beats "_Culling"; with neither, only the outer side shows.
        int culling = (look & Look.TwoSided) != 0 ? 0 : TryValue(s_culling, out Vector4 side) ? (int)side.X : 2;
        Vector4 outline = default;
        if ((look & Look.Outline) != 0)
        {
            Vector4 glow = Value(s_glowColour);
            outline = new(glow.X, glow.Y, glow.Z, Value(s_glowOpacity).X);
        }
        // Numbers that do not apply, such as fog without its own fog or the rectangle without
        // Clip, get fixed values. Leftovers in a material then cannot keep two like surfaces
        // apart.
        Values = new()
        {
            OwnFog = ownFog,
            Fog = ownFog ? TryValue(s_fogColour, out Vector4 fog) ? fog : Vector4.One : default,
            FogNear = ownFog ? Value(s_fogNear).X : 0,
            FogFar = far.X,
            Cutoff = cutoff,
            Soft = Value(s_soft).X,
            FadeEnd = fadeEnd,
            Culling = culling,
            ClipRange = (look & Look.Clip) != 0 && TryValue(s_clipRange, out Vector4 range) ? range : new(0, 0, 1, 1),
            ClipArgs = (look & Look.Clip) != 0 && TryValue(s_clipArgs, out Vector4 args) ? args : new(10000, 10000, 0, 1),
            Outline = outline,
            OutlineScale = Value(s_scaleTrick) * Value(s_modelScale).X * Value(s_outline).X,
        };
        Look = look;
        // Fading lifts a queue of 2000 to 2900, which makes it see-through and sorted far to near;
        // 3000 stays as it is.
        Queue = (look & Look.Fading) != 0 ? Math.Max(material.Queue, FadingQueue) : material.Queue;
        // Record is left out so that things with different colours can share a call. The hash is
        // seeded anew in each process, so it must not be stored.
        Key = HashCode.Combine(look, Queue, Main?.Id, Tone?.Id, Metal?.Id, Values);

        // An override that holds null wins and gives no picture. A texture that is not Live counts
        // as none too.
        Texture? Picture(Property p) =>
            (overrides?.TryGet(p, out Texture? own) == true ? own : material.GetTexture(p)) is { } found && found.Live() ? found : null;

        Vector4 Value(Property p) => TryValue(p, out Vector4 value) ? value : default;

        bool TryValue(Property p, out Vector4 value)
        {
            value = default;
            return overrides?.TryGet(p, out value) == true || material.TryGet(p, out value);
        }

        // All zero means not set and becomes the neutral factor 1. Black therefore needs a nonzero
        // alpha: (0, 0, 0, 1) gives black, (0, 0, 0, 0) gives white.
        static Vector3 Or1(Vector4 c) => c == default ? Vector3.One : new(c.X, c.Y, c.Z);
    }

    /// <summary>
    /// Relies on the BackGround row having no flags: without TwoSided the culling set here takes
    /// effect, and without Cutout or Wind nothing shapes the shadow.
    /// </summary>
    private static Surface Plain(int culling)
    {
        var material = new Material(Shader.Find("BackGround")!, "caster");
        material.Set(s_culling, culling);
        var surface = new Surface();
        surface.Refresh(material, null);
        return surface;
    }


    /// <summary>
    /// Key is compared first because it rejects most pairs cheaply. Different surfaces can have the
    /// same hash, so the parts are compared as well.
    /// </summary>
    public bool Fits(Surface other) =>
        this == other || Key == other.Key && Look == other.Look && Main == other.Main && Tone == other.Tone && Metal == other.Metal && Values == other.Values;
}
