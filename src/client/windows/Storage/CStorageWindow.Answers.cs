using static Wire.ProtocolIds;

namespace yxMobile;

/// <summary>The server's answers to requests of lists and moves. The lists themselves come through <see cref="SyncItemManager"/>.</summary>
public sealed partial class CStorageWindow
{
    private const int FlagCanImport = 1, FlagCanExport = 2, FlagMoneyModePaid = 4, FlagRequireEkyc = 8;

    public enum SharedStorageCommandResult
    {
        Ok = 1, Err_Etc = 0, Err_NotEnoughMoney = -3, Err_Equipped = -4, Err_DontImport = -10, Err_DontExport = -11,
        Err_MaintenanceImport = -12, Err_MaintenanceExport = -13, Err_ReinforceLv = -20, Err_SameTokenId = -21, Err_StatusIs2 = -22,
        Err_KorbOreExportNotAvailable = -23, Err_Maintenance = -100, Err_Busy = -101, Err_OtherRequest = -103, Err_UnregisteredNftItemId = -109,

        /// <summary>No server sends it: there was no answer.</summary>
        Err_TimeOut = -9999
    }

    /// <summary>What an answer is about.</summary>
    public enum SharedStorageCommandResultType
    {
        None, ListRequest,

        /// <summary>The server has the move in hand.</summary>
        MoveRequest, MoveDone
    }

    /// <summary>The code of the last answer.</summary>
    public SharedStorageCommandResult m_storageResult { get; private set; }

    public void registerRecvMessage(RecvMessage rm)
    {
        foreach (int id in (ReadOnlySpan<int>)[SV_STORAGE_ITEM_COMMAND_RESULT2, SV_SHARED_STORAGE_ITEM_COMMAND_RESULT,
            SV_STORAGE_FOR_DRESSUP_ITEM_COMMAND_RESULT, SV_POSTAL_STORAGE_ITEM_COMMAND_RESULT])
        {
            rm.addRecvProcMap(id, this, GameDataSet.GAMEMODE.MAIN, nameof(CStorageWindow));
        }
    }

    public void recvMessage(int protocolType, BinaryAdapter binAdp)
    {
        binAdp.readInt32(); // not used
        binAdp.readInt32(); // not used
        if (protocolType is SV_STORAGE_ITEM_COMMAND_RESULT2 or SV_STORAGE_FOR_DRESSUP_ITEM_COMMAND_RESULT)
        {
            Report(binAdp.readInt8() != 0 ? SharedStorageCommandResult.Ok : SharedStorageCommandResult.Err_Etc);
            return;
        }

        m_storageResult = (SharedStorageCommandResult)binAdp.readInt8();
        binAdp.readString16S(); // not used
        var type = (SharedStorageCommandResultType)binAdp.readInt8();
        if (type == SharedStorageCommandResultType.ListRequest && _step == Step.Moving)
        {
            return; // of an item's details: the move has answers of its own
        }

        if (type == SharedStorageCommandResultType.MoveDone && _step == Step.Reloading)
        {
            return; // of a move that was given up: the list that follows tells what came of it
        }

        bool isAccepted = m_storageResult == SharedStorageCommandResult.Ok
            && type is SharedStorageCommandResultType.ListRequest or SharedStorageCommandResultType.MoveRequest;
        if (!isAccepted)
        {
            Report(m_storageResult);
            return;
        }

        if (type == SharedStorageCommandResultType.MoveRequest)
        {
            _answer.Extend();
            return;
        }

        _answer.Extend(AnswerWait.UsualTime); // the list is on its way
        if (protocolType == SV_POSTAL_STORAGE_ITEM_COMMAND_RESULT)
        {
            ReadPostalRules(binAdp, size: binAdp.readInt32());
        }
    }

    private void ReadPostalRules(BinaryAdapter body, int size)
    {
        const int withRanks = 3 * sizeof(int);
        if (size < sizeof(int))
        {
            return;
        }

        int flags = body.readInt32();
        _postal = new(
            CanImport: (flags & FlagCanImport) != 0,
            CanExport: (flags & FlagCanExport) != 0,
            PaidOnly: (flags & FlagMoneyModePaid) != 0,
            NeedsIdentity: (flags & FlagRequireEkyc) != 0);
        if (size >= withRanks)
        {
            body.skipInt32(); // the player's rank
            _postal = _postal with { FreeRank = body.readInt32() };
        }
    }

    private void Report(SharedStorageCommandResult code) => setNetResult(code == SharedStorageCommandResult.Ok ? NetResult.Ok : NetResult.Failed, code);
}
