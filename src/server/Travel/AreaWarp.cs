using System.Numerics;
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player has walked into a gate, or has chosen a place on the world map.</summary>
public sealed class AreaWarp : IGameRequest
{
    private const int Done = 0, Refused = -1;

    /// <summary>Units from the middle of a gate within which it takes a character.</summary>
    private const float Reach = 300;

    public int Id => CL_AREAWARP_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        int id = fields.Number("warp");
        int x = fields.Number("x");
        fields.Number("y");
        int z = fields.Number("z");
        fields.Number("chosen on a map");
        fields.Skip("times and jumps", fields.Left);

        Character me = player.Here;
        if (me.IsDead || GoalOf(id, me.Zone, new(x, 0, z)) is not (Zone zone, Place place))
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

    private static (Zone Zone, Place Place)? GoalOf(int id, Zone here, Vector3 from)
    {
        IReadOnlyList<Zone> zones = here.World.Zones;
        if (Gate.All.FirstOrDefault(gate => gate.Id == id && gate.From == here.Key) is { } gate)
        {
            Zone beyond = zones.First(zone => zone.Key == gate.To);
            return Vector3.Distance(gate.In(here).Position, from) <= Reach ? (beyond, beyond.Places[$"from_{here.Key}"]) : null;
        }
        return zones.FirstOrDefault(zone => Ways.FromWorldMap + zone.Id == id) is { } chosen ? (chosen, chosen.Start) : null;
    }
}
