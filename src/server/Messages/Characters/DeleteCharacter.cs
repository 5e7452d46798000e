/*
 * Removes a character from the roster, tells the features, and confirms the id to the client.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>A character goes for ever.</summary>
public sealed class DeleteCharacter : IGameRequest
{
    public int Id => CL_CHARACTER_DELETE_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character gone = player.Roster.Find(fields.Number("character"));
        // Otherwise the player would keep a removed character as the chosen one.
        if (gone == player.Chosen)
        {
            player.Chosen = null;
        }
        player.Roster.Remove(gone);
        player.World.Raise(feature => feature.Deleted(gone));
        player.Send(SV_CHARACTER_DELETE_RESULT, to => to.Number("result", 0).Text("message", "").Number("character", gone.Id));
    }
}
