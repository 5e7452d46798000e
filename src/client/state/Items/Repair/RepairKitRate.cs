namespace yxMobile;

/// <summary>How many kits the repair of an item of one rank takes.</summary>
public readonly record struct RepairKitRate(int m_rank, int m_cost);
