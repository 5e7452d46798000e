namespace yxMobile;

/// <summary>How the character looks: its sets of clothes.</summary>
public sealed class CDressUpEquipWindow()
    : EquipLayer<EquipDressupWindowControl>(GameDataSet.CTRLMODE_DRESSUP_EQUIP_WINDOW, "DressUpEquipWindow", EquipDressupWindowControl.Path)
{
    public void recvDressUpLinkCommandResult(int result) => View?.recvDressUpLinkCommandResult(result);
}
