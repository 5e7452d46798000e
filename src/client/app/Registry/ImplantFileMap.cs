using System.Text;

namespace yxMobile;

/// <summary>Ids by name. Nothing is stored.</summary>
public sealed class ImplantFileMap
{
    public const int MAGIC_NUMBER = 0x45671234;
    public const int DATA_VERSION = 1;
    public const int LIMIT_NUM = 500;
    public const int SPIDX_SAVE = 1;

    private const int LongestName = 14;

    private readonly Dictionary<string, DataElm> m_map = [];
    private int m_nextSeqNo = 1;

    [Spare]
    public void init()
    {
        load();
    }

    /// <returns>False when the name is too long or the map is full.</returns>
    [Spare]
    public bool registEntryId(string name, int id)
    {
        if (Encoding.UTF8.GetByteCount(name) > LongestName || (!m_map.ContainsKey(name) && m_map.Count > LIMIT_NUM))
        {
            return false;
        }
        m_map[name] = new(id, name, m_nextSeqNo++);
        return true;
    }

    /// <returns>-1 for an unknown name.</returns>
    [Spare]
    public int getEntryId(string name) => m_map.GetValueOrDefault(name)?.m_id ?? -1;

    [Spare]
    public bool load()
    {
        m_map.Clear();
        m_nextSeqNo = 1;
        return false;
    }

    public sealed record DataElm(int m_id, string m_name, int m_seqNo);
}
