namespace yxMobile;

/// <summary>Takes received messages and hands them to those who asked for them.</summary>
public sealed partial class RecvMessage : IPacketAnswerObserver
{
    public void initialize(IRMQ rmq) => NotBuilt.Yet();

    /// <summary>The largest message, in bytes.</summary>
    public void setTempRecvDataSize(int size) => NotBuilt.Yet();

    /// <summary>Every frame, within its time budget.</summary>
    public void proceed() => NotBuilt.Yet();

    public void onError(int packetId, long requestId) => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    /// <summary>Its own messages.</summary>
    public void registerRecvMessage() => NotBuilt.Yet();

    /// <summary>After all others have registered theirs.</summary>
    public void cleanup_RegisterAfterObserver() => NotBuilt.Yet();
}
