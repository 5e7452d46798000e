using System.Buffers.Binary;
using StbImageSharp;

namespace Engine;

/// <summary>
/// Reads picture files, whoever made them. First ask for the size, which refuses what is too large before any room is made for it. Damaged
/// files end too. Any thread.
/// </summary>
internal static class PictureFile
{
    /// <summary>Pixels. A small file can hold a picture that fills the memory.</summary>
    public const long MostInPackage = 8192 * 8192, MostFromOutside = 2048 * 2048;

    /// <summary>Of a pixel with four channels of 16 bits, and of a row beside its pixels.</summary>
    private const int MostPixelBytes = 8, MostRowBytes = 16;

    /// <summary>Each scan of a JPEG file goes over all pixels and may be ten bytes long; usual files have up to ten.</summary>
    private const int MostScans = 100;

    private static ReadOnlySpan<byte> JpegStart => [0xFF, 0xD8];

    private static ReadOnlySpan<byte> ScanStart => [0xFF, 0xDA];

    /// <summary>Reads only the head. Throws <see cref="InvalidDataException"/> when it is no picture, or one of more pixels.</summary>
    public static (int Width, int Height) SizeOf(ArraySegment<byte> file, long mostPixels)
    {
        (uint width, uint height) = Told(file);
        if (width == 0 || height == 0)
        {
            throw new InvalidDataException("It is no picture.");
        }
        if ((ulong)width * height > (ulong)mostPixels)
        {
            throw new InvalidDataException($"{width} x {height} is too large.");
        }
        return ((int)width, (int)height);
    }

    /// <param name="size">What <see cref="SizeOf"/> has said.</param>
    /// <param name="room">Makes an array of at least so many bytes.</param>
    /// <returns>Four bytes a pixel, bottom row first. Throws when the file is damaged.</returns>
    public static byte[] Read(ArraySegment<byte> file, (int Width, int Height) size, Func<int, byte[]> room)
    {
        int length = size.Width * size.Height * 4;
        byte[] pixels = room(length);
        Read(file, size, pixels.AsSpan(0, length));
        return pixels;
    }

    /// <param name="size">What <see cref="SizeOf"/> has said.</param>
    /// <param name="pixels">Room for exactly the pixels, for who reads many pictures of one size.</param>
    public static void Read(ArraySegment<byte> file, (int Width, int Height) size, Span<byte> pixels)
    {
        if (PngFile.Read(file, pixels))
        {
            return;
        }
        if (PngFile.IsPng(file) && !PngFile.FitsInto(file, size.Height * ((long)size.Width * MostPixelBytes + MostRowBytes)))
        {
            throw new InvalidDataException("It is cut off, or unpacks to more than its pixels.");
        }
        if (file.AsSpan().StartsWith(JpegStart) && file.AsSpan().Count(ScanStart) > MostScans)
        {
            throw new InvalidDataException("It has too many scans.");
        }
        using var stream = new DecoderStream(file);
        ImageResult image = ImageResult.FromStream(stream, ColorComponents.RedGreenBlueAlpha);
        if ((image.Width, image.Height) != size)
        {
            throw new InvalidDataException("It has another size than it says.");
        }
        Texture.FlipRows(image.Data, image.Width * 4);
        image.Data.CopyTo(pixels);
    }

    /// <summary>A PNG file is read here: the library makes a whole JPEG decoder only to ask it.</summary>
    private static (uint Width, uint Height) Told(ArraySegment<byte> file)
    {
        if (PngFile.IsPng(file))
        {
            return (BinaryPrimitives.ReadUInt32BigEndian(file.AsSpan(16)), BinaryPrimitives.ReadUInt32BigEndian(file.AsSpan(20)));
        }
        using var stream = new DecoderStream(file);
        return ImageInfo.FromStream(stream) is { Width: > 0, Height: > 0 } info ? ((uint)info.Width, (uint)info.Height) : default;
    }
}
