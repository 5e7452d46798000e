/*
 * Picks a shader by name for character and map materials. Apart from the map method, the replacing
 * methods test the words in the material's name before those in its present shader's name, and the
 * first match wins. Swap then looks the chosen name up and keeps the old shader when the lookup
 * finds none. The LTN and map methods go on to set textures or numbers on the material. Rebind
 * repeats the lookup for whole node trees through one static work list, so two runs must not
 * overlap.
 */
namespace yxMobile;

/// <summary>Moves a material to the right variant of a shader family, by the words in its own name and in that of its shader.</summary>
public static class ShaderUtil
{
    internal const string FakeMetal = "_fake_metal", NoCutoff = "_no_cutoff";

    private const string AlphaUi = "CharacterAlpha_ui", MatcapUi = "CharacterMatcapToonAlpha_ui", LtnUi = "PORV/PORV_Char_LTN_ui";
    private const string AlphaVColor = "CharacterAlpha_VColor", AlphaNoCutoffVColor = "CharacterAlpha_NoCutoff_VColor";
    private const string LtnReference = "Character/Materials/LTN/PORV_Char_LTN";
    private const float LowCutoff = 0.01f;
    private const int AfterMapQueue = 2010;

    /// <summary>
    /// Shared by each run of Rebind, which empties it at the end so that no renderer is held
    /// between runs.
    /// </summary>
    private static readonly List<Renderer> ms_renderersWork = new(100);
    private static readonly Property s_cutoff = "_Cutoff", s_stonePower = "_Stone_Power";
    private static readonly Property[] s_ltnTextures = ["_Ramp", "_Matcap_metal", "_Stone_Tex"];

    /// <summary>
    /// The material's name outranks its shader: one named "body_fake_metal" gets the metal variant
    /// even if it now uses a _ui shader. A shader that already fits is looked up again under its
    /// own name.
    /// </summary>
    public static void ReplaceToCharacterAlpha(Material m) => Swap(m, m switch
    {
        _ when m.Name.ContainsNoCase(FakeMetal) => "CharacterAlphaFakeMetal",
        _ when m.Name.ContainsNoCase(NoCutoff) => "CharacterAlpha_NoCutoff",
        _ when Uses(m, AlphaUi) => m.Shader.Name,
        _ when Uses(m, MatcapUi) || Uses(m, LtnUi) => AlphaUi,
        _ when Uses(m, AlphaVColor) => AlphaVColor,
        _ when Uses(m, AlphaNoCutoffVColor) => AlphaNoCutoffVColor,
        _ => "CharacterAlpha",
    });

    public static void ReplaceToCharacterMatcapToonAlpha(Material m) => Swap(m, m switch
    {
        _ when m.Name.ContainsNoCase(FakeMetal) => "CharacterMatcapToonAlphaFakeMetal",
        _ when m.Name.ContainsNoCase(NoCutoff) => "CharacterMatcapToonAlpha_NoCutoff",
        _ when Uses(m, AlphaUi) => MatcapUi,
        _ when Uses(m, MatcapUi) || Uses(m, LtnUi) => m.Shader.Name,
        _ => "CharacterMatcapToonAlpha",
    });

    /// <summary>
    /// The material's name is tested for two spellings, because "_fake_metal" is not contained in
    /// "CharacterAlphaFakeMetal", nor "_no_cutoff" in "CharacterAlpha_NoCutoff".
    /// </summary>
    public static void ReplaceToPORV_Char_LTN(Material m)
    {
        if (m.Name.ContainsNoCase(FakeMetal) || m.Name.ContainsNoCase("CharacterAlphaFakeMetal"))
        {
            Swap(m, "PORV/PORV_Char_LTN_FakeMetal");
        }
        else if (m.Name.ContainsNoCase(NoCutoff) || m.Name.ContainsNoCase("CharacterAlpha_NoCutoff"))
        {
            Swap(m, "PORV/PORV_Char_LTN_NoCutoff");
        }
        else if (Uses(m, AlphaUi))
        {
            Swap(m, LtnUi);
        }
        else if (Uses(m, MatcapUi) || Uses(m, LtnUi))
        {
            // Leaves before the reference is read, so these materials keep their own textures and
            // stone power.
            return;
        }
        else
        {
            Swap(m, "PORV/PORV_Char_LTN");
            m.Set(s_cutoff, LowCutoff);
        }
        // The textures and the number come from a reference material; if it does not load, the
        // material keeps what it had.
        if (BuiltIn.Load<Material>(LtnReference) is { } reference)
        {
            foreach (Property texture in s_ltnTextures)
            {
                m.Set(texture, reference.GetTexture(texture));
            }
            m.Set(s_stonePower, reference.GetFloat(s_stonePower));
        }
    }

    public static void ReplaceToMapPorvBaseOrmChara(Material m)
    {
        // Compares the whole name without regard to case. The _chara names map to themselves, so a
        // second call gives the same result.
        string? shader = m.Shader.Name.ToLowerInvariant() switch
        {
            "porv/porv_base_orm" or "porv/porv_base_orm_chara" => "PORV/porv_base_orm_chara",
            "porv/porv_base_orm_cutout" or "porv/porv_base_orm_chara_cutout" => "PORV/porv_base_orm_chara_cutout",
            _ => null,
        };
        Swap(m, shader ?? m.Shader.Name);
        // Materials of other shaders keep their cutoff and queue.
        if (shader is not null)
        {
            m.Set(s_cutoff, LowCutoff);
            m.Queue = AfterMapQueue;
        }
    }

    /// <summary>
    /// Here the no-cutoff word is tested first: a name with both words gets GlowHiddenORV_NoCutoff,
    /// while the character methods above would choose their metal variant.
    /// </summary>
    [Spare]
    public static void ReplaceToGlowHiddenORV(Material m) => Swap(m, m switch
    {
        _ when m.Name.ContainsNoCase(NoCutoff) => "4x4ark/GlowHiddenORV_NoCutoff",
        _ when m.Name.ContainsNoCase(FakeMetal) => "4x4ark/GlowHiddenORV_NoCutoff_Metal",
        _ when Uses(m, AlphaUi) || Uses(m, MatcapUi) || Uses(m, LtnUi) || Uses(m, AlphaVColor) || Uses(m, AlphaNoCutoffVColor) => m.Shader.Name,
        _ => "4x4ark/GlowHiddenORV",
    });

    /// <summary>Binds every shared material below a node to this client's shader of the same name.</summary>
    public static void ReplaceShader(Node go) => Rebind(go, own: false);

    /// <summary>Nothing changes when there is no shader of that name.</summary>
    public static void Swap(Material material, string shader) => material.Shader = Shader.Find(shader) ?? material.Shader;

    internal static void Rebind(Node root, bool own)
    {
        root.CollectBelow(ms_renderersWork, inactiveToo: true);
        foreach (Renderer renderer in ms_renderersWork)
        {
            foreach (Material? material in own ? renderer.Own : renderer.Shared)
            {
                // A renderer's list can hold an empty place, which has no shader to ask for.
                if (material.Live())
                {
                    Swap(material, material.Shader.Name);
                }
            }
        }
        ms_renderersWork.Clear();
    }

    internal static bool Uses(Material material, string word) => material.Shader.Name.ContainsNoCase(word);
}
