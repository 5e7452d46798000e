using System.Buffers.Binary;

namespace yxMobile;

/// <summary>
/// The options as bytes: "OPT1", a version, then for each element its id, kind, length and bytes, a closing 0 and a checksum. Little-endian.
/// What follows the end does not count.
/// </summary>
public static class OptionRecord
{
    private const int Version = 1, HeadLength = 5;

    private static ReadOnlySpan<byte> Mark => "OPT1"u8;

    /// <returns>Null for a record that is damaged or from a later version.</returns>
    public static List<(int Id, OptionKind Kind, byte[] Value)>? Read(ReadOnlySpan<byte> record)
    {
        if (record.Length < Mark.Length + 2 || !record.StartsWith(Mark) || BinaryPrimitives.ReadUInt16LittleEndian(record[Mark.Length..]) > Version)
        {
            return null;
        }
        List<(int, OptionKind, byte[])> elements = [];
        int at = Mark.Length + 2;
        while (at + 2 <= record.Length)
        {
            int id = BinaryPrimitives.ReadUInt16LittleEndian(record[at..]);
            if (id == 0)
            {
                at += 2;
                return at + 2 <= record.Length && BinaryPrimitives.ReadUInt16LittleEndian(record[at..]) == Checksum(record[..at]) ? elements : null;
            }
            if (at + HeadLength > record.Length)
            {
                return null;
            }
            int length = BinaryPrimitives.ReadUInt16LittleEndian(record[(at + 3)..]);
            if (at + HeadLength + length > record.Length)
            {
                return null;
            }
            elements.Add((id, (OptionKind)record[at + 2], record.Slice(at + HeadLength, length).ToArray()));
            at += HeadLength + length;
        }
        return null;
    }

    public static byte[] Write(IEnumerable<(int Id, OptionKind Kind, byte[] Value)> elements)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(Mark);
        writer.Write((ushort)Version);
        foreach ((int id, OptionKind kind, byte[] value) in elements)
        {
            if (value.Length > ushort.MaxValue)
            {
                Log.Warning($"Option {id} is too long to be stored."); // written, it would cost all others too
                continue;
            }
            writer.Write((ushort)id);
            writer.Write((byte)kind);
            writer.Write((ushort)value.Length);
            writer.Write(value);
        }
        writer.Write((ushort)0);
        writer.Write(Checksum(stream.GetBuffer().AsSpan(0, (int)stream.Length)));
        return stream.ToArray();
    }

    private static ushort Checksum(ReadOnlySpan<byte> bytes) => (ushort)Util.crc16_sum_range(0, bytes.ToArray(), 0, bytes.Length);
}
