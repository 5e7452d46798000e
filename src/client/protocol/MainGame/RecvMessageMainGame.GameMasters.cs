/*
 * Registers the handlers for game master messages, which pass the body on to a parser, the game or
 * the item viewer.
 */
namespace yxMobile;

/// <summary>Tools for game masters.</summary>
public sealed partial class RecvMessageMainGame
{
    private void ListenToGameMasters(RecvMessage rm)
    {
        addProtocolFuncMap(rm, SV_GM_TARGET_INFO_NOTIFY, static (_, body) => GMTargetInfo.Parse(body));
        // This receiver wants the buffer and the size left rather than the adapter.
        addProtocolFuncMap(rm, SV_GM_AREAWARPLIST_NOTIFY, static (game, body) => game.recvGMAreaWarpList(body.getBuff(), body.leftSize()));
        addProtocolFuncMap(rm, SV_GM_OPEN_ITEM_VIEWER_WINDOW_NOTITY, static (game, _) => game.openItemViewerWindow());
        addProtocolFuncMap(rm, SV_GM_ITEM_VIEWER_STOCK_INFO_NOTIFY, static (game, body) => game.m_itemViewerWindow.recvStockInfoNotify(body));
    }
}
