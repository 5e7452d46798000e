/*
 * Encodes samples in memory, either as an uncompressed mono WAV or as a Vorbis stream in Ogg
 * pages. Wav fills a fixed header and then the samples. Ogg writes its headers first, then feeds
 * the encoder block by block and moves finished packets through the Ogg stream into the file.
 */
using System.Buffers.Binary;
using OggVorbisEncoder;

namespace ContentBuilder.Sounds;

/// <summary>Turns samples from -1 to 1 into files.</summary>
public static class SoundFile
{
    public static byte[] Wav(float[] mono)
    {
        // 44 bytes of header, then two for each sample: 1000 samples make 2044 bytes.
        byte[] file = new byte[44 + mono.Length * 2];
        "RIFF    WAVEfmt "u8.CopyTo(file);
        // Overwrites the four blanks after "RIFF". The size leaves out the first 8 bytes, so 2044
        // gives 2036.
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(4), file.Length - 8);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(16), 16);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(20), 1);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(22), 1);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(24), Instrument.Rate);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(28), Instrument.Rate * 2);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(32), 2);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(34), 16);
        "data"u8.CopyTo(file.AsSpan(36));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(40), mono.Length * 2);
        for (int i = 0; i < mono.Length; i++)
        {
            // Clamping comes first, as a value beyond 1 would not fit a short. Full scale is 32767
            // both ways.
            BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(44 + i * 2), (short)MathF.Round(Math.Clamp(mono[i], -1, 1) * 32767));
        }
        return file;
    }

    /// <param name="channels">Left and right of a loop.</param>
    public static byte[] Ogg(float[][] channels, float quality)
    {
        // Decoders never give out the first half window. It takes the end of the loop, so that the seam stays whole.
        const int block = 1024;
        // Builds new arrays, so the caller's stay as they are. A loop shorter than a block throws
        // here.
        channels = [.. channels.Select(static c => (float[])[.. c[^block..], .. c])];
        VorbisInfo info = VorbisInfo.InitVariableBitRate(channels.Length, Instrument.Rate, quality);
        using var file = new MemoryStream();
        var stream = new OggStream(1);
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        // Vorbis wants these three headers in this order and the sound on a fresh page, hence the
        // forced write.
        Write(force: true);
        ProcessingState state = ProcessingState.Create(info);
        // A loop of 3000 is now 4024 long: three full blocks, one of 952, then a round with -72
        // left that ends the stream.
        for (int at = 0; !stream.Finished; at += block)
        {
            int length = Math.Min(block, channels[0].Length - at);
            if (length > 0)
            {
                state.WriteData(channels, length, at);
            }
            else
            {
                state.WriteEndOfStream();
            }
            // Also runs after the end is marked, to collect the encoder's last packets before the
            // loop is left.
            while (!stream.Finished && state.PacketOut(out OggPacket packet))
            {
                stream.PacketIn(packet);
                Write(force: false);
            }
            if (length <= 0)
            {
                break;
            }
        }
        Write(force: true);
        return file.ToArray();

        void Write(bool force)
        {
            // Unforced, only pages that are full enough come out; forced, the rest does too.
            while (stream.PageOut(out OggPage page, force))
            {
                file.Write(page.Header);
                file.Write(page.Body);
            }
        }
    }
}
