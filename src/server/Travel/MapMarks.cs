using static Wire.ProtocolIds;

namespace Server;

/// <summary>Tells every few seconds where everybody in the zone is, so that the map also shows those whom the client does not draw.</summary>
public sealed class MapMarks : IFeature
{
    private const int MonsterList = 1, PlayersAndPeople = 0, KindShift = 16, Seconds = 3;

    private static readonly Dictionary<string, int> s_marks = Table.Read("marks", static row => (row.Text("key"), row.Number("mark"))).ToDictionary();

    private float _untold;

    /// <returns>The client's number of its sign; 0 for a plain dot.</returns>
    public static int Of(Being being) => s_marks.GetValueOrDefault(being switch
    {
        Villager villager => villager.Key,
        Monster monster => monster.Kind.Key,
        _ => "",
    });

    public void Entered(Character character) => _untold = Seconds;

    public void Step(LocalWorld world, float seconds)
    {
        if ((_untold += seconds) < Seconds)
        {
            return;
        }
        _untold = 0;
        foreach (Zone zone in world.Zones)
        {
            Tell(zone, MonsterList, [.. zone.All.Where(static being => being is Monster { IsDead: false })]);
            Tell(zone, PlayersAndPeople, [.. zone.All.Where(static being => being is not (Monster or Traveller { ShownTo: not null }))]);
        }
    }

    private static void Tell(Zone zone, int list, Being[] beings) => zone.Tell(SV_CHARAPOSLIST_NOTIFY, to => to
        .Number("list", list)
        .Number("interval", Seconds * 1000)
        .List("characters", beings, static (entry, being) => entry
            .Byte("group", being.Group)
            .Number("character", being.Id)
            .Short("x", (int)being.Position.X)
            .Short("z", (int)being.Position.Z)
            .Number("flags", Of(being) << KindShift)));
}
