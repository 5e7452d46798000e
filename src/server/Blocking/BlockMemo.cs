/*
 * Stores a memo on an existing block entry, found by its exact account name, and replaces any
 * earlier memo.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>A player notes why an account is blocked.</summary>
public sealed class BlockMemo : IGameRequest
{
    private const int Done = 1, NotFound = -1;

    public int Id => CL_BLOCKLIST_SET_MEMO_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        BlockedAccounts.Entry? entry = player.Roster.State<BlockedAccounts>().Find(fields.Text("account", 1));
        string memo = fields.Text("memo");
        // Without an entry nothing is stored, and the answer below says NotFound.
        entry?.Memo = memo;
        player.Send(SV_BLOCKLIST_SET_MEMO_RESULT, to => to.Number("result", entry is null ? NotFound : Done));
    }
}
