/*
 * Keeps the character's currencies and the counts of waiting kits as plain values. The pairs are
 * replaced whole by their setters, with no check or arithmetic, and the amount getters read the
 * total straight from the stored pair, so they follow the latest one set.
 */
namespace yxMobile;

/// <summary>Currencies, and the kits that wait in the delivery box.</summary>
public sealed partial class PlayerDataSet
{
    /// <summary>The money that the character carries.</summary>
    public MiniKorbPair m_miniKorb;

    /// <summary>The account's balances.</summary>
    private MiniKorbPair m_miniKorbPoint;
    public MiniKxPair m_miniKxPoint;
    public int m_gachaPoint;
    public int m_numDeliDUCompKit, m_numDeliDUSepKit;
    private int m_numDeliDURepairKit;

    public MiniKorbPair miniKorb => m_miniKorb;

    public void SetMiniKorb(MiniKorbPair pair) => m_miniKorb = pair;

    public MiniKorbPair miniKorbPoint => m_miniKorbPoint;

    public void SetMiniKorbPoint(MiniKorbPair pair) => m_miniKorbPoint = pair;

    public MiniKxPair miniKxPoint => m_miniKxPoint;

    public void SetMiniKxPoint(MiniKxPair pair) => m_miniKxPoint = pair;

    public long GetMoney() => m_miniKorb.total;

    /// <summary>
    /// Comes from the Kx pair; m_miniKorbPoint is a separate balance that does not enter into it.
    /// </summary>
    public long GetAccountPoint() => m_miniKxPoint.total;

    public int GetGachaPoint() => m_gachaPoint;

    public void SetGachaPoint(int points) => m_gachaPoint = points;

    public int getNumDeliDUCompKit() => m_numDeliDUCompKit;

    public int getNumDeliDUSepKit() => m_numDeliDUSepKit;
}
