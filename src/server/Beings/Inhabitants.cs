using System.Numerics;

namespace Server;

/// <summary>Who lives in a zone and who passes through: the tables say who they are, the map's places where they begin.</summary>
internal static class Inhabitants
{
    private static readonly Row[] s_people = Table.Read("people", static row => row), s_travellers = Table.Read("travellers", static row => row);

    /// <summary>Of a person, by the key.</summary>
    public static Words NameOf(string key) => s_people.First(row => row.Text("key") == key).Words("name");

    public static IEnumerable<Being> Of(Zone zone) => [.. Monsters(zone), .. People(zone), .. Travellers(zone), .. TreasureChest.In(zone)];

    private static IEnumerable<Being> Monsters(Zone zone) => MonsterKind.All
        .SelectMany(kind => zone.Places
            .Where(place => place.Key.StartsWith($"monster_{kind.Key}_", StringComparison.Ordinal))
            .OrderBy(static place => place.Key, StringComparer.Ordinal)
            .Select(place => (Kind: kind, Place: place.Value)))
        .Select(static (one, index) => new Monster(index + 1, one.Kind, one.Place));

    private static IEnumerable<Being> People(Zone zone)
    {
        foreach (Row row in s_people)
        {
            if (zone.Places.TryGetValue("npc_" + row.Text("key"), out Place place))
            {
                yield return new Villager(row.Number("id"), row.Text("key"), row.Words("name")) { Look = Look.From(row) }.At(place);
            }
        }
    }

    private static IEnumerable<Being> Travellers(Zone zone)
    {
        foreach (Row row in s_travellers.Where(row => row.Text("zone") == zone.Key))
        {
            if (zone.Places.TryGetValue(row.Text("place"), out Place place))
            {
                Vector3[] way = [place.Position + new Vector3(row.Number("walk x"), 0, row.Number("walk z")), place.Position];
                yield return new Traveller(row.Number("id"), row.Text("name"), way, row.WordsList("lines"))
                {
                    Look = Look.From(row),
                    Class = row.Number("class"),
                }.At(place);
            }
        }
    }
}
