/*
 * Receives the messages about refining items that are not garments, as a BinaryAdapter body that
 * each handler leaves unread as it calls NotBuilt.Yet.
 */
namespace yxMobile;

/// <summary>Turns an item into a better one.</summary>
public sealed partial class CRefineWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_REFINE_WINDOW, "CRefineWindow")
{
    public void recvReinforceBonusTableNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void recvReinforceExpTableNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void recvReinforceRefineResult(BinaryAdapter body) => NotBuilt.Yet();

    public void recvReinforceRefineSettingNotify(BinaryAdapter body) => NotBuilt.Yet();
}
