/*
 * Translates a client's friend message into calls on Applications and Friendships. The pair of
 * command and parameter chooses the call; "character" names the other side when applying or
 * answering, "account" when ending a friendship. Only the end of a friendship is reported from
 * here, as Applications sends its own news.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>All that a player does about friends: apply, withdraw, answer, and end a friendship.</summary>
public sealed class FriendCommand : IGameRequest
{
    private const int Apply = 0, AnswerApplication = 1, EndFriendship = 4;
    private const int Request = 0, Withdraw = 1;
    private const int Yes = 0, No = 1, Busy = 2, Received = 3;

    public int Id => CL_FRIEND_COMMAND_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        int command = fields.Number("command", Apply, EndFriendship);
        int other = fields.Number("character", 0);
        int parameter = fields.Number("parameter", 0, Received);
        string account = fields.Text("account");
        Character me = player.Here;
        Applications applications = player.World.Feature<Applications>();
        switch (command, parameter)
        {
            case (Apply, Request):
                // An unknown id or the player's own gives null, which Make answers with Failed.
                applications.Make(me, ChatRequest.People(player.World).FirstOrDefault(one => one.Id == other && one != me));
                break;
            case (Apply, Withdraw):
                applications.Withdraw(me);
                break;
            case (AnswerApplication, _):
                // The parameter was read within 0 to 3, so the last arm can only be Received.
                applications.Answer(me, other, parameter switch
                {
                    Yes => FriendNews.Accepted,
                    No => FriendNews.Refused,
                    Busy => FriendNews.IsBusy,
                    _ => FriendNews.HasReceived,
                });
                break;
            case (EndFriendship, _):
                bool were = player.World.Feature<Friendships>().End(me, account);
                (were ? FriendNews.HasEnded : FriendNews.HasNotEnded).Send(me);
                break;
            default:
                // Reached by commands 2 and 3, which lie within the range read above but have no
                // case, and by Apply with a parameter of 2 or 3.
                throw Fields.Bad("command");
        }
    }
}
