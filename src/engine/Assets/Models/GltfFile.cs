using System.Buffers.Binary;
using System.Runtime.InteropServices;
using System.Text.Json;

namespace Engine;

/// <summary>A glTF file in one piece: a text with lists that refer to each other by number, and the bytes of all values.</summary>
/// <remarks>Nothing is copied. What a number refers to is checked when it is asked for; a damaged file then throws.</remarks>
internal sealed class GltfFile
{
    private const uint Magic = 0x46546C67, Text = 0x4E4F534A, Binary = 0x004E4942;
    private const int Head = 12, ChunkHead = 8, MostText = 64 << 20;

    private readonly JsonElement _text;
    private readonly JsonElement[] _rows, _views;
    private readonly ArraySegment<byte> _values;

    public GltfFile(ArraySegment<byte> file)
    {
        if (file.Count < Head + ChunkHead || BinaryPrimitives.ReadUInt32LittleEndian(file) != Magic)
        {
            throw new InvalidDataException("It is no glTF file in one piece.");
        }
        (uint kind, ArraySegment<byte> text, ArraySegment<byte> rest) = Chunk(file[Head..]);
        if (kind != Text || text.Count > MostText)
        {
            throw new InvalidDataException("It does not begin with its text.");
        }
        while (rest.Count >= ChunkHead && _values.Count == 0)
        {
            (kind, ArraySegment<byte> values, rest) = Chunk(rest);
            _values = kind == Binary ? values : default;
        }
        var reader = new Utf8JsonReader(text);
        _text = JsonElement.ParseValue(ref reader); // a document would borrow its room from a pool, which then keeps it
        (_rows, _views) = (List("accessors"), List("bufferViews"));
    }

    /// <summary>One of the file's lists, such as "nodes"; empty when it has none.</summary>
    public JsonElement[] List(string name) => List(_text, name);

    public static JsonElement[] List(JsonElement of, string name) => Find(of, name) is { } list ? [.. list.EnumerateArray()] : [];

    public static JsonElement? Find(JsonElement of, string name) => of.TryGetProperty(name, out JsonElement found) ? found : null;

    /// <returns>-1 when there is none.</returns>
    public static int Number(JsonElement of, string name, int otherwise = -1) => Find(of, name)?.GetInt32() ?? otherwise;

    /// <summary>The name that it has, or one made of its kind and number.</summary>
    public static string NameOf(JsonElement thing, string kind, int number) => Find(thing, "name")?.GetString() ?? $"{kind}{number}";

    public static T Row<T>(JsonElement of, string name, T otherwise) where T : unmanaged
    {
        if (Find(of, name) is not { } list)
        {
            return otherwise;
        }
        T row = default;
        Span<float> into = MemoryMarshal.Cast<T, float>(new Span<T>(ref row));
        for (int i = 0; i < into.Length; i++)
        {
            into[i] = list[i].GetSingle();
        }
        return row;
    }

    /// <summary>The rows of values with this number.</summary>
    public GltfRows Rows(int number)
    {
        JsonElement rows = _rows[number];
        if (rows.TryGetProperty("sparse", out _))
        {
            throw new InvalidDataException("Lists of changed values are not supported.");
        }
        int count = rows.GetProperty("count").GetInt32(), at = Number(rows, "byteOffset", 0);
        int columns = rows.GetProperty("type").GetString() switch
        {
            "SCALAR" => 1,
            "VEC2" => 2,
            "VEC3" => 3,
            "VEC4" => 4,
            "MAT4" => 16,
            _ => throw new InvalidDataException("It has values of an unknown form."),
        };
        JsonElement view = _views[rows.GetProperty("bufferView").GetInt32()];
        ArraySegment<byte> bytes = _values.Slice(Number(view, "byteOffset", 0), view.GetProperty("byteLength").GetInt32())[at..];
        return new(bytes, count, columns, (GltfNumber)rows.GetProperty("componentType").GetInt32(), Number(view, "byteStride", 0),
            Find(rows, "normalized") is { ValueKind: JsonValueKind.True });
    }

    private static (uint Kind, ArraySegment<byte> Bytes, ArraySegment<byte> Next) Chunk(ArraySegment<byte> from)
    {
        int length = BinaryPrimitives.ReadInt32LittleEndian(from);
        from = from[ChunkHead..];
        return (BinaryPrimitives.ReadUInt32LittleEndian(from.Array.AsSpan(from.Offset - 4)), from[..length], from[length..]);
    }
}
