/*
 * Lets a game master open the viewer window by chat: Run sends the client one notification, while
 * for anyone else it sends nothing and returns false.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>Opens the item viewer of game masters.</summary>
public sealed class ViewerCommand : IChatCommand
{
    public string Usage => "!viewer";

    public Words Help => new("アイテムビューアをひらく（!gm のあと）", "opens the item viewer (after !gm)", "開啟物品檢視器（先使用 !gm）");

    public bool Run(Character me, string argument)
    {
        if (me.IsGameMaster)
        {
            me.Player!.Send(SV_GM_OPEN_ITEM_VIEWER_WINDOW_NOTITY, static to => to.Number("unused", 0));
        }

        return me.IsGameMaster;
    }
}
