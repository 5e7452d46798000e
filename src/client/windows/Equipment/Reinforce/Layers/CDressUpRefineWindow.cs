namespace yxMobile;

/// <summary>Gives garments other extra values. Its number in the log and that of <see cref="CDressUpReinforceWindow"/> are meant to be swapped.</summary>
public sealed class CDressUpRefineWindow() : RefineLayer(GameDataSet.CTRLMODE_DRESSUP_REINFORCE_WINDOW, "CDressUpRefineWindow")
{
    public void recvRefineSettingNotify(BinaryAdapter body) => TakeCosts(body);

    public void recvRefineExpTableNotify(BinaryAdapter body) => TakeExpTable(body);

    public override int getReinforceSettingExp(ItemDataSet? baseItem, ItemDataSet material)
    {
        CDressUpReinforceWindow rules = Game.m_dressUpReinforceWindow;
        if (baseItem is null || material.nItemSrcId != baseItem.nItemSrcId || rules.getReinforceSettingDataSet(material) is null)
        {
            return rules.getReinforceSettingExp(baseItem, material);
        }

        return SameItemExp;
    }

    protected override RefineWindowControl? Open(int param) => Open(ReinforceWindowControl.Mode.REFINE_DRESS_UP);
}
