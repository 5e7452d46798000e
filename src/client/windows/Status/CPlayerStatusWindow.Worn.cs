namespace yxMobile;

/// <summary>What the own character wears, for other windows.</summary>
public sealed partial class CPlayerStatusWindow
{
    /// <returns>Null when nothing is worn there.</returns>
    public ItemDataSet? getMyEquipItem(int equipPoint)
    {
        foreach (ItemDataSet? item in Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET)?.m_itemList ?? [])
        {
            if (equipPoint != 0 && item?.getEquipPoint() == equipPoint)
            {
                return item;
            }
        }

        return null;
    }
}
