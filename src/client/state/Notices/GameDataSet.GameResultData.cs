/*
 * Holds one result in a single object that recvGameResultData clears and refills in place, so a
 * reference from GetGameResultData shows the next result too.
 */
namespace yxMobile;

public sealed partial class GameDataSet
{
    /// <summary>What the last timed content brought.</summary>
    public sealed class GameResultData
    {
        public enum TicketType
        {
            None, Bronze, Sliver, Gold
        }

        public MiniKorbPair m_miniKorb;
        public long m_gainMiniKorb;
        public int m_todayProofNum, m_totalProofNum, m_gainItem, m_killEnemy;
        public TicketType m_ticketType;

        /// <summary>
        /// Must run before each refill, because a short message leaves m_gainItem and m_killEnemy
        /// unwritten.
        /// </summary>
        public void Cleanup()
        {
            m_miniKorb = default;
            m_gainMiniKorb = 0;
            m_ticketType = TicketType.None;
            m_todayProofNum = m_totalProofNum = m_gainItem = m_killEnemy = 0;
        }
    }
}
