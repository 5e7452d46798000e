using static Wire.ProtocolIds;

namespace Server;

/// <summary>Tells an arriving client the gates and traps of its zone, and the places of the world map.</summary>
public sealed class Ways : IFeature
{
    /// <summary>The warp to a zone from the world map has this id plus that of the zone.</summary>
    public const int FromWorldMap = 1000;

    private const int Cell = 200, OnlyArea = 1;

    private static readonly Row[] s_traps = Table.Read("traps", static row => row);

    public void Entered(Character character)
    {
        Zone zone = character.Zone;
        Player player = character.Player!;
        player.Send(SV_AREAWARPDATA_NOTIFY2, to => to
            .Number("unused", 0)
            .List("gates", [.. Gate.All.Where(gate => gate.From == zone.Key)], (entry, gate) => entry.Block("gate", block => Write(block, gate, zone))));
        foreach (Row trap in s_traps)
        {
            if (zone.Places.TryGetValue("trap_" + trap.Text("key"), out Place place))
            {
                player.Send(SV_MAPTRAP_DATA_NOTIFY, to => Write(to, trap, place));
            }
        }
        player.Send(SV_AREA_WARP_MENU_DATA_NOTIFY2, to => WriteWorldMap(to, zone));
    }

    private static void Write(MessageWriter to, Gate gate, Zone zone)
    {
        const int Thousandths = 1000;
        Words name = zone.World.Zones.First(other => other.Key == gate.To).Name;
        Place place = gate.In(zone), arrow = zone.Places[$"pointer_{gate.To}"];
        int x = (int)place.Position.X / Cell, z = (int)place.Position.Z / Cell;
        to.Byte("kind", 0)
            .Flag("taken by walking in", true)
            .Number("id", gate.Id)
            .TextZ("name", name)
            .TextZ("zone", name)
            .Number("first x", x)
            .Number("first z", z)
            .Number("last x", x)
            .Number("last z", z)
            .Byte("unused", 0)
            .Number("x of the sign", x)
            .Number("z of the sign", z)
            .Byte("destinations to choose from", 0)
            .Number("height", (int)place.Ground)
            .Flag("stays in the zone", false)
            .Flag("only at that height", false)
            .Flag("arrow", true)
            .Number("kind of arrow", 0)
            .Number("x of the arrow", (int)arrow.Position.X * Thousandths)
            .Number("y of the arrow", (int)arrow.Ground * Thousandths)
            .Number("z of the arrow", (int)arrow.Position.Z * Thousandths)
            .Number("turn of the arrow", -(int)arrow.Angle); // in the engine's sense
    }

    /// <summary>The client counts the cells of traps from 1.</summary>
    private static void Write(MessageWriter to, Row trap, Place place)
    {
        const int PersonsEvent = 0;
        int x = (int)place.Position.X / Cell + 1, z = (int)place.Position.Z / Cell + 1;
        to.Number("id", trap.Number("id"))
            .Number("first x", x)
            .Number("first z", z)
            .Number("last x", x)
            .Number("last z", z)
            .Number("kind", PersonsEvent)
            .Number("parameters", 2)
            .Number("event", trap.Number("event"))
            .Number("person", trap.Number("person"));
    }

    private static void WriteWorldMap(MessageWriter to, Zone here) => to
        .Number("unused", 0)
        .Short("here", here.Id)
        .Short("places", here.World.Zones.Count)
        .Each("place", here.World.Zones, static (place, zone) => place
            .Short("index", zone.Id)
            .Number("x", zone.OnWorldMap.X)
            .Number("y", 0)
            .Number("z", zone.OnWorldMap.Z)
            .Byte("area", OnlyArea)
            .Number("warp", FromWorldMap + zone.Id)
            .Text8("name", zone.Name)
            .Text16("unused", "")
            .Flag("waystone", true)
            .Flag("can be chosen", true)
            .Flag("known", true))
        .Short("areas", 1)
        .Byte("area", OnlyArea)
        .Text("name of the area", new("ファーンホロー", "Fernhollow", "芬霍洛"))
        .Short("levels with a cost", 0);
}
