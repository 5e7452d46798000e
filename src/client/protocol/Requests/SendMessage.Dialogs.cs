namespace yxMobile;

/// <summary>Answers to what the server asked the player.</summary>
public sealed partial class SendMessage
{
    /// <param name="keyId">The button: 0 or 1; -1 for none.</param>
    public void clientPlayerOnlyMessageResponse(int msgId, int keyId) => Begin(CL_PLAYERONLY_MESSAGE_RESPONSE).Int32(msgId).Int32(keyId).Send();
}
