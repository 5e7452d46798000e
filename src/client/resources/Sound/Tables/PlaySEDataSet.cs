namespace dozUtil;

/// <summary>What a number of <see cref="PlaySE_ID"/> plays.</summary>
/// <param name="m_seIdx">The sound's older number, by which nothing asks for it today; -1 for none.</param>
/// <param name="m_chId">Channel of the sound engine.</param>
public sealed record PlaySEDataSet(string m_seName, int m_seIdx, int m_chId);
