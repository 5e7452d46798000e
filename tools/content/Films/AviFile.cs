/*
 * Builds an AVI file in memory from nested chunks, each with a four-letter name, a length and its
 * bytes. Write makes the headers of the picture and sound streams, then lays pictures and sound by
 * turns into "movi" while noting each in the index, and wraps it all in RIFF last, because a chunk
 * needs the length of its content.
 */
using System.Text;
using ContentBuilder.Sounds;

namespace ContentBuilder.Films;

/// <summary>Writes films of PNG or JPEG pictures with plain sound: no codec is needed to make them, and common decoders read them.</summary>
public static class AviFile
{
    private const int HasIndex = 0x10, KeyFrame = 0x10, SampleBytes = 2;

    /// <param name="pictures">Files of one kind and size.</param>
    /// <param name="mono">From -1 to 1, at the rate of <see cref="Instrument"/>.</param>
    public static byte[] Write(int width, int height, int rate, byte[][] pictures, float[] mono)
    {
        byte[] sound = [.. mono.SelectMany(static s => BitConverter.GetBytes((short)MathF.Round(Math.Clamp(s, -1, 1) * short.MaxValue)))];
        // Only the first picture is looked at, so there must be at least one, and its kind goes
        // for the whole film.
        ReadOnlySpan<byte> kind = pictures[0] is [0xFF, ..] ? "JPEG"u8 : "MPNG"u8;
        byte[] head = Join(
            Chunk("avih", Numbers(1000000 / rate, 0, 0, HasIndex, pictures.Length, 0, 2, 0, width, height, 0, 0, 0, 0)),
            List("strl",
                Chunk("strh", [.. "vids"u8, .. kind, .. Numbers(0, 0, 0, 1, rate, 0, pictures.Length, 0, -1, 0, 0, width | height << 16)]),
                Chunk("strf", [.. Numbers(40, width, height, 1 | 24 << 16), .. kind, .. Numbers(width * height * 3, 0, 0, 0, 0)])),
            List("strl",
                Chunk("strh", [.. "auds"u8, .. Numbers(0, 0, 0, 0, 1, Instrument.Rate, 0, mono.Length, 0, -1, SampleBytes, 0, 0)]),
                Chunk("strf", Numbers(1 | 1 << 16, Instrument.Rate, Instrument.Rate * SampleBytes, SampleBytes | 8 * SampleBytes << 16))));

        // Each picture is followed by the sound that belongs to it.
        using var data = new MemoryStream();
        using var index = new MemoryStream();
        // Rounds down; the last picture takes what is left. With 100 samples and 3 pictures the
        // shares are 33, 33 and 34.
        int samples = mono.Length / pictures.Length;
        for (int i = 0; i < pictures.Length; i++)
        {
            Add("00dc", pictures[i]);
            int from = i * samples * SampleBytes, to = i == pictures.Length - 1 ? sound.Length : from + samples * SampleBytes;
            Add("01wb", sound[from..to]);
        }
        byte[] body = Join(List("hdrl", head), List("movi", data.ToArray()), Chunk("idx1", index.ToArray()));
        return Chunk("RIFF", [.. "AVI "u8, .. body]);

        void Add(string kind, byte[] bytes)
        {
            const int AfterListName = 4;
            // Written before the chunk itself, while data.Length is still the place where it will
            // begin. Places count from the name "movi", four bytes before the data, so the first
            // entry says 4. The length leaves out the padding byte.
            index.Write([.. Encoding.ASCII.GetBytes(kind), .. Numbers(KeyFrame, (int)data.Length + AfterListName, bytes.Length)]);
            data.Write(Chunk(kind, bytes));
        }
    }

    private static byte[] List(string kind, params byte[][] parts) => Chunk("LIST", [.. Encoding.ASCII.GetBytes(kind), .. Join(parts)]);

    /// <summary>Chunks begin at even places.</summary>
    private static byte[] Chunk(string name, byte[] bytes) => Join(Encoding.ASCII.GetBytes(name), Numbers(bytes.Length), bytes, new byte[bytes.Length & 1]);

    /// <summary>
    /// Four bytes for each number, in the byte order of the machine; AVI wants the lowest first.
    /// Two 16-bit fields are packed into one number, the earlier in the low half.
    /// </summary>
    private static byte[] Numbers(params int[] values) => [.. values.SelectMany(BitConverter.GetBytes)];

    private static byte[] Join(params byte[][] parts)
    {
        byte[] all = new byte[parts.Sum(static part => part.Length)];
        int at = 0;
        foreach (byte[] part in parts)
        {
            part.CopyTo(all, at);
            at += part.Length;
        }
        return all;
    }
}
