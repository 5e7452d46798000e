/*
 * Turns a WAV file in memory into 16-bit samples, mono or stereo. Read walks the chunks in the
 * order of the file, remembers the format when it meets it, and returns at the first sound data,
 * which Samples then converts. The format therefore has to come before the data: without it the
 * kind is still 0 and the result is null.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Reads WAV files with 16-bit or float samples.</summary>
internal static class WavFile
{
    private const int Pcm = 1, Float = 3, Extensible = 0xFFFE;

    /// <returns>Null for any other kind of file. More than two channels are cut to the first two.</returns>
    public static (int Channels, int Rate, short[] Samples)? Read(ReadOnlySpan<byte> file)
    {
        if (file.Length < 12 || !file.StartsWith("RIFF"u8) || !file[8..].StartsWith("WAVE"u8))
        {
            return null;
        }
        int kind = 0, channels = 0, rate = 0, bits = 0;
        for (file = file[12..]; file.Length >= 8;)
        {
            ReadOnlySpan<byte> name = file[..4];
            uint told = BinaryPrimitives.ReadUInt32LittleEndian(file[4..]);
            file = file[8..];
            ReadOnlySpan<byte> chunk = file[..(int)Math.Min(told, (uint)file.Length)]; // a size of "unknown" means the rest
            if (name.SequenceEqual("fmt "u8) && chunk.Length >= 16)
            {
                kind = BinaryPrimitives.ReadUInt16LittleEndian(chunk);
                channels = BinaryPrimitives.ReadUInt16LittleEndian(chunk[2..]);
                rate = BinaryPrimitives.ReadInt32LittleEndian(chunk[4..]);
                bits = BinaryPrimitives.ReadUInt16LittleEndian(chunk[14..]);
                // The extensible form keeps the real kind further back, in the two bytes at 24,
                // hence the 26.
                if (kind == Extensible && chunk.Length >= 26)
                {
                    kind = BinaryPrimitives.ReadUInt16LittleEndian(chunk[24..]);
                }
            }
            else if (name.SequenceEqual("data"u8))
            {
                bool known = kind == Pcm && bits == 16 || kind == Float && bits == 32;
                return known && channels is > 0 and <= 64 && rate is > 0 and <= Mixer.FastestClip
                    ? (Math.Min(channels, 2), rate, Samples(chunk, channels, bits / 8)) : null;
            }
            // Chunks begin at even places, so an odd one is followed by a filler byte. The last
            // may lack it, hence the limit.
            file = file[Math.Min(chunk.Length + (chunk.Length & 1), file.Length)..];
        }
        return null;
    }

    /// <summary>
    /// Scales 1 to 32767 and -1 to -32767; louder samples are cut off instead of wrapping round.
    /// </summary>
    public static short ToShort(float sample) => (short)Math.Clamp(sample * 32767f, short.MinValue, short.MaxValue);

    private static short[] Samples(ReadOnlySpan<byte> data, int channels, int size)
    {
        // The division drops a frame that is cut off at the end.
        int frames = data.Length / (channels * size), kept = Math.Min(channels, 2);
        short[] samples = new short[frames * kept];
        ReadOnlySpan<short> whole = MemoryMarshal.Cast<byte, short>(data);
        // Nothing to convert or leave out, so the samples are copied as they are.
        if (size == 2 && kept == channels)
        {
            whole[..samples.Length].CopyTo(samples);
            return samples;
        }
        ReadOnlySpan<float> floats = MemoryMarshal.Cast<byte, float>(data);
        for (int i = 0; i < samples.Length; i++)
        {
            // Skips the channels beyond the second: with six channels, sample 5 is the right one
            // of frame 2 and comes from 2 * 6 + 1 = 13.
            int from = i / kept * channels + i % kept;
            samples[i] = size == 2 ? whole[from] : ToShort(floats[from]);
        }
        return samples;
    }
}
