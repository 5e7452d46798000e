/*
 * Takes the textures that the game has chosen and puts them on the model's materials. SetTextures
 * compares their names with those shown last and does the work when they differ: it makes sure the
 * materials are sorted, then tries slot by slot, which may exchange meshes too, and falls back to
 * matching by name. Effect children get a texture of their own if one exists. Show is the common
 * last step, which also corrects the texture's filter.
 */
namespace zq3d;

/// <summary>Putting the textures that the game has chosen on the materials.</summary>
public sealed partial class LinkModel
{
    // The owner's slots of clothes and face.
    private const int BodyAttachId = 8, LegAttachId = 9, FaceAttachId = 10;

    /// <summary>Of the textures that are shown; empty where there is none.</summary>
    private readonly List<string> texNames = [];

    public void changeEffectTexture(Texture texture)
    {
        foreach (Material material in EffectMaterials())
        {
            Show(material, texture);
        }
    }

    /// <summary>The first material of each effect child.</summary>
    private IEnumerable<Material> EffectMaterials() =>
        engineObject?.Children.Where(IsEffectChild)
            .Select(static child => child.GetBelow<Renderer>(inactiveToo: true)?.Own.FirstOrDefault()).OfType<Material>() ?? [];

    private void SetTextures(TextureArray.TextureInfoArray? entries, string ugcResourceName, int attachId)
    {
        if (entries is null || engineObject is not { } node)
        {
            return;
        }
        // Missing and dead textures become null instead of being dropped, so that an index remains
        // the slot number.
        Texture?[] textures =
            [.. Enumerable.Range(0, entries.Length).Select(i => entries[i]?.texture is { } texture && texture.Live() ? texture : null)];
        string[] names = Array.ConvertAll(textures, static texture => texture?.Name ?? "");
        if (!texNames.SequenceEqual(names))
        {
            // Slots and groups must be filled before anything is looked up in them; the call
            // returns at once if they are.
            initMaterial();
            texNames.Clear();
            texNames.AddRange(names);
            // Monsters and map objects go by name. A node without a ModelBehaviour has a null
            // type, which counts as going by slot.
            bool goesBySlot = node.Get<ModelBehaviour>()?.typeFlag is not (ModelBehaviour.Type.Monster or ModelBehaviour.Type.MapObj);
            bool applied = goesBySlot && ShowBySlot(entries, textures, ugcResourceName, attachId);
            ShowEffectTexture(textures);
            if (!applied)
            {
                ShowByName(textures);
            }
            setRendererSkirt(true);
            BodyLink?.PartsChanged();
        }
        if (ugcResourceName.Length > 0 && attachId is BodyAttachId or LegAttachId)
        {
            onRemove(); // the texture lies on the body now
        }
    }

    private bool ShowBySlot(TextureArray.TextureInfoArray entries, Texture?[] textures, string ugcResourceName, int attachId)
    {
        bool applied = false;
        int playerMade = 0;
        for (int slot = 0; slot < Math.Min(textures.Length, TextureSlots); slot++)
        {
            if (textures[slot] is not { } texture || materials[slot] is not { } ofSlot)
            {
                continue;
            }
            TextureArray.TextureInfo entry = entries[slot]!;
            // A resource name for the whole set takes precedence over the entry's own.
            string name = ugcResourceName.Length > 0 ? ugcResourceName : entry.ugcResourceName ?? "";
            if (name.Length == 0)
            {
                setCharacterFaceMesh(texture.Name, slot);
            }
            else
            {
                // Counts player-made textures, not slots: the first passes 0, and with that value
                // alone the face's materials are reordered.
                setUGCCharacterFaceMesh(name, entry.attachId, slot, playerMade++);
            }
            setCharacterMesh(texture.Name, slot, name, entry.attachId is BodyAttachId or LegAttachId ? entry.attachId : attachId, texture);
            // Comes after the mesh calls, which may replace the shaders of these same materials.
            foreach (Material material in ofSlot)
            {
                Show(material, texture);
            }
            if (slot == LegSlot)
            {
                Show(m_materialSkirt, texture);
            }
            // One slot with both a texture and materials is enough to keep SetTextures from
            // matching by name.
            applied = true;
        }
        return applied;
    }

    private void ShowEffectTexture(Texture?[] textures)
    {
        foreach (Texture texture in textures.OfType<Texture>())
        {
            // The first texture with a partner named "e" plus its own name serves all effect
            // children; the rest are not tried.
            if (PoolLookup.Peek<Texture>("e" + texture.Name, REF_NAME) is { } effect)
            {
                changeEffectTexture(effect);
                return;
            }
        }
    }

    private void ShowByName(Texture?[] textures)
    {
        foreach (Texture texture in textures.OfType<Texture>())
        {
            // The texture "wolf_03" has the family "wolf" and so reaches materials named like
            // "mat_wolf_x", whose group key is the same.
            foreach (Material material in dictMaterials.GetValueOrDefault(Family(texture.Name)) ?? [])
            {
                Show(material, texture);
            }
        }
    }

    /// <summary>A texture's name up to its last underscore.</summary>
    private static string Family(string texName) => texName.LastIndexOf('_') is >= 0 and int end ? texName[..end] : texName;

    private void Show(Material? material, Texture texture)
    {
        material?.MainTexture = texture;
        CorrectFilter(texture);
    }
}
