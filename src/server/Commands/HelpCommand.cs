/*
 * Sends the player one line for each command, this one included, in the sorted order of
 * ChatCommands.All.
 */
namespace Server;

/// <summary>Lists all commands.</summary>
public sealed class HelpCommand : IChatCommand
{
    public string Usage => "!help";

    public Words Help => new("コマンドの一覧", "lists the commands", "列出所有指令");

    public bool Run(Character me, string argument)
    {
        foreach (IChatCommand command in ChatCommands.All)
        {
            ChatCommands.Explain(command, me.Player!);
        }
        return true;
    }
}
