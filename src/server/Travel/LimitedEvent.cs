using System.Numerics;
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The lantern festival in the town. `!event` begins it for the one who asks; the way there is free.</summary>
public sealed class LimitedEvent : AreaWarp, IChatCommand
{
    private const string Town = "town";
    private static readonly TimeSpan s_length = TimeSpan.FromHours(2);

    private static Waystone Place => Waystone.All.First(static stone => stone.Zone == Town);

    public override int Id => CL_AREA_WARP_FOR_EVENT_REQUEST;

    public string Usage => "!event";

    public Words Help => new("灯りまつりがはじまる", "the lantern festival begins", "燈火祭開始");

    public bool Run(Character me, string argument)
    {
        me.State<Festival>().Ends = DateTimeOffset.UtcNow + s_length;
        me.Player!.Send(SV_LIMITED_EVENT_INFORMATION_NOTIFY, to => to
            .Text("name", new Words("灯りまつり", "Lantern Festival", "燈火祭"))
            .Number("end", (int)me.State<Festival>().Ends.ToUnixTimeSeconds())
            .Number("warp", Place.Id)
            .Flag("can warp", true)
            .Flag("from this zone", me.Zone.Key != Town));
        return true;
    }

    protected override (Zone Zone, Place Place)? GoalOf(int id, Character me, Vector3 from)
    {
        Zone town = me.Zone.World.Zones.First(static zone => zone.Key == Town);
        return id == Place.Id && me.State<Festival>().Ends > DateTimeOffset.UtcNow ? (town, town.Start) : null;
    }

    private sealed class Festival
    {
        public DateTimeOffset Ends;
    }
}
