/*
 * Collects, on each update, the main textures of the registered objects' renderers and files the
 * models that show them under the texture's name. addEngineObject gathers the renderers once;
 * update walks them through NoteTextures and enableTexture, then sweeps out the records nobody has
 * marked. The valid flag carries a mark up to the next sweep, so a direct call of enableTexture
 * counts as well.
 */
namespace zq3d;

/// <summary>Keeps track of which models show which textures. A texture's record lasts while every update finds it in use.</summary>
[Spare]
public sealed class TextureRefManager
{
    public static readonly TextureRefManager common = new();

    /// <summary>By the name of the texture.</summary>
    public readonly Dictionary<string, ManageInfo> m_dict = [];

    private readonly Dictionary<Node, List<EntryInfo>> m_renderers = [];

    /// <exception cref="ArgumentException">The object was added before.</exception>
    public void addEngineObject(Node? go, Model model)
    {
        if (go.Live())
        {
            // The renderers are listed now and not looked up again, so one that joins the node
            // later goes unnoticed.
            m_renderers.Add(go, Below<SkinRenderer>.All(go).ConvertAll(renderer => new EntryInfo(renderer, model)));
        }
    }

    public void removeEngineObject(Node? go)
    {
        // Turns away null but not a node that is no longer live, so a dead one can still be taken
        // out.
        if (go is not null)
        {
            m_renderers.Remove(go);
        }
    }

    public void clear()
    {
        m_renderers.Clear();
        m_dict.Clear();
    }

    public void enableTexture(string name, Model model)
    {
        if (!m_dict.TryGetValue(name, out ManageInfo? info))
        {
            m_dict[name] = info = new();
        }
        info.valid = true;
        if (!info.models.Contains(model))
        {
            info.models.Add(model);
        }
    }

    public void update()
    {
        foreach ((Node node, List<EntryInfo> entries) in m_renderers)
        {
            if (node.Live())
            {
                entries.ForEach(NoteTextures);
            }
        }
        foreach ((string name, ManageInfo info) in m_dict)
        {
            if (!info.valid)
            {
                // Marking must come before this sweep, or records in use would go. Dictionary
                // allows Remove during its own enumeration, though not adding.
                m_dict.Remove(name);
            }
            info.valid = false;
        }
    }

    private void NoteTextures(EntryInfo entry)
    {
        foreach (Material? material in entry.renderer.Shared)
        {
            if (material?.MainTexture is { } texture)
            {
                enableTexture(texture.Name, entry.model);
            }
        }
    }

    /// <summary>The users of one texture.</summary>
    public sealed class ManageInfo
    {
        public readonly List<Model> models = [];

        /// <summary>Seen since the last update.</summary>
        public bool valid;
    }

    private sealed record EntryInfo(Renderer renderer, Model model);
}
