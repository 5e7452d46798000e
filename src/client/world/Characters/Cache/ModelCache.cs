namespace orv3DEngine;

/// <summary>Keeps models that have left the scene, so that one that comes back soon need not be built again.</summary>
/// <remarks>A model that is added fades out where it stood and is then parked. The cache owns it until it is taken out.</remarks>
/// <param name="lifeLimit">How many calls of <see cref="use"/> a model stays.</param>
/// <param name="useDelayDelete">Evicted models wait on a list and are destroyed a few at a time.</param>
public sealed partial class ModelCache(int max, int lifeLimit, bool useDelayDelete, bool isPoorMemory)
{
    /// <summary>Milliseconds.</summary>
    public const int CHARA_DELETE_DELAY_TIME = 30000;
    public const int CHARA_DELETE_PER_TIME = 300;

    private const int DeleteBudgetMilliseconds = 9;

    public readonly int m_lifeLimit = lifeLimit;
    public readonly bool m_useDelayDelete = useDelayDelete;
    public readonly int m_charaDeleteDelayTime = isPoorMemory ? 0 : CHARA_DELETE_DELAY_TIME;

    /// <summary>Oldest first.</summary>
    public readonly List<DataElm> m_delayDeleteList = [];
    public DataElm[] m_cache = NewSlots(max);

    /// <summary>Slots from here on are empty; those before may be.</summary>
    private int m_cacheNum;
    public int m_hitCount;
    public int m_nohitCount;

    /// <summary>0 before the first pass over the deletion list.</summary>
    public long m_lastCharaDeleteTime;

    private Span<DataElm> InUse => m_cache.AsSpan(0, getCacheNum());

    [Spare]
    public void allocate(int max)
    {
        destroy();
        m_cache = NewSlots(max);
    }

    [Spare]
    public void resize(int max)
    {
        foreach (DataElm slot in m_cache.Skip(max))
        {
            Evict(slot);
        }
        m_cache = [.. m_cache.Take(max), .. NewSlots(max - m_cache.Length)];
        m_cacheNum = Math.Min(getCacheNum(), m_cache.Length);
    }

    /// <returns>False when the model got no slot; it is destroyed then, now or later.</returns>
    public bool add(ORVPlayerCharacter? sprite, string? keyString)
    {
        if (sprite is null || sprite.m_modelNo == 0)
        {
            sprite?.destroy(fromCreate: false);
            return false;
        }
        if (SlotFor(sprite.m_modelNo, keyString) is not { } slot)
        {
            Evict(new() { m_sprite = sprite, m_keyString = keyString });
            return false;
        }
        Evict(slot);
        slot.attach(sprite, keyString);
        return true;
    }

    /// <summary>Takes a model out: inactive, hidden and parked.</summary>
    /// <param name="keyString">Null for any model of that number.</param>
    public ORVPlayerCharacter? get(int modelNo, string? keyString)
    {
        if (Find(modelNo, keyString) is not { } entry)
        {
            m_nohitCount++;
            return null;
        }
        m_hitCount++;
        m_delayDeleteList.Remove(entry);
        return entry.detach();
    }

    [Spare]
    public bool isExists(int modelNo, string? keyString) => Find(modelNo, keyString) is not null;

    public void use() => shrink(m_lifeLimit);

    /// <summary>Evicts what has stayed longer than the limit, closes the gaps, and ages the rest.</summary>
    public void shrink(int lifeLimit)
    {
        foreach (DataElm slot in InUse)
        {
            if (slot.m_nouseCount > lifeLimit)
            {
                Evict(slot);
            }
        }
        for (int i = 0; i < getCacheNum(); i++)
        {
            while (m_cache[i].empty() && getCacheNum() > i)
            {
                m_cache[i].swap(m_cache[--m_cacheNum]);
            }
            m_cache[i].m_nouseCount++;
        }
    }

    /// <summary>Parks the models that have faded out.</summary>
    public void update()
    {
        foreach (DataElm slot in InUse)
        {
            slot.update();
        }
    }

    /// <returns>How many are still fading out.</returns>
    public int draw(bool isShow)
    {
        int drawn = 0;
        foreach (DataElm slot in InUse)
        {
            drawn += slot.draw(isShow) ? 1 : 0;
        }
        return drawn;
    }

    /// <summary>Destroys models that have waited long enough. The longer the list, the more often.</summary>
    /// <returns>Whether any was destroyed.</returns>
    public bool delayDeleteListProceed()
    {
        long start = JavaSystem.currentTimeMillisStatic();
        if (m_lastCharaDeleteTime == 0)
        {
            m_lastCharaDeleteTime = start;
            return false;
        }
        int pause = getDelayDeleteListSize() switch
        {
            > 32 => 0,
            > 20 => CHARA_DELETE_PER_TIME / 4,
            > 10 => CHARA_DELETE_PER_TIME / 2,
            _ => CHARA_DELETE_PER_TIME,
        };
        if (start - m_lastCharaDeleteTime < pause)
        {
            return false;
        }
        bool deleted = false;
        long now = start;
        while (m_delayDeleteList is [var oldest, ..] && now - oldest.m_deleteTime >= m_charaDeleteDelayTime && now - start <= DeleteBudgetMilliseconds)
        {
            oldest.destroy();
            m_delayDeleteList.RemoveAt(0);
            m_lastCharaDeleteTime = now;
            now = JavaSystem.currentTimeMillisStatic();
            deleted = true;
        }
        return deleted;
    }

    public void deleteDelayListAll()
    {
        m_delayDeleteList.ForEach(static entry => entry.destroy());
        m_delayDeleteList.Clear();
        m_lastCharaDeleteTime = 0;
    }

    public void destroy()
    {
        Array.ForEach(m_cache, static slot => slot.destroy());
        deleteDelayListAll();
        m_cacheNum = 0;
    }

    public int getCacheNum() => m_cacheNum;

    public int getDelayDeleteListSize() => m_delayDeleteList.Count;

    private static DataElm[] NewSlots(int count) => [.. Enumerable.Range(0, Math.Max(count, 0)).Select(static _ => new DataElm())];

    private void addDelayDeleteList(DataElm entry)
    {
        entry.m_deleteTime = JavaSystem.currentTimeMillisStatic();
        m_delayDeleteList.Add(entry);
    }

    private void Evict(DataElm slot)
    {
        if (m_useDelayDelete && !slot.empty())
        {
            addDelayDeleteList(new(slot));
            slot.detach();
        }
        slot.destroy();
    }

    /// <summary>A new slot, else a gap or a twin's, else the one that has stayed longest; never one that was just filled.</summary>
    private DataElm? SlotFor(int modelNo, string? keyString)
    {
        if (getCacheNum() < m_cache.Length)
        {
            return m_cache[m_cacheNum++];
        }
        DataElm? oldest = null;
        foreach (DataElm slot in m_cache)
        {
            if (slot.empty() || slot.Matches(modelNo, keyString))
            {
                return slot;
            }
            if (slot.m_nouseCount > (oldest?.m_nouseCount ?? 0))
            {
                oldest = slot;
            }
        }
        return oldest;
    }

    private DataElm? Find(int modelNo, string? keyString)
    {
        foreach (DataElm slot in InUse)
        {
            if (slot.Matches(modelNo, keyString))
            {
                return slot;
            }
        }
        foreach (DataElm entry in m_delayDeleteList)
        {
            if (entry.Matches(modelNo, keyString))
            {
                return entry;
            }
        }
        return null;
    }
}
