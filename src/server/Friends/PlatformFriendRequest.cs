using static Wire.ProtocolIds;

namespace Server;

/// <summary>A request for friendship that began on the platform. This one takes all.</summary>
public sealed class PlatformFriendRequest : IGameRequest
{
    private const int Request = 2, Answered = 3;

    public int Id => CL_SNS_FRIEND_COMMAND_NOTIFY;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("command", Request, Request);
        string key = fields.ShortText("key", 1);
        player.Send(SV_SNS_FRIEND_COMMAND_NOTIFY, to => to
            .Number("command", Answered)
            .Flag("accepted", true)
            .Text8("unused", "")
            .Text8("key", key));
    }
}
