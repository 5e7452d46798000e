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

    private const int DoneMessage = 1623, FailedMessage = 1624, NoAnswerMessage = 1625, ShopMessage = 3681;
    private const int NoMedalsMessage = 440, NotInPoolMessage = 3688, NotOnSaleMessage = 3689, BusyMessage = 3690, NoPoolMoneyMessage = 3691;

    /// <summary>By <see cref="VENDOR_MODE"/>; 0 for none.</summary>
    private static readonly int[] m_vendorModeStr = [1618, 1619, 1620, 0, 1621, 1622];

    private readonly AnswerWait _wait = new();

    /// <summary>A notice was shown; closing it ends the wait.</summary>
    private bool m_netCheck;

    /// <param name="reason">Null or empty when the server gives none.</param>
    public void setNetResult(int result, string? reason)
    {
        if (m_DialogWindow is { } frame)
        {
            ShopWindow_Base.NET_RESULT? told = result switch
            {
                NET_RESULT_NG => ShopWindow_Base.NET_RESULT.NG,
                NET_RESULT_OK => ShopWindow_Base.NET_RESULT.OK,
                NET_RESULT_TIMEOUT => ShopWindow_Base.NET_RESULT.TIMEOUT,
                _ => null,
            };
            if (told is { } answer && frame.Node?.Get<ShopWindow_Base>() is { } shop)
            {
                shop.setNetResult(answer, reason ?? "");
            }
        }
        else if (m_bOpenFlag && _wait.End())
        {
            EndWait(result);
        }
    }

    /// <summary>The answer to a command.</summary>
    public void recvMessage(int protocolType, BinaryAdapter body)
    {
        if (protocolType != PROTOCOL_ID.SV_VENDOR_COMMAND_RESULT2)
        {
            return;
        }

        int code = TakeResult(body), command = body.readInt32();
        bool isTrade = command is VENDOR_COMMAND_ID_BUY_ITEM2 or VENDOR_COMMAND_ID_SELL_ITEM2 or VENDOR_COMMAND_ID_MEDAL_TRADE2;
        if (isTrade && code == NET_RESULT_PROCESSING || command == VENDOR_COMMAND_ID_DATA_REQUEST2 && code == NET_RESULT_OK)
        {
            _wait.Extend();
            return;
        }

        int message = ReasonOf(command, code);
        setNetResult(code == NET_RESULT_OK ? NET_RESULT_OK : NET_RESULT_NG, message != 0 ? Util.getGameMessage(message) : null);
    }

    /// <summary>The older answer, which does not repeat the command.</summary>
    public void recvResult(BinaryAdapter body) => setNetResult(TakeResult(body), null);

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

    /// <returns>The number of a text; 0 for none.</returns>
    private static int ReasonOf(int command, int code) => (command, code) switch
    {
        (VENDOR_COMMAND_ID_DATA_REQUEST2 or VENDOR_COMMAND_ID_BUY_ITEM2 or VENDOR_COMMAND_ID_SELL_ITEM2 or VENDOR_COMMAND_ID_MEDAL_TRADE2, NET_RESULT_BUSY) =>
            BusyMessage,
        (VENDOR_COMMAND_ID_BUY_ITEM2, NET_RESULT_ERR_NOT_ENOUGH_MONEY) => 517,
        (VENDOR_COMMAND_ID_BUY_ITEM2, NET_RESULT_ERR_NOT_ENOUGH_FREE_MK) => 518,
        (VENDOR_COMMAND_ID_BUY_ITEM2, NET_RESULT_ERR_NOT_ENOUGH_PAID_MK) => 519,
        (VENDOR_COMMAND_ID_BUY_ITEM2, NET_RESULT_ERR_NOT_ENOUGH_PAID_MKX) => 520,
        (VENDOR_COMMAND_ID_MEDAL_TRADE2, NET_RESULT_ERR_NOT_ENOUGH_MONEY) => NoMedalsMessage,
        (VENDOR_COMMAND_ID_BUY_ITEM2 or VENDOR_COMMAND_ID_MEDAL_TRADE2, NET_RESULT_ERR_NOT_POOL_ITEM) => NotInPoolMessage,
        (VENDOR_COMMAND_ID_SELL_ITEM2, NET_RESULT_ERR_NOT_POOL_MINI_KORB) => NoPoolMoneyMessage,
        (VENDOR_COMMAND_ID_BUY_ITEM2 or VENDOR_COMMAND_ID_SELL_ITEM2 or VENDOR_COMMAND_ID_MEDAL_TRADE2, NET_RESULT_ERR_UNREGISTERED_ITEMSRCID) => NotOnSaleMessage,
        _ => 0,
    };

    private void EndWait(int result)
    {
        if (m_nDispMode == DISP_MODE.WAIT && result == NET_RESULT_OK)
        {
            CloseNotice();
            if (isPayItemVendor())
            {
                OpenPayItemList();
            }
            else
            {
                changeDispMode(DISP_MODE.TOP_MENU);
            }

            return;
        }

        bool isTrade = m_nDispMode == DISP_MODE.ITEM_LIST;
        if (isTrade && result == NET_RESULT_OK)
        {
            Sounds.PlaySE(PlaySE_ID.ShopPayment);
        }

        int operation = isTrade ? m_vendorModeStr[(int)m_nVendorMode] : ShopMessage;
        int message = isTrade && result == NET_RESULT_OK ? DoneMessage : isTrade && result == NET_RESULT_NG ? FailedMessage : NoAnswerMessage;
        openErrDialog(Util.getGameMessage(message).Replace("<OPERATION>", operation != 0 ? Util.getGameMessage(operation) : ""));
        m_netCheck = true;
    }

    private void ClearRequest()
    {
        _wait.End();
        m_netCheck = false;
    }
}
