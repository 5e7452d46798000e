using Wire;

namespace Server;

/// <summary>Brings each message of the game to the class that answers it.</summary>
internal static class GameRequests
{
    private static readonly Dictionary<int, IGameRequest> s_all = Implementations.Of<IGameRequest>().ToDictionary(static r => r.Id);

    /// <summary>Takes the next message from the front of a run of game frames, and answers it.</summary>
    /// <param name="notes">Takes what was wrong with it.</param>
    public static void AnswerNext(ref ReadOnlySpan<byte> frames, Player player, Action<string> notes)
    {
        if (!GameFrame.TryNext(ref frames, out int id, out ReadOnlySpan<byte> body))
        {
            notes($"{frames.Length} bytes are no message.");
            frames = default;
        }
        else if (!s_all.TryGetValue(id, out IGameRequest? request))
        {
            if (!Unanswered.Ids.Contains(id))
            {
                notes($"Nobody answers message 0x{id:X} yet ({body.Length} bytes).");
            }
        }
        else if (player.Chosen is not { Player: null } || request is not (Information or Surroundings)) // these come each second, so they can cross the word that the character is out
        {
            Answer(request, body, player, notes);
        }
    }

    private static void Answer(IGameRequest request, ReadOnlySpan<byte> body, Player player, Action<string> notes)
    {
        var fields = new MessageFields(body);
        int failures = player.World.Failures;
        try
        {
            request.Answer(ref fields, player);
            if (fields.Left > 0)
            {
                notes($"{NameOf(request)}: {fields.Left} bytes too many.");
            }
            if (player.World.Failures > failures)
            {
                player.TellAll(); // it may have missed something
            }
        }
        catch (BadFieldException e)
        {
            notes($"{NameOf(request)}: {e.Message}");
        }
        catch (Exception e)
        {
            notes($"{NameOf(request)}: a fault of the world: {e}");
            player.TellAll(); // some of what was asked may be done
        }
    }

    private static string NameOf(IGameRequest request) => $"{request.GetType().Name} (0x{request.Id:X})";
}
