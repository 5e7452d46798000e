namespace Server;

/// <summary>Somebody who lives here and has something to say to those who ask.</summary>
public sealed class Villager(int id, string key, Words name) : Being(People, id, name)
{
    /// <summary>Its name in the tables, and that of its talk.</summary>
    public string Key => key;

    public static Words NameOf(string key) => Inhabitants.NameOf(key);
}
