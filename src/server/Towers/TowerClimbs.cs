namespace Server;

/// <summary>Whoever has entered a tower finds something on each floor that is cleared, and gets mini KX for the last one. The field display tells the floor and what is left to do.</summary>
public sealed class TowerClimbs : IFeature
{
    private const int KxForLastFloor = 20;

    private static readonly Words s_waits = new(
        "もちものがいっぱい！見つけたものは、空きができたら受けとれます。",
        "Your bag is full! You get what you found once there is room.",
        "背包已滿！有空間後即可獲得找到的東西。");

    /// <summary>Only another zone ends a climb: who comes back from a break or a lost connection has paid for it.</summary>
    public void Entered(Character character)
    {
        if (TowerClimb.Of(character) is not null)
        {
            character.Player!.Inform(new(
                "入口の門から塔を出られます。出ると、そこで終わりです。",
                "The gate at the start leads out of the tower, and ends your climb.",
                "入口的門可以離開塔，但這次挑戰會就此結束。"));
        }
        else if (character.State<TowerClimb>() is { Floor: > 0 } climb)
        {
            climb.Floor = 0;
            character.Player!.Inform(new("塔を出たので、今回はここまでです。", "You have left the tower, so this climb is over.", "你離開了塔，這次挑戰到此結束。"));
        }
    }

    public void Killed(Being by, Being victim)
    {
        foreach (Character one in by is Character winner && victim is Monster ? Party.PlayersWith(winner) : [])
        {
            if (TowerClimb.Of(one) is { } climb)
            {
                Count(one, climb);
            }
        }
    }

    /// <summary>What waits comes as soon as the bag has room, also outside the tower.</summary>
    public void Step(LocalWorld world, float seconds)
    {
        foreach (Character me in world.Characters)
        {
            if (me.Player is not null && me.State<TowerClimb>().Waiting is [var found, ..] waiting && Take(me, found))
            {
                waiting.RemoveAt(0);
            }
        }
    }

    private static void Count(Character me, TowerClimb climb)
    {
        climb.Beaten++;
        if (climb.Beaten == TowerClimb.Beasts)
        {
            Reward(me, climb);
            (climb.Floor, climb.Beaten) = (climb.Floor == TowerClimb.Floors ? 0 : climb.Floor + 1, 0);
            if (climb.Floor == 0)
            {
                me.Player!.Inform(new("いちばん下まで来た！塔の灯が、上でひとつ明るくなった。", "That was the last cellar! Far above, the beacon burns a little brighter.", "到達最底層了！遠在上方的塔燈更亮了一些。"));
                Drops.GrantKx(me, KxForLastFloor);
            }
        }
        QuestNews.Progressed(me);
    }

    private static void Reward(Character me, TowerClimb climb)
    {
        Find[] finds = Find.At($"{climb.Tower}");
        int roll = me.Zone.Random.Next(finds.Sum(static find => find.Share));
        ItemKind found = finds.First(find => (roll -= find.Share) < 0).Kind;
        if (!Take(me, found))
        {
            climb.Waiting.Add(found);
            me.Player!.Inform(s_waits);
        }
    }

    /// <returns>False when the bag is full.</returns>
    private static bool Take(Character me, ItemKind found)
    {
        if (!me.Belongings.Grant(Goods.Of(found)))
        {
            return false;
        }
        Drops.Announce(me.Player!, found);
        Deeds.Count(me, DeedKind.Find, found.Id);
        return true;
    }
}
