/*
 * Runs the server's part of a script command that the client has reached. The event leads to the
 * TalkCommand, its Argument to an ITalkScript, and the talk which that returns goes back as a
 * single GoTo command.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>A talk has come to a line "run". The answer leads to the talk that the script names, or ends it.</summary>
public sealed class ScriptRequest : IGameRequest
{
    private const int Failed = -1, Complete = 0;

    public int Id => CL_SCRIPT_COMMAND_NOTIFY;

    public void Answer(ref MessageFields fields, Player player)
    {
        bool silent = fields.Number("silent", 0, 1) == 1;
        TalkCommand? command = TalkBook.OfWorld.Find(fields.Number("event"));
        fields.Number("parameter");
        // This range needs Run, RunAhead and RunSilent to stay consecutive numbers.
        if (command is not { Kind: >= TalkCommand.Run and <= TalkCommand.RunSilent })
        {
            player.Send(SV_SCRIPT_COMMAND_NOTIFY, static to => to.Number("result", Failed).Number("error", 0));
            return;
        }
        string[] words = command.Argument.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // Find cannot give null here, since TalkBook refuses a line whose script no class has.
        string? talk = TalkScripts.Find(words[0])!.Run(player.Here, words[1..]);
        // The script has done its work by now; only the reply is left out.
        if (silent)
        {
            return;
        }
        // A name that no talk has gives an empty list, and so nothing to go on with.
        TalkCommand[] goOn = TalkBook.OfWorld.StartOf(talk ?? "") is { } start ? [new(TalkCommand.GoTo, TalkCommand.Nothing) { Numbers = [start] }] : [];
        player.Send(SV_SCRIPT_COMMAND_NOTIFY, to => to
            .Number("result", Complete)
            .Flag("cancel all", false)
            .List("commands", goOn, static (entry, next) => next.Write(entry)));
    }
}
