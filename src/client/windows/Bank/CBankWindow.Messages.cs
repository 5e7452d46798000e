/*
 * Reads the bank messages, keeps what they bring, and prolongs or ends the request that Ask has
 * started. A receiver takes the result code first, and IsDone hands a failure to setNetResult,
 * which opens the error dialog. A mere acknowledgement extends _wait; the message with the data
 * fills BankInfo or m_lastHistoryList, passes money on to Game.m_myStatus, ends the wait and only
 * then calls the view. The fields of a message have no names, so each read must stay in its place.
 */
namespace yxMobile;

/// <summary>The server's answers. They count also when the window has been closed meanwhile.</summary>
public sealed partial class CBankWindow
{
    public const int NET_RESULT_OK = 1, NET_RESULT_NG = 0, NET_RESULT_TIMEOUT = -1, NET_RESULT_BUSY = -101;

    /// <summary>
    /// Cast from a number in the message, so the order of the names counts: 1 is CASH_IN_REQUEST
    /// and 6 is HISTORY_RESULT. A name put in between would shift the meaning of those after it.
    /// </summary>
    private enum CommandResultType
    {
        Unknown, CASH_IN_REQUEST, CASH_IN_RESULT, CASH_OUT_REQUEST, CASH_OUT_RESULT, HISTORY_REQUEST, HISTORY_RESULT
    }

    public void recvBankInfoRequestResult(BinaryAdapter body)
    {
        if (IsDone(body.readInt32()))
        {
            _wait.Extend(); // the information comes in a message of its own
        }
    }

    public void recvBankInfoNotify(BinaryAdapter body)
    {
        if (!IsDone(body.readInt32()))
        {
            return;
        }

        var info = new BankInfoDataSet();
        info.m_miniKorb = ReadKorb(body);
        info.m_miniKxPoint = new(free: body.readInt64(), paid: body.readInt64());
        info.m_miniKorbPoint = ReadKorb(body);
        info.m_kxToMiniKx = body.readInt64();
        info.m_importKxToMiniKx = body.readInt64();
        info.m_importKxCommission = body.readInt32();
        info.m_korbToMiniKorb = body.readInt64();
        info.m_importKorbToMiniKorb = body.readInt64();
        info.m_exportKorbFromMiniKorb = body.readInt64();
        info.m_importKorbCommission = body.readInt32();
        info.m_exportKorbCommission = body.readInt32();
        // Asked after the last read and before anything is stored, so a cut message leaves
        // BankInfo and the player's money as they were.
        if (IsDamaged(body))
        {
            return;
        }

        BankInfo = info;
        // ShowMoney covers the two Korb pairs only, so the Kx pair is set here.
        Game.m_myStatus.m_miniKxPoint = info.m_miniKxPoint;
        ShowMoney(info.m_miniKorb, info.m_miniKorbPoint);
        setNetResult(NET_RESULT_OK);
        View?.UpdateBankInfo(info);
    }

    public void recvBankCommandResult(BinaryAdapter body)
    {
        int result = body.readInt32();
        var type = (CommandResultType)body.readInt32();
        var command = (SendMessage.BankCommandId)body.readInt32();
        if (!IsDone(result))
        {
            return;
        }

        // With a REQUEST type the server only confirms the command, and the wait goes on until the
        // data come. Other types are told apart by the command, not by the type.
        if (type is CommandResultType.CASH_IN_REQUEST or CommandResultType.CASH_OUT_REQUEST or CommandResultType.HISTORY_REQUEST)
        {
            _wait.Extend();
        }
        else if (command == SendMessage.BankCommandId.HISTORY)
        {
            TakeHistory(body);
        }
        else if (command is SendMessage.BankCommandId.CASH_IN or SendMessage.BankCommandId.CASH_OUT)
        {
            TakeMoved(body, command == SendMessage.BankCommandId.CASH_IN);
        }
        else
        {
            setNetResult(NET_RESULT_OK);
        }
    }

