/*
 * Holds the table from shader names to looks, queues and default values. The static constructor
 * fills it before the first lookup, and nothing is added later. Add works out queue and defaults
 * from the flags, so a row mostly needs a name and a look. Materials read the defaults for numbers
 * that they were not given, and Surface turns the flags into what is drawn. Names must match
 * exactly, case included.
 */
namespace Engine;

/// <summary>All shaders by name. They share six programs, so a new name is a row here and a new look is a flag.</summary>
internal static class ShaderCatalog
{
    /// <summary>
    /// Drawing goes from low to high. Cut stays below Surface.FirstSeeThroughQueue, 2501, and so
    /// counts as solid; OnGround and SeeThrough lie above it and are drawn far to near.
    /// </summary>
    private const int Solid = 2000, Cut = 2450, OnGround = 2600, SeeThrough = 3000;

    /// <summary>
    /// Field initialisers run before the body of the static constructor, so the table exists when
    /// the first row is added.
    /// </summary>
    private static readonly Dictionary<string, Shader> s_rows = new(StringComparer.Ordinal);

    static ShaderCatalog()
    {
        Add("CommonDiffuse", Look.TwoSided | Look.Fades);
        Add("CommonDiffuseTexture", Look.TwoSided | Look.Fades);
        Add("CommonBlendAdd", Look.TwoSided | Look.Add);
        Add("CommonAlphaTexture2D", Look.TwoSided | Look.Blend);

        // The own families of characters: plain, with a picture of a lit ball, and with a light ramp.
        foreach ((string plain, string noCutoff, string metal, Look more) in new[]
        {
            ("CharacterAlpha", "CharacterAlpha_NoCutoff", "CharacterAlphaFakeMetal", Look.None),
            ("CharacterMatcapToonAlpha", "CharacterMatcapToonAlpha_NoCutoff", "CharacterMatcapToonAlphaFakeMetal", Look.Matcap),
            ("PORV/PORV_Char_LTN", "PORV/PORV_Char_LTN_NoCutoff", "PORV/PORV_Char_LTN_FakeMetal", Look.None),
            ("4x4ark/GlowHiddenORV", "4x4ark/GlowHiddenORV_NoCutoff", "4x4ark/GlowHiddenORV_NoCutoff_Metal", Look.Outline),
            ("4x4ark/GlowHiddenORV_MatcapToon", "4x4ark/GlowHiddenORV_MatcapToon_NoCutoff",
                "4x4ark/GlowHiddenORV_MatcapToon_NoCutoff_Metal", Look.Outline | Look.Matcap),
            ("4x4ark/GlowHiddenPORV_Char_LTN", "4x4ark/GlowHiddenPORV_Char_LTN_NoCutoff", "4x4ark/GlowHiddenPORV_Char_LTN_NoCutoff_Metal", Look.Outline),
        })
        {
            Add(plain, Look.Character | Look.Cutout | more);
            Add(noCutoff, Look.Character | more);
            // The metal rows have no Cutout, even where the name does not say so, as with
            // CharacterAlphaFakeMetal.
            Add(metal, Look.Character | Look.Metal | more);
        }
        Add("CharacterMatcapToon", Look.Character | Look.Matcap | Look.Cutout);
        Add("CharacterAlpha_VColor", Look.Character | Look.Cutout);
        Add("CharacterAlpha_NoCutoff_VColor", Look.Character);
        Add("CharacterAlpha_ui", Look.Character | Look.Cutout | Look.Clip);
        Add("CharacterMatcapToonAlpha_ui", Look.Character | Look.Matcap | Look.Cutout | Look.Clip);
        Add("PORV/PORV_Char_LTN_ui", Look.Character | Look.Cutout | Look.Clip);

        foreach ((string name, Look look) in new[]
        {
            ("PORV/porv_base_orm", Look.Map),
            ("PORV/porv_base_orm_cutout", Look.Map | Look.Cutout),
            ("PORV/porv_base_orm_chara", Look.Map | Look.Fades),
            ("PORV/porv_base_orm_chara_cutout", Look.Map | Look.Cutout | Look.Fades),
            ("PORV/porv_plant_cutout", Look.Map | Look.Cutout | Look.TwoSided | Look.Wind),
        })
        {
            Add(name, look);
            // "_Distance" starts at zero, so the twin looks like its base until a material sets
            // it. From then on Surface treats it as fading.
            Add(name + "_fade", look | Look.NearFade | Look.Fades);
        }

        Add("MapNormal", Look.Map);
        Add("MapNormalRim", Look.Map | Look.Rim);
        Add("MapAlphaCutout", Look.Map | Look.Cutout | Look.TwoSided);
        Add("MapAlphaCO2", Look.Map | Look.Cutout | Look.TwoSided);
        Add("MapCutoutRim", Look.Map | Look.Rim | Look.Cutout | Look.TwoSided);
        Add("MapAlpha", Look.Lit | Look.Blend);
        Add("MapAlphaCutoutFade", Look.Map | Look.Cutout | Look.TwoSided | Look.Fades);

        // Far things with a haze of their own. The map's node names choose the number: 1 mountains, 2 clouds, 3 water, 4 light, 5 see-through.
        Add("BackGround", Look.None);
        Add("BackGround/1", Look.Map);
        Add("BackGround/2", Look.Lit | Look.Cloud);
        Add("BackGround/3", Look.Water);
        Add("BackGround/4", Look.Add);
        Add("BackGround/5", Look.Blend);
        Add("BackGroundCutout", Look.Cutout | Look.TwoSided);

        foreach (string end in new[] { "", "_ui" })
        {
            // The "_ui" twin differs by Clip alone, so Effect_ui is Effect cut at the rectangle of
            // its panel.
            Look clip = end.Length > 0 ? Look.Clip : Look.None;
            Add("Effect" + end, Look.Add | Look.TwoSided | clip);
            Add("ORV/Particles/Alpha Blended" + end, Look.Blend | Look.TwoSided | clip);
            Add("ORV/Particles/Multiply" + end, Look.Multiply | Look.TwoSided | clip);
            Add("ORV/Particles/Additive" + end, Look.Add | Look.TwoSided | clip);
        }
        Add("EffectAlpha", Look.Blend | Look.TwoSided);
        // The row lets Find succeed, so a material can be made with this name, while
        // Surface.IsHidden is true for it.
        Add("Hidden/Dof/DepthOfFieldHdr", Look.NameOnly);

        Add("Sky", Look.NameOnly);

        // On the ground, and so under all else that is see-through.
        Add("Projector", Look.Blend, OnGround);
        Add("ProjectorAdditive", Look.Add, OnGround);
    }

