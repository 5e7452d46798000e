namespace yxMobile;

/// <summary>What a slot needs to show a prize.</summary>
/// <param name="Source">The item; 0 while the server has told none.</param>
/// <param name="SexBit">On whose body a picture shows it.</param>
/// <param name="SexLimitBit">Who can wear it.</param>
public readonly record struct GachaItemLook(int Source, int SexBit, int SexLimitBit, int IconNo, bool IsEquipment, ItemDataSet.RareNameId Rarity)
{
    public void ShowOn(DownloadItemIcon icon)
    {
        icon.SetItemSrcId(Source, SexBit, SexLimitBit, IconNo, ugcResourceName: "");
        EquipThumbnail.ShowRarity(icon.Slot, Rarity);
    }
}
