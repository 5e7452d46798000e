namespace yxMobile;

/// <summary>The wait for the goods, and the server's answers to what the player buys and sells.</summary>
public sealed partial class CVendorWindow
{
    // What a request wants, and what its answer repeats
    public const int VENDOR_COMMAND_ID_DATA_REQUEST2 = 5, VENDOR_COMMAND_ID_BUY_ITEM2 = 6, VENDOR_COMMAND_ID_SELL_ITEM2 = 7, VENDOR_COMMAND_ID_MEDAL_TRADE2 = 9;

    public const int NET_RESULT_OK = 1, NET_RESULT_NG = 0, NET_RESULT_TIMEOUT = -1, NET_RESULT_PROCESSING = 2;
    public const int NET_RESULT_ERR_NOT_ENOUGH_MONEY = -11, NET_RESULT_ERR_NOT_ENOUGH_FREE_MK = -12, NET_RESULT_ERR_NOT_ENOUGH_PAID_MK = -13,
        NET_RESULT_ERR_NOT_ENOUGH_PAID_MKX = -14, NET_RESULT_BUSY = -101, NET_RESULT_ERR_NOT_POOL_ITEM = -104, NET_RESULT_ERR_NOT_POOL_MINI_KORB = -105,
        NET_RESULT_ERR_UNREGISTERED_ITEMSRCID = -108;

    /// <summary>For the goods, and then for each trade.</summary>
    private readonly AnswerWait _wait = new();

    /// <summary>Null while no window to buy or to sell is open.</summary>
    private ShopWindow_Base? TradeView => m_DialogWindow?.Node?.Get<ShopWindow_Base>();

    /// <param name="reason">Null or empty when the server gives none.</param>
    public void setNetResult(int result, string? reason)
    {
        if (result is not (NET_RESULT_OK or NET_RESULT_NG))
        {
            return;
        }

        if (_wait.End())
        {
            EndWait(result, reason ?? "");
        }
        else
        {
            TradeView?.OnLateResult();
        }
    }

    /// <summary>Sends what the player buys or sells. The shop's window hears one result.</summary>
    /// <param name="command">A VENDOR_COMMAND_ID constant.</param>
    internal void Send(int command, SendMessage.VendorCommandParam2[] what)
    {
        Requests.clientVendorCommandNotify2(_wish.PersonId, _wish.VendorId, command, what);
        AwaitAnswer();
    }

    private void EndWait(int result, string reason)
    {
        if (_step == Step.Trading)
        {
            TradeView?.setNetResult(result, reason);
        }
        else if (result != NET_RESULT_OK)
        {
            Go(Step.Refused);
        }
        else if (isPayItemVendor())
        {
            OpenPayItemList();
        }
        else
        {
            Go(Step.Menu);
        }
    }

    /// <summary>The answer to a command.</summary>
    public void recvMessage(BinaryAdapter body)
    {
        int code = TakeResult(body), command = body.readInt32();
        bool isTrade = command is VENDOR_COMMAND_ID_BUY_ITEM2 or VENDOR_COMMAND_ID_SELL_ITEM2 or VENDOR_COMMAND_ID_MEDAL_TRADE2;
        if (isTrade && code == NET_RESULT_PROCESSING || command == VENDOR_COMMAND_ID_DATA_REQUEST2 && code == NET_RESULT_OK)
        {
            _wait.Extend();
            return;
        }

        setNetResult(code == NET_RESULT_OK ? NET_RESULT_OK : NET_RESULT_NG, ReasonOf(command, code));
    }

    /// <summary>The older answer, which does not repeat the command.</summary>
    public void recvResult(BinaryAdapter body)
    {
        int code = TakeResult(body);
        setNetResult(code is NET_RESULT_OK or NET_RESULT_PROCESSING ? code : NET_RESULT_NG, null);
    }

    /// <summary>Every answer tells what the player has now.</summary>
    /// <returns>The code at its beginning. A message that ends too early is a failure, and changes no purse.</returns>
    private static int TakeResult(BinaryAdapter body)
    {
        int code = body.readInt32();
        MiniKorbPair korb = new(free: body.readInt64(), paid: body.readInt64());
        MiniKxPair kx = new(free: body.readInt64(), paid: body.readInt64());
        if (body.IsCut)
        {
            body.ReportDamage("A shop's answer is cut.");
            return NET_RESULT_NG;
        }

        (Game.m_myStatus.m_miniKorb, Game.m_myStatus.m_miniKxPoint) = (korb, kx);
        return code;
    }

    /// <returns>Null when there is nothing to say.</returns>
    private static string? ReasonOf(int command, int code) => (command, code) switch
    {
        (VENDOR_COMMAND_ID_DATA_REQUEST2 or VENDOR_COMMAND_ID_BUY_ITEM2 or VENDOR_COMMAND_ID_SELL_ITEM2 or VENDOR_COMMAND_ID_MEDAL_TRADE2, NET_RESULT_BUSY) =>
            Texts.MES_INDEX_SHOP_BUSY,
        (VENDOR_COMMAND_ID_BUY_ITEM2, NET_RESULT_ERR_NOT_ENOUGH_MONEY) => Texts.SHOP_FEW_KORB,
        (VENDOR_COMMAND_ID_BUY_ITEM2, NET_RESULT_ERR_NOT_ENOUGH_FREE_MK) => Texts.SHOP_FEW_EARNED_KORB,
        (VENDOR_COMMAND_ID_BUY_ITEM2, NET_RESULT_ERR_NOT_ENOUGH_PAID_MK) => Texts.SHOP_FEW_BOUGHT_KORB,
        (VENDOR_COMMAND_ID_BUY_ITEM2, NET_RESULT_ERR_NOT_ENOUGH_PAID_MKX) => Texts.SHOP_FEW_KX,
        (VENDOR_COMMAND_ID_MEDAL_TRADE2, NET_RESULT_ERR_NOT_ENOUGH_MONEY) => Texts.SHOP_NO_MEDALS,
        (VENDOR_COMMAND_ID_BUY_ITEM2 or VENDOR_COMMAND_ID_MEDAL_TRADE2, NET_RESULT_ERR_NOT_POOL_ITEM) => Texts.SHOP_SOLD_OUT,
        (VENDOR_COMMAND_ID_SELL_ITEM2, NET_RESULT_ERR_NOT_POOL_MINI_KORB) => Texts.SHOP_HAS_NO_MONEY,
        (VENDOR_COMMAND_ID_BUY_ITEM2 or VENDOR_COMMAND_ID_SELL_ITEM2 or VENDOR_COMMAND_ID_MEDAL_TRADE2, NET_RESULT_ERR_UNREGISTERED_ITEMSRCID) => Texts.SHOP_NOT_ON_SALE,
        _ => null,
    };

    private void AwaitAnswer() => _wait.Begin(late: () => EndWait(NET_RESULT_TIMEOUT, reason: ""));
}
