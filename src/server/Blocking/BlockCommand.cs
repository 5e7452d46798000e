/*
 * Adds an account to the player's block list or removes it, and answers with one result code that
 * echoes the command. The list is the live one in the roster's BlockedAccounts, so a change counts
 * at once for whatever reads it there.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>A player blocks an account, or unblocks it.</summary>
public sealed class BlockCommand : IGameRequest
{
    private const int Register = 1, Unregister = 2;
    private const int Done = 1, Exists = -1, NotFound = -2, NotPossible = -3, Full = -4;

    public int Id => CL_BLOCKLIST_COMMAND_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        int command = fields.Number("command", Register, Unregister);
        string account = fields.Text("account", 1);
        List<BlockedAccounts.Entry> blocked = player.Roster.State<BlockedAccounts>().All;
        // Removal only compares account names and doesn't look the player up, so an entry can go
        // even when FindPlayer no longer finds its account.
        int result = command == Register ? Block(player, account, blocked) : blocked.RemoveAll(entry => entry.Account == account) > 0 ? Done : NotFound;
        player.Send(SV_BLOCKLIST_COMMAND_RESULT, to => to.Number("result", result).Number("command", command));
    }

    private static int Block(Player player, string account, List<BlockedAccounts.Entry> blocked)
    {
        if (player.World.FindPlayer(account) is not { } other)
        {
            return NotFound;
        }
        if (account == player.Here.AccountId)
        {
            return NotPossible;
        }
        // Checked before the limit, so a duplicate in a full list reports Exists, not Full.
        if (blocked.Exists(entry => entry.Account == account))
        {
            return Exists;
        }
        if (blocked.Count >= BlockedAccounts.Most)
        {
            return Full;
        }
        blocked.Add(new(account, other.ViewId));
        return Done;
    }
}
