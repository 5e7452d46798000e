namespace yxMobile;

/// <summary>How much arrives, and what takes how long.</summary>
public sealed partial class RecvMessage
{
    private readonly Dictionary<int, ProtocolCheck> m_protocolCheckMap = [];

    /// <returns>Null when none of this kind came.</returns>
    [Spare]
    public ProtocolCheck? getProtocolCheck(int commType) => m_protocolCheckMap.GetValueOrDefault(commType);

    public void protocolCountReset() => m_protocolCheckMap.Clear();

    private ProtocolCheck CountBytes(int id, int size)
    {
        if (!m_protocolCheckMap.TryGetValue(id, out ProtocolCheck? check))
        {
            m_protocolCheckMap[id] = check = new();
        }
        check.recivedByte += size;
        return check;
    }

    /// <summary>Of one kind of message. Times in milliseconds.</summary>
    public sealed class ProtocolCheck
    {
        public int recivedByte;
        public int totalKeepTime;
        public int recvCount;

        internal void Count(int time)
        {
            totalKeepTime += time;
            recvCount++;
        }
    }
}
