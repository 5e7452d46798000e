/*
 * Read tests the wanted type case by case and returns the value boxed. Text and Numbers check the
 * form of the JSON first and throw when it is wrong, which FieldFiller logs with the field's name.
 * Null sends FieldFiller on to make an object and fill it field by field.
 */
using System.Globalization;
using System.Text.Json;

namespace Engine;

/// <summary>Plain values in templates and materials. Throws <see cref="FormatException"/> for what does not fit.</summary>
internal static class JsonValues
{
    /// <summary>Null for a type that is no plain value.</summary>
    public static object? Read(JsonElement value, Type type)
    {
        if (type.IsEnum)
        {
            // Enums may be given by number or by name, where "point" also matches Point.
            return value.ValueKind == JsonValueKind.Number ? Enum.ToObject(type, value.GetInt64()) : Enum.Parse(type, Text(value), ignoreCase: true);
        }
        if (type == typeof(string))
        {
            return Text(value);
        }
        // This has to come before the primitives, because bool is one and would be read as a
        // number there.
        if (type == typeof(bool))
        {
            return value.GetBoolean();
        }
        if (type.IsPrimitive)
        {
            // Each number goes through double and is then converted. For an int 2.6 becomes 3,
            // while 300 for a byte throws.
            return Convert.ChangeType(value.GetDouble(), type, CultureInfo.InvariantCulture);
        }
        if (type == typeof(Colour))
        {
            return Colour.Hex(Text(value));
        }
        if (type == typeof(Vector2))
        {
            return new Vector2(Numbers(value, 2));
        }
        if (type == typeof(Vector3))
        {
            return new Vector3(Numbers(value, 3));
        }
        if (type == typeof(Vector4))
        {
            return new Vector4(Numbers(value, 4));
        }
        if (type == typeof(Quaternion))
        {
            // A rotation is written as three angles, not as the four numbers of a quaternion.
            return Angles.ToRotation(new(Numbers(value, 3)));
        }
        if (type == typeof(RectF))
        {
            // Numbers has already made sure that there are four, so the pattern only gives them
            // names.
            return Numbers(value, 4) is [var x, var y, var width, var height] ? new RectF(x, y, width, height) : null;
        }
        if (type == typeof(Curve))
        {
            // A key with four numbers uses them all. With any other length the first two count,
            // and fewer than two throws.
            return new Curve([.. value.EnumerateArray().Select(static key => key.GetArrayLength() == 4
                ? new CurveKey(key[0].GetSingle(), key[1].GetSingle(), key[2].GetSingle(), key[3].GetSingle())
                : new CurveKey(key[0].GetSingle(), key[1].GetSingle()))]);
        }
        return type == typeof(Shader) ? Shader.Find(Text(value)) : null;
    }

    private static string Text(JsonElement value) =>
        value.ValueKind == JsonValueKind.String ? value.GetString()! : throw new FormatException("A text is expected.");

    /// <summary>
    /// The count must match exactly: two or four numbers for a Vector3 throw rather than being
    /// filled up or cut.
    /// </summary>
    private static float[] Numbers(JsonElement value, int count) => value.ValueKind == JsonValueKind.Array && value.GetArrayLength() == count
        ? [.. value.EnumerateArray().Select(static n => n.GetSingle())]
        : throw new FormatException($"{count} numbers in brackets are expected.");
}
