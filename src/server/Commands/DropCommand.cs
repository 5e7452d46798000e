/*
 * Ends the player's own line at once, if there is one, and succeeds either way.
 */
namespace Server;

/// <summary>Cuts the player's connection.</summary>
public sealed class DropCommand : IChatCommand
{
    public string Usage => "!drop";

    public Words Help => new("接続を切る", "breaks the connection", "中斷連線");

    public bool Run(Character me, string argument)
    {
        me.Player!.Line?.Drop();
        return true;
    }
}
