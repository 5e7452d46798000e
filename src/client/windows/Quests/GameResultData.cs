/*
 * Holds the figures of one challenge result in plain public fields, which cleanup sets back to
 * their defaults before the next one.
 */
namespace yxMobile;

/// <summary>How the last challenge ended.</summary>
public sealed partial class GameResultData
{
    public MiniKorbPair m_miniKorb;
    public long m_gainMiniKorb;
    public int m_todayProofNum, m_totalProofNum, m_ticketType, m_gainItem, m_killEnemy;

    public void cleanup()
    {
        (m_miniKorb, m_gainMiniKorb) = (default, 0);
        m_todayProofNum = m_totalProofNum = m_ticketType = m_gainItem = m_killEnemy = 0;
    }
}
