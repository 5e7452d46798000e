/*
 * Makes a model glow by swapping its materials to outline shaders or, for the LTN family, by
 * switching a shader keyword. lightOn notes the wish and acts only on a solid model; until then
 * Frame tries again. While the glow is on, Frame sets the width from camera distance and pulse,
 * and KeepUp moves materials out of the glow and back as their alpha changes. Materials are
 * gathered afresh by Glowing into static lists that all instances share, so each user empties
 * s_glowing before the next one fills it.
 */
using static yxMobile.ShaderUtil;

namespace yxMobile;

/// <summary>On a character's model: a pulsing outline while it is the target, and a flash of colour when it is hit.</summary>
public sealed partial class ShaderGlowORV : Behaviour
{
    private const string GlowKeyword = "_GLOW_ON", Ltn = "PORV_Char_LTN";
    private const float SmallestScale = 0.1f;

    private static readonly Property s_glowColour = "_GlowColor", s_modelScale = "_ModelScale", s_scaleTrick = "_ScaleTrick";
    private static readonly Property s_outline = "_Outline", s_opacity = "_GlowOpacity";
    private static readonly GlowFamily s_plain = new("4x4ark/GlowHiddenORV"), s_matcap = new("4x4ark/GlowHiddenORV_MatcapToon");
    private static readonly GlowFamily s_ltn = new("4x4ark/GlowHiddenPORV_Char_LTN");
    private static readonly List<Renderer> ms_renderersWork = new(100);
    private static readonly List<(Renderer Renderer, Material Material)> s_glowing = new(100);

    /// <summary>Unless it is set, <see cref="scaleGlow"/> evens out the outline of a model that is no cube.</summary>
    public bool useNormal;

    public bool scaleGlow = true;

    /// <summary>The width pulses between two factors; else it is multiplied by <see cref="glowIntensity"/>.</summary>
    public bool flashing = true;

    public float flashSpeed = 3, flashScaleMin = 1, flashScaleMax = 2;

    public float glowIntensity = 1, glowOpacity = 0.6f;
    public Colour glowColor = Tones.Effects.Glow;

    /// <summary>The width at <see cref="clipDistance"/> from the camera and at <see cref="maxDistance"/>.</summary>
    public float clipGlow = 0.04f, maxGlow = 0.1f;

    public float clipDistance = 1, maxDistance = 10;

    /// <summary>
    /// The values last written to the materials, so that Frame can skip writing them again. lightOn
    /// sets them to 0 to force a write.
    /// </summary>
    private float lastGlow, lastOpacity;
    private bool highlighted;

    /// <summary>It is to glow, as soon as it is solid.</summary>
    private bool _isWanted;
    /// <summary>
    /// Kept when the light goes off, so the next glow goes on from the same point of the pulse.
    /// </summary>
    private float flashPosition = 1;
    private bool flashDirectionUp = true;

    public static Shader getGlowHiddenORVShader(string materialName) => s_plain.For(materialName);

    public static Shader getGlowHiddenORVMatcapToonShader(string materialName) => s_matcap.For(materialName);

    [Spare]
    public static Shader getGlowHiddenPORVLTNShader(string materialName) => s_ltn.For(materialName);

    public static void SetEnableGlow(Material material, bool enable) => material.Switch(GlowKeyword, enable);

    /// <summary>For each axis, how much of the outline's width it takes; the thinnest takes all.</summary>
    public static Colour scaleFactor(Bounds bounds)
    {
        // A size of 2, 4, 1 gives 0.5, 0.25, 1. A model that is flat along an axis would lead to a
        // division by zero, so it gets white, which is 1 on each axis.
        Vector3 size = bounds.Size;
        float thinnest = Math.Min(size.X, Math.Min(size.Y, size.Z));
        return thinnest > 0 ? new(thinnest / size.X, thinnest / size.Y, thinnest / size.Z) : Colour.White;
    }

    /// <summary>A model that is fading begins to glow when that is over.</summary>
    public void lightOn()
    {
        // Set before the early return, since Frame calls this again only while the wish stands.
        _isWanted = true;
        if (highlighted || Node.Get<ModelBehaviour>() is not { } model || model.getCharaCurrentAlpha() < 1)
        {
            return;
        }
        foreach ((Renderer renderer, Material material) in Glowing())
        {
            if (!material.Shader.Name.Contains("Character") && !Uses(material, Ltn))
            {
                continue;
            }
            // Faces get no outline: they take the alpha variant here, and KeepUp holds them there.
            if (IsFace(material))
            {
                ToAlphaVariant(material);
                continue;
            }
            Glow(material);
            material.Set(s_glowColour, glowColor);
            material.Set(s_modelScale, 1);
            material.Set(s_scaleTrick, scaleGlow && !useNormal ? scaleFactor(renderer.Bounds) : Colour.White);
        }
        s_glowing.Clear();
        lastGlow = lastOpacity = 0; // the model may have got other materials since
        highlighted = true;
    }

    /// <summary>Leaves each material with the alpha variant of its family.</summary>
    public void lightOff()
    {
        // Cleared even when nothing glows yet, or Frame would still light a model whose fade ends
        // later.
        _isWanted = false;
        if (!highlighted)
        {
            return;
        }
        foreach ((_, Material material) in Glowing())
        {
            if (IsGlowShader(material))
            {
                ToAlphaVariant(material);
            }
            else if (Uses(material, Ltn))
            {
                SetEnableGlow(material, false);
            }
        }
        s_glowing.Clear();
        highlighted = false;
    }

