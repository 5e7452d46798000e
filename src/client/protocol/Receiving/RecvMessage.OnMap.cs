namespace yxMobile;

public sealed partial class RecvMessage
{
    /// <returns>The answer to the request to enter the map when it came early, else null.</returns>
    public byte[]? getOnMapYourCharacterNotifyData() => m_recvMessageAll.getOnMapYourCharacterNotifyData();

    public void clearOnMapYourCharacterNotifyData() => m_recvMessageAll.clearOnMapYourCharacterNotifyData();

    /// <summary>Takes the answer; the world begins.</summary>
    public void doOnMapYourCharacterNotify(BinaryAdapter binAdp, string from) => m_recvMessageAll.doOnMapYourCharacterNotify(binAdp, from);
}
