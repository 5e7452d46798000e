using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player is there.</summary>
public class Login : IGameRequest
{
    /// <summary>Of the messages, as the client sends it.</summary>
    public const int Version = 0x20004;

    internal const int PlayerId = 1001;

    public virtual int Id => CL_LOGIN_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("version", Version, Version);
        if (fields.Text("session") != player.PortalSession)
        {
            throw Fields.Bad("session");
        }
        fields.Text("game uid");
        fields.Number("last", 1, 1);
        Answer(player);
    }

    internal static void Accept(Player player) =>
        player.Send(SV_LOGIN_REQUEST_RESULT_OK, static to => to.Number("player", PlayerId).Number("result", 0));

    protected virtual void Answer(Player player) => Accept(player);
}
