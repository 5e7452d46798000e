/*
 * Builds a small AVI film in memory: a RIFF chunk with a header list and a list of 50 pairs of
 * picture and sound chunks. The short Make gets its picture as a PNG by way of a temporary file
 * and hands it to the general one, which nests Chunk calls from the inside out, so that each
 * length is known before it is written.
 */
using Engine;

namespace EngineTests;

internal static class SampleFilm
{
    /// <summary>Two seconds of grey pictures with a silent track, as the content builder writes films.</summary>
    public static byte[] Make()
    {
        string picture = Path.GetTempFileName();
        PngFile.Write(picture, 64, 36, new byte[64 * 36 * 4]);
        byte[] png = File.ReadAllBytes(picture);
        File.Delete(picture);
        return Make("MPNG", png, 64, 36);
    }

    /// <summary>Shows one picture all the time.</summary>
    /// <param name="kind">MPNG or JPEG.</param>
    public static byte[] Make(string kind, byte[] picture, int width, int height)
    {
        // 640 bytes are 320 samples of 16 bits, which at 8000 a second last 0.04 s, as long as one
        // of 25 pictures a second.
        byte[] pictures = [.. Enumerable.Range(0, 50).SelectMany(_ => (byte[])[.. Chunk("00dc", picture), .. Chunk("01wb", new byte[640])])];
        // Two 16-bit fields share one int in the sound format: 2 | 16 << 16 stands for 2 bytes a
        // sample and 16 bits.
        byte[] head =
        [
            .. Chunk("strh", [.. "vids"u8, .. System.Text.Encoding.ASCII.GetBytes(kind), .. Numbers(0, 0, 0, 1, 25, 0, 50)]), .. Chunk("strf", Numbers(40, width, height, 0)),
            .. Chunk("strh", [.. "auds"u8, .. Numbers(0, 0, 0, 0, 1, 8000, 0)]), .. Chunk("strf", Numbers(1 | 1 << 16, 8000, 16000, 2 | 16 << 16)),
        ];
        return Chunk("RIFF", [.. "AVI "u8, .. Chunk("LIST", [.. "hdrl"u8, .. head]), .. Chunk("LIST", [.. "movi"u8, .. pictures])]);
    }

    /// <summary>
    /// The length leaves out the padding that RIFF wants after an odd number of bytes: 5 bytes are
    /// written as length 5, then 6 bytes.
    /// </summary>
    public static byte[] Chunk(string name, byte[] bytes) =>
        [.. System.Text.Encoding.ASCII.GetBytes(name), .. Numbers(bytes.Length), .. bytes, .. new byte[bytes.Length & 1]];

    private static byte[] Numbers(params int[] values) => [.. values.SelectMany(BitConverter.GetBytes)];
}
