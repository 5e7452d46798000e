using System.Security.Cryptography;
using Wire;
using static Wire.FrontServerCodes;

namespace Server;

/// <summary>The front server: gives players a session and passes on what they send. From any thread.</summary>
internal sealed class Sessions(LocalWorld world)
{
    /// <summary>The client notices only after three minutes that nothing comes any more.</summary>
    private const float KeptSeconds = 300;

    /// <summary>Who is silent for so long counts as gone until the next word. A client without a lasting line asks at least every ten seconds.</summary>
    private const float SilentSeconds = 3, SilentPostSeconds = 15;

    /// <summary>Milliseconds until a client that has much to read is looked at again.</summary>
    private const int FullPause = 10;

    private readonly List<Session> _all = [];

    /// <returns>False when no client sends such a thing.</returns>
    public bool Take(ILine from, int netType, ReadOnlySpan<byte> data)
    {
        lock (world.Gate)
        {
            switch (netType)
            {
                case C2W_TCP_CMD_LOGIN when SessionCreate.TryRead(data) is { } create:
                    Create(from, create);
                    return true;
                case C2W_TCP_CMD_COMMAND when ClientCommand.TryRead(data, out ReadOnlySpan<byte> key, out int command, out ReadOnlySpan<byte> body):
                    Session? session = Find(key);
                    if (session is null)
                    {
                        world.Note("A message comes from a session that is not there any more.");
                        return false;
                    }
                    return Obey(from, session, command, body);
                case C2W_TCP_CMD_ECHO when EchoRequest.TryRead(data) is { } time:
                    var reply = new ByteWriter();
                    ServerReply.Echo(reply, time);
                    from.Send(reply.Written);
                    return true;
                default:
                    return false;
            }
        }
    }

    /// <summary>A client without a lasting line asks.</summary>
    /// <returns>All that the world has for it, and the line from which that comes; null when no client sends such a thing.</returns>
    public (PostLine Line, byte[] Answer)? Answer(bool login, ReadOnlySpan<byte> data)
    {
        lock (world.Gate)
        {
            if (login)
            {
                var line = new PostLine();
                return Take(line, C2W_TCP_CMD_LOGIN, data) ? (line, line.TakeAll()) : null;
            }
            Session? session = ClientCommand.TryRead(data, out ReadOnlySpan<byte> key, out _, out _) ? Find(key) : null;
            if (session?.Line is not PostLine known || !Take(known, C2W_TCP_CMD_COMMAND, data))
            {
                return null;
            }
            session.Lost = 0;
            while (AnswerNext(known) == 0)
            {
            }
            session.Flush();
            return (known, known.TakeAll());
        }
    }

    /// <summary>Answers one of the messages that have come over a line, unless it has to wait. Others get their turn between two of them.</summary>
    /// <returns>Milliseconds after which to try again: 0 when one was answered. Null when none is left.</returns>
    public int? AnswerNext(ILine line)
    {
        lock (world.Gate)
        {
            if (_all.Find(s => s.Line == line && s.Unanswered.Length > 0) is not { } session)
            {
                return null;
            }
            if (!line.HasRoom)
            {
                return FullPause;
            }
            if (session.Player?.Pace.Take() is > 0 and var pause)
            {
                return pause;
            }
            ReadOnlySpan<byte> left = session.Player is null ? default : session.Unanswered.Span;
            try
            {
                if (session.Player is { } player)
                {
                    GameRequests.AnswerNext(ref left, player, world.Note);
                }
            }
            finally
            {
                session.Unanswered = session.Unanswered[^left.Length..]; // also when that fails: a purchase would be made once more over the next line
            }
            if (left.Length == 0)
            {
                session.Flush(); // others hear of it with the next step: a client takes one reply a frame, so it cannot have one for each packet of anybody
            }
            return 0;
        }
    }

    /// <summary>A line is gone.</summary>
    public void Lose(ILine line)
    {
        lock (world.Gate)
        {
            foreach (Session session in _all.Where(s => s.Line == line))
            {
                session.MoveTo(null);
            }
        }
    }

    /// <summary>The account is being deleted: its character goes out of the world. The client still says goodbye to its player, so the line stays open.</summary>
    public void Forget(Account account)
    {
        foreach (Session session in _all.Where(s => s.Player?.Account.ConnectId == account.ConnectId))
        {
            session.Player!.Leave();
            session.Player = null;
            session.Line?.Release();
        }
    }

    /// <summary>Sends what the world has to tell.</summary>
    public void Flush() => _all.ForEach(static session => session.Flush());

    /// <summary>Forgets those who will not come back.</summary>
    public void Step(float seconds)
    {
        for (int i = _all.Count - 1; i >= 0; i--)
        {
            Session session = _all[i];
            if (session.Line is not (null or PostLine))
            {
                continue;
            }
            session.Lost += seconds;
            if (session.Lost > (session.Line is null ? SilentSeconds : SilentPostSeconds))
            {
                session.Player?.StepOut();
                session.Unanswered = default; // a client that comes by single requests has no line that breaks
            }
            if (session.Lost > KeptSeconds)
            {
                End(session);
            }
        }
    }

