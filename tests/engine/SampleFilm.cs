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
        byte[] pictures = [.. Enumerable.Range(0, 50).SelectMany(_ => (byte[])[.. Chunk("00dc", png), .. Chunk("01wb", new byte[640])])];
        byte[] head =
        [
            .. Chunk("strh", [.. "vidsMPNG"u8, .. Numbers(0, 0, 0, 1, 25, 0, 50)]), .. Chunk("strf", Numbers(40, 64, 36, 0)),
            .. Chunk("strh", [.. "auds"u8, .. Numbers(0, 0, 0, 0, 1, 8000, 0)]), .. Chunk("strf", Numbers(1 | 1 << 16, 8000, 16000, 2 | 16 << 16)),
        ];
        return Chunk("RIFF", [.. "AVI "u8, .. Chunk("LIST", [.. "hdrl"u8, .. head]), .. Chunk("LIST", [.. "movi"u8, .. pictures])]);
    }

    public static byte[] Chunk(string name, byte[] bytes) =>
        [.. System.Text.Encoding.ASCII.GetBytes(name), .. Numbers(bytes.Length), .. bytes, .. new byte[bytes.Length & 1]];

    private static byte[] Numbers(params int[] values) => [.. values.SelectMany(BitConverter.GetBytes)];
}
