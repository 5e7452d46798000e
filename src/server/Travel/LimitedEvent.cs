using System.Numerics;
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The lantern festival in the town. The way there is free for those for whom it has begun.</summary>
public sealed class LimitedEvent : AreaWarp
{
    private const string Town = "town";
    private static readonly TimeSpan s_length = TimeSpan.FromHours(2);

    private static Waystone Place => Waystone.All.First(static stone => stone.Zone == Town);

    public override int Id => CL_AREA_WARP_FOR_EVENT_REQUEST;

    /// <summary>No chat command does this: the client keeps what it is told, but none of its controls opens the window that shows it.</summary>
    public static void Begin(Character me)
    {
        me.State<Festival>().Ends = DateTimeOffset.UtcNow + s_length;
        me.Player!.Send(SV_LIMITED_EVENT_INFORMATION_NOTIFY, to => to
            .Text("name", new Words("灯りまつり", "Lantern Festival", "燈火祭"))
            .Number("end", (int)me.State<Festival>().Ends.ToUnixTimeSeconds())
            .Number("warp", Place.Id)
            .Flag("can warp", true)
            .Flag("from this zone", me.Zone.Key != Town));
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
