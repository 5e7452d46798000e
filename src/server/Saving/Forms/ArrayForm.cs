/*
 * Keeps an array as a JSON array through its element type's form, at the same length and order.
 */
using System.Text.Json;

namespace Server;

/// <summary>Arrays. Each place has a meaning, so nothing can be left out.</summary>
internal sealed class ArrayForm<T> : Form
{
    private readonly Form _one = Of(typeof(T));

    protected override void WriteValue(Utf8JsonWriter to, object value)
    {
        to.WriteStartArray();
        foreach (T one in (T[])value)
        {
            _one.Write(to, one);
        }
        to.WriteEndArray();
    }

    protected override object ReadValue(JsonElement from, Restored world)
    {
        var all = new T[from.GetArrayLength()];
        for (int i = 0; i < all.Length; i++)
        {
            object? one = _one.Read(from[i], world);
            // A null read from JSON that is not null means something gone. Skipping it would shift
            // later places, so the whole array fails.
            all[i] = one is null && from[i].ValueKind != JsonValueKind.Null ? throw new FormatException($"{from[i]} is gone.") : (T)one!;
        }
        return all;
    }
}
