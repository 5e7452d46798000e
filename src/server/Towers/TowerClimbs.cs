namespace Server;

/// <summary>Whoever has entered a tower finds something on each floor that is cleared, and gets mini KX for the last one. The field display tells the floor and what is left to do.</summary>
public sealed class TowerClimbs : IFeature
{
    private const int KxForLastFloor = 20;

    public void Entered(Character character)
    {
        if (character.State<TowerClimb>().Floor > 0)
        {
            character.Player!.Inform(new("うしろの門から、塔を出られます。", "The gate behind you leads out of the tower.", "可以從身後的門離開塔。"));
        }
    }

    public void Leaving(Character character) => character.State<TowerClimb>().Leave();

    public void Resumed(Character character) => character.State<TowerClimb>().Return();

    public void Killed(Being by, Being victim)
    {
        if (by is not Character winner || victim is not Monster)
        {
            return;
        }
        foreach (Character one in Party.Of(winner)?.Players.Where(one => one.Zone == winner.Zone).ToArray() ?? [winner])
        {
            if (one.State<TowerClimb>() is { Floor: > 0 } climb)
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
    }
}
