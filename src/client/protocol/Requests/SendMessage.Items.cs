namespace yxMobile;

/// <summary>The player's items.</summary>
public sealed partial class SendMessage
{
    public bool clientItemCommandNotify(int itemCommand, long itemId, int param1, int param2, int reqNo) => NotBuilt.Yet<bool>();

    /// <summary>Asks whether something new has arrived.</summary>
    public void clientDeliveryItemNewInfoRequest() => Begin(CL_DELIVERY_ITEM_NEWINFO_REQUEST).Text(m_iGDS?.m_lastCheckDeliveryItemNewInfoDate).Send();
}
