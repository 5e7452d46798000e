namespace cutscene;

/// <summary>Which messages of the cut-scene have begun and which have been read. Numbers of messages rise.</summary>
public static class CSEventMessageFlag
{
    public const int Passed = 0, Unread = 1, Read = 2;

    private static int m_lastMessageId, m_currentMessageId;

    public static void Clear() => m_lastMessageId = m_currentMessageId = 0;

    /// <returns>False when a later one has begun already.</returns>
    public static bool Begin(int id) => Raise(ref m_currentMessageId, id);

    /// <summary>The player has read it.</summary>
    /// <returns>False when a later one was read already.</returns>
    public static bool End(int id) => Raise(ref m_lastMessageId, id);

    /// <returns><see cref="Passed"/> when a later one has begun, else whether it was read.</returns>
    public static int Check(int id) => id < m_currentMessageId ? Passed : m_lastMessageId < id ? Unread : Read;

    private static bool Raise(ref int highest, int id)
    {
        bool rises = id >= highest;
        highest = rises ? id : highest;
        return rises;
    }
}
