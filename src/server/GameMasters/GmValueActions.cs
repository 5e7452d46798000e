/*
 * Carries out two game master commands, told apart by the action number. The parameter is either a
 * level, forced into the range from 1 to the highest, or the number of an item to look up and
 * grant. Other senders and other actions get false, and nothing changes.
 */
namespace Server;

/// <summary>A game master sets their own level, or makes an item out of nothing.</summary>
public sealed class GmValueActions : IAction
{
    private const int SetLevel = 21, MakeItem = 48;

    private static readonly Words s_noSuchItem = new("その番号のアイテムはありません。", "There is no item of that number.", "沒有該編號的道具。");

    public int Group => 0x10010001;

    public bool Do(Character me, ActionCommand command)
    {
        if (!me.IsGameMaster || command.Action is not (SetLevel or MakeItem))
        {
            return false;
        }
        if (command.Action == SetLevel)
        {
            me.SetLevel(Math.Clamp(command.Parameter, 1, Character.HighestLevel));
        }
        else if (Catalogue.All.FirstOrDefault(kind => kind.Id == command.Parameter) is { } kind)
        {
            me.Belongings.Grant(Goods.Of(kind));
        }
        else
        {
            me.Player?.Inform(s_noSuchItem);
        }
        // True also for an unknown item: the command was handled by telling so.
        return true;
    }
}
