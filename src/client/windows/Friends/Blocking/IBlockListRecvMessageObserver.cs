namespace yxMobile;

/// <summary>Sends the requests about the block list and receives the answers. One request is out at a time.</summary>
public interface IBlockListRecvMessageObserver
{
    /// <param name="dryRun">Sends nothing, and waits as if it had.</param>
    /// <returns>False when it could not be sent: no answer will come.</returns>
    bool startBlockListUpdateRequest(bool dryRun = false);

    /// <inheritdoc cref="startBlockListUpdateRequest"/>
    bool startBlockListRegisterRequest(string platformAccountId, string platformViewId, bool dryRun = false);

    /// <inheritdoc cref="startBlockListUpdateRequest"/>
    bool startBlockListUnregisterRequest(string platformAccountId, string platformViewId, bool dryRun = false);

    void recvBlockListResult(int result);

    void recvBlockListCommandResult(SendMessage.BlockListCommandId commandId, int result);
}
