/*
 * Prepares the model's materials so that textures, skin colours, fading and the stone look can be
 * put on them. initMaterial goes through the renderers, swaps shaders and sorts the materials into
 * the arrays by slot and by name, which the texture and mesh code reads afterwards. Its flag makes
 * further calls return at once until initMaterialFlag clears it. ChangeSkinColor needs the filled
 * slots and the skin colours that the first set-up has read, so it runs at the end. SetEnableStone
 * keeps a state of its own and can be called at any time.
 */
using System.Globalization;

namespace zq3d;

/// <summary>The model's own copies of its materials. Copies with equal shaders and textures are still drawn in one call.</summary>
public sealed partial class LinkModel
{
    private const string MatcapShader = "CharacterMatcapToon", LitShader = "PORV/PORV_Char_LTN", PlainShader = "CharacterAlpha";
    private const int TextureSlots = 5, BodySlot = 1, LegSlot = 2;
    private const int CullBack = 2;
    private const int Anisotropy = 3;

    private static readonly Property s_culling = "_Culling", s_skinBase = "_SkinBase", s_skinShadow = "_SkinShadow", s_stone = "_Stone";

    /// <summary>By texture slot; null where no material belongs to one.</summary>
    public readonly List<Material>?[] materials = new List<Material>?[TextureSlots];

    /// <summary>By the part of the name between its first and last underscore.</summary>
    public readonly Dictionary<string, List<Material>> dictMaterials = [];

    public bool isInitMaterial;
    public TextureFilter textureFilterMode;

    // The game's colours; all zero leaves it to the package's.
    private Colour m_skinBaseColor, m_skinShadowColor;
    /// <summary>
    /// The package's skin colours, read by SwapShader from a lit material with "bodyup" in its
    /// name; they stand in where the game gives none.
    /// </summary>
    private Colour m_defSkinBaseColor, m_defSkinShadowColor;
    /// <summary>
    /// True from the end of the first set-up; initMaterialFlag leaves it alone, so a repeated
    /// set-up does not read the colours again.
    /// </summary>
    private bool _knowsOwnSkin;

    private bool m_isStone;

    /// <summary>The slot that the two digits behind "_cv" name; -1 without that mark.</summary>
    /// <exception cref="FormatException">No digits follow the mark.</exception>
    public static int getTexturePatternIndex(string mate_name)
    {
        const string Mark = "_cv";
        int at = mate_name.IndexOf(Mark, StringComparison.Ordinal);
        if (at < 0)
        {
            return -1;
        }
        ReadOnlySpan<char> rest = mate_name.AsSpan(at + Mark.Length);
        // "x_cv02" gives 2. With fewer than two characters left, as in "x_cv2", an empty span is
        // parsed, which throws the FormatException; NumberStyles.None also refuses signs and
        // spaces.
        return int.Parse(rest.Length < 2 ? [] : rest[..2], NumberStyles.None, CultureInfo.InvariantCulture);
    }

    public static void setTextureFilterMode(Texture? tex, TextureFilter filterMode)
    {
        tex?.Filter = filterMode;
        tex?.Aniso = Anisotropy;
    }

    /// <summary>Gives materials the variants of their shaders that can fade.</summary>
    public static void replaceShader(List<Renderer> rendererList)
    {
        foreach (Material material in OwnMaterials(rendererList))
        {
            // The name is read once, before any swap. The order of the tests matters:
            // "CharacterAlphaFakeMetal" also contains "CharacterAlpha", so it must be caught by
            // the lit branch before the plain one is tried.
            string shader = material.Shader.Name;
            if (shader.Contains("CharacterMatcapToonAlpha"))
            {
                ShaderUtil.ReplaceToCharacterMatcapToonAlpha(material);
            }
            else if (shader.Contains(LitShader) || shader.Contains("CharacterAlphaFakeMetal"))
            {
                ShaderUtil.ReplaceToPORV_Char_LTN(material);
            }
            else if (shader.Contains(PlainShader))
            {
                ShaderUtil.ReplaceToCharacterAlpha(material);
            }
            else if (shader.Contains("porv_base_orm"))
            {
                ShaderUtil.ReplaceToMapPorvBaseOrmChara(material);
            }
        }
    }

