/*
 * Clears the silence of the player's own line; a silence of the whole world stays.
 */
namespace Server;

/// <summary>Ends the silence.</summary>
public sealed class WellCommand : IChatCommand
{
    public string Usage => "!well";

    public Words Help => new("サーバーがまた答える", "the server answers again", "伺服器恢復回應");

    public bool Run(Character me, string argument)
    {
        me.Player!.Line?.Faults.Silent = false;
        return true;
    }
}
