namespace zq3d;

/// <summary>The models that it carries. A new one may wait until it is loaded; the old one of its slot stays until then.</summary>
public sealed partial class Model
{
    private const string CustomNodeMark = "_9";

    private readonly List<AttachMdl> m_attach = [];

    /// <summary>Those that wait, at most one for a slot.</summary>
    private readonly List<AttachMdl> m_loadedAfterAttach = [];

    /// <summary>A copy of the list, which may change while a frame walks this.</summary>
    private AttachMdl[] m_arrayAttach = [];

    /// <param name="no">The attach point; below 0 there is none, and <paramref name="obj"/> is destroyed.</param>
    /// <param name="loadedAttach">It waits until it is loaded.</param>
    /// <param name="loadedAfterAttachDestroy">It is destroyed when it is replaced.</param>
    public AttachMdl? attach(int attachId, int no, MdlBase obj, Matrix? local, bool loadedAttach, bool loadedAfterAttachDestroy, string? ugcResouceName)
    {
        if (no < 0)
        {
            obj.destroy();
            return null;
        }
        var record = new AttachMdl(attachId, no, obj, local, ugcResouceName) { m_loadedAfterAttachDestroy = loadedAfterAttachDestroy };
        attach(record, loadedAttach);
        return record;
    }

    [Spare]
    public AttachMdl ReplaceBodyLegItems(int attachId, MdlBase obj, Matrix? local, bool loadedAttach, bool loadedAfterAttachDestroy,
        string? ugcResouceName) =>
        attach(attachId, no: 1, obj, local, loadedAttach, loadedAfterAttachDestroy, ugcResouceName)!;

    /// <param name="loadedAfterAttach">It waits until it is loaded.</param>
    public void attach(AttachMdl record, bool loadedAfterAttach)
    {
        if (!loadedAfterAttach)
        {
            m_attach.Add(record);
            attachRebuild();
            return;
        }
        if (m_attach.Exists(other => other.m_attachId == record.m_attachId && other.m_obj == record.m_obj))
        {
            return;
        }
        RemoveSlot(m_loadedAfterAttach, record);
        m_loadedAfterAttach.Add(record);
    }

    /// <summary>The record is not destroyed.</summary>
    public void detach(AttachMdl record)
    {
        m_loadedAfterAttach.Remove(record);
        m_attach.Remove(record);
        attachRebuild();
    }

    /// <summary>Gives up the record that waits for a slot. It is not destroyed.</summary>
    public void CancelWaiting(int attachId) => m_loadedAfterAttach.RemoveAll(record => record.m_attachId == attachId);

    public void attachRebuild() => m_arrayAttach = [.. m_attach];

    public bool isLoadedAfterAttach(int attachId) => InSlot(m_loadedAfterAttach, attachId) is not null;

    public bool isModelCreatedAll() => isModelCreated() && Array.TrueForAll(m_arrayAttach, static part => part.m_obj?.isModelCreated() != false);

    public bool isAttachModelError() => Array.Exists(m_arrayAttach, static part => part.m_obj?.isError() == true);

    public override void setTextureFilterMode(TextureFilter mode)
    {
        base.setTextureFilterMode(mode);
        foreach (AttachMdl part in m_arrayAttach)
        {
            if (part.m_obj?.isError() == false)
            {
                part.m_obj.setTextureFilterMode(mode);
            }
        }
    }

    public override void setLinkModelVisible(bool visible)
    {
        base.setLinkModelVisible(visible);
        foreach (AttachMdl part in m_arrayAttach)
        {
            Shown(part)?.setLinkModelVisible(visible);
        }
    }

    /// <returns>-1 when the configuration names no such bone.</returns>
    public int getBoneIdFromName(string name) => m_mtxt?.getId("bone") is >= 0 and int section ? m_mtxt.getInt(section, name, -1) : -1;

    /// <summary>The bone that a node asks to hang on: "hand_r" for "body_9hand_r9"; else empty.</summary>
    public static string FindCustomAttachNodeName(Node t)
    {
        int mark = t.Name.IndexOf(CustomNodeMark, StringComparison.Ordinal), start = mark + CustomNodeMark.Length;
        int end = mark < 0 ? -1 : t.Name.IndexOf('9', start);
        return end < 0 ? "" : t.Name[start..end];
    }

    /// <summary>The nodes of this model that hang on bones of their own, with those bones' names.</summary>
    public Dictionary<Node, string>? GetCustomAttachNodeList()
    {
        if (getEngineObject() is not { } figure)
        {
            return null;
        }
        IEnumerable<Node> nodes = getUgcResourceName().Length > 0 ? figure.Children.Append(figure) : figure.Children;
        return nodes.Where(static node => FindCustomAttachNodeName(node).Length > 0).ToDictionary(static node => node, FindCustomAttachNodeName);
    }

    [Spare]
    public string? GetCustomAttachBoneName() =>
        getEngineObject()?.Children.Select(FindCustomAttachNodeName).LastOrDefault(static name => name.Length > 0);

    /// <summary>The first direct child whose name contains the text, in any case.</summary>
    [Spare]
    public Node? GetNodeTransform(string nodeName) =>
        getEngineObject()?.Children.FirstOrDefault(child => child.Name.ContainsNoCase(nodeName));

    private static MdlBase? Shown(AttachMdl part) => part.m_obj is { } model && model.isVisible() && model.isModelCreated() ? model : null;

    private static AttachMdl? InSlot(List<AttachMdl> records, int attachId)
    {
        foreach (AttachMdl record in records)
        {
            if (record.m_attachId == attachId)
            {
                return record;
            }
        }
        return null;
    }

    /// <summary>Makes room for a record.</summary>
    private static void RemoveSlot(List<AttachMdl> records, AttachMdl successor)
    {
        if (InSlot(records, successor.m_attachId) is not { } old)
        {
            return;
        }
        records.Remove(old);
        if (old.m_loadedAfterAttachDestroy && old.m_obj != successor.m_obj)
        {
            old.destroy();
        }
    }

    private void DestroyAttachments()
    {
        m_arrayAttach = [];
        foreach (AttachMdl record in m_attach.Concat(m_loadedAfterAttach).Where(static record => record.m_loadedAfterAttachDestroy))
        {
            record.destroy();
        }
        m_attach.Clear();
        m_loadedAfterAttach.Clear();
    }
}
