/*
 * Checks the Inflater against ZLibStream in both directions: sound streams must give back their
 * data exactly, and damaged ones must be refused or read as the platform reads them. Data makes
 * input that mixes noise, runs and repeats, Deflate compresses it, and ByPlatform supplies the
 * second opinion. One Inflater serves all rounds of a test, so anything a stream leaves behind in
 * it would show up in the next.
 */
using System.IO.Compression;
using Wire;
using Xunit;

namespace WireTests;

/// <summary>Against the platform's own deflate.</summary>
public sealed class InflaterTests
{
    private readonly Inflater _inflater = new();

    [Fact]
    public void What_was_deflated_comes_back()
    {
        var random = new Random(8);
        foreach (CompressionLevel level in Enum.GetValues<CompressionLevel>())
        {
            for (int round = 0; round < 300; round++)
            {
                // The last ten of 300 rounds may reach 299999 bytes, well beyond the 32 KiB that
                // deflate can look back. A size of 0 can occur as well.
                byte[] data = Data(random, random.Next(round < 290 ? 3000 : 300000));
                byte[] stream = Deflate(data, level), output = new byte[data.Length];
                Assert.True(_inflater.TryInflate(stream, output, out int written));
                Assert.Equal(data.Length, written);
                Assert.Equal(data, output);
                // The same stream must be refused when the room is one byte short. Empty data is
                // excepted because it has no byte to take away, and AsSpan(1) would throw.
                Assert.True(data.Length == 0 || !_inflater.TryInflate(stream, output.AsSpan(1), out _));
            }
        }
    }

    /// <summary>What both take, both read alike. The platform also looks at the checksum at the end, but takes streams that break off.</summary>
    [Fact]
    public void Damaged_streams_are_refused_or_read_alike()
    {
        var random = new Random(9);
        byte[] output = new byte[4000];
        for (int round = 0; round < 20000; round++)
        {
            // The values 0 to 2 are Optimal, Fastest and NoCompression, so stored blocks get
            // damaged as well as compressed ones.
            byte[] stream = Deflate(Data(random, random.Next(1, 400)), (CompressionLevel)random.Next(3));
            for (int i = random.Next(1, 4); i > 0; i--)
            {
                // Flips a single bit, one to three times a stream.
                stream[random.Next(stream.Length)] ^= (byte)(1 << random.Next(8));
            }
            // The room is ten times the largest input, so a damaged stream may grow a good deal
            // and still be compared.
            bool taken = _inflater.TryInflate(stream, output, out int written);
            byte[]? expected = ByPlatform(stream);
            // Contents are compared only when both accept. The buffer is reused between rounds, so
            // only the written part counts.
            Assert.True(!taken || expected is null || expected.AsSpan().SequenceEqual(output.AsSpan(0, written)));
        }
    }

    private static byte[] Data(Random random, int size)
    {
        byte[] data = new byte[size];
        for (int i = 0; i < size;)
        {
            // Parts are 1 to 299 bytes long, and the last is clipped to what remains.
            int part = Math.Min(random.Next(1, 300), size - i);
            Span<byte> into = data.AsSpan(i, part);
            switch (random.Next(4))
            {
                case 0:
                    random.NextBytes(into);
                    break;
                case 1:
                    into.Fill((byte)random.Next(256));
                    break;
                // Repeats earlier data, to provoke references back. The source must end before the
                // part begins: at 500 with a part of 200 it starts between 0 and 300. With too
                // little data behind it, this choice falls through to the default.
                case 2 when i >= part:
                    data.AsSpan(random.Next(i - part + 1), part).CopyTo(into);
                    break;
                default:
                    into.Fill((byte)random.Next(4));
                    // One odd byte breaks the run, so matches end at uneven places.
                    into[random.Next(part)]++;
                    break;
            }
            i += part;
        }
        return data;
    }

    private static byte[] Deflate(byte[] data, CompressionLevel level)
    {
        var stream = new MemoryStream();
        // The stream has to be disposed before ToArray, since only then are the last block and the
        // checksum written.
        using (var zlib = new ZLibStream(stream, level))
        {
            zlib.Write(data);
        }
        return stream.ToArray();
    }

    private static byte[]? ByPlatform(byte[] stream)
    {
        try
        {
            using var zlib = new ZLibStream(new MemoryStream(stream), CompressionMode.Decompress);
            var output = new MemoryStream();
            zlib.CopyTo(output);
            return output.ToArray();
        }
        catch (Exception e) when (e is InvalidDataException or IOException)
        {
            // Null stands for refused, which differs from an empty array, the result of a stream
            // that holds nothing.
            return null;
        }
    }
}
