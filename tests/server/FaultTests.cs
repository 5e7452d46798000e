/*
 * Breaks connections, floods the server and feeds it malformed packets, then checks that sessions,
 * other players and the world itself carry on. Every test has the LocalWorld that InitializeAsync
 * starts, and some damage it through its Faults switches while others misuse a GameClient or a
 * bare TcpClient. Most of the waiting is for a packet or a note, since the server works beside the
 * test. The world stands still, so a test that depends on timeouts or steps calls Advance; the one
 * that watches the world run by itself starts a second world.
 */
using System.Net.Sockets;
using Wire;
using Server;
using Xunit;
using static Wire.ProtocolIds;

namespace ServerTests;

/// <summary>What happens when the connection is bad, by the world's own will or by bytes that no client sends.</summary>
public sealed class FaultTests : IAsyncLifetime
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test case and awaits InitializeAsync before
    /// it, so this is set by the time a test runs and no two cases share a world.
    /// </summary>
    private LocalWorld _world = null!;

    public async ValueTask InitializeAsync() => _world = await LocalWorld.Start(standsStill: true);

    public async ValueTask DisposeAsync() => await _world.DisposeAsync();

    [Fact]
    public async Task A_session_goes_on_over_a_new_socket()
    {
        await using GameClient client = await _world.LogIn();
        int me = await client.Create("Mira");
        await client.EnterZone(me);
        await client.Expect(SV_ONMAP_BLOCK_END);
        Character mira = _world.Meadow.Characters.Single();
        // Set by hand so that the check after the reconnect can tell a kept session from a new
        // one, which would not have this mark.
        mira.State<Newcomer>().SeesZone = true;
        _world.Faults.DropSockets();
        // Reads away what was sent before the break; Receive gives false once the old socket has
        // ended.
        while (await client.Receive(TestContext.Current.CancellationToken))
        {
        }
        // Four minutes without a socket must not end the session. Much longer does, as the test of
        // a player who does not come back shows.
        _world.Advance(TimeSpan.FromMinutes(4));
        await client.OpenSocket();
        await client.Beat();
        // The beat proves that the new socket carries traffic, and Look then proves that the game
        // behind it still answers this session.
        await client.Until(() => client.Beats == 1);
        Assert.Equal(DOR9Index.DOR_SIZE, (await client.Look()).Length);
        Assert.True(mira.State<Newcomer>().SeesZone); // the client believes so
        _world.Advance(TimeSpan.FromSeconds(2));
        await client.Expect(SV_MY_PLSTATUS_NOTIFY12); // a change of it may have been lost
    }

    /// <summary>
    /// Each case has one thing wrong: the first names game server 2 with the right player, the
    /// second names server 1 with somebody else's name. The reasons differ, so neither check can
    /// stand in for the other.
    /// </summary>
    [Theory]
    [InlineData(2, "tobin", FrontServerCodes.REASON_NO_SERVER)]
    [InlineData(1, "linnea", FrontServerCodes.REASON_ATTESTATION_FAILED)]
    public async Task Only_the_sessions_own_player_gets_to_the_one_game_server(int gameServer, string gameUid, int reason)
    {
        await using GameClient client = await _world.LogIn("tobin");

        await client.ConnectGameServer(gameServer, gameUid);

        await client.Until(() => client.Refused is not null);
        Assert.Equal(reason, client.Refused);
    }

    [Fact]
    public async Task Answers_to_one_packet_arrive_after_one_that_failed_and_however_long_they_are()
    {
        await using GameClient client = await _world.LogIn();
        var frames = new ByteWriter();
        // Close around Open makes a frame with an empty body. It goes first in the same packet as
        // the three file requests, so its failure must not take them along.
        frames.Close(GameFrame.Open(frames, CL_ITEMLIST_REQUEST)); // fails: no character is in the world
        // Three blocks of 921,600 bytes make 2,764,800 bytes of answers to a single packet.
        for (int block = 0; block < 3; block++)
        {
            int opened = GameFrame.Open(frames, CL_FILEDATA_REQUEST);
            frames.Text32("MP000010").I32(block).I32(921600).Close(opened);
        }

        await client.Command(FrontServerCodes.DPOH_CLIENT_SENDDATA, frames.Written.ToArray());

        for (int block = 0; block < 3; block++)
        {
            // The block number is read back from offset 24 of the answer, which shows that the
            // blocks come in the order in which they were asked for.
            Assert.Equal(block, RoadSteps.Number(await client.Expect(SV_FILEDATA_RESULT), 24));
        }
    }

    [Fact]
    public async Task Who_asks_for_much_and_does_not_read_gets_no_more_until_the_line_is_free()
    {
        // Together 60 times 245,760 or 14,745,600 bytes, far more than the server should hand over
        // to a client that reads nothing.
        const int blocks = 60, blockSize = 245_760;
        await using GameClient other = await _world.LogIn("linnea"), client = await _world.LogIn();
        for (int block = 0; block < blocks; block++)
        {
            await client.Send(CL_FILEDATA_REQUEST, to => to.Text32("MV000001").I32(block).I32(blockSize));
        }
        // Real time, not world time: the server gets half a second to fill the line and come to a
        // stop.
        await Task.Delay(500, TestContext.Current.CancellationToken);
        // Another player must be served while the first line is jammed; Create returns only when
        // that has happened.
        await other.Create("Otto");
        // At least one block must have gone out, so the server did begin, and fewer than 60, so it
        // did stop.
        Assert.InRange(_world.Traffic.Given, 1, blocks - 1);

        // Reading frees the line. All sixty blocks must still come, in order, so what was held
        // back was delayed and not dropped.
        for (int block = 0; block < blocks; block++)
        {
            Assert.Equal(block, RoadSteps.Number(await client.Expect(SV_FILEDATA_RESULT), 24));
        }
    }

    /// <param name="accounts">Have signed in over 950 lines before most of the others come.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(950)]
    public async Task However_many_connect_and_say_nothing_players_stay_and_others_get_in(int accounts)
    {
        await using GameClient client = await _world.LogIn();
        List<TcpClient> idle = [];
        // With 0 accounts the loop is skipped, which also keeps i % accounts from dividing by
        // zero. With 1 all 950 lines sign in as idle0, and with 950 each has an account of its
        // own.
        for (int i = 0; accounts > 0 && i < 950; i++)
        {
            SignIn($"idle{i % accounts}");
        }
        await using GameClient second = await _world.LogIn("linnea");
        // These lines send nothing at all, so the server cannot tell whose they are.
        for (int i = 0; i < 1500; i++)
        {
            Open();
        }
        SignIn("last"); // by then the server has let all others in: they do not come after the next player

        await using GameClient third = await _world.LogIn("marlow");
        // Both came before the crowd or in the middle of it, and a beat answered now shows that
        // neither was thrown out to make room.
        foreach (GameClient player in (GameClient[])[client, second])
        {
            await player.Beat();
            await player.Until(() => player.Beats == 1);
        }

        // A socket whose other end has closed polls as readable, so this watches for the server
        // giving up idle lines. They are disposed of afterwards, as doing it earlier would close
        // them from this side.
        Assert.True(SpinWait.SpinUntil(() => idle.Count(static one => one.Client.Poll(0, SelectMode.SelectRead)) >= 500, TimeSpan.FromSeconds(10)));
        idle.ForEach(static one => one.Dispose());

        // Signs in over a bare socket, without a GameClient that would go on talking. ReadByte
        // blocks until the server's answer begins, so the sign-in is done when this returns.
        void SignIn(string name)
        {
            string session = _world.Accounts.SignIn(_world.Accounts.MakeToken(name))!.Value.Session;
            ByteWriter first = new(), frame = new();
            GameClient.First(name, session).Write(first);
            ClientFrame.Write(frame, FrontServerCodes.C2W_TCP_CMD_LOGIN, first.Written);
            NetworkStream line = Open().GetStream();
            line.Write(frame.Written);
            line.ReadByte(); // signed in
        }

        // Every line is put into idle, which keeps it open and lets the test count and dispose of
        // it later.
        TcpClient Open()
        {
            idle.Add(new TcpClient("127.0.0.1", _world.TcpPort));
            return idle[^1];
        }
    }

    /// <summary>A session stays for minutes, as its player may come back.</summary>
    [Fact]
    public async Task Who_has_gone_leaves_little_memory_behind()
    {
        // The second number serves twice: as the limit for growth of the heap, and as the upper
        // bound for the length of one answer over the web.
        const int guests = 40, most = 60_000_000;
        using var web = new HttpClient { BaseAddress = new($"http://{_world.Address}/game/gs1/") };
        long before = GC.GetTotalMemory(forceFullCollection: true);
        for (int i = 0; i < guests; i++)
        {
            await using GameClient guest = await _world.LogIn($"guest{i}");
            // Half of the guests fetch their file block by web requests and half over the game
            // socket, so both ways must let go of their buffers.
            if (i % 2 == 0)
            {
                await Ask(guest.PortalSession, $"guest{i}");
            }
            else
            {
                await guest.Send(CL_FILEDATA_REQUEST, AskForFile);
                await guest.Expect(SV_FILEDATA_RESULT);
            }
        }
        // The server clears up after a guest has left, so the heap is measured again and again for
        // up to ten seconds. Each measurement forces a full collection, which leaves out garbage
        // that merely has not been collected.
        Assert.True(SpinWait.SpinUntil(() => GC.GetTotalMemory(forceFullCollection: true) - before < most, TimeSpan.FromSeconds(10)));

        static void AskForFile(ByteWriter to) => to.Text32("MV000001").I32(0).I32(921_600);

        async Task Ask(string portalSession, string name)
        {
            ByteWriter first = new(), frames = new(), command = new();
            // The web way takes two posts: the first signs in and yields key, id and pass, and the
            // second needs all three to carry a game frame.
            GameClient.First(name, portalSession).Write(first);
            (byte[] key, uint id, uint pass) = Welcome(await Post("a.lgn", first));
            int opened = GameFrame.Open(frames, CL_FILEDATA_REQUEST);
            AskForFile(frames);
            frames.Close(opened);
            new GamePacket(1, FrontServerCodes.DPOH_CLIENT_SENDDATA, id, pass, frames.Written).Write(command, key);
            // The answer holds the block of 921,600 bytes and what is wrapped around it, so it
            // cannot be shorter than the block.
            Assert.InRange((await Post("a.cmd", command)).Length, 921_600, most);
        }

        async Task<byte[]> Post(string path, ByteWriter body)
        {
            using var content = new ByteArrayContent(body.Written.ToArray());
            using HttpResponseMessage answer = await web.PostAsync(path, content, TestContext.Current.CancellationToken);
            return await answer.Content.ReadAsByteArrayAsync(TestContext.Current.CancellationToken);
        }

        // Reads the fixed layout of the sign-in answer in order, skipping what the test does not
        // need. The tuple reads id before pass because C# works it out from left to right, so the
        // two calls must not change places.
        static (byte[] Key, uint Id, uint Pass) Welcome(byte[] answer)
        {
            var from = new ByteReader(answer);
            from.Bytes(10); // size, result, state, reason
            byte[] key = from.Bytes(ClientCommand.KeySize).ToArray();
            from.Sz();
            from.Bytes(18); // result, sizes, code, time
            return (key, from.U32(), from.U32());
        }
    }

    /// <summary>The world answers 500 messages a second, and the rest waits.</summary>
    [Fact]
    public async Task What_had_to_wait_when_a_line_broke_is_forgotten()
    {
        await using GameClient client = await _world.LogIn();
        var frames = new ByteWriter();
        // At 500 messages a second these thousand beats keep the server busy for about two
        // seconds, so the request to create Mira, which comes last, is still waiting when the line
        // breaks.
        for (int i = 0; i < 1000; i++)
        {
            frames.Close(GameFrame.Open(frames, CL_HEARTBEAT_NOTIFY));
        }
        int last = GameFrame.Open(frames, CL_CHARACTER_CREATE_REQUEST);
        frames.Text32("Mira").I32(0).I32(0).I32(11).I32(12).I32(1).I32(1000).Close(last);
        await client.Command(FrontServerCodes.DPOH_CLIENT_SENDDATA, frames.Written.ToArray());
        // The first answer proves that the server has taken the packet in; a break before that
        // would lose it on the way and test nothing.
        await client.Expect(SV_HEARTBEAT_RESPONSE);

        _world.Faults.DropSockets();
        await client.OpenSocket();
        await client.Create("Otto");

        // Mira would be in the roster too if the waiting request had outlived its socket. The
        // roster is tobin's, the account that LogIn uses when no name is given.
        Assert.Equal("Otto", Assert.Single(_world.RosterOf(new("tobin", "")).All).Name.En);
    }

    [Fact]
    public async Task Requests_with_wrong_fields_cost_a_note()
    {
        // A concurrent queue, because the world may raise Noted on a thread other than the one
        // that reads the notes here.
        var notes = new System.Collections.Concurrent.ConcurrentQueue<string>();
        _world.Noted += notes.Enqueue;
        await using GameClient client = await _world.LogIn();
        await client.Enter("Mira");
        // A hundred characters that take several bytes each in UTF-8, so it is long by either
        // measure.
        string longText = new('あ', 100);
        (int Id, Action<ByteWriter> Body)[] wrong =
        [
            (CL_GACHA_IMAGE_HASH_REQUEST, to => to.I32(1).Text32(longText).Text32("")),
            (CL_CHARACTER_SELECT_BANNER_HASH_REQUEST, to => to.I32(1).Text32(longText).Text32(new string('0', 32))),
            (CL_SNS_FRIEND_COMMAND_NOTIFY, to => to.I32(2).Text32(longText)),
            (CL_ITEM_GACHA_PLAY_REQUEST, to => to.I32(0).I32(0).Text32("").I32(1).I32(1).Text32(longText).I32(0).I32(0)),
            (CL_ITEM_GACHA_BONUS_GET_ITEM_REQUEST, to => to.I32(0).I32(0).Text32("").Text32("").Text32(longText).I32(0)),
            (CL_REPORT_VIOLATOR_REQUEST, static to => to.I32(1).Text32("").Text32("").Text32("bot").Text32("Never sleeps.").I32(1).Text32("beep").I64(1).Text32("now")),
            (CL_SKILL_TREE_COMMAND_REQUEST, static to => to.I32(0).I32(5).I32(0).I32(1).I32(1).I32(1).U8(0)),
        ];
        foreach ((int id, Action<ByteWriter> body) in wrong)
        {
            await client.Send(id, body);
        }
        // Look needs an answer from the server, so the requests sent before it have been dealt
        // with when the notes are read.
        await client.Look();
        // Other notes are welcome; a note with the word fault would mean that a request failed in
        // an unforeseen way.
        Assert.DoesNotContain(notes, static note => note.Contains("fault", StringComparison.Ordinal));
    }

    [Fact]
    public async Task Who_tries_a_bad_day_in_the_chat_has_it_alone()
    {
        await using GameClient tobin = await _world.LogIn("tobin"), mira = await _world.LogIn("mira");
        await tobin.Enter("Tobin");
        await mira.Enter("Mira");
        foreach (string command in (string[])["!damage", "!silent", "!drop"])
        {
            await tobin.Say(command);
        }
        // The last command cuts tobin's socket, and this loop ends when that has arrived.
        while (await tobin.Receive(TestContext.Current.CancellationToken))
        {
        }
        // Look makes sure that mira's line still works and gives damaged packets time to show up
        // before they are counted.
        await mira.Look();
        Assert.Equal(0, mira.Damaged);
        // The faults were tobin's own and do not outlast his socket: over a new one he is answered
        // again.
        await tobin.OpenSocket();
        await tobin.Look();
    }

    [Fact]
    public async Task A_fault_in_a_step_does_not_stop_the_world()
    {
        var notes = new System.Collections.Concurrent.ConcurrentQueue<string>();
        // This world runs by itself, unlike the shared one, since the test is about its own steps
        // going on.
        await using LocalWorld world = await LocalWorld.Start();
        world.Noted += notes.Enqueue;
        lock (world.Gate)
        {
            world.Meadow.Add(new Broken());
        }
        await Task.Delay(500, TestContext.Current.CancellationToken);
        lock (world.Gate)
        {
            // World time past 0.2 seconds shows that steps followed the one that threw.
            Assert.InRange(world.Time, 0.2, double.MaxValue);
        }
        // Broken throws whenever it is stepped, yet there is a single note for all the steps of
        // that half second.
        Assert.Single(notes);
    }

    [Fact]
    public async Task A_player_who_does_not_come_back_leaves_the_world()
    {
        // The inner block disposes of the client before the loop starts, so the session is without
        // a socket from then on.
        await using (GameClient client = await _world.LogIn())
        {
            await client.EnterZone(await client.Create("Mira"));
            await client.Expect(SV_ONMAP_BLOCK_END);
        }
        // Each round passes six minutes of world time and a little real time. The limit of 100
        // rounds turns a player who stays into a failed check instead of an endless loop.
        for (int i = 0; i < 100 && _world.Meadow.Find(Being.Players, 1001) is not null; i++)
        {
            _world.Advance(TimeSpan.FromMinutes(6));
            await Task.Delay(10, TestContext.Current.CancellationToken); // until the world has noticed
        }
        Assert.Null(_world.Meadow.Find(Being.Players, 1001));
    }

    [Fact]
    public async Task The_world_can_be_silent_damaged_full_or_closed()
    {
        await using (GameClient client = await _world.LogIn())
        {
            // TrySetResult is used because further notes may come, and SetResult would throw at
            // the second one.
            var heard = new TaskCompletionSource();
            _world.Noted += _ => heard.TrySetResult();
            _world.Faults.Silent = true;
            await client.Beat();
            await client.Send(id: 1); // nobody answers it, and the world notes that
            await heard.Task;
            // Silence is lifted only after the note has come, as the beat would otherwise get its
            // answer after all. The check of Beats at the end of the block relies on this.
            _world.Faults.Silent = false;
            foreach (Damage damage in Enum.GetValues<Damage>())
            {
                int before = client.Damaged;
                // The damage waits for the next packet that goes out, so a heartbeat is sent to
                // call one forth. Waiting for the count to rise keeps one kind from running into
                // the next.
                _world.Faults.DamageNext(damage);
                await client.Send(CL_HEARTBEAT_NOTIFY);
                await client.Until(() => client.Damaged > before);
            }
            // After all kinds of damage the same connection must still deliver a whole packet.
            await client.Send(CL_HEARTBEAT_NOTIFY);
            await client.Expect(SV_HEARTBEAT_RESPONSE);
            Assert.Equal(0, client.Beats);
        }
        _world.Faults.GameServerRefusal = FrontServerCodes.REASON_SESSION_MAX;
        await using (GameClient client = await GameClient.Connect(_world))
        {
            Assert.Equal(FrontServerCodes.REASON_SESSION_MAX, client.Refused);
        }
        // The earlier refusal is still set, but this one already meets the client at login, so
        // Login is checked here and not Refused.
        _world.Faults.LoginRefusal = FrontServerCodes.FS_LOGIN_REASON_MAINTENANCE;
        await using (GameClient client = await GameClient.Connect(_world))
        {
            Assert.Equal((FrontServerCodes.FS_LOGIN_STATE_ERROR, FrontServerCodes.FS_LOGIN_REASON_MAINTENANCE), client.Login);
        }
    }

    /// <summary>Random and damaged bytes at each layer. A client beside it must notice nothing.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public async Task The_world_survives_any_bytes(int seed)
    {
        // A fixed seed gives the same sequence of choices, so a failing case can be run again.
        var random = new Random(seed);
        var faults = new System.Collections.Concurrent.ConcurrentBag<string>();
        _world.Noted += text =>
        {
            if (text.Contains("fault", StringComparison.Ordinal))
            {
                faults.Add(text);
            }
        };
        await using GameClient witness = await _world.LogIn("linnea");
        int character = await witness.Create("Otto");
        await witness.EnterZone(character);
        await witness.Expect(SV_ONMAP_BLOCK_END);
        // The requests from here on do double duty: they put the witness into the middle of play,
        // and as part of Sent they become the well-formed samples that are damaged below.
        await witness.Inform(6400, 5800, target: 1, fights: true);
        await witness.Look();
        await witness.Send(CL_CHAT_MESSAGE_REQUEST, static to => to.I32(5).Text32("Hello!").U16(8));
        await witness.Send(CL_NPC_ACTION_SELSTART, to => to.I32(character).I32(1).I32(1001));
        await witness.Send(CL_ITEM_COMMAND_NOTIFY, static to => to.I32(9).I64(4).I32(4).I32(0).I32(0).I32(1).I32(1));
        await witness.Send(CL_FILEDATA_REQUEST, static to => to.Text32("FL000001").I32(0).I32(30720));
        (int Id, byte[] Body)[] samples = [.. witness.Sent];
        GameClient client = await Enter();
        // Finds each concrete request class and reads its Id from an instance, so a new one is
        // covered without a change here. It needs a constructor without parameters.
        int[] ids = [.. typeof(IGameRequest).Assembly.GetTypes().Where(static t => t is { IsClass: true, IsAbstract: false } && t.IsAssignableTo(typeof(IGameRequest)))
            .Select(static t => ((IGameRequest)Activator.CreateInstance(t)!).Id)];
        for (int i = 0; i < 1500; i++)
        {
            byte[] bytes = new byte[random.Next(200)];
            random.NextBytes(bytes);
            for (int at = random.Next(8); at < bytes.Length; at += random.Next(1, 12))
            {
                bytes[at] = 0; // small numbers get further
            }
            try
            {
                // Of twenty numbers, 0 to 3 strike the outer layers one by one, 4 to 11 send a
                // real message with a little damage, and 12 to 19 send a known id with a random
                // body.
                switch (random.Next(20))
                {
                    case 0:
                        await client.SendRaw(bytes);
                        break;
                    case 1:
                        await client.SealFrame(bytes);
                        break;
                    case 2:
                        await client.Seal(random.Next(6), to => to.Bytes(bytes));
                        break;
                    case 3:
                        await client.Command(FrontServerCodes.DPOH_CLIENT_SENDDATA, bytes);
                        break;
                    case < 12:
                        (int id, byte[] body) = samples[random.Next(samples.Length)];
                        // Copied first, as the samples are used again and damage would otherwise
                        // pile up in them.
                        body = [.. body];
                        // Changes up to three bytes; with none the sample goes out whole. An empty
                        // body must be left out, since it has no index to write to.
                        for (int n = body.Length == 0 ? 0 : random.Next(4); n > 0; n--)
                        {
                            body[random.Next(body.Length)] = (byte)random.Next(256);
                        }
                        await client.Send(id, to => to.Bytes(body));
                        break;
                    default:
                        await client.Send(ids[random.Next(ids.Length)], to => to.Bytes(bytes));
                        break;
                }
            }
            catch (Exception e) when (e is System.Net.WebSockets.WebSocketException or ObjectDisposedException or OperationCanceledException)
            {
                await client.DisposeAsync(); // thrown out, and rightly so
                client = await Enter();
            }
            // Fifteen times in the whole run, so that the world also steps with whatever the bytes
            // have left behind in it.
            if (i % 100 == 0)
            {
                _world.Advance(TimeSpan.FromSeconds(1));
            }
        }
        await client.DisposeAsync();
        Assert.Equal(DOR9Index.DOR_SIZE, (await witness.Look()).Length);
        Assert.Empty(faults);

        async Task<GameClient> Enter()
        {
            GameClient one = await _world.LogIn();
            int id = await one.Create("Mira");
            // On a return the name Mira is already taken and Create gives no positive id, so the
            // character from the first visit is used.
            await one.EnterZone(id > 0 ? id : _world.RosterOf(new("tobin", "")).All[0].Id);
            return one;
        }
    }

    /// <summary>
    /// A being that fails at each step, to be put into a zone like any other.
    /// </summary>
    private sealed class Broken() : Being(Players, 1, "Broken")
    {
        public override void Step(float seconds) => throw new InvalidOperationException("It cannot walk.");
    }
}
