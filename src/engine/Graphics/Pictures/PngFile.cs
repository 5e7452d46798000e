using System.Buffers.Binary;
using System.IO.Compression;

namespace Engine;

/// <summary>Writes PNG files, and reads those that it wrote: all pictures of the game, several times faster than a reader of every form.</summary>
public static class PngFile
{
    private const int HeadBytes = 8 + 25, ChunkBytes = 12; // the sign and the first chunk; length, kind and sum of any other
    private const byte Up = 2; // each byte is told as the difference to the one above it, which packs much better

    /// <summary>Eight bits a channel, colour with alpha, in rows from top to bottom.</summary>
    private static ReadOnlySpan<byte> Form => [8, 6, 0, 0, 0];

    private static ReadOnlySpan<byte> Sign => [0x89, 0x50, 0x4E, 0x47, 0x0D, 0x0A, 0x1A, 0x0A];

    /// <param name="rgba">Four bytes a pixel, bottom row first.</param>
    public static void Write(string path, int width, int height, ReadOnlySpan<byte> rgba)
    {
        if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder)
        {
            Directory.CreateDirectory(folder);
        }
        using FileStream file = File.Create(path);
        Write(file, width, height, rgba, bottomFirst: true, CompressionLevel.Fastest);
    }

    /// <param name="rgba">Four bytes a pixel, top row first.</param>
    public static byte[] ToBytes(int width, int height, ReadOnlySpan<byte> rgba)
    {
        using var bytes = new MemoryStream();
        Write(bytes, width, height, rgba, bottomFirst: false, CompressionLevel.Optimal);
        return bytes.ToArray();
    }

    /// <param name="pixels">Room for exactly its pixels, four bytes each. They come bottom row first.</param>
    /// <returns>False for a file of another form or size. Throws when the data is damaged or too short.</returns>
    internal static bool Read(ArraySegment<byte> file, Span<byte> pixels)
    {
        if (file.Count < HeadBytes + ChunkBytes || !IsPng(file) || !file.AsSpan(24, 5).SequenceEqual(Form)
            || !file.AsSpan(HeadBytes + 4).StartsWith("IDAT"u8))
        {
            return false;
        }
        int width = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(16)), height = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(20));
        int packed = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(HeadBytes)), next = HeadBytes + ChunkBytes + packed;
        if (width <= 0 || height <= 0 || width * 4L * height != pixels.Length || packed < 0 || next < 0 || next + 8 > file.Count
            || file.AsSpan(next + 4).StartsWith("IDAT"u8))
        {
            return false;
        }
        using var rows = new ZLibStream(new MemoryStream(file.Array!, file.Offset + HeadBytes + 8, packed), CompressionMode.Decompress);
        int rowBytes = width * 4;
        ReadOnlySpan<byte> above = default;
        for (int start = pixels.Length - rowBytes; start >= 0; start -= rowBytes)
        {
            if (rows.ReadByte() != Up)
            {
                return false;
            }
            Span<byte> here = pixels.Slice(start, rowBytes);
            rows.ReadExactly(here);
            if (above.Length > 0)
            {
                Add(here, above);
            }
            above = here;
        }
        return true;
    }

    /// <summary>Whether it begins as one, with its size.</summary>
    internal static bool IsPng(ReadOnlySpan<byte> file) => file.Length >= HeadBytes && file.StartsWith(Sign) && file[12..].StartsWith("IHDR"u8);

    /// <summary>Whether it is whole and unpacks to no more than so many bytes. For the library, which makes all the room that it is told.</summary>
    internal static bool FitsInto(ArraySegment<byte> file, long most)
    {
        using var packed = new MemoryStream();
        for (int at = Sign.Length, size; at + ChunkBytes <= file.Count; at += ChunkBytes + size)
        {
            size = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(at));
            if (size < 0 || size > file.Count - at - ChunkBytes)
            {
                return false;
            }
            if (file.AsSpan(at + 4).StartsWith("IDAT"u8))
            {
                packed.Write(file.AsSpan(at + 8, size));
            }
        }
        packed.Position = 0;
        using var rows = new ZLibStream(packed, CompressionMode.Decompress);
        byte[] piece = new byte[1 << 16];
        for (int got = 1; got > 0 && most >= 0; most -= got)
        {
            got = rows.Read(piece);
        }
        return most >= 0;
    }

    private static void Add(Span<byte> here, ReadOnlySpan<byte> above)
    {
        int i = 0;
        for (; i <= here.Length - Vector<byte>.Count; i += Vector<byte>.Count)
        {
            (new Vector<byte>(here[i..]) + new Vector<byte>(above[i..])).CopyTo(here[i..]);
        }
        for (; i < here.Length; i++)
        {
            here[i] += above[i];
        }
    }

    private static void Write(Stream file, int width, int height, ReadOnlySpan<byte> rgba, bool bottomFirst, CompressionLevel level)
    {
        file.Write(Sign);
        byte[] header = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(header, width);
        BinaryPrimitives.WriteInt32BigEndian(header.AsSpan(4), height);
        Form.CopyTo(header.AsSpan(8));
        Chunk(file, "IHDR"u8, header);
        using var packed = new MemoryStream();
        using (var zlib = new ZLibStream(packed, level, leaveOpen: true))
        {
            byte[] line = new byte[1 + width * 4];
            line[0] = Up;
            ReadOnlySpan<byte> above = new byte[width * 4];
            for (int row = 0; row < height; row++)
            {
                ReadOnlySpan<byte> here = rgba.Slice((bottomFirst ? height - 1 - row : row) * width * 4, width * 4);
                for (int i = 0; i < here.Length; i++)
                {
                    line[i + 1] = (byte)(here[i] - above[i]);
                }
                zlib.Write(line);
                above = here;
            }
        }
        Chunk(file, "IDAT"u8, packed.ToArray());
        Chunk(file, "IEND"u8, []);
    }

    private static void Chunk(Stream file, ReadOnlySpan<byte> kind, byte[] data)
    {
        Span<byte> number = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, data.Length);
        file.Write(number);
        file.Write(kind);
        file.Write(data);
        BinaryPrimitives.WriteUInt32BigEndian(number, ~Crc32.Continue(Crc32.Continue(uint.MaxValue, kind), data));
        file.Write(number);
    }
}
