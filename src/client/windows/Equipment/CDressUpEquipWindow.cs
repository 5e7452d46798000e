namespace yxMobile;

/// <summary>How the character looks.</summary>
public sealed partial class CDressUpEquipWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_DRESSUP_EQUIP_WINDOW, "DressUpEquipWindow");
