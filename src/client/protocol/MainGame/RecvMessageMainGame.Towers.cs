/*
 * Splits the tower messages between two windows: tower info and buy info go to
 * m_cmTowerInfoWindow, while entry info, entry results and entry notices go to
 * m_cmTowerEnterWindow. The handlers read nothing themselves, so each window method gets the body
 * at its start and must parse it.
 */
namespace yxMobile;

/// <summary>Towers.</summary>
public sealed partial class RecvMessageMainGame
{
    private void ListenToTowers(RecvMessage rm)
    {
        addProtocolFuncMap(rm, SV_CM_TOWER_INFO_RESULT, static (game, body) => game.m_cmTowerInfoWindow.recvTowerInfoResult(body));
        addProtocolFuncMap(rm, SV_CM_TOWER_BUY_INFO_REQUEST_RESULT, static (game, body) => game.m_cmTowerInfoWindow.recvTowerBuyInfoResult(body));
        addProtocolFuncMap(rm, SV_CM_TOWER_BUY_INFO_NOTIFY, static (game, body) => game.m_cmTowerInfoWindow.recvTowerBuyInfoNotify(body));
        addProtocolFuncMap(rm, SV_CM_TOWER_ENTER_INFO_RESULT, static (game, body) => game.m_cmTowerEnterWindow.recvTowerEnterInfoResult(body));
        addProtocolFuncMap(rm, SV_CM_TOWER_ENTER_REQUEST_RESULT, static (game, body) => game.m_cmTowerEnterWindow.recvTowerEnterResult(body));
        addProtocolFuncMap(rm, SV_CM_TOWER_ENTER_NOTIFY, static (game, body) => game.m_cmTowerEnterWindow.recvTowerEnterNotify(body));
    }
}
