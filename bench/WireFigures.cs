/*
 * Measures how fast game data is packed into sealed messages and read back, against the same
 * ciphers and deflate called directly, and then how long a world image and its changes take to
 * receive. Compare makes one message for each size of data and hands both ways to Beside, which
 * times them in turns. The writers and arrays are shared scratch space: the wrapped frame that
 * Encode leaves in _frame is also the input of the bare Seal. So this runs on one thread, and
 * Encode must come first.
 */
using System.Diagnostics;
using System.IO.Compression;
using System.Security.Cryptography;
using RMQ;
using Wire;
using zq3d;

namespace Bench;

/// <summary>What the way of game data through all layers costs, beside the bare ciphers and deflate on the same bytes.</summary>
internal sealed class WireFigures : Measurement
{
    private readonly MessageKeys _keys = MessageKeys.From(new byte[MessageKeys.SeedSize], KeyTexts.Development);
    private readonly ByteWriter _frame = new();
    private readonly ByteWriter _message = new();
    private readonly byte[] _inflated = new byte[1 << 20];
    private readonly byte[] _mac = new byte[32];
    private byte[] _bare = [];

    public override void Run()
    {
        foreach ((string what, byte[] frames) in new[] { ("a short message", Frames(60, 1)), ("a world image", Frames(3000, 3)), ("a block of a file", Frames(245760, 1)) })
        {
            Compare(what, frames);
        }
        WorldImage();
    }

    /// <summary>
    /// Gives the same bytes on each run, since the seed is fixed. About a third of them are drawn
    /// from 0 to 63 and the rest are 0, which lets deflate find something to shorten.
    /// </summary>
    private static byte[] Frames(int size, int pieces)
    {
        var random = new Random(1);
        var to = new ByteWriter();
        for (int i = 0; i < pieces; i++)
        {
            // Open tells where the frame began; Close needs that once the content is written.
            int opened = GameFrame.Open(to, 1);
            foreach (ref byte b in to.Add(size))
            {
                b = (byte)(random.Next(3) == 0 ? random.Next(64) : 0); // about as even as the game's data
            }
            to.Close(opened);
        }
        return to.Written.ToArray();
    }

