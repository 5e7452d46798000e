using static Wire.ProtocolIds;

namespace Server;

/// <summary>After a lost connection the client comes back to the character that still stands in its zone.</summary>
public sealed class ReconnectLogin : IGameRequest
{
    public int Id => CL_RECONNECT_LOGIN_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("version", Login.Version, Login.Version);
        Character me = player.Roster.Find(fields.Number("character"));
        if (fields.Text("session") != player.PortalSession)
        {
            throw Fields.Bad("session");
        }
        if (me != player.Chosen)
        {
            throw Fields.Bad("character");
        }
        player.World.Feature<MatchMaking>().Withdraw(me); // the client no longer shows that it waits
        Offer(player);
        ZoneLogin.TellZone(player, me);
    }

    /// <summary>The client then comes back in this way, and not as one who enters.</summary>
    internal static void Offer(Player player) => player.Send(SV_RECONNECT_LOGIN_REQUEST_RESULT_OK, static to => to.Number("player", Login.PlayerId));
}
