using static Wire.ProtocolIds;

namespace Server;

/// <summary>How the fallen get up: at the start of the zone, also when their time has run out, or on the spot for points.</summary>
public sealed class Revival : IFeature
{
    /// <summary>How long a fallen character can lie there.</summary>
    public const int WaitSeconds = 60;

    public static long PriceFor(int level) => 10 + level / 10 * 5;

    /// <param name="percent">Of the HP and MP that come back.</param>
    public static void OnTheSpot(Character me, int percent = 100)
    {
        me.Hp = Math.Max(1, me.MostHp * percent / 100);
        me.Mp = Math.Max(me.Mp, me.MostMp * percent / 100);
        Tell(me);
    }

    /// <summary>Also again, to a client that missed it and still lies there.</summary>
    public static void Tell(Character me)
    {
        StatusImage.Send(me); // first, or the client sees a character without life and lets it fall again
        me.Player?.Send(SV_REVIVE_NOTIFY, static to => to.Number("number", 1));
    }

    public static void AtHome(Character me)
    {
        OnTheSpot(me);
        me.JumpTo(me.Zone.Start);
    }

    public static void TellPrices(Player player) => player.Send(SV_PAY_REVIVE_DATA_NOTIFY, static to => to
        .Text8("offer", new(
            "<price> で、その場で起き上がります。@nHP <hprate>%、MP <mprate>%",
            "Get up on the spot with <hprate>% HP and <mprate>% MP.@nIt costs: <price>",
            "花費 <price> 在原地復活。@nHP <hprate>%、MP <mprate>%"))
        .Byte("count", Character.HighestLevel)
        .Each("prices", Enumerable.Range(1, Character.HighestLevel), static (row, level) => row
            .Byte("level", level)
            .Long("price", PriceFor(level))
            .Byte("hp percent", 100)
            .Byte("mp percent", 100)));

    public void Step(LocalWorld world, float seconds)
    {
        foreach (Character character in world.Zones.SelectMany(static zone => zone.Characters).ToList())
        {
            Fallen fallen = character.State<Fallen>();
            if (character.IsDead && fallen.Seconds == 0 && character.Player is { } player)
            {
                TellPrices(player);
            }
            fallen.Seconds = character.IsDead ? fallen.Seconds + seconds : 0;
            if (fallen.Seconds > WaitSeconds)
            {
                AtHome(character);
            }
        }
    }

    [NotKept]
    private sealed class Fallen
    {
        public float Seconds { get; set; }
    }
}
