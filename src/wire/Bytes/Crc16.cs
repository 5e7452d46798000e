using System.Buffers.Binary;

namespace Wire;

/// <summary>The checksum of frames, blocks and images: CRC-16/KERMIT. It is written high byte first.</summary>
public static class Crc16
{
    private const int Polynomial = 0x8408;
    private const int Step = 8;

    /// <summary>Row k tells what a byte does when k more bytes follow it; so eight bytes go at once.</summary>
    private static readonly ushort[] s_tables = MakeTables();

    /// <param name="sum">The result over the bytes before, 0 at the start.</param>
    public static ushort Of(ReadOnlySpan<byte> data, ushort sum = 0)
    {
        ReadOnlySpan<ushort> t = s_tables;
        for (; data.Length >= Step; data = data[Step..])
        {
            ulong x = BinaryPrimitives.ReadUInt64LittleEndian(data) ^ sum;
            sum = (ushort)(t[(7 << 8) | (byte)x] ^ t[(6 << 8) | (byte)(x >> 8)] ^ t[(5 << 8) | (byte)(x >> 16)] ^ t[(4 << 8) | (byte)(x >> 24)] ^
                t[(3 << 8) | (byte)(x >> 32)] ^ t[(2 << 8) | (byte)(x >> 40)] ^ t[(1 << 8) | (byte)(x >> 48)] ^ t[(byte)(x >> 56)]);
        }
        foreach (byte b in data)
        {
            sum = (ushort)(t[(byte)(sum ^ b)] ^ (sum >> 8));
        }
        return sum;
    }

    private static ushort[] MakeTables()
    {
        ushort[] tables = new ushort[Step << 8];
        for (int i = 0; i < tables.Length; i++)
        {
            int sum = i < 256 ? i : tables[i - 256];
            for (int bit = 0; bit < 8; bit++)
            {
                sum = (sum >> 1) ^ (-(sum & 1) & Polynomial);
            }
            tables[i] = (ushort)sum;
        }
        return tables;
    }
}
