/*
 * Ties the dress-up window to its control mode and layer name through the ExclusiveLayer
 * constructor, with entry points for command results and item box changes.
 */
namespace yxMobile;

/// <summary>How the character looks.</summary>
public sealed partial class CDressUpEquipWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_DRESSUP_EQUIP_WINDOW, "DressUpEquipWindow")
{
    public void recvItemCommandResult(int command, int result) => NotBuilt.Yet();

    public void recvDressUpLinkCommandResult(int result) => NotBuilt.Yet();

    /// <summary>The item box has changed.</summary>
    public void syncItemListNotify() => NotBuilt.Yet();

    public void recvReinforceSkillInfo() => NotBuilt.Yet();
}
