using System.Buffers.Binary;
using System.Runtime.Intrinsics;
using System.Runtime.Intrinsics.X86;

namespace Wire;

/// <summary>The checksum of frames, blocks and images: CRC-16/KERMIT. It is written high byte first.</summary>
public static class Crc16
{
    private const int Polynomial = 0x8408;
    private const int Step = 8;
    private const int Lane = 16;
    private const int Lanes = 4;

    /// <summary>Row k tells what a byte does when k more bytes follow it; so eight bytes go at once.</summary>
    private static readonly ushort[] s_tables = MakeTables();

    // What moves a lane on by its own width, and by that of all lanes
    private static readonly Vector128<ulong> s_byOne = Mover(Lane);
    private static readonly Vector128<ulong> s_byAll = Mover(Lanes * Lane);

    /// <param name="sum">The result over the bytes before, 0 at the start.</param>
    public static ushort Of(ReadOnlySpan<byte> data, ushort sum = 0)
    {
        if (!Pclmulqdq.IsSupported || data.Length < 2 * Lanes * Lane)
        {
            return ByTable(data, sum);
        }
        Span<byte> folded = stackalloc byte[Lane];
        Fold(ref data, sum).AsByte().CopyTo(folded);
        return ByTable(data, ByTable(folded, 0));
    }

    private static ushort ByTable(ReadOnlySpan<byte> data, ushort sum)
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

    /// <summary>Bytes are a long polynomial, and only its remainder counts. So 16 bytes may be moved on over those that follow, and added to them.</summary>
    /// <returns>16 bytes with the checksum of all that was taken from the data.</returns>
    private static Vector128<ulong> Fold(ref ReadOnlySpan<byte> data, ushort sum)
    {
        Vector128<ulong> a = Take(ref data) ^ Vector128.Create((ulong)sum, 0), b = Take(ref data), c = Take(ref data), d = Take(ref data);
        while (data.Length >= Lanes * Lane)
        {
            a = Move(a, s_byAll) ^ Take(ref data);
            b = Move(b, s_byAll) ^ Take(ref data);
            c = Move(c, s_byAll) ^ Take(ref data);
            d = Move(d, s_byAll) ^ Take(ref data);
        }
        return Move(Move(Move(a, s_byOne) ^ b, s_byOne) ^ c, s_byOne) ^ d;
    }

    private static Vector128<ulong> Take(ref ReadOnlySpan<byte> data)
    {
        Vector128<ulong> lane = Vector128.Create(data).AsUInt64();
        data = data[Lane..];
        return lane;
    }

    private static Vector128<ulong> Move(Vector128<ulong> lane, Vector128<ulong> by) =>
        Pclmulqdq.CarrylessMultiply(lane, by, 0x00) ^ Pclmulqdq.CarrylessMultiply(lane, by, 0x11);

    /// <summary>
    /// For the first and the last eight bytes of a lane. One power less than their way: the product of two mirrored numbers is one bit too
    /// far on.
    /// </summary>
    private static Vector128<ulong> Mover(int bytes) => Vector128.Create(PowerOfX(8 * bytes + 63), PowerOfX(8 * bytes - 1));

    /// <returns>The remainder, its highest power in the lowest of the first 16 bits.</returns>
    private static ulong PowerOfX(int power)
    {
        int rest = Polynomial; // x to the 16th
        for (int i = 16; i < power; i++)
        {
            rest = OneBit(rest);
        }
        return (ulong)rest << 48;
    }

    private static int OneBit(int sum) => (sum >> 1) ^ (-(sum & 1) & Polynomial);

    private static ushort[] MakeTables()
    {
        ushort[] tables = new ushort[Step << 8];
        for (int i = 0; i < tables.Length; i++)
        {
            int sum = i < 256 ? i : tables[i - 256];
            for (int bit = 0; bit < 8; bit++)
            {
                sum = OneBit(sum);
            }
            tables[i] = (ushort)sum;
        }
        return tables;
    }
}
