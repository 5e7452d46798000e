namespace yxMobile;

/// <summary>Traders, pools of items to buy from, the shop of the account, and the bank.</summary>
public sealed partial class SendMessage
{
    public enum BankCommandId
    {
        CASH_OUT = 1, CASH_IN, HISTORY
    }

    public void clientVendorCommandNotify2(int npcId, int vendorId, int vendorCommand, VendorCommandParam2[]? commandParams)
    {
        GameRequest request = Begin(CL_VENDOR_COMMAND_NOTIFY2).Int32(vendorId).Int32(vendorCommand).Int32(commandParams?.Length ?? 0);
        foreach (VendorCommandParam2 param in commandParams ?? [])
        {
            request.Int32(param.m_intParams.Length).Int32s(param.m_intParams).Int32(param.m_longParams.Length).Int64s(param.m_longParams);
        }
        request.Int32(npcId).Send();
    }

    [Spare]
    public bool clientItemPoolInfoListRequest() => Begin(CL_ITEM_POOL_INFO_LIST_REQUEST).SendSurely();

    public bool clientItemPoolInfoDetailRequest(string groupId) => Begin(CL_ITEM_POOL_INFO_DETAIL_REQUEST).Text(groupId).SendSurely();

    public bool clientItemPoolInfoDetailBuyRequest(string groupId, string costType, long cost) =>
        Begin(CL_ITEM_POOL_INFO_DETAIL_BUY_REQUEST).Text(groupId).Text(costType).Int64(cost).SendSurely();

    public bool clientBillingShopItemListRequest() => Begin(CL_BILLING_SHOP_ITEM_LIST_REQUEST).Send();

    /// <summary>Asks for the subscriptions that the point store sells.</summary>
    [Spare]
    public bool clientBillingShopSubscriptonRequest() => Begin(CL_BILLING_SHOP_SUBSCRIPTON_REQUEST).Send();

    public bool clientBankInfoRequest(int npcId) => Begin(CL_BANK_INFO_REQUEST).Int32(npcId).Send();

    /// <param name="param1">How much; more than 0 to pay in or out.</param>
    public bool clientBankCommandRequest(int npcId, BankCommandId commandId, long param1) =>
        (commandId == BankCommandId.HISTORY || commandId is BankCommandId.CASH_OUT or BankCommandId.CASH_IN && param1 > 0) &&
        Begin(CL_BANK_COMMAND_REQUEST).Int32((int)commandId).Int64(param1).Int32(npcId).Send();

    /// <summary>What a command to a shop is about.</summary>
    public sealed class VendorCommandParam2
    {
        public int[] m_intParams = [];
        public long[] m_longParams = [];
    }
}
