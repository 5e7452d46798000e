namespace yxMobile;

/// <summary>The icon of an item, with its rarity and the marks for worn and new.</summary>
public sealed partial class EquipThumbnail
{
    private readonly ItemSlot _slot;

    public EquipThumbnail(Flow flow, int size) => _slot = flow.Slot("Thumbnail", size);

    public void setIcon(ItemDataSet? item, bool isDressUp, bool thumbnailDownload)
    {
        if (item is null)
        {
            _slot.Show("");
            return;
        }

        if (thumbnailDownload || item.isDressUpFlag() || item.nReinforceLv > 0 || item.nSpecialSkillId != 0)
        {
            NotBuilt.Yet(); // pictures from the server, the level of reinforcement and the mark of a special skill
        }

        GameDataSet game = Services.Get<GameDataSet>(INSTANCEID.GAMEDATASET);
        Rarity rarity = item.rareNameId switch
        {
            ItemDataSet.RareNameId.Rare => Rarity.R,
            ItemDataSet.RareNameId.SuperRare => Rarity.SR,
            ItemDataSet.RareNameId.LegendRare => Rarity.E,
            _ => Rarity.N,
        };
        _slot.Show(GuiImage.getItemIconSpriteName(DrawItemUtility.getItemIconNo(game, item, !isDressUp, isThumbnail: false)), rarity);
        _slot.Worn.Active = item.lItemId != 0 && item.isEquipedClass(game.m_myStatus.GetClassBit());
        _slot.New.Active = item.bNewBadgeFlag;
    }
}
