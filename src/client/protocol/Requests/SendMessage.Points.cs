namespace yxMobile;

/// <summary>Points and money, and what costs them.</summary>
public sealed partial class SendMessage
{
    public enum BankCommandId
    {
        CASH_OUT = 1, CASH_IN, HISTORY
    }

    public void clientAccountPointRequest() => Begin(CL_ACCOUNT_POINT_REQUEST).Send();

    public void clientGachaPointRequest() => Begin(CL_GACHA_POINT_REQUEST).Send();

    /// <summary>The offer that ran until now is forgotten.</summary>
    public void clientCampaignPointPaymentRequest()
    {
        Game.setSaleShopURL("");
        Begin(CL_CAMPAIGN_POINT_PAYMENT_REQUEST).Send();
    }

    public bool clientBillingShopItemListRequest() => Begin(CL_BILLING_SHOP_ITEM_LIST_REQUEST).Send();

    /// <summary>Asks for the subscriptions that the point store sells.</summary>
    [Spare]
    public bool clientBillingShopSubscriptonRequest() => Begin(CL_BILLING_SHOP_SUBSCRIPTON_REQUEST).Send();

    [Spare]
    public bool clientItemPoolInfoListRequest() => Begin(CL_ITEM_POOL_INFO_LIST_REQUEST).SendSurely();

    public bool clientItemPoolInfoDetailRequest(string groupId) => Begin(CL_ITEM_POOL_INFO_DETAIL_REQUEST).Text(groupId).SendSurely();

    public bool clientItemPoolInfoDetailBuyRequest(string groupId, string costType, long cost) =>
        Begin(CL_ITEM_POOL_INFO_DETAIL_BUY_REQUEST).Text(groupId).Text(costType).Int64(cost).SendSurely();

    public bool clientBankInfoRequest(int npcId) => Begin(CL_BANK_INFO_REQUEST).Int32(npcId).Send();

    /// <param name="param1">How much; more than 0 to pay in or out.</param>
    public bool clientBankCommandRequest(int npcId, BankCommandId commandId, long param1) =>
        (commandId == BankCommandId.HISTORY || commandId is BankCommandId.CASH_OUT or BankCommandId.CASH_IN && param1 > 0) &&
        Begin(CL_BANK_COMMAND_REQUEST).Int32((int)commandId).Int64(param1).Int32(npcId).Send();

    public bool clientInnReserveRequest(int npcId, int innType) => Begin(CL_INN_RESERVE_REQUEST).Int32(npcId).Int32(innType).Send();

    public bool clientInnStayRequest(long transactionId) => Begin(CL_INN_STAY_REQUEST).Int64(transactionId).Send();
}
