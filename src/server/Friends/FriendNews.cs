using static Wire.ProtocolIds;

namespace Server;

/// <summary>What a client can hear about a request for friendship.</summary>
public enum FriendNews
{
    IsAsked = 0, Accepted = 1, Refused = 2, IsBusy = 3, Failed = 4, HasWithdrawn = 5, WasWithdrawn = 6, IsFull = 8, HasReceived = 9, HasEnded = 10,
    HasNotEnded = 11
}

public static class FriendNewsMessage
{
    /// <param name="parameter">Who asks; or whose list is full: 0 the other's, 1 the own.</param>
    public static void Send(this FriendNews news, Being to, int parameter = 0) => (to as Character)?.Player?.Send(SV_FRIEND_COMMAND_NOTIFY3, message => message
        .Number("command", (int)news)
        .Number("unused", 0)
        .Number("parameter", parameter));
}