    private void Compare(string what, byte[] frames)
    {
        using var codec = new MessageCodec(_keys);
        void Encode()
        {
            ServerReply.GameData(_frame.Clear(), frames);
            codec.Seal(_frame.Written, _message.Clear());
        }
        // Fills _frame for the bare way and makes the message to decode. That is copied, because
        // later rounds write over _message.
        Encode();
        byte[] message = _message.Written.ToArray();
        var reader = new ServerData(codec);
        using var aes = Aes.Create();
        aes.Key = _keys.Key;
        Beside($"{what} of {frames.Length} bytes: encode", "deflate, AES-CBC and HMAC", frames.Length, Encode, () => Seal(aes, _frame.Written));
        // Both ways are counted in bytes of the game frames, before wrapping and deflating, so
        // their speeds can be compared.
        Beside("  decode", "HMAC, AES-CBC and inflate", frames.Length, () => reader.Read(message), () => Open(aes, message));
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 1000; i++)
        {
            reader.Read(message);
        }
        Tell("  memory for each received message", (GC.GetAllocatedBytesForCurrentThread() - before) / 1000.0, "bytes", "aim: 0");
    }

    /// <summary>The two take turns in short rounds: one after the other, a busy moment of the machine would be counted against only one of them.</summary>
    private static void Beside(string what, string bareWhat, int bytes, Action ours, Action bare)
    {
        // Small data is repeated so that a round is long enough to time: 100 bytes run 1000 times,
        // while more than 100,000 bytes would give 0 and are raised to 1.
        int times = Math.Max(1, 100000 / bytes);
        double oursTime = double.PositiveInfinity, bareTime = double.PositiveInfinity;
        // Time serves only to repeat the rounds; its result is not used. The fastest round of each
        // way counts, as disturbances only make a round slower.
        Time(() =>
        {
            oursTime = Math.Min(oursTime, Seconds(ours));
            bareTime = Math.Min(bareTime, Seconds(bare));
        }, rounds: 100);
        Tell(what, bytes / oursTime / 1e6, "MB/s");
        Tell($"    bare {bareWhat}", bytes / bareTime / 1e6, "MB/s");
        // 1.2 µs against 1.0 µs gives 20 %.
        Tell("    time above the bare one", 100 * (oursTime / bareTime - 1), "%", "aim: at most 20");

        double Seconds(Action work)
        {
            long start = Stopwatch.GetTimestamp();
            for (int i = 0; i < times; i++)
            {
                work();
            }
            return Stopwatch.GetElapsedTime(start).TotalSeconds / times;
        }
    }

    /// <summary>A hundred characters, each with about a hundred bytes that are not 0; then they all walk.</summary>
    private void WorldImage()
    {
        var random = new Random(2);
        byte[] before = new byte[417876];
        for (int k = 0; k < 100; k++)
        {
            // Each character has 3848 bytes, the first beginning at 2292. Bytes 200 to 299 of each
            // are filled.
            random.NextBytes(before.AsSpan(2292 + 3848 * k + 200, 100));
        }
        byte[] after = [.. before];
        for (int k = 0; k < 100; k++)
        {
            // Draws 12 bytes anew, 251 to 262, within the part filled above; everything else stays
            // equal to before.
            random.NextBytes(after.AsSpan(2292 + 3848 * k + 251, 12));
        }
        CodedImage.Write(_frame.Clear(), before, 1, wide: true, frame: 1);
        byte[] whole = _frame.Written.ToArray();
        CodedImage.WriteChanges(_frame.Clear(), before, after, 1, wide: true, frame: 2);
        byte[] changes = _frame.Written.ToArray();
        var image = new TbxTransBuf();
        double wholeTime = Time(() => image.recv_init24(whole, 0, whole.Length));
        Tell($"world image of 100 characters, {whole.Length} bytes", wholeTime, "ms", "well under 1");
        Tell($"  its changes, {changes.Length} bytes", Time(() =>
        {
            // Changes apply to the image before them, so each round first receives the whole one
            // again. Its time, measured above, is then taken off.
            image.recv_init24(whole, 0, whole.Length);
            image.recv_modify24(changes, 0, changes.Length);
        }) - wholeTime, "ms");
    }

    private void Seal(Aes aes, ReadOnlySpan<byte> frame)
    {
        // Leaves room for data that deflate cannot shorten and for the cipher's padding. The array
        // is kept, so only a larger frame allocates again.
        _bare = _bare.Length < 2 * frame.Length + 100 ? new byte[2 * frame.Length + 100] : _bare;
        int size = frame.Length;
        if (size >= MessageCodec.DeflateFrom)
        {
            using var into = new MemoryStream(_bare);
            // The stream below stays open, because its position tells the deflated size. It is
            // read only after the inner block, as closing the ZLibStream writes the last bytes.
            using (var zlib = new ZLibStream(into, CompressionLevel.Optimal, true))
            {
                zlib.Write(frame);
            }
            size = (int)into.Position;
        }
        else
        {
            frame.CopyTo(_bare);
        }
        // Encrypts in place. Padding adds 1 to 16 bytes, so 100 become 112, and 96 become 112 too.
        // The HMAC then covers the encrypted bytes.
        int count = aes.EncryptCbc(_bare.AsSpan(0, size), _keys.Iv, _bare);
        HMACSHA256.HashData(_keys.Mac, _bare.AsSpan(0, count), _mac);
    }

    private void Open(Aes aes, ReadOnlySpan<byte> message)
    {
        // A message is 5 bytes of head, the encrypted part and 32 bytes of HMAC.
        HMACSHA256.HashData(_keys.Mac, message[5..^32], _mac);
        _bare = _bare.Length < message.Length ? new byte[message.Length] : _bare;
        int count = aes.DecryptCbc(message[5..^32], _keys.Iv, _bare);
        if (message[0] == MessageCodec.Deflated)
        {
            // The deflated data starts after 4 bytes of the decrypted text. Each read writes over
            // the last one, since only the work counts.
            using var zlib = new ZLibStream(new MemoryStream(_bare, 4, count - 4), CompressionMode.Decompress);
            while (zlib.Read(_inflated) > 0)
            {
            }
        }
    }

    /// <summary>The way of a message to the game's receive loop.</summary>
    private sealed class ServerData(MessageCodec codec)
    {
        private readonly RingBuff _received = Ring();
        private readonly RingBuff _frames = Ring();
        private readonly byte[] _reply = new byte[1 << 20];

        /// <summary>
        /// Opens the message, passes the frame through the first ring, runs the checksum over all
        /// but its last two bytes, and goes down from block to record to the game frames inside,
        /// which enter the second ring.
        /// </summary>
        public void Read(ReadOnlySpan<byte> message)
        {
            codec.Open(message, 1 << 20, out ReadOnlySpan<byte> frame);
            _received.write(frame);
            ServerFrame.TryReadHead(frame, out ServerFrameHead head);
            int size = _received.read(_reply.AsSpan(0, (int)head.WholeSize));
            Crc16.Of(_reply.AsSpan(0, size - 2));
            ReadOnlySpan<byte> reply = _reply.AsSpan(head.Size, (int)head.ReplySize);
            ServerFrame.TryNextBlock(ref reply, out ReadOnlySpan<byte> results);
            ReadOnlySpan<byte> records = results[6..];
            ServerFrame.TryNextRecord(ref records, out _, out ByteReader fields);
            // The length is read first, then that many bytes after it.
            _frames.write(fields.Bytes(fields.I32()));
            // Empties the ring for the next message. It holds 1 MiB, so a fifth block of 245,760
            // bytes would no longer fit.
            _frames.Skip(_frames.stackSize());
        }

        private static RingBuff Ring()
        {
            var ring = new RingBuff();
            ring.init(1 << 20);
            return ring;
        }
    }
}
