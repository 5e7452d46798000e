namespace yxMobile;

/// <summary>Sends the requests about the block list and receives the answers. One request is out at a time.</summary>
public interface IBlockListRecvMessageObserver
{
    /// <returns>False when it could not be sent: no answer will come.</returns>
    bool startBlockListUpdateRequest();

    /// <inheritdoc cref="startBlockListUpdateRequest"/>
    bool startBlockListRegisterRequest(string platformAccountId, string platformViewId);

    /// <inheritdoc cref="startBlockListUpdateRequest"/>
    bool startBlockListUnregisterRequest(string platformAccountId, string platformViewId);

    void recvBlockListResult(int result);

    void recvBlockListCommandResult(SendMessage.BlockListCommandId commandId, int result);
}
