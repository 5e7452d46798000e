/*
 * Stores a player's note in the same dictionary that records the friendships of the account, and
 * replies whether the account was found there.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>A player notes something about a friend.</summary>
public sealed class FriendMemo : IGameRequest
{
    private const int Done = 1, NotFound = -1;

    public int Id => CL_FRIEND_SET_MEMO_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("character");
        string account = fields.Text("account", 1);
        string memo = fields.Text("memo");
        Dictionary<string, string> friends = player.Roster.State<Friends>().Accounts;
        bool isFriend = friends.ContainsKey(account);
        // Setting by index would add an unknown account, and a key in this dictionary is what
        // makes a friend, so only existing keys are written.
        if (isFriend)
        {
            friends[account] = memo;
        }
        player.Send(SV_FRIEND_SET_MEMO_RESULT, to => to.Number("result", isFriend ? Done : NotFound));
    }
}
