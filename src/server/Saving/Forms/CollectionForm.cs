/*
 * Keeps a collection as a JSON array in its enumeration order, and refills an empty one through
 * Add.
 */
using System.Text.Json;

namespace Server;

/// <summary>Lists, sets and dictionaries. What is gone is left out.</summary>
internal sealed class CollectionForm<TAll, T> : Form where TAll : ICollection<T>, new()
{
    private readonly Form _one = Of(typeof(T));

    protected override void WriteValue(Utf8JsonWriter to, object value)
    {
        to.WriteStartArray();
        foreach (T one in (TAll)value)
        {
            _one.Write(to, one);
        }
        to.WriteEndArray();
    }

    protected override object ReadValue(JsonElement from, Restored world)
    {
        var all = new TAll();
        foreach (JsonElement one in from.EnumerateArray())
        {
            // Null never matches T, so a list of three with one gone comes back with two; JSON
            // nulls drop out too.
            if (_one.Read(one, world) is T read)
            {
                all.Add(read);
            }
        }
        return all;
    }
}
