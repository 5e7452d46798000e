namespace Server;

/// <summary>A world that is being read from its file: finds what others only name.</summary>
internal sealed class Restored
{
    private const string CharacterPrefix = "character ", AccountPrefix = "account ", ZonePrefix = "zone ";

    private readonly Dictionary<string, object> _named;

    /// <param name="miss">Hears what cannot be read, and why.</param>
    public Restored(LocalWorld world, Action<string> miss) => (_named, Miss) = (world.Zones.ToDictionary(NameOf, static zone => (object)zone), miss);

    public Action<string> Miss { get; }

    public IEnumerable<Roster> Rosters => _named.Values.OfType<Roster>();

    public static bool Names(Type type) => type.IsAssignableTo(typeof(Being)) || type == typeof(Roster) || type == typeof(Zone);

    /// <returns>Empty for who lives in a zone: it is there anew with each start.</returns>
    public static string NameOf(object value) => value switch
    {
        Character character => $"{CharacterPrefix}{character.Id}",
        Roster roster => AccountPrefix + roster.AccountId,
        Zone zone => ZonePrefix + zone.Key,
        _ => "",
    };

    public object? Find(string name) => _named.GetValueOrDefault(name);

    /// <summary>Makes an account or a character without anything yet. Other names are left alone.</summary>
    public void Make(string name)
    {
        if (name.StartsWith(AccountPrefix, StringComparison.Ordinal))
        {
            _named[name] = new Roster { AccountId = name[AccountPrefix.Length..] };
        }
        else if (name.StartsWith(CharacterPrefix, StringComparison.Ordinal) && int.TryParse(name.AsSpan(CharacterPrefix.Length), out int id))
        {
            _named[name] = new Character(id, "", 0);
        }
    }
}
