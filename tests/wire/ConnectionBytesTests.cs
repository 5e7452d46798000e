/*
 * Checks the layers of the connection against known bytes in Worked: game frames go into a
 * GamePacket, that into a client command, that into a ClientFrame, and MessageCodec seals the
 * whole. Answers of the server are taken apart the other way, from the frame's head through blocks
 * and results to records. Most tests write into the shared writer, compare with the worked bytes
 * and read them back. AssertClientFrame wraps whatever the writer holds at that moment, so it has
 * to be cleared between two messages.
 */
using Wire;
using Xunit;
using static Wire.FrontServerCodes;

namespace WireTests;

/// <summary>Every layer makes the worked bytes, and reads them back.</summary>
public sealed class ConnectionBytesTests
{
    /// <summary>
    /// Compared as a whole after being read back, so a field that is lost or swapped on the way
    /// shows.
    /// </summary>
    private static readonly ConnectGs s_target = new()
    {
        World = 1,
        Channel = 1,
        GameServer = 1,
        PlatformType = 4,
        GameUid = "1",
        Extra = "locale=&appId=&appVer=&deviceName=phone&osVer=&fvud=&useNop=1&encoding=UTF8",
    };

    private static readonly SessionCreate s_create = new(s_target)
    {
        PortalSession = Convert.FromHexString("00112233445566778899aabbccddeeff"),
        DeviceName = "phone",
        PlatformType = 4,
    };

    /// <summary>
    /// Empty at the start of each test, as xUnit makes a new instance for it.
    /// </summary>
    private readonly ByteWriter _made = new();

    /// <summary>
    /// Pairs of a plain frame and the same frame sealed with the keys from NewCodec.
    /// </summary>
    public static TheoryData<byte[], byte[]> Messages => new()
    {
        { Worked.CreateFrame, Worked.CreateMessage },
        { Worked.LoginFrame, Worked.LoginMessage },
        { Worked.ConnectedFrame, Worked.ConnectedMessage },
        { Worked.HeartbeatFrame, Worked.HeartbeatMessage },
        { Worked.NothingFrame, Worked.NothingMessage },
        { Worked.LoginRequestFrame, Worked.LoginRequestMessage },
        { Worked.LoginResultFrame, Worked.LoginResultMessage },
    };

    [Fact]
    public void The_checksum_is_the_known_one()
    {
        // The published check value of CRC-16/KERMIT for these nine digits.
        Assert.Equal(0x2189, Crc16.Of("123456789"u8));
        byte[] data = new byte[1000];
        new Random(6).NextBytes(data);
        ushort byBytes = 7;
        for (int length = 0; length < data.Length; length++)
        {
            // Going on byte by byte from the last sum must equal one pass over the whole, for each
            // length from 0 to 999. Length 0 gives back the start value, 7. That catches a faster
            // path for longer blocks that treats the remaining bytes differently.
            Assert.Equal(byBytes, Crc16.Of(data.AsSpan(0, length), 7));
            byBytes = Crc16.Of(data.AsSpan(length, 1), byBytes);
        }
    }

    [Fact]
    public void Seed_and_texts_make_the_keys()
    {
        MessageKeys keys = MessageKeys.From(Worked.Seed, KeyTexts.Development);
        Assert.Equal("0e7296625edd63be0f90ba88c5a944bf", Convert.ToHexStringLower(keys.Key));
        Assert.Equal("1a7e7587dfb98528e08ab89888fe67f2", Convert.ToHexStringLower(keys.Iv));
        Assert.Equal("aa33429d071ba8380f261efab971a2d3", Convert.ToHexStringLower(keys.Mac));
        // Keys and texts may end up in a log through ToString, so neither may print the text they
        // were made from.
        Assert.DoesNotContain("DevSalt", $"{KeyTexts.Development} {keys}");
    }

    [Fact]
    public void One_codec_seals_and_opens_all_messages()
    {
        using MessageCodec codec = NewCodec();
        // The list is run twice through one codec. The second pass must give the same bytes as the
        // first, so nothing of one message may carry over into the next.
        foreach ((byte[] frame, byte[] message) in Messages.Concat(Messages).Select(static row => row.Data))
        {
            codec.Seal(frame, _made.Clear());
            Assert.Equal(message, _made.Written);
            Assert.Equal(OpenResult.Opened, codec.Open(message, 1000, out ReadOnlySpan<byte> opened));
            Assert.Equal(frame, opened);
        }
    }

    /// <summary>
    /// The border lies between 512 and 513: up to 512 bytes a frame goes as it is, with kind 0, and
    /// above that it is deflated, with kind 0x5A.
    /// </summary>
    [Theory]
    [InlineData(512, 0x00)]
    [InlineData(513, 0x5A)]
    [InlineData(100000, 0x5A)]
    public void Larger_frames_are_deflated(int size, byte kind)
    {
        byte[] frame = new byte[size];
        // The first half stays zero and deflates well, the second is random and hardly does, so
        // both sorts of content pass through.
        new Random(1).NextBytes(frame.AsSpan(size / 2));
        using MessageCodec codec = NewCodec();
        codec.Seal(frame, _made);
        Assert.Equal(kind, _made.Written[0]);
        // Five bytes come on top of whole blocks of 16.
        Assert.Equal(0, (_made.Length - 5) % 16);
        Assert.Equal(OpenResult.Opened, codec.Open(_made.Written, size, out ReadOnlySpan<byte> opened));
        Assert.Equal(frame, opened);
        // The limit counts the opened frame and not the message. The one of 100000 bytes is sealed
        // into far fewer, as half of it is zeros, and is still refused at 99999.
        Assert.Equal(OpenResult.TooLong, codec.Open(_made.Written, size - 1, out _));
    }

