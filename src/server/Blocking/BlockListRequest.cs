/*
 * Answers a request for the block list with two messages: first a plain result, then the notice
 * with the limit and the entries. It only reads the roster's BlockedAccounts; an empty list still
 * gets both messages.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The client wants the whole list.</summary>
public sealed class BlockListRequest : IGameRequest
{
    private const int Ok = 1;

    public int Id => CL_BLOCKLIST_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        BlockedAccounts blocked = player.Roster.State<BlockedAccounts>();
        player.Send(SV_BLOCKLIST_RESULT, static to => to.Number("result", Ok));
        player.Send(SV_BLOCKLIST_NOTIFY, to => to
            .Number("most", BlockedAccounts.Most)
            .List("accounts", blocked.All, static (list, account) => list.Block("account", entry => entry
                .TextZ("account", account.Account)
                .TextZ("view id", account.View)
                .TextZ("memo", account.Memo))));
    }
}
