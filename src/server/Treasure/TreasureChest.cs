using System.Numerics;

namespace Server;

/// <summary>A box that waits to be opened: a row of "chests.csv".</summary>
public sealed class TreasureChest(int id, ItemKind item, int count) : Being(People, id, s_name)
{
    /// <summary>By which the client knows it from a person.</summary>
    public const int StateFlag = 8;

    private const int ChestModel = 1007, EmptiedModel = 1008, LidHeight = 24;

    private static readonly Words s_name = new("宝箱", "Treasure Chest", "寶箱");

    private static readonly Row[] s_rows = Table.Read("chests", static row => row);

    public override int Model => ChestModel;

    public override IEnumerable<Worn> Wears => [];

    public ItemKind Item => item;

    public int Count => count;

    /// <summary>Each player sees the chest as that player has left it.</summary>
    public int ModelFor(Character viewer) => viewer.State<OpenedChests>().Bare.Contains(Id) ? EmptiedModel : ChestModel;

    public static IEnumerable<Being> In(Zone zone)
    {
        foreach (Row row in s_rows.Where(row => row.Text("zone") == zone.Key))
        {
            if (zone.Places.TryGetValue(row.Text("at"), out Place place))
            {
                yield return new TreasureChest(row.Number("id"), Catalogue.Find(row.Number("item")), row.Number("count")) { Height = LidHeight }
                    .At(new(place.Position + new Vector3(row.Number("x"), 0, row.Number("z")), row.Number("turn")));
            }
        }
    }
}
