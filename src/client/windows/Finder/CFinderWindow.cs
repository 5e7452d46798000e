namespace yxMobile;

/// <summary>Finds a party for a challenge.</summary>
public sealed partial class CFinderWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_FINDER_WINDOW, "FinderWindow")
{
    /// <summary>Opens again what this window was opened from.</summary>
    public Action? onReturnDelegate;

    public void cleanup() => NotBuilt.Yet();

    /// <summary>Opens when the server has answered.</summary>
    public void requestFinder(int mode) => NotBuilt.Yet();

    public void recvContentsFromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void recvMatchingCancelFromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void recvMatchingResultfromByte(byte[] bytes, int length) => NotBuilt.Yet();
}
