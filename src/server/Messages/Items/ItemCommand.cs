using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player puts something on or off, or uses it.</summary>
public sealed class ItemCommand : IGameRequest
{
    private const int Use = 3, AskAgain = 8, Equip = 9;

    public int Id => CL_ITEM_COMMAND_NOTIFY;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        int command = fields.Number("command");
        long id = fields.Long("item");
        int slot = fields.Number("slot or target group");
        fields.Number("class or target");
        fields.Skip("time, number and frame", 3 * 4);
        switch (command)
        {
            case Equip when me.Bag.Find(id) is { Wear: not null } item:
                me.Bag.Wear(item, slot != 0);
                break;
            case Use when me.Bag.Find(id) is { Wear: null } item:
                me.Bag.Take(item);
                me.Heal(item.Heals);
                player.Send(SV_USE_ITEM_RESULT, static to => to.Number("result", 0));
                break;
            case AskAgain:
                player.Send(SV_USE_ITEM_RESULT, static to => to.Number("result", 0));
                return;
            default:
                throw new BadFieldException($"Nobody answers item command {command} yet.");
        }
        player.Send(SV_ITEM_COMMAND_RESULT, to => to
            .Number("result", 0)
            .Number("command", command)
            .Text16("unused", "")
            .Number("unused", 0)
            .Byte("unused", 0));
        ItemList.Send(player);
    }
}
