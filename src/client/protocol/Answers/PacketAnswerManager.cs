namespace yxMobile;

/// <summary>Sends a request again until its answer comes.</summary>
public sealed partial class PacketAnswerManager
{
    public void initialize(IRMQ rmq) => NotBuilt.Yet();

    public void proceed() => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void addObserver(IPacketAnswerObserver obs) => NotBuilt.Yet();
}
