namespace yxMobile;

/// <summary>Mini-kx that was given and that was paid for. Hold it in a field: others write one half.</summary>
public struct MiniKxPair(long free, long paid)
{
    public long m_free = free, m_paid = paid;

    /// <summary>Stops at the largest number.</summary>
    public readonly long total => MoneyMath.Sum(m_free, m_paid);

    [Spare]
    public void SetTotal(long free, long paid) => (m_free, m_paid) = (free, paid);
}
