using static Wire.ProtocolIds;

namespace Server;

/// <summary>A character is chosen to play. The server names the zone and sends the client there.</summary>
public sealed class SelectCharacter : IGameRequest
{
    public int Id => CL_CHARACTER_SELECT_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character one = player.Roster.Find(fields.Number("character"));
        fields.Flag("challenge");
        fields.Flag("second way");
        fields.Flag("again");
        if (one.Player is null)
        {
            player.Chosen = one;
        }
        else
        {
            ReconnectLogin.Offer(player); // the connection was lost, and it still stands in its zone
        }
        player.Roster.Last = one.Id;
        player.Send(SV_CHARACTER_SELECT_RESULT, to => to
            .Number("result", 0)
            .Text("message", "")
            .Number("character", one.Id)
            .Number("game server", ServerList.Only)
            .Number("area warp", 0)
            .Number("zone", one.Zone.Id)
            .Text("zone name", one.Zone.Name)
            .Flag("challenge", false)
            .Number("zone picture", one.Zone.Id)
            .Text("hash", player.Roster.Hash)
            .Number("level", one.Level));
        Logout.Send(player, Logout.ChangeZone);
    }
}
