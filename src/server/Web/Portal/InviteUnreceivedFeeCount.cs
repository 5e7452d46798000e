namespace Server;

/// <summary>Rewards for invited friends that wait to be fetched.</summary>
public sealed class InviteUnreceivedFeeCount : IWebRequest
{
    public string Path => "/get_invite_unreceived_fee_count";

    public object Answer(Fields fields, LocalWorld world)
    {
        fields.Hex("connect_session_id", 32);
        return new { result = 1, count = 0 };
    }
}
