/*
 * Registers the shortcut messages: the V2 list goes to the shortcut manager of the main UI, and
 * the other two are taken but dropped.
 */
namespace yxMobile;

/// <summary>The player's own buttons.</summary>
public sealed partial class RecvMessageMainGame
{
    private void ListenToShortcuts(RecvMessage rm)
    {
        addProtocolFuncMap(rm, SV_SHORTCUT_V2_LIST_NOTIFY, static (game, body) => game.m_MainUI.m_shortcutManager2.recvShortcutV2ListNotify(body));
        addProtocolFuncMap(rm, SV_SHORTCUT_LIST_NOTIFY, static (_, _) => { }); // of older servers
        addProtocolFuncMap(rm, SV_SHORTCUT_LIST_COMMAND_RESULT, static (_, _) => { });
    }
}
