namespace Server;

/// <summary>Somebody who lives here and has something to say to those who ask.</summary>
public sealed class Villager(int id, string key, Words name, Words[] lines) : Being(People, id, name)
{
    /// <summary>Its name in the tables.</summary>
    public string Key => key;

    /// <summary>Of the talk that the client asks for.</summary>
    public int Event => 1000 + Id;

    /// <summary>One a page.</summary>
    public IReadOnlyList<Words> Lines => lines;
}
