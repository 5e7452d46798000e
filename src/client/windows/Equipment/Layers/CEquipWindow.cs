namespace yxMobile;

/// <summary>What the character wears, for each of its classes.</summary>
public sealed class CEquipWindow() : EquipLayer<EquipWindowControl>(GameDataSet.CTRLMODE_EQUIP_WINDOW, "EquipWindow", EquipWindowControl.Path);
