/*
 * Exchanges the meshes of body, legs and face to fit a chosen texture, and adapts the materials of
 * the texture's slot to the new mesh. The template's name is built from the texture's or the
 * player's resource name, and MeshSource looks it up, with fallbacks where it yields nothing.
 * Restyle then copies shader kind and lighting textures from the template's materials. A
 * player-made face may also reorder the face's materials; the package's order is kept aside so
 * that it can be restored.
 */
using System.Text.Json;

namespace zq3d;

/// <summary>Clothes and faces bring meshes of their own, in templates that are named after their textures.</summary>
public sealed partial class LinkModel
{
    private static readonly Property[] s_matcapTextures = ["_Matcap_toon", "_Matcap_metal"], s_litTextures = ["_Ramp", "_Normal", "_Matcap_metal"];
    /// <summary>
    /// System.Text.Json passes over public fields unless it is told to include them.
    /// </summary>
    private static readonly JsonSerializerOptions s_faceJson = new() { IncludeFields = true };

    public SkinRenderer? m_faceMesh, m_bodyMesh, m_legMesh;

    /// <summary>
    /// The last resort of ShowFace, when neither the wanted template nor the one for FaceNode gives
    /// a mesh.
    /// </summary>
    private Mesh? m_faceDefaultMesh;

    /// <summary>In the package's order, kept while a player-made face has them in another.</summary>
    private Material?[]? _faceMaterials;

    /// <param name="index">The texture slot.</param>
    public void setCharacterMesh(string texName, int index, string? ugcResourceName, int attachId, Texture? tex)
    {
        bool isPlayerMade = !string.IsNullOrEmpty(ugcResourceName);
        // For player-made clothes the attach id tells body from legs, for the package's own the
        // texture's name does. What is neither leaves the method here.
        bool isBody = isPlayerMade ? attachId == BodyAttachId : texName.Contains("bodyup");
        if (!isBody && !(isPlayerMade ? attachId == LegAttachId : texName.Contains("bodylw")))
        {
            return;
        }
        // A player-made part that is linked to a body lays its texture on the first material of
        // the body's mesh and changes no mesh itself.
        if (isPlayerMade && BodyLink is { engineObject: not null } body)
        {
            if (tex is not null)
            {
                (isBody ? body.m_bodyMesh : body.m_legMesh)?.Own.FirstOrDefault()?.MainTexture = tex;
            }
            return;
        }

        bool isPlain = texName.Contains("bodyup_000") || texName.Contains("bodylw_000");
        // "x_bodyup_012" looks for "x_bodyup_012_mesh" and then "x_bodyup_base_mesh";
        // "x_bodyup_000" goes straight to "x_bodyup_000_mesh". Player-made names lose a final
        // "_00": "abc_00" gives "abc_prefab", but "abc_07" gives "abc_07_prefab".
        string own = !isPlayerMade ? texName + "_mesh" : (texName.EndsWith("_00", StringComparison.Ordinal) ? Family(texName) : texName) + "_prefab";
        string fallback = (Family(texName) + (isPlain ? "_000_mesh" : "_base_mesh")).Replace("_hi", "");
        if (((isPlain ? null : MeshSource(own)) ?? MeshSource(fallback)) is { } source)
        {
            (isBody ? m_bodyMesh : m_legMesh)?.Mesh = source.Mesh;
            if (Restyle(index, source))
            {
                return;
            }
        }
        // No template was found, or it has no style. Materials still styled for an earlier mesh go
        // back to the plain shader.
        foreach (Material material in materials[index] ?? [])
        {
            if (HasStyle(material))
            {
                ShaderUtil.ReplaceToCharacterAlpha(material);
            }
        }
    }

    /// <param name="index">The texture slot.</param>
    public void setCharacterFaceMesh(string texName, int index)
    {
        if (texName.Contains("_face") && m_faceMesh is not null)
        {
            // Must come before Restyle and the new mesh, since an earlier player-made face may
            // have left the materials in its own order.
            RestoreFaceMaterials();
            Restyle(index, ShowFace(m_faceMesh, texName + "_mesh"));
        }
    }

