using System.Text;

namespace ContentBuilder.Models.Files;

/// <summary>Sections of keys and values in the compact binary form that models are described in. Texts only; all numbers are little-endian.</summary>
public static class DataFile
{
    private const int HeadSize = 18, TextKind = 9;

    public static byte[] Write(params IEnumerable<(string Section, IEnumerable<(string Key, string Value)> Values)> sections)
    {
        (string Name, (string Key, string Value)[] Values)[] all = [.. sections.Select(static s => (s.Section, s.Values.ToArray()))];
        string[] texts = [.. all.SelectMany(static s => s.Values.SelectMany(static v => (string[])[v.Key, v.Value]).Prepend(s.Name)).Distinct()];
        byte[] pool = [.. texts.SelectMany(static t => Encoding.UTF8.GetBytes(t + "\0"))];
        int directory = HeadSize + pool.Length, values = directory + all.Length * 6;

        var numbers = new List<int>();
        numbers.AddRange([0, HeadSize, texts.Length, HeadSize, 0, HeadSize, 0, directory, all.Length]);
        byte[] head = Words(numbers);
        numbers.Clear();
        foreach ((string name, (string, string)[] own) in all)
        {
            numbers.AddRange([Text(name), values, own.Length]);
            values += own.Length * 4;
        }
        numbers.AddRange(all.SelectMany(static s => s.Values).SelectMany(v => (int[])[Text(v.Key), Text(v.Value) << 4 | TextKind]));
        return [.. head, .. pool, .. Words(numbers)];

        int Text(string text) => Array.IndexOf(texts, text);
    }

    private static byte[] Words(List<int> numbers) => [.. numbers.SelectMany(static n => n <= ushort.MaxValue
        ? (byte[])[(byte)n, (byte)(n >> 8)]
        : throw new ContentException("A model's description is too long."))];
}
