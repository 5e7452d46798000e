namespace yxMobile;

/// <summary>Takes the messages of the world while the player is in it. Main thread.</summary>
public sealed partial class RecvMessageMainGame : PROTOCOL_ID, IRecvMessageObserver
{
    public bool initialize(IRMQ rmq) => NotBuilt.Yet<bool>();

    public bool cleanup() => NotBuilt.Yet<bool>();

    public void registerRecvMessage(RecvMessage rm) => NotBuilt.Yet();

    public bool cleanup_RegisterAfterObserver() => NotBuilt.Yet<bool>();

    public void recvMessage(int protocolType, BinaryAdapter binAdp) => NotBuilt.Yet();
}
