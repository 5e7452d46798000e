/*
 * Writes an entry as its id alone, and reads it by looking that id up in the present table.
 */
using System.Text.Json;

namespace Server;

/// <summary>Entries of a table, by their ids.</summary>
internal sealed class EntryForm<T, TId> : Form where T : class, IEntry<T, TId> where TId : notnull
{
    /// <summary>
    /// Throws when two entries share an id.
    /// </summary>
    private readonly Dictionary<TId, T> _all = T.All.ToDictionary(static entry => entry.Id);
    private readonly Form _id = Of(typeof(TId));

    protected override void WriteValue(Utf8JsonWriter to, object value) => _id.Write(to, ((T)value).Id);

    protected override object? ReadValue(JsonElement from, Restored world)
    {
        T? entry = _all.GetValueOrDefault((TId)_id.Read(from, world)!);
        if (entry is null)
        {
            // The null goes on to the caller: a collection drops it, an array fails.
            world.Miss($"{typeof(T).Name} {from} is gone");
        }
        return entry;
    }
}
