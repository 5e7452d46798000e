using Wire;

namespace Server;

/// <summary>Brings each message of the game to the class that answers it.</summary>
internal static class GameRequests
{
    private static readonly Dictionary<int, IGameRequest> s_all = Implementations.Of<IGameRequest>().ToDictionary(static r => r.Id);

    /// <param name="frames">A run of game frames.</param>
    /// <param name="notes">Takes what was wrong with them.</param>
    public static void Answer(ReadOnlySpan<byte> frames, Player player, Action<string> notes)
    {
        while (GameFrame.TryNext(ref frames, out int id, out ReadOnlySpan<byte> body))
        {
            if (!s_all.TryGetValue(id, out IGameRequest? request))
            {
                if (!Unanswered.Ids.Contains(id))
                {
                    notes($"Nobody answers message 0x{id:X} yet ({body.Length} bytes).");
                }
                continue;
            }
            if (player.IsTravelling && request is Information or Surroundings)
            {
                continue; // these come each second, so they can cross the word that the zone changes
            }
            var fields = new MessageFields(body);
            try
            {
                request.Answer(ref fields, player);
                if (fields.Left > 0)
                {
                    notes($"{request.GetType().Name} (0x{id:X}): {fields.Left} bytes too many.");
                }
            }
            catch (BadFieldException e)
            {
                notes($"{request.GetType().Name} (0x{id:X}): {e.Message}");
            }
        }
        if (frames.Length > 0)
        {
            notes($"{frames.Length} bytes are no message.");
        }
    }
}
