namespace yxMobile;

/// <summary>A notice that waits for its turn.</summary>
/// <param name="m_extraEffect">0 none, 1 the jewel effect, 2 the second presentation.</param>
public sealed record ItemDropGetData(string m_message, ItemDataSet.RareNameId m_rareNameId, int m_extraEffect);