    /// <summary>Lets <see cref="initMaterial(float)"/> run once more.</summary>
    public void initMaterialFlag() => isInitMaterial = false;

    public void initMaterial() => initMaterial(m_startAlpha);

    /// <summary>Sets the materials up and sorts them by slot and by name, once.</summary>
    /// <param name="alpha">What the model fades to.</param>
    public void initMaterial(float alpha)
    {
        // Without an engine object the flag stays false, so a later call can still do the work.
        if (isInitMaterial || engineObject is null)
        {
            return;
        }
        // Both collections are filled by appending, so a repeated set-up would list materials
        // twice if they were not emptied first.
        Array.Clear(materials);
        dictMaterials.Clear();
        // The ambient colour tints the model where no map behaviour is found; on a map the
        // materials start out white.
        Colour colour = Scene.FindTag(EngineUtil.Tag.map)?.Get<MapBehaviour>() is null ? m_defaultAmbientColor : Colour.White;
        List<Material> grouped = [];
        foreach (Renderer renderer in renderers)
        {
            // Effects, collider shapes and particles keep their materials as they are and enter
            // neither collection.
            if (renderer.Live() && !IsEffect(renderer) && !NameHas(renderer.Node, ColliderMark) && renderer.Node.Get<Particles>() is null)
            {
                SetUpMaterials(renderer, colour, grouped);
            }
        }
        if (grouped is [var first, ..])
        {
            List<Material> firstSlot = materials[0] ??= [];
            // Slot 0 also receives materials from the front of the list, as many as share the
            // first one's name: with the names a, a, b that is the first two. Except leaves out
            // those that a "_cv00" mark has put there already.
            firstSlot.AddRange([.. grouped.Take(grouped.Count(material => material.Name == first.Name)).Except(firstSlot)]);
        }
        isInitMaterial = _knowsOwnSkin = true;
        foreach (ModelBehaviour behaviour in behaviours)
        {
            behaviour.UpdateCharaAmbientForced(alpha, force: alpha >= 1);
        }
        ChangeSkinColor();
    }

    /// <summary>For every texture of the model.</summary>
    public void setTextureFilderMode(TextureFilter filterMode)
    {
        // Stored even without an engine object, because CorrectFilter compares with it whenever a
        // texture is set up or shown later.
        textureFilterMode = filterMode;
        if (engineObject is null)
        {
            return;
        }
        foreach (Material material in OwnMaterials(renderers).Concat(EffectMaterials()))
        {
            CorrectFilter(material.MainTexture);
        }
    }

    public void ChangeSkinColor()
    {
        if (isHumanModel() == ModelBehaviour.ModelScaleType.NORMAL)
        {
            return;
        }
        Paint(s_skinBase, m_skinBaseColor, m_defSkinBaseColor);
        Paint(s_skinShadow, m_skinShadowColor, m_defSkinShadowColor);

        void Paint(Property property, Colour given, Colour own)
        {
            // The game's colour wins and the package's is the fallback. When both are unset the
            // loop does not start and the materials keep what they have.
            Colour colour = IsUnset(given) ? own : given;
            for (int slot = BodySlot; slot <= LegSlot && !IsUnset(colour); slot++)
            {
                foreach (Material material in materials[slot] ?? [])
                {
                    material.Set(property, colour);
                }
            }
        }

        static bool IsUnset(Colour colour) => colour.ToVector().LengthSquared() < 1e-10f;
    }

    /// <summary>Turns the model and its parts to stone. Cheap when nothing has changed.</summary>
    public void SetEnableStone(bool enable)
    {
        // A change of state or a dirty mark leads to a repaint. Without an engine object the wish
        // is not recorded, so it has to be made again once there is one.
        if (engineObject is null || enable == m_isStone && !m_dirtyStone)
        {
            return;
        }
        m_isStone = enable;
        foreach (Renderer renderer in Below<Renderer>.Of(engineObject))
        {
            foreach (Material? material in renderer.Own)
            {
                if (material is not null && ShaderHas(material, "PORV_Char_LTN"))
                {
                    material.Set(s_stone, enable ? 1f : 0f);
                }
            }
        }
        // The mark is cleared unless the materials are still dirty too; in that case the next call
        // paints again even with the same value.
        m_dirtyStone &= m_dirtyMeterials;
    }

