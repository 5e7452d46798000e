namespace yxMobile;

public sealed partial class CMessageWindow
{
    /// <summary>The lines of one partner, guild or channel, or all lines of a tab without keys.</summary>
    public sealed class MessageChild
    {
        private readonly Dictionary<string, int> m_logIdMap = [];
        private int m_totalCount, m_unreadCount;

        /// <summary>The oldest first.</summary>
        public List<MessageData> m_list { get; } = [];

        /// <summary>A channel line is the same line in every zone; the log ids of other lines count by zone.</summary>
        public static string makeLogIdKey(int zoneId, int logId, int msgType, DateTime timestamp, int characterId) => msgType == MESSAGETYPE_CHANNEL
            ? $"zone:channel_mt:{msgType}_{logId}_{timestamp:s}_{characterId}"
            : $"zone:{zoneId}_mt:{msgType}_{logId}";

        public bool existsMessage(int zoneId, int logId, int msgType, DateTime timestamp, int characterId) =>
            m_logIdMap.ContainsKey(makeLogIdKey(zoneId, logId, msgType, timestamp, characterId));

        /// <param name="text">As it is shown.</param>
        /// <returns>False when a channel line came twice, or an old line had to go.</returns>
        public bool addMessage(int zoneId, string text, ChatLine line)
        {
            var data = new MessageData(m_totalCount, zoneId, text, line);
            if (line.MsgType == MESSAGETYPE_CHANNEL && data.LogIdKey is { } known && m_logIdMap.ContainsKey(known))
            {
                return false;
            }
            m_totalCount++;
            bool hadRoom = m_list.Count < ms_LOGCACHE;
            while (m_list.Count >= ms_LOGCACHE)
            {
                if (m_list[0].LogIdKey is { } old)
                {
                    m_logIdMap.Remove(old);
                }
                m_list.RemoveAt(0);
            }
            m_list.Add(data);
            if (data.LogIdKey is { } key)
            {
                m_logIdMap[key] = data.m_index;
            }
            m_unreadCount++;
            return hadRoom;
        }

        public void setRead() => m_unreadCount = 0;

        public int getUnreadCount() => m_unreadCount;

        public void clearMessage()
        {
            m_list.Clear();
            m_logIdMap.Clear();
            m_totalCount = m_unreadCount = 0;
        }
    }
}
