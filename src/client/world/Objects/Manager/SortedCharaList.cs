namespace yxMobile;

/// <summary>Characters by their distance from a place, the nearest first.</summary>
public sealed class SortedCharaList
{
    /// <summary>The key is the squared distance, the payload a <see cref="DrawObjectManagerObject"/>. Good until the next sorting.</summary>
    public readonly List<Util.QSData> m_list = new(256);
    public readonly Vector3D m_pos = new();
    public bool m_sorted;

    /// <summary>The sort records, used again in each frame.</summary>
    private readonly InstancePool<Util.QSData> m_qsdata = new();

    public DrawObjectManagerObject this[int index] => (DrawObjectManagerObject)m_list[index].m_param!;

    public void clear()
    {
        m_list.Clear();
        m_qsdata.recycle();
        m_sorted = false;
    }

    public void remove(int groupId, int characterId)
    {
        for (int i = 0; i < m_list.Count; i++)
        {
            if (this[i].Is(groupId, characterId))
            {
                m_list.RemoveAt(i);
                return;
            }
        }
    }

    /// <summary>Takes the characters and sorts them by their distance from <see cref="m_pos"/>.</summary>
    public void Fill(List<DrawObjectManagerObject> characters)
    {
        clear();
        foreach (DrawObjectManagerObject character in characters)
        {
            Util.QSData record = m_qsdata.get() ?? m_qsdata.add(new());
            record.m_sort = (int)character.calcDist2(m_pos, 0); // saturates: what is absurdly far comes last
            record.m_param = character;
            m_list.Add(record);
        }
        Util.quickSort(m_list, sortAsc: true);
        m_sorted = true;
    }
}
