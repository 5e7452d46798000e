namespace Server;

/// <summary>Whoever has entered a tower finds something on each floor that is cleared, and gets mini KX for the last one. The field display tells the floor and what is left to do.</summary>
public sealed class TowerClimbs : IFeature
{
    private const int KxForLastFloor = 20;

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

    private static void Count(Character me, TowerClimb climb)
    {
        climb.Beaten++;
        if (climb.Beaten == TowerClimb.Beasts)
        {
            Reward(me, climb.Tower);
            (climb.Floor, climb.Beaten) = (climb.Floor == TowerClimb.Floors ? 0 : climb.Floor + 1, 0);
            if (climb.Floor == 0)
            {
                me.Player!.Inform(new("いちばん下まで来た！塔の灯が、上でひとつ明るくなった。", "That was the last cellar! Far above, the beacon burns a little brighter.", "到達最底層了！遠在上方的塔燈更亮了一些。"));
                Drops.GrantKx(me, KxForLastFloor);
            }
        }
        QuestNews.Progressed(me);
    }

    private static void Reward(Character me, int tower)
    {
        Find[] finds = Find.At($"{tower}");
        int roll = me.Zone.Random.Next(finds.Sum(static find => find.Share));
        ItemKind found = finds.First(find => (roll -= find.Share) < 0).Kind;
        if (me.Belongings.Grant(Goods.Of(found)))
        {
            Drops.Announce(me.Player!, found);
            Deeds.Count(me, DeedKind.Find, found.Id);
        }
        else
        {
            me.Player!.Inform(Drops.NoRoom);
        }
    }
}