    public static int Count => s_rows.Count;

    public static Shader? Find(string name) => s_rows.GetValueOrDefault(name);

    private static void Add(string name, Look look, int? place = null)
    {
        // A given place wins, then mixing, then cutting. The test compares with the whole of
        // Character because Map shares some of its bits. So EffectAlpha gets 3000 and
        // MapAlphaCutout 2450, while CharacterAlpha, which has Cutout and the full Character set,
        // gets 2000.
        int queue = place ?? ((look & Look.SeeThrough) != 0
            ? SeeThrough
            : (look & Look.Cutout) != 0 && (look & Look.Character) != Look.Character ? Cut : Solid);
        // A key also declares that the shader uses the name: Shader.Uses looks only for the key,
        // so Material.Has is true even where the default is zero. Entries for textures serve just
        // that purpose, since reading a texture never comes here.
        var defaults = new Dictionary<int, Vector4>
        {
            [Material.ColourProperty.Id] = Vector4.One,
            [Material.MainTextureProperty.Id] = default,
            [Material.MainTextureProperty.Placement.Id] = new(1, 1, 0, 0),
        };
        Give(Look.Cutout, "_Cutoff", new(0.5f, 0, 0, 0));
        Give(Look.Fades, "_Emissive", default);
        Give(Look.Fades, "_EmissiveColor", default);
        // 0 shows both sides and 2 only the outer. Shaders without Fades get no entry, and Surface
        // falls back to the same 2.
        Give(Look.Fades, "_Culling", new((look & Look.TwoSided) != 0 ? 0 : 2, 0, 0, 0));
        Give(Look.Outline, "_GlowColor", new(0.5f, 1, 1, 1));
        Give(Look.Outline, "_GlowOpacity", new(0.6f, 0, 0, 0));
        // Zero makes Surface.Values.OutlineScale zero, so HasOutline stays false until a material
        // sets this.
        Give(Look.Outline, "_Outline", default);
        Give(Look.Outline, "_ModelScale", Vector4.UnitX);
        Give(Look.Outline, "_ScaleTrick", Vector4.One);
        Give(Look.Matcap, "_Matcap_toon", default);
        Give(Look.Metal, "_Matcap_metal", default);
        Give(Look.NearFade, "_Distance", default);
        // A later row of the same name would silently replace the earlier one.
        s_rows[name] = new(name, look, queue, defaults);

        void Give(Look flag, string property, Vector4 value)
        {
            if ((look & flag) != 0)
            {
                defaults[Property.Of(property).Id] = value;
            }
        }
    }
}
