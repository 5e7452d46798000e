namespace cutscene;

/// <summary>On a node of a cut-scene: who takes its place. The node's name tells what kind of actor that is.</summary>
public sealed class CSModelInfo : Behaviour
{
    /// <summary>For whoever makes the cut-scene; the player has no use for it.</summary>
    public int m_sex;

    public int m_model, m_face, m_hair;

    /// <summary>Of the hair.</summary>
    public int m_color;

    /// <summary>A model made by players; empty for none.</summary>
    public string m_ugcResourceName = "";

    public List<CSModelAttachInfo> m_attachItems = [];

    [Spare]
    public static void addComponent(Node? obj)
    {
        if (obj.Live())
        {
            obj.GetOrAdd<CSModelInfo>();
        }
    }

    [Spare]
    public static CSModelInfo? getComponent(Node? obj) => obj.Live() ? obj.Get<CSModelInfo>() : null;

    [Spare]
    public static void setSex(Node? obj, int sex) => getComponent(obj)?.m_sex = sex;

    [Spare]
    public static int getSex(Node? obj) => getComponent(obj)?.m_sex ?? 0;

    [Spare]
    public static void setModel(Node? obj, int id, string ugcResourceName)
    {
        if (getComponent(obj) is { } info)
        {
            (info.m_model, info.m_ugcResourceName) = (id, ugcResourceName);
        }
    }

    /// <returns>-1 without a description.</returns>
    [Spare]
    public static int getModel(Node? obj) => getComponent(obj)?.m_model ?? -1;

    /// <summary>Replaces what is in the slot.</summary>
    [Spare]
    public static void attachItem(Node? obj, int attachId, int model, int texture)
    {
        if (getComponent(obj) is not { } info)
        {
            return;
        }
        CSModelAttachInfo? item = info.m_attachItems.Find(i => i.m_attachId == attachId);
        if (item is null)
        {
            info.m_attachItems.Add(item = new() { m_attachId = attachId });
        }
        (item.m_model, item.m_texture) = (model, texture);
    }
}
