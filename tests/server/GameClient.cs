/*
 * Plays the client's side of the game connection for the tests. On the way out a body is wrapped
 * in layers: Send makes a game frame, Command a packet, Seal a client frame and SealFrame the
 * sealed message. Receive undoes this for one message, and the Read overloads turn its blocks and
 * records into properties or entries of the received list. Nothing is read in the background:
 * messages are taken from the socket while Until or Expect waits, or when a test calls Receive.
 * OpenSocket has to come before any sending, because it makes the codec.
 */
using System.Net.WebSockets;
using Wire;
using Server;

namespace ServerTests;

/// <summary>A player without a screen: knows the bytes of the connection and nothing else.</summary>
internal sealed class GameClient : IAsyncDisposable
{
    /// <summary>
    /// The first limits one whole wait of Until; the second is how long the line may be quiet
    /// before the world is given a step.
    /// </summary>
    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(20), s_pause = TimeSpan.FromMilliseconds(20);

    private readonly LocalWorld _world;
    private readonly string _name;
    /// <summary>
    /// Messages that have come but were not yet asked for, in order of arrival. Expect takes from
    /// the front.
    /// </summary>
    private readonly List<(int Id, byte[] Body)> _received = [];
    private readonly byte[] _buffer = new byte[1_536_000]; // the longest message that the client reads
    private ClientWebSocket _socket = new();
    /// <summary>
    /// Set by OpenSocket and replaced with each new connection.
    /// </summary>
    private MessageCodec _codec = null!;
    /// <summary>
    /// Comes with the login's result and goes into the commands after it; empty until then.
    /// </summary>
    private byte[] _key = [];

    /// <summary>
    /// Signs in at the portal straight away, so each client object has a portal session of its own,
    /// even for the same name.
    /// </summary>
    private GameClient(LocalWorld world, string name) =>
        (_world, _name, PortalSession) = (world, name, world.Accounts.SignIn(world.Accounts.MakeToken(name))!.Value.Session);

    public string PortalSession { get; }

    /// <summary>
    /// 0 until the game server has welcomed the client. Can be set from outside, so that a test can
    /// speak for another session.
    /// </summary>
    public uint SessionId { get; set; }

    public uint Pass { get; private set; }

    /// <summary>How the last login went, as state and reason.</summary>
    public (int State, int Reason) Login { get; private set; }

    /// <summary>Why the game server refused, or null.</summary>
    public int? Refused { get; private set; }

    /// <summary>Frames that were damaged on the way or by the world.</summary>
    public int Damaged { get; private set; }

    /// <summary>What the world has sent, each with any number of messages.</summary>
    public int Replies { get; private set; }

    /// <summary>Answers to heartbeats.</summary>
    public int Beats { get; private set; }

    /// <summary>All messages of the game so far.</summary>
    public List<(int Id, byte[] Body)> Sent { get; } = [];

    /// <summary>With a session of its own, up to the game server's welcome.</summary>
    public static async Task<GameClient> Connect(LocalWorld world, string name = "tobin", string locale = "en")
    {
        var client = new GameClient(world, name);
        await client.OpenSocket();
        await client.Seal(FrontServerCodes.C2W_TCP_CMD_LOGIN, First(name, client.PortalSession, locale).Write);
        // Also ends on a refusal or a login state above 4, so a returned client need not have a
        // session; the caller has to look.
        await client.Until(() => client.SessionId != 0 || client.Refused is not null || client.Login.State > 4);
        return client;
    }

    /// <summary>What opens a session, over any kind of line.</summary>
    public static SessionCreate First(string name, string portalSession, string locale = "en") =>
        new(new ConnectGs { World = 1, Channel = 1, GameServer = 1, PlatformType = 4, GameUid = name, Extra = "locale=" + locale })
        {
            PortalSession = Convert.FromHexString(portalSession),
            DeviceName = "test",
            PlatformType = 4,
        };