    /// <summary>Ends the request. A failure is told, and closing that message closes the bank.</summary>
    public void setNetResult(int result)
    {
        // Stands before the checks below, so the wait ends on success too, and when an error
        // dialog is open already.
        _wait.End();
        // Tested from left to right: the prefab is opened only for a failure while no error dialog
        // is open. A second failure thus leaves the first message standing.
        if (result == NET_RESULT_OK || IsOpenedErrorDialog
            || ZQUITools.OpenPrefab(null, Template.Find(BankWindowDialog.Path), once: true,
                addDepth: 2 * Sizes.WindowDepth)?.Get<BankWindowDialog>() is not { } dialog)
        {
            return;
        }

        m_errorDialog = dialog;
        dialog.Setup(BankWindowDialog.DialogType.Error);
        dialog.Say(result == NET_RESULT_BUSY ? Texts.MES_INDEX_ACHIEVEMENT_REWARD_REQUEST_ERR : Texts.MES_INDEX_SP_02715);
        dialog.SetButtonAction(BankWindowDialog.BUTTON_INDEX_CLOSE, () =>
        {
            CloseErrorDialog();
            closeLayer();
        });
    }

    /// <summary>
    /// Named arguments are evaluated as written, so the free part is read before the paid one.
    /// </summary>
    private static MiniKorbPair ReadKorb(BinaryAdapter body) => new(free: body.readInt64(), paid: body.readInt64());

    private static HistoryData ReadMovement(BinaryAdapter body)
    {
        BinaryAdapter.ChunkBlock record = body.chunkBlockStart();
        var movement = new HistoryData();
        movement.m_moneyType = (MoneyType)body.readInt8();
        movement.m_cashOpType = (CashOpType)body.readInt8();
        // The cast to uint keeps late times positive: the bits of -2147483648 count as 2147483648
        // seconds.
        movement.m_dateTime = Utilzq3d.FromUnixTime((uint)body.readInt32());
        movement.m_freePoint = body.readInt64();
        movement.m_paidPoint = body.readInt64();
        movement.m_nowFreePoint = body.readInt64();
        movement.m_nowPaidPoint = body.readInt64();
        record.end();
        return movement;
    }

    private void TakeHistory(BinaryAdapter body)
    {
        BinaryAdapter.ChunkBlock block = body.chunkBlockStart();
        HistoryData[]? movements = body.ReadList(body.readInt16(), ReadMovement);
        block.end();
        // Left before the list is cleared, so the movements shown earlier survive a failed answer.
        if (movements is null)
        {
            setNetResult(NET_RESULT_NG);
            return;
        }

        m_lastHistoryList.Clear();
        m_lastHistoryList.AddRange(movements);
        setNetResult(NET_RESULT_OK);
        View?.UpdateHistory(m_lastHistoryList);
    }

    private void TakeMoved(BinaryAdapter body, bool isCashIn)
    {
        BinaryAdapter.ChunkBlock block = body.chunkBlockStart();
        long amount = body.readInt64();
        // Here the banked money comes first, whereas recvBankInfoNotify reads the purse first.
        MiniKorbPair banked = ReadKorb(body), purse = ReadKorb(body);
        block.end();
        if (IsDamaged(body))
        {
            return;
        }

        // BankInfo is null once Closed has cleared it. The player's status below is still brought
        // up to date, for the money has moved all the same.
        if (BankInfo is { } info)
        {
            (info.m_miniKorb, info.m_miniKorbPoint) = (purse, banked);
        }

        ShowMoney(purse, banked);
        setNetResult(NET_RESULT_OK);
        if (isCashIn)
        {
            View?.OpenCashInResult(amount);
        }
        else
        {
            View?.OpenCashOutResult(amount);
        }
    }

    private static void ShowMoney(MiniKorbPair purse, MiniKorbPair banked)
    {
        Game.m_myStatus.SetMiniKorb(purse);
        Game.m_myStatus.SetMiniKorbPoint(banked);
    }

    /// <summary>
    /// Folds the codes of the server into three: 1 passes, -101 stays BUSY, and the rest, such as 0
    /// or -1, become NG. On false the request has already been ended, so callers just return.
    /// </summary>
    private bool IsDone(int result)
    {
        if (result != NET_RESULT_OK)
        {
            setNetResult(result == NET_RESULT_BUSY ? NET_RESULT_BUSY : NET_RESULT_NG);
        }

        return result == NET_RESULT_OK;
    }

    private bool IsDamaged(BinaryAdapter body)
    {
        if (body.IsCut)
        {
            body.ReportDamage("An answer of the bank is cut.");
            setNetResult(NET_RESULT_NG);
        }

        return body.IsCut;
    }
}
