namespace zq3d;

/// <summary>
/// Hands out the same objects in each frame, in the same order, so that short-lived ones cost nothing. What was taken is good until
/// the frame ends.
/// </summary>
public class InstancePool<T> where T : class
{
    /// <summary>All that were ever made.</summary>
    public readonly List<T> m_list = [];

    /// <summary>How many are out.</summary>
    public int m_index;

    /// <returns>Null when all are out: make one and <see cref="add"/> it.</returns>
    public T? get() => m_index < m_list.Count ? m_list[m_index++] : null;

    public T add(T obj)
    {
        m_list.Add(obj);
        m_index++;
        return obj;
    }

    /// <summary>At the end of each frame.</summary>
    public void recycle() => m_index = 0;
}
