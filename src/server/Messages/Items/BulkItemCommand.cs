using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player has locked or unlocked items.</summary>
public sealed class BulkItemCommand : IGameRequest
{
    private const int ChangeLocks = 0, Done = 1;

    public int Id => CL_BULK_ITEM_COMMAND_NOTIFY;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        fields.Number("command", ChangeLocks, ChangeLocks);
        Dictionary<long, bool> locks = [];
        for (int left = fields.Short("items"); left > 0; left--)
        {
            locks[fields.Long("item")] = fields.Short("was locked", 1) == 0;
        }

        foreach (Item item in me.Bag.All.Where(item => locks.ContainsKey(item.Id)))
        {
            item.IsLocked = locks[item.Id];
            me.Bag.Changed(item);
        }

        me.Bag.Tell(player);
        player.Send(SV_BULK_ITEM_COMMAND_RESULT, to => to
            .Number("result", Done)
            .Purse(me.Belongings));
    }
}