    private static IEnumerable<Material> OwnMaterials(List<Renderer> from) =>
        from.Where(static renderer => renderer.Live() && !NameHas(renderer.Node, ColliderMark))
            .SelectMany(static renderer => renderer.Own).OfType<Material>();

    private static bool ShaderHas(Material material, string part) => material.Shader.Name.ContainsNoCase(part);

    private static string? GroupKey(string name)
    {
        // "mat_bodyup_cv01" gives "bodyup" and "mat_a_b_cv01" gives "a_b". With fewer than two
        // underscores, or nothing between them, the difference is at most 1 and there is no key.
        int first = name.IndexOf('_'), last = name.LastIndexOf('_');
        return last - first > 1 ? name[(first + 1)..last] : null;
    }

    private void TakeSkinColours(MessageParam param)
    {
        m_skinBaseColor = param.Get<Colour>(PN.SkinBaseColor);
        m_skinShadowColor = param.Get<Colour>(PN.SkinShadowColor);
    }

    private void CorrectFilter(Texture? texture)
    {
        if (texture is not null && texture.Filter != textureFilterMode)
        {
            setTextureFilterMode(texture, textureFilterMode);
        }
    }

    private void SetUpMaterials(Renderer renderer, Colour colour, List<Material> grouped)
    {
        // The try encloses the loop, so a bad slot number ends the work on this renderer while
        // initMaterial goes on with the next one.
        try
        {
            foreach (Material material in renderer.Own.OfType<Material>())
            {
                if (!material.Name.Contains("mat_lambert") && !material.Name.Contains("mat_sparks"))
                {
                    CorrectFilter(material.MainTexture);
                    material.Colour = colour;
                    SwapShader(material);
                    Sort(material, grouped);
                }
            }
        }
        catch (Exception e) when (e is FormatException or IndexOutOfRangeException)
        {
            Log.Warning($"Model {modelId}: a material of \"{renderer.Node.Name}\" names no texture slot that exists.");
        }
    }

    private void SwapShader(Material material)
    {
        bool isFace = NameHas(material, "face");
        // From the narrowest name to the widest: "CharacterMatcapToon" contains "Character" as
        // well and would otherwise end in the last branch.
        if (ShaderHas(material, MatcapShader))
        {
            ShaderUtil.ReplaceToCharacterMatcapToonAlpha(material);
        }
        else if (ShaderHas(material, LitShader))
        {
            ShaderUtil.ReplaceToPORV_Char_LTN(material);
            if (!isFace && !_knowsOwnSkin && material.Name.Contains("bodyup")) // later the material holds the game's colours
            {
                m_defSkinBaseColor = material.GetColour(s_skinBase);
                m_defSkinShadowColor = material.GetColour(s_skinShadow);
            }
        }
        else if (ShaderHas(material, "Character"))
        {
            ShaderUtil.ReplaceToCharacterAlpha(material);
        }
        else
        {
            return;
        }
        if (isFace)
        {
            // Reached after a swap, since unknown shaders have returned above; the value is set on
            // the shader that the material ends up with.
            material.Set(s_culling, CullBack);
        }
    }

    private void Sort(Material material, List<Material> grouped)
    {
        if (GroupKey(material.Name) is not { } group)
        {
            return;
        }
        dictMaterials.TryAdd(group, []);
        dictMaterials[group].Add(material);
        grouped.Add(material);
        // A name without the mark gives -1 and stays in its group alone. A number beyond the last
        // slot, such as "_cv07", makes the array access throw, which SetUpMaterials catches.
        if (getTexturePatternIndex(material.Name) is >= 0 and int slot)
        {
            (materials[slot] ??= []).Add(material);
        }
    }
}
