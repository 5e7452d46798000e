namespace yxMobile;

/// <summary>Characters in the order in which they were added, and by group and id.</summary>
public sealed class SearchCharaList
{
    private const int UsualCapacity = 256;

    public readonly List<DrawObjectManagerObject> m_list = new(UsualCapacity);
    private readonly Dictionary<long, DrawObjectManagerObject> m_map = new(UsualCapacity);

    public static long makeKey(int groupId, int characterId) => ((long)groupId << 32) | unchecked((uint)characterId);

    /// <summary>Replaces another object with the same group and id.</summary>
    public void add(DrawObjectManagerObject? dobj)
    {
        if (dobj is null || m_map.GetValueOrDefault(dobj.Key) == dobj)
        {
            return;
        }
        remove(dobj.m_characterGroupId, dobj.m_characterId);
        m_map[dobj.Key] = dobj;
        m_list.Add(dobj);
    }

    /// <returns>False when it was not there.</returns>
    public bool remove(int groupId, int characterId) => m_map.Remove(makeKey(groupId, characterId), out DrawObjectManagerObject? dobj) && m_list.Remove(dobj);

    public DrawObjectManagerObject? get(int groupId, int characterId) => m_map.GetValueOrDefault(makeKey(groupId, characterId));

    public DrawObjectManagerObject? elementAt(int idx) => idx >= 0 && idx < m_list.Count ? m_list[idx] : null;

    public int size() => m_list.Count;

    public void clear()
    {
        m_list.Clear();
        m_map.Clear();
    }
}
