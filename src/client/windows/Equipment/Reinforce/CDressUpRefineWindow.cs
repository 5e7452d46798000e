/*
 * Receives the messages about refining garments as a BinaryAdapter body, which each handler leaves
 * unread as it calls NotBuilt.Yet.
 */
namespace yxMobile;

/// <summary>Turns a garment into a better one.</summary>
public sealed partial class CDressUpRefineWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_DRESSUP_REINFORCE_WINDOW, "CDressUpRefineWindow")
{
    public void recvRefineExpTableNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void recvRefineSettingNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void recvReinforceRefineResult(BinaryAdapter body) => NotBuilt.Yet();
}
