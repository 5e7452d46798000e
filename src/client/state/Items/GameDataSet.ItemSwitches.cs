/*
 * Keeps one independent switch for each kind of draw and one for the detail on icons, behind plain
 * getters and setters. Setting one leaves the others alone, and isEnableItemGacha derives its
 * answer from the four draws at each call, so it needs no update of its own.
 */
namespace yxMobile;

/// <summary>Which draws of items the server has switched on, and how much icons show.</summary>
public sealed partial class GameDataSet
{
    /// <summary>A developer sees a button that deletes an item.</summary>
    public bool m_gmItemDeleteButton { get; set; }

    public bool isEnableItemGachaDressUp() => m_enableItemGachaDressUp;

    public void setEnableItemGachaDressUp(bool enable) => m_enableItemGachaDressUp = enable;

    public bool isEnableItemGachaSpecial() => m_enableItemGachaSpecial;

    public void setEnableItemGachaSpecial(bool enable) => m_enableItemGachaSpecial = enable;

    public bool isEnableItemGachaLottery() => m_enableItemGachaLottery;

    public void setEnableItemGachaLottery(bool enable) => m_enableItemGachaLottery = enable;

    public bool isEnableItemGachaRareLottery() => m_enableItemGachaRareLottery;

    public void setEnableItemGachaRareLottery(bool enable) => m_enableItemGachaRareLottery = enable;

    public bool isEnableItemIconDetail() => m_enableItemIconDetail;

    public void setEnableItemIconDetail(bool enable) => m_enableItemIconDetail = enable;

    /// <summary>
    /// One draw is enough: with only the lottery on this is true. The icon detail has no part in
    /// it.
    /// </summary>
    [Spare]
    public bool isEnableItemGacha() => m_enableItemGachaDressUp || m_enableItemGachaSpecial || m_enableItemGachaLottery || m_enableItemGachaRareLottery;
}
