using System.Numerics;
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player has walked into a gate, or has chosen where to go.</summary>
public class AreaWarp : IGameRequest
{
    private const int Done = 0, Refused = -1;

    /// <summary>The warp that is offered from this level on, to the town where the next class is taught.</summary>
    private const int NextClassWarp = 10000000, NextClassLevel = 30;

    /// <summary>Units from the middle of a gate within which it takes a character.</summary>
    private const float Reach = 300;

    public virtual int Id => CL_AREAWARP_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        int id = fields.Number("warp");
        int x = fields.Number("x");
        fields.Number("y");
        int z = fields.Number("z");
        fields.Number("chosen on a map");
        fields.Skip("times and jumps", fields.Left);

        Character me = player.Here;
        if (me.IsDead || GoalOf(id, me, new(x, 0, z)) is not (Zone zone, Place place))
        {
            player.Send(SV_AREAWARP_RESULT, to => to.Number("result", Refused).Number("warp", id));
            return;
        }
        player.Send(SV_AREAWARP_RESULT, to => to
            .Number("result", Done)
            .Number("warp", id)
            .Number("zone", zone.Id)
            .Text8("name", zone.Name)
            .Number("picture", zone.Id));
        me.TravelTo(zone, place, id);
    }

    /// <summary>A warp from the world map is paid for here.</summary>
    private static (Zone Zone, Place Place)? GoalOf(int id, Character me, Vector3 from)
    {
        Zone here = me.Zone;
        IReadOnlyList<Zone> zones = here.World.Zones;
        if (Gate.All.FirstOrDefault(gate => gate.Id == id && gate.From == here.Key) is { } gate)
        {
            Zone beyond = zones.First(zone => zone.Key == gate.To);
            Place arrival = gate.Sign is null ? beyond.Places[$"from_{here.Key}"] : beyond.Start;
            return Vector3.Distance(gate.In(here).Position, from) <= Reach ? (beyond, arrival) : null;
        }
        if (id == NextClassWarp)
        {
            Zone town = zones.First(static zone => zone.Key == "town");
            return me.Level >= NextClassLevel ? (town, town.Start) : null;
        }
        if (Waystone.All.FirstOrDefault(stone => stone.Id == id) is not { } chosen || !WorldMap.TakeFare(me, chosen))
        {
            return null;
        }
        Zone goal = zones.First(zone => zone.Key == chosen.Zone);
        return (goal, goal.Start);
    }
}
