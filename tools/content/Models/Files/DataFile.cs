using System.Text;

namespace ContentBuilder.Models.Files;

/// <summary>Sections of keys and values in the compact binary form that models are described in. All numbers are little-endian.</summary>
public static class DataFile
{
    private const int HeadSize = 18, SectionSize = 6, ValueSize = 4;

    // A value is its kind in four bits, and above them its place in the pool of that kind.
    private const int IntKind = 0, FractionKind = 8, TextKind = 9;
    private const int KindBits = 4, FractionBits = 15;

    /// <param name="sections">A value is a text, an int or a double.</param>
    public static byte[] Write(params IEnumerable<(string Section, IEnumerable<(string Key, object Value)> Values)> sections)
    {
        List<string> texts = [];
        List<int> ints = [];
        (int Name, int[] Pairs)[] coded = [.. sections.Select(s => (Place(texts, s.Section), s.Values.SelectMany(Pair).ToArray()))];

        byte[] textPool = [.. texts.SelectMany(static t => Encoding.UTF8.GetBytes(t + "\0"))];
        byte[] intPool = [.. ints.SelectMany(static n => (byte[])[(byte)n, (byte)(n >> 8), (byte)(n >> 16), (byte)(n >> 24)])];
        int intsAt = HeadSize + textPool.Length, directoryAt = intsAt + intPool.Length, valuesAt = directoryAt + coded.Length * SectionSize;
        List<int> directory = [];
        foreach ((int name, int[] pairs) in coded)
        {
            directory.AddRange([name, valuesAt, pairs.Length / 2]);
            valuesAt += pairs.Length / 2 * ValueSize;
        }

        // No mark of tables; then offset and count of the texts, the ints, the shorts and the sections.
        byte[] head = Words([0, HeadSize, texts.Count, intsAt, ints.Count, directoryAt, 0, directoryAt, coded.Length]);
        return [.. head, .. textPool, .. intPool, .. Words(directory), .. Words(coded.SelectMany(static s => s.Pairs))];

        int[] Pair((string Key, object Value) entry) => [Place(texts, entry.Key), entry.Value switch
        {
            string text => Place(texts, text) << KindBits | TextKind,
            int number => Place(ints, number) << KindBits | IntKind,
            double number => Place(ints, (int)Math.Round(Math.ScaleB(number, FractionBits))) << KindBits | FractionKind,
            _ => throw new ContentException($"\"{entry.Key}\" of a model's description is no text and no number."),
        }];
    }

    private static int Place<T>(List<T> pool, T value)
    {
        if (!pool.Contains(value))
        {
            pool.Add(value);
        }
        return pool.IndexOf(value);
    }

    private static byte[] Words(IEnumerable<int> numbers) => [.. numbers.SelectMany(static n => n <= ushort.MaxValue
        ? (byte[])[(byte)n, (byte)(n >> 8)]
        : throw new ContentException("A model's description is too long."))];
}
