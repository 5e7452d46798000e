namespace yxMobile;

/// <summary>One kind of repair kit, and how many of it a repair takes.</summary>
/// <param name="m_isRepairDUItemKit">It repairs garments.</param>
public sealed record RepairKitDataSet(int m_itemSrcId, string m_name, bool m_isRepairDUItemKit, RepairKitRate[] m_repairKitRateList);
