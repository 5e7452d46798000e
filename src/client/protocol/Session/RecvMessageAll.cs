namespace yxMobile;

/// <summary>Takes the messages that matter in every mode: login, logout, characters, zones, notices. Main thread.</summary>
public sealed partial class RecvMessageAll : PROTOCOL_ID, IRecvMessageObserver
{
    public bool initialize(IRMQ rmq) => NotBuilt.Yet<bool>();

    public bool cleanup() => NotBuilt.Yet<bool>();

    public void registerRecvMessage(RecvMessage rm) => NotBuilt.Yet();

    public void recvMessage(int protocolType, BinaryAdapter binAdp) => NotBuilt.Yet();

    public byte[]? getOnMapYourCharacterNotifyData() => NotBuilt.Yet<byte[]?>();

    public void clearOnMapYourCharacterNotifyData() => NotBuilt.Yet();

    public void doOnMapYourCharacterNotify(BinaryAdapter binAdp, string from) => NotBuilt.Yet();
}
