/*
 * Finds the command whose usage starts with the typed word, runs it with the rest of the text, and
 * explains it when it returns false.
 */
namespace Server;

/// <summary>Brings a typed command to its class.</summary>
public static class ChatCommands
{
    internal static readonly IChatCommand[] All = [.. Implementations.Of<IChatCommand>().OrderBy(static c => c.Usage, StringComparer.Ordinal)];

    /// <returns>False when the text is no command, but chat.</returns>
    public static bool TryRun(Character me, string text)
    {
        string[] words = text.Split(' ', 2, StringSplitOptions.TrimEntries);
        // The match is exact, case included: "!level 5" finds its command, "!Level 5" is chat.
        IChatCommand? command = Array.Find(All, c => c.Usage.Split(' ')[0] == words[0]);
        if (command is not null && !command.Run(me, words is [_, string argument] ? argument : ""))
        {
            Explain(command, me.Player!);
        }
        // A misused command still counts as one.
        return command is not null;
    }

    internal static void Explain(IChatCommand command, Player player) => player.Inform($"{command.Usage}: {command.Help.In(player.Language)}");
}
