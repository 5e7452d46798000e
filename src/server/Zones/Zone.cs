namespace Server;

/// <summary>One map with all who stand on it: a row of "zones.csv". It goes on in steps, always the same way after the same start.</summary>
public sealed class Zone
{
    /// <summary>Units from one edge of a zone to the other.</summary>
    public const int Side = 12800;

    private static readonly Dictionary<string, Words> s_names =
        Table.Read("zones", static row => (Key: row.Text("key"), Name: row.Words("name"))).ToDictionary(static zone => zone.Key, static zone => zone.Name);

    private readonly List<Being> _all = [];

    internal Zone(LocalWorld world, Row row)
    {
        World = world;
        Id = row.Number("id");
        Key = row.Text("key");
        Name = NameOf(Key);
        MapFlags = row.Number("flags");
        Weather = row.Number("weather");
        Fog = row.Number("fog");
        Files = row.List("files");
        Places = MapPlaces.Read(Key);
        Ground = new(Key);
        Start = Places.GetValueOrDefault("player_0", new(new(Side / 2, 0, Side / 2), 0));
        Image = new(this);
        foreach (Being being in Inhabitants.Of(this))
        {
            Add(being);
        }
    }

    public LocalWorld World { get; }

    public int Id { get; }

    /// <summary>Its name in tables and commands, and its folder in the built-in content.</summary>
    public string Key { get; }

    public Words Name { get; }

    /// <summary>The client's MAPTYPE_FLAG bits.</summary>
    public int MapFlags { get; }

    /// <summary>The client's number for it; 0 for none.</summary>
    public int Weather { get; }

    /// <summary>The client's MINIMAP_MASK_TYPE: what covers the map where a player has not been.</summary>
    public int Fog { get; }

    /// <summary>Ids of what the client needs for it: map, small map, walls, data and music.</summary>
    public IReadOnlyList<string> Files { get; }

    /// <summary>The named places of its map.</summary>
    public IReadOnlyDictionary<string, Place> Places { get; }

    public FreeGround Ground { get; }

    /// <summary>Where players begin and come back to life.</summary>
    public Place Start { get; }

    public Random Random { get; } = new(1);

    public IReadOnlyList<Being> All => _all;

    /// <summary>Those with a player behind them.</summary>
    public IEnumerable<Character> Characters => _all.OfType<Character>();

    internal WorldImage Image { get; }

    public static Words NameOf(string key) => s_names[key];

    public bool Has(Being being) => _all.Contains(being);

    public Being? Find(int group, int id) => _all.Find(b => b.Group == group && b.Id == id);

    public void Add(Being being)
    {
        being.Zone = this;
        if (!Has(being))
        {
            _all.Add(being);
        }
    }

    public void Remove(Being being) => _all.Remove(being);

    /// <summary>Sends to all players in the zone.</summary>
    public void Tell(int id, Action<MessageWriter> body)
    {
        foreach (Character character in Characters)
        {
            character.Player?.Send(id, body);
        }
    }

    internal void Step(float seconds)
    {
        foreach (Being being in _all.ToArray()) // a step may bring somebody in or out
        {
            being.Rest -= seconds;
            being.Step(seconds);
        }
    }
}