    private void Create(ILine from, SessionCreate create)
    {
        Account? account = world.Accounts.Find(Convert.ToHexStringLower(create.PortalSession));
        int refusal = world.Faults.LoginRefusal != 0 ? world.Faults.LoginRefusal : account is null ? FS_LOGIN_REASON_SESSION_RESET : 0;
        if (account is null || refusal != 0)
        {
            var reply = new ByteWriter();
            ServerReply.Login(reply, FS_LOGIN_STATE_ERROR, refusal, new byte[ClientCommand.KeySize]);
            from.Send(reply.Written);
            return;
        }
        Session? old = _all.Find(s => s.Player?.Account.ConnectId == account.ConnectId); // a player is in the world once
        if (old is not null)
        {
            SayFarewell(old);
            old.MoveTo(null);
            _all.Remove(old);
        }
        var session = new Session(RandomNumberGenerator.GetBytes(ClientCommand.KeySize), create) { Id = NewNumber(), Pass = NewNumber() };
        session.MoveTo(from);
        session.Player = new(session, account, world, old?.Player);
        _all.Add(session);
        session.Reply(to => ServerReply.Login(to, FS_LOGIN_STATE_LOGINED, 0, session.Key));
        Connect(session, create.Target);
    }

    /// <summary>Another window goes on with the player. The client closes the connection when it has heard that.</summary>
    private static void SayFarewell(Session old)
    {
        old.Player!.Send(ProtocolIds.SV_LOGOUT_REQUEST_ONREASON, static to => to
            .Number("reason", Logout.Stays)
            .Text("message", new Words(
                "冒険のつづきは、べつのウィンドウへうつりました。\nここでつづけるには、クリックしてください。",
                "Your game has moved to another window.\nClick to go on here.",
                "遊戲已移到另一個視窗繼續。\n若要在這裡繼續，請按一下。")));
        old.Flush();
    }

    private bool Obey(ILine from, Session session, int command, ReadOnlySpan<byte> body)
    {
        switch (command)
        {
            case FS_CMD_CONNECT_GS when session.Line == from && session.Player is not null && ConnectGs.TryRead(body) is { } target:
                session.Reply(static to => ServerReply.ConnectGs(to, passedOn: true));
                Connect(session, target);
                return true;
            case FS_CMD_GSGETREPONSE when session.Line is PostLine:
                return true;
            case FS_CMD_GSSENDDATA when GamePacket.TryRead(body, out GamePacket packet):
                if (packet.SessionId != session.Id || packet.Pass != session.Pass || packet.Code is not (DPOH_CLIENT_HEARTBEAT or DPOH_CLIENT_SENDDATA))
                {
                    return false;
                }
                session.Player?.StepIn();
                if (session.Line != from)
                {
                    Resume(session, from);
                }
                if (packet.Code == DPOH_CLIENT_HEARTBEAT)
                {
                    session.Reply(ServerReply.Nothing);
                }
                if (session.Unanswered.Length + packet.Frames.Length > GameLine.MostMessage)
                {
                    return false;
                }
                session.Unanswered = (byte[])[.. session.Unanswered.Span, .. packet.Frames];
                return true;
            default:
                return false;
        }
    }

    /// <summary>The session goes on over a new line. What was sent meanwhile is lost, and the client never asks for its status and its bag by itself.</summary>
    private static void Resume(Session session, ILine line)
    {
        session.Line?.Drop();
        session.MoveTo(line);
        session.Lost = 0;
        session.Player?.TellAll();
    }

    /// <summary>The game server takes a player in, or not.</summary>
    private void Connect(Session session, ConnectGs target)
    {
        int? refusal = world.Faults.GameServerRefusal ??
            (target.GameUid != session.Player!.Account.ConnectId ? REASON_ATTESTATION_FAILED
            : target is not { World: ServerList.Only, Channel: ServerList.Only or ServerList.SecondChannel, GameServer: ServerList.Only } ? REASON_NO_SERVER
            : null);
        if (refusal is { } reason)
        {
            session.Reply(to => ServerReply.Refused(to, reason));
            return;
        }
        session.Reply(to => ServerReply.Connected(to, session.Id, session.Pass));
    }

    private static uint NewNumber() => BitConverter.ToUInt32(RandomNumberGenerator.GetBytes(4));

    private Session? Find(ReadOnlySpan<byte> key)
    {
        foreach (Session session in _all)
        {
            if (CryptographicOperations.FixedTimeEquals(session.Key, key))
            {
                return session;
            }
        }
        return null;
    }

    private void End(Session session)
    {
        session.Player?.Leave();
        session.Line?.Drop();
        _all.Remove(session);
    }
}
