/*
 * Feeds truncated, altered and random bytes to the readers, the image coder and the message codec,
 * and checks that they neither throw nor allocate much, and that an altered message is refused.
 * Damaged makes one input from a known sample, and ReadAll pushes it through one reader after
 * another. The tests share the codec and the round count, but each seeds its own Random, so one
 * test does not change the bytes of another.
 */
using Wire;
using Xunit;

namespace WireTests;

/// <summary>Random and damaged bytes at every layer. The seeds are fixed: what fails, fails again. DAMAGE=1000 makes it a thousand times as long.</summary>
public sealed class DamageTests
{
    /// <summary>
    /// The variable multiplies the rounds and must be a whole number: text that does not parse
    /// fails the whole class. Up to 107374 the product fits an int.
    /// </summary>
    private static readonly int s_rounds = 20000 * int.Parse(Environment.GetEnvironmentVariable("DAMAGE") ?? "1");

    /// <summary>A reader may copy a text or a few fields, never more than a small multiple of the bytes it got.</summary>
    private const int MostPerByte = 64;

    /// <summary>The collector's own counting is no finer.</summary>
    private const int Slack = 16384;

    /// <summary>
    /// Some frames also stand here without their first six bytes, so that readers of what follows
    /// get nearly valid input too. These arrays are shared by all rounds and must not be written
    /// to.
    /// </summary>
    private static readonly byte[][] s_samples =
    [
        Worked.CreateFrame, Worked.CreateFrame[6..], Worked.LoginFrame, Worked.ConnectedFrame, Worked.HeartbeatFrame, Worked.HeartbeatFrame[6..],
        Worked.NothingFrame, Worked.LoginRequestFrame, Worked.LoginRequestFrame[6..], Worked.LoginRequestGame, Worked.LoginResultFrame,
        Worked.WideImage, Worked.NarrowImage,
    ];

    private readonly MessageCodec _codec = ConnectionBytesTests.NewCodec();
    /// <summary>
    /// Allocated once, outside the measured stretch, so that it does not count against the readers.
    /// </summary>
    private readonly byte[] _image = new byte[300];

    [Fact]
    public void No_bytes_break_a_reader()
    {
        var random = new Random(3);
        for (int round = 0; round < s_rounds; round++)
        {
            // The remainder walks through the samples in turn, so each gets its share of the
            // rounds.
            byte[] bytes = Damaged(random, s_samples[round % s_samples.Length]);
            // Taken after the input is made, so that only what ReadAll allocates is counted. An
            // input of 100 bytes may cost 16384 + 64 * 100 = 22784 bytes, an empty one 16384.
            long before = GC.GetAllocatedBytesForCurrentThread();
            ReadAll(bytes);
            Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, Slack + MostPerByte * bytes.Length);
        }
    }

    [Fact]
    public void A_damaged_message_is_never_opened()
    {
        var random = new Random(4);
        for (int round = 0; round < s_rounds; round++)
        {
            byte[] message = [.. Worked.CreateMessage];
            // One position serves both checks: the byte there is altered, and then the message is
            // cut just before it, which leaves an unaltered but incomplete start of at least five
            // bytes.
            int at = random.Next(5, message.Length);
            // The mask is never 0, so the byte surely changes.
            message[at] ^= (byte)random.Next(1, 256);
            Assert.Equal(OpenResult.Refused, _codec.Open(message, 1 << 20, out _));
            Assert.Equal(OpenResult.Refused, _codec.Open(message.AsSpan(0, at), 1 << 20, out _));
        }
    }

    /// <summary>The key is right and the content is not: what a faulty server would send.</summary>
    [Fact]
    public void A_wrong_content_is_damaged_and_costs_no_memory()
    {
        var random = new Random(5);
        var message = new ByteWriter();
        byte[] frame = new byte[2000];
        _codec.Seal(frame, message);
        // A sealed message must open first; otherwise the rounds below could pass with a codec
        // that refuses everything.
        Assert.Equal(OpenResult.Opened, _codec.Open(message.Written, 1 << 30, out _));
        for (int round = 0; round < s_rounds / 10; round++)
        {
            byte[] content = new byte[random.Next(0, 400)];
            random.NextBytes(content);
            _codec.Seal(content, message.Clear());
            // The first byte is replaced to announce deflated content, so the random bytes after
            // it are handed on as a compressed stream.
            byte[] pretended = [MessageCodec.Deflated, .. message.Written[1..]];
            long before = GC.GetAllocatedBytesForCurrentThread();
            // The limit allows 1 GiB while the assertion allows 1 MiB, so memory must not be taken
            // merely because the limit permits it. The result is not looked at.
            _codec.Open(pretended, 1 << 30, out _);
            Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1 << 20);
        }
    }

    private static byte[] Damaged(Random random, byte[] sample)
    {
        // One input in four starts as zeros of up to 399 bytes, the others as a copy of the sample
        // cut anywhere from nothing to its full length.
        byte[] bytes = random.Next(4) == 0 ? new byte[random.Next(400)] : [.. sample.AsSpan(0, random.Next(sample.Length + 1))];
        // The steps below pick an index, which an empty array does not have.
        if (bytes.Length == 0)
        {
            return bytes;
        }
        if (random.Next(4) == 0)
        {
            random.NextBytes(bytes);
        }
        // Up to three bytes are overwritten. 0xFF and 0 come up a third of the time each, because
        // extremes in a length or count are likelier to upset a reader than middling values.
        for (int i = random.Next(4); i > 0; i--)
        {
            bytes[random.Next(bytes.Length)] = (byte)(random.Next(3) switch { 0 => 0xFF, 1 => 0, _ => random.Next(256) });
        }
        return bytes;
    }

    /// <summary>
    /// Results are dropped: a reader may accept or refuse, but must return. The loops also demand
    /// progress, for a reader that kept returning true without shortening the rest would never let
    /// the test end.
    /// </summary>
    private void ReadAll(ReadOnlySpan<byte> bytes)
    {
        ClientFrame.TryRead(bytes, out _, out _);
        ClientCommand.TryRead(bytes, out _, out _, out _);
        SessionCreate.TryRead(bytes);
        ConnectGs.TryRead(bytes);
        GamePacket.TryRead(bytes, out _);
        EchoRequest.TryRead(bytes);
        SessionPlace.TryRead(bytes);
        ServerFrame.TryReadHead(bytes, out _);
        ReadOnlySpan<byte> rest = bytes;
        while (ServerFrame.TryNextBlock(ref rest, out _))
        {
        }
        // The loop before has moved the span forward, so each kind of reader starts again from the
        // whole input.
        rest = bytes;
        while (ServerFrame.TryNextRecord(ref rest, out _, out _))
        {
        }
        rest = bytes;
        while (GameFrame.TryNext(ref rest, out _, out _))
        {
        }
        // This small array falls within the measured stretch and is covered by the slack. The
        // image buffer is not cleared here between calls.
        foreach (bool wide in new[] { false, true })
        {
            CodedImage.TryExpand(bytes, _image, wide);
            CodedImage.TryChange(bytes, _image, wide);
        }
        _codec.Open(bytes, 1 << 20, out _);
    }
}