    protected override void Frame()
    {
        // Comes before the early return below, because a flash must also fade on a model without
        // an outline or when there is no main camera.
        FadeFlash();
        if (_isWanted && !highlighted)
        {
            lightOn();
        }
        if (!highlighted || Camera.Main is not { } camera)
        {
            return;
        }
        // Pulse moves on by one frame with each call, so it must be called only once here, outside
        // the loop over the materials.
        float width = WidthAt(Vector3.Distance(Node.Position, camera.Node.Position)) * (flashing ? Pulse() : glowIntensity);
        foreach ((_, Material material) in Glowing())
        {
            if (width != lastGlow)
            {
                material.Set(s_outline, width);
            }
            if (glowOpacity != lastOpacity)
            {
                material.Set(s_opacity, glowOpacity);
            }
            KeepUp(material);
        }
        s_glowing.Clear();
        lastGlow = width;
        lastOpacity = glowOpacity;
    }

    private static bool IsFace(Material material) => material.Name.Contains("face00") || material.Name.Contains("face_00");

    /// <summary>
    /// Parts of names are compared, so variants with endings such as _NoCutoff count too. Neither
    /// text contains the other, so both tests are needed.
    /// </summary>
    private static bool IsGlowShader(Material material) =>
        material.Shader.Name.Contains("4x4ark/GlowHiddenORV") || material.Shader.Name.Contains("4x4ark/GlowHiddenPORV");

    private static void Glow(Material material)
    {
        string shader = material.Shader.Name;
        // Must be tested before the plain "Character" below, which this name also contains. The
        // names of the outline shaders match none of the three tests, so KeepUp can call this in
        // every frame without swapping a glowing material again.
        if (shader.Contains("CharacterMatcapToon"))
        {
            material.Shader = getGlowHiddenORVMatcapToonShader(material.Name);
        }
        else if (shader.Contains("PORV/PORV_Char_LTN"))
        {
            SetEnableGlow(material, true);
        }
        else if (shader.Contains("Character"))
        {
            material.Shader = getGlowHiddenORVShader(material.Name);
        }
    }

    private static void ToAlphaVariant(Material material)
    {
        if (Uses(material, "MatcapToon"))
        {
            ReplaceToCharacterMatcapToonAlpha(material);
        }
        else if (Uses(material, Ltn))
        {
            ReplaceToPORV_Char_LTN(material);
        }
        else
        {
            // Takes whatever matched neither test, without checking that it is a character's
            // shader.
            ReplaceToCharacterAlpha(material);
        }
    }

    /// <summary>A material that turns transparent leaves the glow, and comes back when it is solid again.</summary>
    private static void KeepUp(Material material)
    {
        float alpha = material.Colour.A;
        // The && binds first: a face goes to the alpha variant at any alpha, another material only
        // if it has an outline shader, is below alpha 1 and is not metal. Metal ones keep their
        // outline while transparent.
        if (IsFace(material) || IsGlowShader(material) && alpha < 1 && !material.Shader.Name.Contains("_Metal"))
        {
            if (Uses(material, Ltn))
            {
                SetEnableGlow(material, false);
            }
            else
            {
                ToAlphaVariant(material);
            }
        }
        else if (alpha == 1)
        {
            Glow(material);
        }
    }

    /// <returns>A list that all share: empty it after use.</returns>
    private List<(Renderer Renderer, Material Material)> Glowing()
    {
        // Adds to s_glowing without emptying it first: entries left by another model would be
        // treated as this one's.
        Node.CollectBelow(ms_renderersWork);
        foreach (Renderer renderer in ms_renderersWork)
        {
            // Renderers with "null_c" in their name, in either case, are left out and never glow.
            foreach (Material? material in renderer.Name.ContainsNoCase("null_c") ? [] : renderer.Own)
            {
                if (material.Live())
                {
                    s_glowing.Add((renderer, material));
                }
            }
        }
        ms_renderersWork.Clear();
        return s_glowing;
    }

    private float WidthAt(float distance)
    {
        // Runs from 0 at clipDistance to 1 at maxDistance, which must differ or this divides by
        // zero. With the default values, a distance of 5.5 gives 0.5 and, at scale 1, a width of
        // 0.04 + 0.06 * 0.5 = 0.07.
        float share = (Math.Min(Math.Max(distance, clipDistance), maxDistance) - clipDistance) / (maxDistance - clipDistance);
        // The scale shrinks only the part added by distance: at scale 0.5 the same example gives
        // 0.055. Models larger than 1 get no wider outline.
        return clipGlow + (maxGlow - clipGlow) * share * Math.Clamp(Node.LocalScale.X, SmallestScale, 1);
    }

    private float Pulse()
    {
        flashPosition += (flashDirectionUp ? flashSpeed : -flashSpeed) * FrameTime.Delta;
        // An overshoot is cut to the limit before turning. At speed 3, a frame of 0.1 seconds
        // takes 1.9 to 2.2, which becomes 2, and the next frame goes down.
        if (flashDirectionUp ? flashPosition > flashScaleMax : flashPosition < flashScaleMin)
        {
            flashPosition = flashDirectionUp ? flashScaleMax : flashScaleMin;
            flashDirectionUp = !flashDirectionUp;
        }
        return flashPosition;
    }

    /// <summary>The three outline shaders of one family of characters.</summary>
    private sealed class GlowFamily(string name)
    {
        private readonly Shader _plain = Shader.Find(name)!;
        private readonly Shader _noCutoff = Shader.Find(name + "_NoCutoff")!;
        private readonly Shader _metal = Shader.Find(name + "_NoCutoff_Metal")!;

        /// <summary>
        /// Metal is tested first, so a material name with both marks gets the metal shader, whose
        /// own name carries both endings.
        /// </summary>
        public Shader For(string material) => material.ContainsNoCase(FakeMetal) ? _metal : material.ContainsNoCase(NoCutoff) ? _noCutoff : _plain;
    }
}
