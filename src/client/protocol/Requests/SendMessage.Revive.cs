namespace yxMobile;

/// <summary>The fallen character gets up.</summary>
public sealed partial class SendMessage
{
    [Spare]
    public void clientPayReviveDataRequest() => Begin(CL_PAY_REVIVE_DATA_REQUEST).Send();

    public bool clientBuyReviveCommandNotify() => Begin(CL_BUY_REVIVE_COMMAND_NOTIFY).Send();

    /// <param name="reqNo">Of the server's offer.</param>
    public void clientReviveNotifyAnswer(int reqNo) => Begin(CL_REVIVE_NOTIFY_ANSWER).Int32(reqNo).Send();
}
