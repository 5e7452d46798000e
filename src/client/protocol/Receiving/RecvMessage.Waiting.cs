/*
 * Keeps copies of messages that arrived while the game was in another mode than their group wants,
 * and hands them out in order of arrival once the mode fits. Deliver adds them through Keep. The
 * queue is gone through before new messages are read in proceed, and again when a delivered
 * message changed the mode, so that older messages come first.
 */
namespace yxMobile;

/// <summary>Messages that wait for another game mode.</summary>
public sealed partial class RecvMessage
{
    private readonly List<RecvQueueData> m_recvQueueData = [];

    /// <summary>Hands out those whose mode has come.</summary>
    public void procRecvQueue()
    {
        bool any = false;
        for (int i = 0; i < m_recvQueueData.Count; i++) // those who take one may change the mode, and what waits
        {
            RecvQueueData waiting = m_recvQueueData[i];
            if (!waiting.m_used && m_recvProcMap.TryGetValue(waiting.m_prtId, out RecvProcElmGroup? group) && group.checkFilterMode(Mode))
            {
                // Marked before delivery, so that a listener that starts this method again does
                // not get the same message twice.
                waiting.m_used = any = true;
                m_binAdp.attach(waiting.m_data, 0, waiting.m_data.Length);
                group.recvMessage(waiting.m_prtId, m_binAdp);
                m_binAdp.detach();
            }
        }
        if (any)
        {
            m_recvQueueData.RemoveAll(static waiting => waiting.m_used);
        }
    }

    public void clearRecvQueueData() => m_recvQueueData.Clear();

    /// <summary>
    /// Copied, because the shared array is filled again by the next message. Nothing has been read
    /// yet, so leftSize is the whole body.
    /// </summary>
    private void Keep(int id) => m_recvQueueData.Add(new(id, m_binAdp.getBuff().AsSpan(0, m_binAdp.leftSize()).ToArray()));

    private sealed class RecvQueueData(int id, byte[] body)
    {
        public readonly int m_prtId = id;
        public readonly byte[] m_data = body;
        public bool m_used;
    }
}
