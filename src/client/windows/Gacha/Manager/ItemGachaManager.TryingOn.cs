using static yxMobile.ItemGachaDataSet;

namespace yxMobile;

/// <summary>Prizes that the player tries on. Both of the player's own characters wear the same.</summary>
public sealed partial class ItemGachaManager
{
    /// <param name="equip">False takes it off.</param>
    /// <returns>The prize that had to make room; 0 for none.</returns>
    public int changeViewModelMineEquip(int payItemId, bool equip, GachaType gachaType)
    {
        if (m_equipModelMine is null || getItemGachaDataSet(gachaType) is not { } gacha)
        {
            return 0;
        }
        PrizeData? prize = gacha.findPrizeDataFromPayItemId(payItemId);
        ItemDataSet? item = prize is null ? gacha.findPrizeDataFromTransformPayItemId(payItemId)?.m_item : prize.m_item;
        if (item?.isCategoryEquip() != true)
        {
            return 0;
        }
        int displaced = 0;
        foreach (EquipCharacter character in m_equipModelMine)
        {
            if (!equip)
            {
                character.removeEquip(item, build: true);
            }
            else if (character.setEquip(item, build: true) is { } before)
            {
                displaced = PrizeOf(before, gacha);
            }
            character.renewViewModel(force: false);
        }
        return displaced;
    }

    /// <returns>In the order in which they were put on; null for nothing.</returns>
    public int[]? getViewModelMineEquipPayItemIdList(MineModelType type, GachaType gachaType) =>
        getItemGachaDataSet(gachaType) is { } gacha && m_equipModelMine?.ElementAtOrDefault((int)type)?.getAddEquipItemList() is { } tried
            ? Array.ConvertAll(tried, item => PrizeOf(item, gacha))
            : null;

    /// <summary>The player's own characters wear their own things again.</summary>
    /// <returns>False when there are none.</returns>
    public bool releaseAllEquipViewModelMine()
    {
        for (int i = 0; i < m_equipModelMine?.Length; i++)
        {
            m_equipModelMine[i].setBaseEquip(m_equipModelMine[i].getSexType(), m_viewModelMine![i],
                Game.makeDispEquipInfoItemList(Game.m_itemList, checkDisableAttachId: false), null);
            m_equipModelMine[i].renewViewModel(force: false);
        }
        return m_equipModelMine is not null;
    }

    /// <summary>What a prize turns into counts as the prize.</summary>
    private static int PrizeOf(ItemDataSet item, ItemGachaDataSet gacha) =>
        item.nPayItemId != 0 && gacha.findPrizeDataFromTransformPayItemId(item.nPayItemId) is { } prize ? prize.m_payItemId : item.nPayItemId;
}
