/*
 * Gives the bag its place as an exclusive layer under its own control mode, with entry points for
 * command results.
 */
namespace yxMobile;

/// <summary>The bag.</summary>
public sealed partial class CItemSimpleWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_ITEM_SIMPLE_WINDOW, "ItemSimpleWindow")
{
    public void cleanup() => NotBuilt.Yet();

    public void recvBulkItemCommandResult(int result) => NotBuilt.Yet();

    public void recvItemCommandResult(int command, int result) => NotBuilt.Yet();
}
