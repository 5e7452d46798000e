/*
 * Hands single values to JsonSerializer, with the same options for writing and reading.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Server;

/// <summary>Numbers, texts, times, and choices by their names.</summary>
internal sealed class PlainForm(Type type) : Form
{
    /// <summary>
    /// Enums stand by name, so renumbering them does no harm; NaN and infinities become texts, as
    /// JSON has no such numbers.
    /// </summary>
    private static readonly JsonSerializerOptions s_options = new()
    {
        Converters = { new JsonStringEnumConverter() },
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    protected override void WriteValue(Utf8JsonWriter to, object value) => JsonSerializer.Serialize(to, value, type, s_options);

    protected override object? ReadValue(JsonElement from, Restored world) => from.Deserialize(type, s_options);
}