    [Fact]
    public void Session_create()
    {
        s_create.Write(_made);
        Assert.Equal(268, _made.Length);
        AssertClientFrame(Worked.CreateFrame, C2W_TCP_CMD_LOGIN);
        SessionCreate read = SessionCreate.TryRead(_made.Written)!;
        Assert.Equal(s_target, read.Target);
        Assert.Equal(s_create.PortalSession, read.PortalSession);
        // The device kind 7 is not set in s_create, so it comes from SessionCreate itself.
        Assert.Equal(("phone", 7, 4), (read.DeviceName, read.DeviceKind, read.PlatformType));
    }

    [Fact]
    public void Connect_gs()
    {
        s_target.WriteCommand(_made, Worked.SessionKey);
        Assert.Equal(148, _made.Length);
        // The command begins with the session key, which comes back separately from the command's
        // number and body.
        Assert.True(ClientCommand.TryRead(_made.Written, out ReadOnlySpan<byte> key, out int command, out ReadOnlySpan<byte> body));
        Assert.Equal(Worked.SessionKey, key);
        Assert.Equal(FS_CMD_CONNECT_GS, command);
        Assert.Equal(s_target, ConnectGs.TryRead(body));
    }

    [Fact]
    public void Heartbeat_and_game_frames()
    {
        // A heartbeat carries no game frames, hence the default span at the end.
        new GamePacket(1, DPOH_CLIENT_HEARTBEAT, Worked.SessionId, Worked.Pass, default).Write(_made, Worked.SessionKey);
        AssertClientFrame(Worked.HeartbeatFrame, C2W_TCP_CMD_COMMAND);

        _made.Clear();
        // The argument is evaluated first, so the body is complete when Close gets the place that
        // Open returned and finishes the frame there.
        _made.Close(WriteLoginRequest(_made));
        Assert.Equal(Worked.LoginRequestGame, _made.Written);

        _made.Clear();
        // The packet takes its frames from the worked bytes and not from the writer, which has
        // just been cleared. The lines above have shown that both are the same.
        new GamePacket(1, DPOH_CLIENT_SENDDATA, Worked.SessionId, Worked.Pass, Worked.LoginRequestGame).Write(_made, Worked.SessionKey);
        AssertClientFrame(Worked.LoginRequestFrame, C2W_TCP_CMD_COMMAND);
        Assert.True(ClientCommand.TryRead(_made.Written, out _, out int command, out ReadOnlySpan<byte> body));
        Assert.Equal(FS_CMD_GSSENDDATA, command);
        Assert.True(GamePacket.TryRead(body, out GamePacket packet));
        Assert.Equal((1, Worked.SessionId, Worked.Pass), (packet.GameServer, packet.SessionId, packet.Pass));
        ReadOnlySpan<byte> frames = packet.Frames;
        Assert.True(GameFrame.TryNext(ref frames, out int id, out ReadOnlySpan<byte> login));
        Assert.Equal(0x10003, id);
        // A number of 4, a text of 4 + 32, an empty text of 4 and a last number of 4 make 48. The
        // frame's id is not part of it.
        Assert.Equal(48, login.Length);
        // TryNext moves the span past the frame it has read, so an empty rest ends the walk with
        // false.
        Assert.False(GameFrame.TryNext(ref frames, out _, out _));
    }

    [Fact]
    public void Echo()
    {
        // The number is larger than an int can hold, so it has to stay unsigned both ways.
        EchoRequest.Write(_made, 0xF0000001, 7, "1", "phone", "", "", "");
        Assert.Equal(4 + 6 + 36, _made.Length);
        Assert.Equal(0xF0000001, EchoRequest.TryRead(_made.Written));
        ServerReply.Echo(_made.Clear(), 5);
        ByteReader fields = OnlyResult(_made.Written, FS_RESULT_ECHO);
        // The five bytes in front of the echoed number are passed over; OnlyResult has already
        // read the result's code.
        fields.Bytes(5);
        Assert.Equal(5u, fields.U32());
    }

