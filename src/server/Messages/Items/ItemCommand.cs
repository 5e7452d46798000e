using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player puts something on or off, or uses it.</summary>
public sealed class ItemCommand : IGameRequest
{
    private const int Equip = 0, Use = 3, UseOffered = 4, AskAgain = 8, EquipForClass = 9;

    /// <summary>Milliseconds until the client offers the next item of the same line.</summary>
    private const int CoolTime = 3000;

    private enum Result
    {
        Done = 0, PutOn = 1, TakenOff = 2, Refused = -1, NotWearable = -3, WrongClassOrLevel = -4, Dead = -5
    }

    private static readonly Words s_locked = new("ロック中のアイテムは使えません。", "A locked item cannot be used.", "鎖定中的物品無法使用。");

    public int Id => CL_ITEM_COMMAND_NOTIFY;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        int command = fields.Number("command");
        long id = fields.Long("item");
        int slot = fields.Number("slot or target group");
        int job = fields.Number("class or target");
        fields.Number("time");
        int request = fields.Number("request");
        fields.Number("frame");
        Result result = command switch
        {
            Equip => Wear(me, me.Bag.Find(id), on: slot != 0, me.Class),
            EquipForClass => Wear(me, me.Bag.Find(id), on: slot != 0, job),
            Use or UseOffered => UseUp(me, me.Bag.All.FirstOrDefault(item => item.Id == id)),
            AskAgain => Result.Done,
            _ => throw new BadFieldException($"Nobody answers item command {command} yet."),
        };
        if (command == UseOffered)
        {
            player.Send(SV_AUTO_SKILL_RESULT, static to => to.Number("unused", 0));
        }
        if (command is Use or UseOffered or AskAgain)
        {
            player.Send(SV_USE_ITEM_RESULT, to => to.Number("result", (int)result));
        }
        if (command != AskAgain)
        {
            player.Send(SV_ITEM_COMMAND_RESULT, to => to
                .Number("result", (int)result)
                .Number("command", command)
                .Text16("unused", "")
                .Number("unused", 0)
                .Byte("unused", 0));
            me.Bag.Tell(player, request);
            StatusImage.Send(me);
        }
    }

    private static Result Wear(Character me, Item item, bool on, int job)
    {
        Result result = item.Kind is { Wear: null } or { IsGarment: true } ? Result.NotWearable
            : me.IsDead ? Result.Dead
            : !on ? Result.TakenOff
            : item.Kind.Suits(me, job) ? Result.PutOn
            : Result.WrongClassOrLevel;
        if (result > 0)
        {
            me.Bag.Wear(item, on, job);
            me.Strengthen();
            if (ItemPower.Of(item.Kind) is { Skill: not null })
            {
                SkillList.Send(me);
            }
            me.Roster.Changed();
        }
        return result;
    }

    /// <param name="item">Null when an earlier use took the last one.</param>
    private static Result UseUp(Character me, Item? item)
    {
        if (item is { IsLocked: true })
        {
            me.Player?.Inform(s_locked);
        }
        if (item is not { Kind: { Category: ItemCategory.Use, Kit: KitUse.None } } || me.IsDead || !me.Belongings.Spend(Goods.Of(item)))
        {
            return Result.Refused;
        }
        if (item.Kind.Hp > 0)
        {
            me.Mend(item.Kind.Hp);
        }
        if (item.Kind.Line != 0)
        {
            me.State<CoolDowns>().Start(me, item.Kind.Line, CoolTime);
        }
        me.Mp = Math.Min(me.MostMp, me.Mp + item.Kind.Mp);
        return Result.Done;
    }
}
