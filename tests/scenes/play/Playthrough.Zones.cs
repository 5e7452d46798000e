using Server;
using static Wire.ProtocolIds;

namespace Scenes.Play;

/// <summary>Getting about in the zones.</summary>
public sealed partial class Playthrough
{
    private const float Metre = 25;

    /// <summary>The server brings the character to the start of a zone.</summary>
    public void TravelTo(string zoneKey)
    {
        Zone zone = World.Zones.First(zone => zone.Key == zoneKey);
        OnServer(me => me.TravelTo(zone, zone.Start));
        Until(() => !IsInWorld);
        UntilInWorld();
    }

    /// <summary>Stands near a named place of the zone's map and looks along its direction, turned by some degrees to the right.</summary>
    /// <param name="east">Metres from the place.</param>
    public void StandAt(string place, float east = 0, float north = 0, float turn = 0)
    {
        Place at = OnServer(me => me.Zone.Places[place]);
        JumpTo(at.Position + new Vector3(-east, 0, north) * Metre, at.Angle - turn);
    }

    /// <summary>The local world holds no limited events: here the client hears of one.</summary>
    public void AnnounceEvent(int warp)
    {
        OnServer(me => me.Player!.Send(SV_LIMITED_EVENT_INFORMATION_NOTIFY, to => to
            .Text("name", new Words("灯りまつり", "Lantern Festival", "燈火祭"))
            .Number("end", (int)DateTimeOffset.UtcNow.AddHours(2).ToUnixTimeSeconds())
            .Number("warp", warp)
            .Flag("can warp", true)
            .Flag("from this zone", true)));
        Until(() => Game.m_eventDataSet.Name.Length > 0);
    }
}