    [Fact]
    public void Answers_of_the_server()
    {
        ServerReply.Login(_made, FS_LOGIN_STATE_LOGINED, 0, Worked.SessionKey);
        Assert.Equal(Worked.LoginFrame, _made.Written);
        ServerReply.Connected(_made.Clear(), Worked.SessionId, Worked.Pass);
        Assert.Equal(Worked.ConnectedFrame, _made.Written);
        ServerReply.Nothing(_made.Clear());
        Assert.Equal(Worked.NothingFrame, _made.Written);
        ServerReply.GameData(_made.Clear(), Worked.LoginResultGame);
        Assert.Equal(Worked.LoginResultFrame, _made.Written);
        // Four bytes stand between the result's code and its records.
        ReadOnlySpan<byte> records = OnlyResult(_made.Written, FS_RESULT_SENDDATA).Rest[4..];
        Assert.True(ServerFrame.TryNextRecord(ref records, out uint code, out ByteReader fields));
        Assert.Equal(DPOH_SERVER_SENDDATA, code);
        // The record begins with its length, which is read first and then tells how many bytes to
        // take.
        Assert.Equal(Worked.LoginResultGame, fields.Bytes(fields.I32()));
        Assert.Equal(0, records.Length);
    }

    [Fact]
    public void A_head_that_is_still_arriving_says_nothing_wrong()
    {
        // A head of the longer form, which takes 18 bytes instead of 14. The array holds nothing
        // more, so every shortened piece of it below is still incomplete.
        byte[] longHead = [0, 0, 0, 6, 0xFE, 0, 9, 9, 9, 9, 0, 200, 0, 0, 0, 6, 1, 1];
        foreach ((byte[] frame, int enough) in new[] { (Worked.LoginFrame, 14), (longHead, 18) })
        {
            ServerFrame.TryReadHead(frame, out ServerFrameHead whole);
            Assert.Equal(200, whole.ResponseCode);
            for (int arrived = 0; arrived < frame.Length; arrived++)
            {
                // Bytes come from a connection in pieces of whatever size. Too few must give
                // false, and from the first length that suffices the head must be the same as the
                // one read from the whole frame.
                Assert.Equal(arrived >= enough, ServerFrame.TryReadHead(frame.AsSpan(0, arrived), out ServerFrameHead head));
                Assert.True(arrived < enough || head == whole);
            }
        }
    }

    /// <summary>
    /// Seed and texts are fixed, so two codecs made here can open each other's messages.
    /// </summary>
    internal static MessageCodec NewCodec() => new(MessageKeys.From(Worked.Seed, KeyTexts.Development));

    /// <summary>
    /// Returns the place of the open frame; the caller has to pass it to Close before the bytes are
    /// complete.
    /// </summary>
    private static int WriteLoginRequest(ByteWriter to)
    {
        int frame = GameFrame.Open(to, 0x10003);
        to.I32(0x20004).Text32("00112233445566778899aabbccddeeff").Text32("").I32(1);
        return frame;
    }

    /// <summary>
    /// Insists that the frame holds one block and nothing behind it, checks the result's code and
    /// returns the reader standing just after that code.
    /// </summary>
    private static ByteReader OnlyResult(ReadOnlySpan<byte> frame, int code)
    {
        Assert.True(ServerFrame.TryReadHead(frame, out ServerFrameHead head));
        Assert.Equal(frame.Length, head.WholeSize);
        ReadOnlySpan<byte> reply = frame.Slice(head.Size, (int)head.ReplySize);
        Assert.True(ServerFrame.TryNextBlock(ref reply, out ReadOnlySpan<byte> results));
        Assert.Equal(0, reply.Length);
        var fields = new ByteReader(results);
        Assert.Equal(code, fields.U16());
        return fields;
    }

    /// <summary>
    /// Expects the command's bytes in the shared writer and wraps them in a second one, so that
    /// they can still be compared after the frame is read back.
    /// </summary>
    private void AssertClientFrame(byte[] frame, int netType)
    {
        var made = new ByteWriter();
        ClientFrame.Write(made, netType, _made.Written);
        Assert.Equal(frame, made.Written);
        Assert.True(ClientFrame.TryRead(frame, out int type, out ReadOnlySpan<byte> data));
        Assert.Equal(netType, type);
        Assert.Equal(_made.Written, data);
    }

    [Fact]
    public void What_a_long_message_took_is_given_back_after_many_short_ones()
    {
        const int Long = 1 << 21;
        using MessageCodec sender = NewCodec(), receiver = NewCodec();
        byte[] frame = new byte[Long];
        // Random bytes do not deflate, so the codecs' buffers really have to grow to about the
        // full 2 MiB.
        new Random(2).NextBytes(frame);
        Send(Long);
        long most = GC.GetTotalMemory(forceFullCollection: true);
        for (int i = 0; i < 100; i++)
        {
            // From 100 to 1090 bytes, on both sides of the border at 512, so plain and deflated
            // messages both take part.
            Send(100 + i * 10);
        }
        // At least 6 MiB must be free again after the short messages. The collection is forced, so
        // garbage does not count as memory still held, and the frame itself is needed below and
        // stays in both measurements.
        Assert.InRange(most - GC.GetTotalMemory(forceFullCollection: true), 3L * Long, 10L * Long);
        // Buffers that were given back have to grow again when another long message comes.
        Send(Long);

        void Send(int length)
        {
            sender.Seal(frame.AsSpan(0, length), _made.Clear());
            Assert.Equal(OpenResult.Opened, receiver.Open(_made.Written, Long, out ReadOnlySpan<byte> opened));
            Assert.True(opened.SequenceEqual(frame.AsSpan(0, length)));
        }
    }
}
