using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player has locked or unlocked several items, or sells them out of the bag.</summary>
public sealed class BulkItemCommand : IGameRequest
{
    private const int ChangeLocks = 0, Sell = 1, Failed = 0, Done = 1;

    public int Id => CL_BULK_ITEM_COMMAND_NOTIFY;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        bool sells = fields.Number("command", ChangeLocks, Sell) == Sell;
        List<(long Id, int Value)> items = [];
        for (int left = fields.Short("items"); left > 0; left--)
        {
            items.Add((fields.Long("item"), fields.Short(sells ? "pieces" : "was locked", sells ? short.MaxValue : 1)));
        }

        bool isDone = sells ? Sales.Sell(me, items) : SetLocks(me, items);
        player.Send(SV_BULK_ITEM_COMMAND_RESULT, to => to
            .Number("result", isDone ? Done : Failed)
            .Purse(me.Belongings));
    }

    private static bool SetLocks(Character me, List<(long Id, int WasLocked)> items)
    {
        foreach ((long id, int wasLocked) in items)
        {
            if (me.Bag.All.FirstOrDefault(item => item.Id == id) is { } item)
            {
                item.IsLocked = wasLocked == 0;
                me.Bag.Changed(item);
            }
        }

        me.Bag.Tell(me.Player!);
        return true;
    }
}
