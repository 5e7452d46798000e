using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player leaves.</summary>
public sealed class Logout : IGameRequest
{
    /// <summary>Why the server ends a session, or sends the player on. With the last one the client shows the message until the player answers.</summary>
    internal const int Asked = 1, ChangeZone = 2, Stays = 4;

    public int Id => CL_LOGOUTREQUEST_NOTIFY;

    public void Answer(ref MessageFields fields, Player player)
    {
        if (fields.Text("key") is not (LogoutStart.Key or "qck"))
        {
            throw Fields.Bad("key");
        }
        fields.Text("from");
        Leave(player);
    }

    internal static void Leave(Player player)
    {
        player.Leave();
        Send(player, Asked);
    }

    internal static void Send(Player player, int reason) =>
        player.Send(SV_LOGOUT_REQUEST_ONREASON, to => to.Number("reason", reason).Text("message", ""));
}
