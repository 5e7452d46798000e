namespace Server;

/// <summary>The characters of one account.</summary>
public sealed class Roster : Stateful
{
    public const int FreeSlots = 3, MostSlots = 5;

    private readonly List<Character> _all = [];
    private int _changes;

    /// <summary>The name of the account at the portal.</summary>
    public string AccountId { get; init; } = "";

    public IReadOnlyList<Character> All => _all;

    /// <summary>More can be bought.</summary>
    public int Slots { get; set; } = FreeSlots;

    /// <summary>Who played last, or 0.</summary>
    public int Last { get; set; }

    /// <summary>Another text after each change, so that the client knows that its copy is old.</summary>
    public string Hash => _changes.ToString("X8", null);

    public Character Find(int id) => _all.Find(c => c.Id == id) ?? throw Fields.Bad("character");

    public void Add(Character character)
    {
        _all.Add(character);
        character.Roster = this;
        _changes++;
    }

    public void Remove(Character character)
    {
        _all.Remove(character);
        Last = Last == character.Id ? 0 : Last;
        _changes++;
    }

    /// <summary>Something that the list of characters shows is different now.</summary>
    public void Changed() => _changes++;

    public void Rename(Character character, string name)
    {
        character.Name = name;
        _changes++;
    }
}
