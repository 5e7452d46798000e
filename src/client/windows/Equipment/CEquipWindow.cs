namespace yxMobile;

/// <summary>What the character wears.</summary>
public sealed partial class CEquipWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_EQUIP_WINDOW, "EquipWindow")
{
    public void recvItemCommandResult(int command, int result) => NotBuilt.Yet();

    /// <summary>The item box has changed.</summary>
    public void syncItemListNotify() => NotBuilt.Yet();

    public void recvReinforceSkillInfo() => NotBuilt.Yet();
}
