/*
 * Routes the answers about buying storage slots and about the inn. Shared storage, item box and
 * postal storage use the same window, each with one handler for the slot data and one for the
 * result of the command. The inn messages go to a window of their own. Nothing is read here: the
 * window methods get the body at its start.
 */
namespace yxMobile;

/// <summary>Storages that grow, and the inn.</summary>
public sealed partial class RecvMessageMainGame
{
    /// <summary>
    /// An id holds one handler. The first registration stays, and a second one for the same id is
    /// dropped without an exception.
    /// </summary>
    private void ListenToStorage(RecvMessage rm)
    {
        addProtocolFuncMap(rm, SV_BUY_SHARED_STORAGE_SLOT_DATA_RESULT,
            static (game, body) => game.m_buySharedStorageSlotWindow.recvBuySharedStorageSlotDataResult(body));
        addProtocolFuncMap(rm, SV_BUY_SHARED_STORAGE_SLOT_COMMAND_RESULT,
            static (game, body) => game.m_buySharedStorageSlotWindow.recvBuySharedStorageSlotCommandResult(body));
        addProtocolFuncMap(rm, SV_BUY_ITEM_BOX_SLOT_DATA_RESULT, static (game, body) => game.m_buySharedStorageSlotWindow.recvBuyItemBoxSlotDataResult(body));
        addProtocolFuncMap(rm, SV_BUY_ITEM_BOX_SLOT_COMMAND_RESULT,
            static (game, body) => game.m_buySharedStorageSlotWindow.recvBuyItemBoxSlotCommandResult(body));
        addProtocolFuncMap(rm, SV_BUY_POSTAL_STORAGE_SLOT_DATA_RESULT,
            static (game, body) => game.m_buySharedStorageSlotWindow.recvBuyPostalStorageSlotDataResult(body));
        addProtocolFuncMap(rm, SV_BUY_POSTAL_STORAGE_SLOT_COMMAND_RESULT,
            static (game, body) => game.m_buySharedStorageSlotWindow.recvBuyPostalStorageSlotCommandResult(body));
        addProtocolFuncMap(rm, SV_INN_RESERVE_RESULT, static (game, body) => game.m_innWindow.recvInnReserveResult(body));
        addProtocolFuncMap(rm, SV_INN_STAY_REQUEST_RESULT, static (game, body) => game.m_innWindow.recvInnStayRequestResult(body));
        addProtocolFuncMap(rm, SV_INN_STAY_RESULT, static (game, body) => game.m_innWindow.recvInnStayResult(body));
    }
}
