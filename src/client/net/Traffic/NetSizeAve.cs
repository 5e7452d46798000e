using System.Globalization;

namespace util;

/// <summary>
/// How many bytes arrive in a unit of time: the average of the last ten units. A unit ends with the first bytes after its time, so silence
/// does not count. Main thread.
/// </summary>
public sealed class NetSizeAve(int unitTimeSec)
{
    private const int m_aveCount = 10;

    /// <summary>Milliseconds.</summary>
    private readonly int m_unitTime = unitTimeSec * 1000;
    private readonly Queue<int> m_sizeQueue = new(m_aveCount);
    private int m_currentSize;
    private long m_starTime;

    /// <summary>0 until the first unit has ended.</summary>
    public int aveSize { get; private set; }

    public string aveSizeString => string.Create(CultureInfo.InvariantCulture, $"{aveSize:#,0} B");

    /// <summary>The unit of time, such as "10s".</summary>
    public string aveTimeString => m_unitTime switch
    {
        >= 7200000 => $"{m_unitTime / 3600000}h",
        >= 3600000 => "h",
        < 60000 => $"{m_unitTime / 1000}s",
        < 120000 => "m",
        _ => $"{m_unitTime / 60000}m",
    };

    [Spare]
    public void clear()
    {
        m_sizeQueue.Clear();
        (m_currentSize, aveSize, m_starTime) = (0, 0, 0);
    }

    public void addBytes(int bytes)
    {
        if (m_unitTime == 0)
        {
            return;
        }
        long now = JavaSystem.currentTimeMillisStatic();
        if (m_starTime == 0)
        {
            m_starTime = now;
        }
        else if (now - m_starTime >= m_unitTime)
        {
            EndUnit(now);
        }
        m_currentSize += bytes;
    }

    private void EndUnit(long now)
    {
        if (m_sizeQueue.Count == m_aveCount)
        {
            m_sizeQueue.Dequeue();
        }
        m_sizeQueue.Enqueue(m_currentSize);
        (m_currentSize, m_starTime) = (0, now);
        long sum = 0;
        foreach (int size in m_sizeQueue)
        {
            sum += size;
        }
        aveSize = (int)(sum / m_sizeQueue.Count);
    }
}