    /// <param name="index">The texture slot.</param>
    /// <param name="count">How many player-made textures came before this one.</param>
    public void setUGCCharacterFaceMesh(string ugcResourceName, int attachID, int index, int count)
    {
        if (attachID != FaceAttachId || m_faceMesh is null || PoolLookup.Peek<TextAsset>(ugcResourceName + "_face", REF_NAME) is not { } text
            || ReadFace(text) is not { } face)
        {
            return;
        }
        SkinRenderer source = ShowFace(m_faceMesh, face.FACE_TYPE == UgcFaceData.WithMesh ? ugcResourceName + "_prefab" : null);
        if (count == 0 && face.FACE_MAPPING is { } places && m_faceMesh.Own.Length > 0)
        {
            // Starts from the kept order, so that a second mapping does not build on the first.
            // With places 2, 0, 1 the materials a, b, c become b, c, a.
            Material?[] before = _faceMaterials ??= m_faceMesh.Own, after = new Material?[before.Length];
            for (int i = 0; i < Math.Min(places.Length, before.Length); i++)
            {
                // The cast turns a negative place into a very large number, so one comparison
                // covers both ends of the range.
                if ((uint)places[i] < after.Length) // a player's file may name places that the face does not have
                {
                    after[places[i]] = before[i];
                }
            }
            m_faceMesh.Own = after;
        }
        Restyle(index, source);
    }

    private static UgcFaceData? ReadFace(TextAsset file)
    {
        try
        {
            // The JSON text "null" gives null without an exception; the caller treats it like a
            // damaged file.
            return JsonSerializer.Deserialize<UgcFaceData>(file.Text, s_faceJson);
        }
        catch (JsonException e)
        {
            Log.Warning($"The face {file.Name} is damaged: {e.Message}");
            return null;
        }
    }

    private static SkinRenderer? MeshSource(string? template) =>
        template is null ? null : PoolLookup.Peek<Node>(template, REF_NAME)?.GetBelow<SkinRenderer>(inactiveToo: true);

    private static bool HasStyle(Material? material) => material.Live() && (ShaderHas(material, MatcapShader) || ShaderHas(material, LitShader));

    /// <returns>The renderer whose materials tell the style.</returns>
    private SkinRenderer ShowFace(SkinRenderer face, string? template)
    {
        SkinRenderer? source = MeshSource(template) ?? MeshSource(FaceNode);
        face.Mesh = source?.Mesh ?? m_faceDefaultMesh;
        return source ?? face;
    }

    private void RestoreFaceMaterials()
    {
        if (_faceMaterials is not null)
        {
            m_faceMesh!.Own = _faceMaterials;
            _faceMaterials = null;
        }
    }

    /// <summary>Gives the materials of a slot the kind of light that a mesh was made for.</summary>
    /// <returns>False when the source has none of its own.</returns>
    private bool Restyle(int slot, SkinRenderer source)
    {
        // The first material with a matcap or lit shader decides for the whole slot; without one,
        // nothing in the slot is touched.
        if (Array.Find(source.Shared, HasStyle) is not { } style)
        {
            return false;
        }
        bool isMatcap = ShaderHas(style, MatcapShader);
        foreach (Material material in materials[slot] ?? [])
        {
            // Plain materials are given the style's shader; others keep theirs and receive the
            // textures below.
            if (ShaderHas(material, PlainShader) && isMatcap)
            {
                ShaderUtil.ReplaceToCharacterMatcapToonAlpha(material);
            }
            else if (ShaderHas(material, PlainShader))
            {
                ShaderUtil.ReplaceToPORV_Char_LTN(material);
            }
            foreach (Property texture in isMatcap ? s_matcapTextures : s_litTextures)
            {
                material.Set(texture, style.GetTexture(texture));
            }
        }
        return true;
    }
}