    /// <summary>A new connection; the session stays the same.</summary>
    public async Task OpenSocket()
    {
        // A ClientWebSocket cannot connect twice, hence the new one. Session, pass and key stay as
        // they are.
        _socket.Dispose();
        _socket = new();
        await _socket.ConnectAsync(new($"ws://{_world.Address}/game/gs1/a"), default);
        // The first message is the seed of the codec's keys. It has to be read here, since Receive
        // could not open it without them.
        ValueWebSocketReceiveResult seed = await _socket.ReceiveAsync(_buffer.AsMemory(), default);
        _codec = new(MessageKeys.From(_buffer.AsSpan(0, seed.Count), KeyTexts.Development));
    }

    public Task Beat() => Command(FrontServerCodes.DPOH_CLIENT_HEARTBEAT, []);

    /// <summary>
    /// Enters a game server within the login that exists, under the client's own name unless
    /// another is given.
    /// </summary>
    public Task ConnectGameServer(int gameServer = 1, string? gameUid = null) =>
        Seal(FrontServerCodes.C2W_TCP_CMD_COMMAND,
            to => new ConnectGs { World = 1, Channel = 1, GameServer = gameServer, GameUid = gameUid ?? _name }.WriteCommand(to, _key));

    public Task Send(int id, Action<ByteWriter>? body = null)
    {
        var frame = new ByteWriter();
        // Marks where the frame begins, so that Close can finish its head once the body's length
        // is known.
        int opened = GameFrame.Open(frame, id);
        body?.Invoke(frame);
        frame.Close(opened);
        // Kept without the 8 bytes of the head, so that it holds bare bodies like those that are
        // received.
        Sent.Add((id, frame.Written[8..].ToArray()));
        return Command(FrontServerCodes.DPOH_CLIENT_SENDDATA, frame.Written.ToArray());
    }

    /// <param name="frames">May be anything.</param>
    public Task Command(uint code, byte[] frames) =>
        Seal(FrontServerCodes.C2W_TCP_CMD_COMMAND, to => new GamePacket(1, code, SessionId, Pass, frames).Write(to, _key));

    /// <summary>Sends bytes in a frame that is right.</summary>
    public async Task Seal(int netType, Action<ByteWriter> data)
    {
        // The data is written first, because the frame around it is made from the finished bytes.
        ByteWriter content = new(), frame = new();
        data(content);
        ClientFrame.Write(frame, netType, content.Written);
        await SealFrame(frame.Written.ToArray());
    }

    /// <summary>
    /// Takes any bytes, so a test can send a damaged frame under a valid seal. SendRaw goes one
    /// layer lower and leaves out the seal as well.
    /// </summary>
    public async Task SealFrame(byte[] frame)
    {
        var message = new ByteWriter();
        _codec.Seal(frame, message);
        await SendRaw(message.Written.ToArray());
    }

    public Task SendRaw(byte[] message) => _socket.SendAsync(message, WebSocketMessageType.Binary, true, default);

    /// <summary>Waits for a message. Those that came before it are forgotten.</summary>
    public async Task<byte[]> Expect(int id)
    {
        // Looks at what has already come before it waits, so a message may arrive earlier than it
        // is asked for.
        await Until(() => _received.Exists(m => m.Id == id));
        int at = _received.FindIndex(m => m.Id == id);
        byte[] body = _received[at].Body;
        // With A, B and C received, expecting B leaves C. Asking for A afterwards waits for a new
        // one, so messages have to be expected in their order.
        _received.RemoveRange(0, at + 1);
        return body;
    }

    public async Task Until(Func<bool> done)
    {
        // Covers the whole wait and not a single message; when it runs out the wait ends with an
        // exception.
        using var limit = new CancellationTokenSource(s_patience);
        while (!done())
        {
            limit.Token.ThrowIfCancellationRequested(); // a closed connection answers at once, and for ever
            Task<bool> next = Receive(limit.Token);
            // The same receive stays pending through all pauses. Starting another would put two at
            // once on one socket and one buffer.
            while (await Task.WhenAny(next, Task.Delay(s_pause, default(CancellationToken))) != next)
            {
                _world.Advance(TimeSpan.Zero); // players hear of each other with its next step, and it may stand still
            }
            // Brings out an exception of the receive, which WhenAny alone would not throw.
            await next;
        }
    }

