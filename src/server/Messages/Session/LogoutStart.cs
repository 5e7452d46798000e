using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player wants to leave and waits some seconds.</summary>
public sealed class LogoutStart : IGameRequest
{
    /// <summary>Comes back with <see cref="Logout"/>.</summary>
    public const string Key = "key1";

    public int Id => CL_LOGOUT_SEQ_START_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("hundredths", 0, 6000);
        player.Send(SV_LOGOUT_SEQ_START_RESPONSE, static to => to.Text("key", Key));
    }
}
