/*
 * Moves the character to the start of the zone whose key equals the argument exactly, case
 * included.
 */
namespace Server;

/// <summary>Brings the character to the start of any zone.</summary>
public sealed class GoCommand : IChatCommand
{
    public string Usage => "!go ZONE";

    public Words Help => new("そのエリアへ行く", "takes you to that zone", "前往該區域");

    public bool Run(Character me, string argument)
    {
        IReadOnlyList<Zone> zones = me.Zone.World.Zones;
        if (zones.FirstOrDefault(z => z.Key == argument) is not { } zone)
        {
            // The player gets the known keys first; returning false then adds the usage.
            me.Player!.Inform(string.Join(", ", zones.Select(static z => z.Key)));
            return false;
        }
        me.TravelTo(zone, zone.Start);
        return true;
    }
}