    /// <returns>False when the world closed the connection.</returns>
    public async Task<bool> Receive(CancellationToken limit = default)
    {
        int count = 0;
        ValueWebSocketReceiveResult part;
        do
        {
            try
            {
                // Appends each part after the last one, since a message may come in several.
                part = await _socket.ReceiveAsync(_buffer.AsMemory(count), limit);
            }
            catch (WebSocketException)
            {
                // A line that broke without a closing message counts as closed.
                return false;
            }
            count += part.Count;
        }
        while (!part.EndOfMessage);
        if (part.MessageType == WebSocketMessageType.Close)
        {
            return false;
        }
        Replies++;
        // The frame is read when the seal was right and not otherwise. Either failure is counted
        // instead of thrown, so that tests can check the number.
        if (_codec.Open(_buffer.AsSpan(0, count), _buffer.Length, out ReadOnlySpan<byte> frame) != OpenResult.Opened || !Read(frame))
        {
            Damaged++;
        }
        return true;
    }

    public async ValueTask DisposeAsync()
    {
        // Breaks off without a closing handshake, so disposing does not wait for the world.
        _socket.Abort();
        _socket.Dispose();
        _codec.Dispose();
        _world.Advance(TimeSpan.Zero); // throws when a feature has failed meanwhile
        await Task.CompletedTask;
    }

    private bool Read(ReadOnlySpan<byte> frame)
    {
        // The last two bytes are the checksum of all before them, high byte first: 0x12 and 0x34
        // stand for 0x1234.
        if (!ServerFrame.TryReadHead(frame, out ServerFrameHead head) || head.WholeSize != frame.Length
            || Crc16.Of(frame[..^2]) != (frame[^2] << 8 | frame[^1]))
        {
            return false;
        }
        ReadOnlySpan<byte> reply = frame.Slice(head.Size, (int)head.ReplySize);
        while (reply.Length > 0)
        {
            if (!ServerFrame.TryNextBlock(ref reply, out ReadOnlySpan<byte> results))
            {
                // Makes Receive count the frame as damaged, though the blocks before this one have
                // already taken effect.
                return false;
            }
            Read(new ByteReader(results));
        }
        return true;
    }

    private void Read(ByteReader results)
    {
        switch (results.U16())
        {
            case FrontServerCodes.FS_RESULT_LOGIN:
                // The reader moves on with each call, so state, reason and key must be read in
                // this order.
                Login = (results.U16(), results.U16());
                _key = results.Bytes(ClientCommand.KeySize).ToArray();
                break;
            case FrontServerCodes.FS_RESULT_SENDDATA:
                ReadOnlySpan<byte> records = results.Bytes(results.I32());
                // One result may carry many records; codes and results that are not listed here
                // are passed over.
                while (records.Length > 0 && ServerFrame.TryNextRecord(ref records, out uint code, out ByteReader fields))
                {
                    Read(code, fields);
                }
                break;
        }
    }

    private void Read(uint code, ByteReader fields)
    {
        switch (code)
        {
            case FrontServerCodes.DPOH_SERVER_CONNECT_OK:
                // The first number of the record is skipped here and in the refusal below. Setting
                // the session is what ends the wait in Connect.
                fields.U32();
                (SessionId, Pass) = (fields.U32(), fields.U32());
                break;
            case FrontServerCodes.DPOH_SERVER_CONNECT_NG:
                fields.U32();
                Refused = fields.I32();
                break;
            case FrontServerCodes.DPOH_SERVER_SENDDATA_NOP:
                Beats++;
                break;
            case FrontServerCodes.DPOH_SERVER_SENDDATA:
                ReadOnlySpan<byte> frames = fields.Bytes(fields.I32());
                while (GameFrame.TryNext(ref frames, out int id, out ReadOnlySpan<byte> body))
                {
                    // A span cannot be kept in a list, so the body is copied.
                    _received.Add((id, body.ToArray()));
                }
                break;
        }
    }
}
