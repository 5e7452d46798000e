/*
 * Parses a data file from its bytes into shared value pools, sections and, if the first word says
 * so, CSV tables. Listed takes an offset and a count from a header or directory entry, and Table
 * checks the range and calls the reader for each entry. Reading outside the bytes throws, which
 * create turns into false.
 */
using System.Buffers.Binary;
using System.Text;

namespace zq3d;

/// <summary>The format: a header of 16-bit offsets and counts, then the tables that they point at. All is little-endian.</summary>
public partial class IBN
{
    /// <summary>
    /// With any other first word the header's place for tables is not read.
    /// </summary>
    private const int MarkOfTables = 0x4342;

    // Places in the header; each holds an offset, then a count.
    private const int TextsAt = 2, IntsAt = 6, ShortsAt = 10, SectionsAt = 14, TablesAt = 18;

    /// <summary>
    /// A directory entry is three words: a name code, an offset and a count.
    /// </summary>
    private const int DirectoryEntrySize = 6, ValueSize = 4;

    /// <returns>False for a damaged file; discard the object then.</returns>
    public bool create(byte[] bytes)
    {
        destroy();
        try
        {
            SharedData pools = shared = new();
            pools.arrayInt = Listed(bytes, IntsAt, 4, static (b, at) => BinaryPrimitives.ReadInt32LittleEndian(b.AsSpan(at)));
            pools.arrayText = ReadTexts(bytes);
            pools.arrayShort = Listed(bytes, ShortsAt, 2, static (b, at) => (short)Word(b, at));
            arraySec = Listed(bytes, SectionsAt, DirectoryEntrySize, ReadSection);
            if (Word(bytes, 0) == MarkOfTables)
            {
                arrayCsv = Listed(bytes, TablesAt, DirectoryEntrySize, (b, at) =>
                {
                    var table = new CSV();
                    table.create(b, at, pools);
                    return table;
                });
            }
            return true;
        }
        catch (ArgumentOutOfRangeException)
        {
            // What was read before the fault stays in the fields.
            return false;
        }
    }

    internal static ushort Word(byte[] bytes, int at) => BinaryPrimitives.ReadUInt16LittleEndian(bytes.AsSpan(at));

    /// <returns>Null for a count of 0.</returns>
    internal static T[]? Table<T>(byte[] bytes, int offset, int count, int size, Func<byte[], int, T> read)
    {
        // The offset is not checked here, so an empty list may carry any.
        if (count == 0)
        {
            return null;
        }
        // Checked before allocating: 3 entries of 6 bytes at offset 20 need 38 bytes, so 37 throw.
        ArgumentOutOfRangeException.ThrowIfGreaterThan(offset + count * size, bytes.Length);
        var entries = new T[count];
        for (int i = 0; i < count; i++)
        {
            entries[i] = read(bytes, offset + i * size);
        }
        return entries;
    }

    private static T[]? Listed<T>(byte[] bytes, int header, int size, Func<byte[], int, T> read) =>
        Table(bytes, Word(bytes, header), Word(bytes, header + 2), size, read);

    private static Section ReadSection(byte[] bytes, int at) =>
        new(Word(bytes, at), Listed(bytes, at + 2, ValueSize, static (b, value) => new Value(Word(b, value), Word(b, value + 2))) ?? []);

    private static string[]? ReadTexts(byte[] bytes)
    {
        int next = Word(bytes, TextsAt);
        // Texts have no offsets of their own, so next carries the place along and entries must be
        // read in order. From 40, "ab" moves it to 43. Size 1 is the least a text takes, its
        // closing zero.
        return Listed(bytes, TextsAt, 1, (b, _) =>
        {
            int length = b.AsSpan(next).IndexOf((byte)0);
            string text = Encoding.UTF8.GetString(b, next, length); // throws for a text without its end
            next += length + 1;
            return text;
        });
    }
}
