using System.Buffers.Binary;
using System.IO.Compression;

namespace Engine;

/// <summary>Writes pictures for people and tests to look at.</summary>
public static class PngFile
{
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

    private static void Write(Stream file, int width, int height, ReadOnlySpan<byte> rgba, bool bottomFirst, CompressionLevel level)
    {
        file.Write([0x89, 0x50, 0x4E, 0x47, 0x0D, 0x0A, 0x1A, 0x0A]);
        byte[] header = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(header, width);
        BinaryPrimitives.WriteInt32BigEndian(header.AsSpan(4), height);
        header[8] = 8;
        header[9] = 6; // colour with alpha
        Chunk(file, "IHDR"u8, header);
        using var packed = new MemoryStream();
        using (var zlib = new ZLibStream(packed, level, leaveOpen: true))
        {
            byte[] line = new byte[1 + width * 4];
            line[0] = 2; // each byte is told as the difference to the one above it, which packs much better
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
