using System.Text.Json;

namespace Server;

/// <summary>What stands in the file by itself, or is part of every world. Others only name it.</summary>
internal sealed class NameForm : Form
{
    protected override void WriteValue(Utf8JsonWriter to, object value) => to.WriteStringValue(Restored.NameOf(value));

    protected override object? ReadValue(JsonElement from, Restored world) => world.Find(from.GetString()!);
}
