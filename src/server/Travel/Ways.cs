/*
 * Sends an arriving character one message with the gates that lead out of the zone, then one
 * message for each trap that has a place there. Gates come from Gate.All, and traps from the rows
 * of the "traps" table, while their positions come from the places of the zone. Gates that share a
 * place are sent as one entry, whose choices are filled in by WriteChoice.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>Tells an arriving client the gates and traps of its zone.</summary>
public sealed class Ways : IFeature
{
    private const int Cell = 200;

    private static readonly Row[] s_traps = Table.Read("traps", static row => row);

    public void Entered(Character character)
    {
        Zone zone = character.Zone;
        Player player = character.Player!;
        // Several gates may stand at one place. Only the first is listed for each, as Write
        // collects the others itself; without DistinctBy the same cell would be sent once for each
        // way.
        player.Send(SV_AREAWARPDATA_NOTIFY2, to => to
            .Number("unused", 0)
            .List("gates", [.. Gate.All.Where(gate => gate.From == zone.Key).DistinctBy(static gate => gate.At)],
                (entry, gate) => entry.Block("gate", block => Write(block, gate, zone))));
        foreach (Row trap in s_traps)
        {
            // A trap's row is not asked for its zone: the trap belongs wherever a place is named
            // "trap_" plus its key, and is passed over elsewhere.
            if (zone.Places.TryGetValue("trap_" + trap.Text("key"), out Place place))
            {
                player.Send(SV_MAPTRAP_DATA_NOTIFY, to => Write(to, trap, place));
            }
        }
    }

    private static void Write(MessageWriter to, Gate gate, Zone zone)
    {
        // The arrow's coordinates are cut to whole units before they are multiplied, so 12.7 is
        // sent as 12000.
        const int Thousandths = 1000;
        // A gate without a sign bears the name of the zone it leads to.
        Words name = gate.Sign ?? zone.World.Zones.First(other => other.Key == gate.To).Name;
        // The arrow stands at the place "pointer_" plus the key of the goal, or on the gate itself
        // when the zone has no such place.
        Place place = gate.In(zone), arrow = zone.Places.GetValueOrDefault($"pointer_{gate.To}", place);
        // The gate itself is among the choices, so three ways at one place give one entry with
        // three destinations. Without a sign the list is empty, and the client is told that there
        // is nothing to choose.
        Gate[] choices = gate.Sign is null ? [] : [.. Gate.All.Where(other => other.From == gate.From && other.At == gate.At)];
        // Cells of gates count from 0: a position of 1250 lies in cell 6. First and last are the
        // same, so a gate covers a single cell.
        int x = (int)place.Position.X / Cell, z = (int)place.Position.Z / Cell;
        to.Flag("a list to choose from", choices.Length > 0)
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
            .Byte("destinations to choose from", choices.Length)
            .Each("destination", choices, (entry, choice) => entry.Block("destination", block => WriteChoice(block, choice, zone.World)))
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

    private static void WriteChoice(MessageWriter to, Gate gate, LocalWorld world)
    {
        Words name = world.Zones.First(zone => zone.Key == gate.To).Name;
        to.Number("id", gate.Id).TextZ("name", name).TextZ("zone", name);
    }

    /// <summary>The client counts the cells of traps from 1.</summary>
    private static void Write(MessageWriter to, Row trap, Place place)
    {
        const int PersonsEvent = 0;
        // The same position of 1250 that is cell 6 for a gate is cell 7 for a trap.
        int x = (int)place.Position.X / Cell + 1, z = (int)place.Position.Z / Cell + 1;
        // The talk is looked up while the message is written, so a row that names an unknown talk
        // throws when somebody enters the zone, not when the table is read.
        to.Number("id", trap.Number("id"))
            .Number("first x", x)
            .Number("first z", z)
            .Number("last x", x)
            .Number("last z", z)
            .Number("kind", PersonsEvent)
            .Number("parameters", 2)
            .Number("event", TalkBook.OfWorld.StartOf(trap.Text("talk")) ?? throw trap.Bad("talk", "is no talk"))
            .Number("person", trap.Number("person"));
    }
}
