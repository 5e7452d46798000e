using static Wire.ProtocolIds;

namespace Server;

/// <summary>Tells a client the places of the world map and what a warp costs.</summary>
public sealed class WorldMap : IFeature
{
    private const int OnlyArea = 1, FareForLevel = 10;

    /// <returns>False for a place that the character does not know, and without the money.</returns>
    public static bool TakeFare(Character character, Waystone stone) =>
        stone.IsKnownTo(character) && character.Belongings.Spend(new Goods(Korb: FareForLevel * character.Level));

    public void Entered(Character character) => Tell(character);

    /// <summary>The client looks its price up only when the list comes, by the level that it knows then.</summary>
    public void LevelChanged(Character character)
    {
        if (character.Player is not null)
        {
            StatusImage.Send(character);
            Tell(character);
        }
    }

    private static void Tell(Character me) => me.Player!.Send(SV_AREA_WARP_MENU_DATA_NOTIFY2, to => to
        .Number("unused", 0)
        .Short("here", me.Zone.Id)
        .Short("places", Waystone.All.Count)
        .Each("place", Waystone.All, (place, stone) => Write(place, stone, me))
        .Short("areas", 1)
        .Byte("area", OnlyArea)
        .Text("name of the area", new("ファーンホロー", "Fernhollow", "芬霍洛"))
        .Short("levels with a cost", Character.HighestLevel)
        .Each("cost", Enumerable.Range(1, Character.HighestLevel), static (cost, level) => cost.Byte("level", level).Long("cost", FareForLevel * level)));

    private static void Write(MessageWriter to, Waystone stone, Character me)
    {
        Zone zone = me.Zone.World.Zones.First(zone => zone.Key == stone.Zone);
        bool known = zone == me.Zone || stone.IsKnownTo(me);
        to.Short("index", zone.Id)
            .Number("x", stone.X)
            .Number("y", stone.Y)
            .Number("z", stone.Z)
            .Byte("area", OnlyArea)
            .Number("warp", stone.Id)
            .Text8("name", zone.Name)
            .Text16("unused", "")
            .Flag("waystone", true)
            .Flag("can be chosen", known)
            .Flag("known", known);
    }
}
