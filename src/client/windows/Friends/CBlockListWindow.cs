namespace yxMobile;

/// <summary>Players whose words the player does not want to see.</summary>
public sealed partial class CBlockListWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_BLOCK_LIST_WINDOW, "CBlockListWindow")
{
    public void recvBlockListCommandResult(int command, int result) => NotBuilt.Yet();

    public void recvBlockListNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void recvBlockListResult(int result) => NotBuilt.Yet();

    /// <summary>Times its request. Another window calls it while a block dialog lies over that one.</summary>
    public void proceedNet(float frameTime) => NotBuilt.Yet();
}
