namespace yxMobile;

public sealed partial class RecvMessage
{
    /// <summary>Messages that wait for another mode.</summary>
    public void clearRecvQueueData() => NotBuilt.Yet();

    /// <summary>The answer to the request to enter the map.</summary>
    public byte[]? getOnMapYourCharacterNotifyData() => NotBuilt.Yet<byte[]?>();

    public void clearOnMapYourCharacterNotifyData() => NotBuilt.Yet();

    /// <summary>Takes the answer; the world begins.</summary>
    public void doOnMapYourCharacterNotify(BinaryAdapter binAdp, string from) => NotBuilt.Yet();
}
