using static Wire.ProtocolIds;

namespace Server;

/// <summary>The client leaves by itself: the player was away, or something went wrong.</summary>
public sealed class LogoutAtOnce : IGameRequest
{
    public int Id => CL_LOGOUTREQUEST_NOTIFY_NO_CTRL;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Text("from", longest: 1024);
        fields.Number("number");
        Logout.Leave(player);
    }
}
