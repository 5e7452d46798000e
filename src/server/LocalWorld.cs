using System.Diagnostics.CodeAnalysis;
using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Connections.Features;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Server;

/// <summary>
/// Stands in for all servers of the game, on this machine alone. Everything is in memory: the same start gives the same world. Only
/// <see cref="KeptWorld"/> goes on where it was left.
/// </summary>
[NotKept]
public sealed class LocalWorld : IAsyncDisposable
{
    /// <summary>Seconds of one step of the world.</summary>
    public const float StepSeconds = 0.1f;

    /// <summary>Nobody makes characters faster than that, so a later world never gives out the ids of an earlier one.</summary>
    private const int SecondsForCharacter = 10;

    private static readonly DateTime s_firstDay = new(2026, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    private readonly WebApplication _host;
    private readonly Dictionary<string, Roster> _rosters = [];
    private readonly CancellationTokenSource _end = new();
    [Kept]
    private int _lastCharacter = 1000;
    [Kept]
    private int _daysSkipped;
    private WorldFolder? _folder;

    /// <summary>Null where nothing is kept, and until the world's file is open.</summary>
    private Saving? _saving;
    [SuppressMessage("Usage", "CA2213", Justification = "Its request disposes of it.")]
    private volatile GameLine? _newestLine;
    private Task _time = Task.CompletedTask;

    /// <summary>Done when <see cref="Address"/> is known. The port is open a little earlier.</summary>
    private readonly TaskCompletionSource _started = new(TaskCreationOptions.RunContinuationsAsynchronously);

    /// <summary>More than one note would only fill the log.</summary>
    private bool _hasNotedStranger;

    /// <summary>What went wrong in features since the last <see cref="Advance"/>, which throws it.</summary>
    private readonly Dictionary<IFeature, Exception> _failed = [];

    private LocalWorld(WebApplication host)
    {
        _host = host;
        Sessions = new(this);
        Zones = Table.Read("zones", row => new Zone(this, row));
    }

    /// <summary>What the servers have to say about messages that they could not take. From any thread.</summary>
    public event Action<string>? Noted;

    /// <summary>Sessions are kept, so that a player comes back by them when another copy of the game has taken the world over.</summary>
    [Kept]
    public Accounts Accounts { get; } = new();

    public IReadOnlyList<Zone> Zones { get; }

    /// <summary>The zone in which new characters begin.</summary>
    public Zone Meadow => Zones[0];

    /// <summary>All who are in the world with a player behind them.</summary>
    public IEnumerable<Character> Characters => Zones.SelectMany(static zone => zone.Characters);

    /// <summary>The characters of all accounts that have come.</summary>
    public IEnumerable<Roster> Rosters => _rosters.Values;

    /// <summary>Seconds since the start.</summary>
    public double Time { get; private set; }

    /// <summary>The number of the day, for what can be done once a day. It changes at midnight; where nothing is kept, a day after the start.</summary>
    public int Day => (_saving is null ? TimeSpan.FromSeconds(Time) : DateTime.Today - s_firstDay).Days + _daysSkipped;

    /// <summary>As <see cref="Day"/>, with the days that the account has skipped for itself.</summary>
    public int DayOf(Roster roster) => Day + roster.State<SkippedDays>().Count;

    /// <summary>Makes the world misbehave, for tests.</summary>
    public Faults Faults { get; } = new();

    /// <summary>The portal has news, which the player must close before the characters are shown.</summary>
    public bool TellsNews { get; set; }

    /// <summary>Clients hear of the opening film, which new characters see on their way into the world.</summary>
    public bool HasOpening { get; set; }

    /// <summary>New characters begin with few menus, get their lessons, and are offered better equipment. Else all that counts as seen.</summary>
    public bool GuidesNewcomers { get; set; }

    /// <summary>Where the world is kept when the system may delete it there at any time. Players read so in the terms of use. Null for a place that lasts.</summary>
    public string? TemporaryFolder { get; set; }

    /// <summary>
    /// Whether a connection is the player's own, by its two ends: the visitor's and this one. Only who is known to be gets an answer. Null for all of
    /// this machine.
    /// </summary>
    public Func<IPEndPoint, IPEndPoint, Task<bool?>>? IsOwn { get; set; }

    /// <summary>Host and port, as "127.0.0.1:5080".</summary>
    public string Address { get; private set; } = "";

    /// <summary>Where clients without a WebSocket find the world, on the same host.</summary>
    public int TcpPort { get; private set; }

    /// <summary>Hold it while you read or change anything in the world.</summary>
    public Lock Gate { get; } = new();

    /// <summary>Messages of the newest connection. When a client's counts are the same, nothing is on its way.</summary>
    public (int Taken, int Given) Traffic => _newestLine?.Traffic ?? default;

    internal Sessions Sessions { get; }

    internal Visits Visits { get; } = new();

    internal IFeature[] Features { get; } = Implementations.Of<IFeature>();

    /// <param name="port">0 for any that is free.</param>
    /// <param name="standsStill">Time goes on only by <see cref="Advance"/>.</param>
    /// <param name="prepare">Runs before anybody can come.</param>
    public static async Task<LocalWorld> Start(int port = 0, bool standsStill = false, Action<LocalWorld>? prepare = null)
    {
        LocalWorld world = null!;
        // Any other builder opens more listeners when a file in the start folder or the environment asks for them. That folder may even be gone.
        WebApplicationBuilder builder = WebApplication.CreateEmptyBuilder(new() { ContentRootPath = AppContext.BaseDirectory });
        builder.Services.AddRoutingCore().AddSingleton<IHostLifetime, GuestLifetime>();
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.Listen(IPAddress.Loopback, port, web => web.Use(next => line => world.Serve(line, next))); // nobody else on the network can reach it
            kestrel.Listen(IPAddress.Loopback, 0, tcp => tcp.Run(line => world.Serve(line, own => world.Serve(new TcpLine(own, world)))));
            kestrel.Limits.MaxRequestBodySize = 1 << 20;
            kestrel.AddServerHeader = false;
        });
        WebApplication host = builder.Build();
        world = new LocalWorld(host);
        prepare?.Invoke(world);
        host.Use((context, next) => world.Admits(context) ? next(context) : Task.CompletedTask);
        host.UseWebSockets();
        WebRequests.Map(host, world);
        host.Map("/game" + MemberCheck.FrontServer + "{**rest}", world.Connect);
        try
        {
            await host.StartAsync().ConfigureAwait(false);
        }
        catch
        {
            await world.DisposeAsync().ConfigureAwait(false); // else nobody could open its file until this program ends
            throw;
        }
        Uri[] addresses = [.. host.Services.GetRequiredService<Microsoft.AspNetCore.Hosting.Server.IServer>()
            .Features.Get<IServerAddressesFeature>()!.Addresses.Select(static a => new Uri(a))];
        (world.Address, world.TcpPort) = (addresses[0].Authority, addresses[1].Port);
        world._started.SetResult();
        if (!standsStill)
        {
            world._time = Task.Run(world.GoOn);
        }
        return world;
    }

    /// <summary>Lets time go by at once, and tells the players what has happened so far.</summary>
    /// <exception cref="AggregateException">Features have failed, now or since the last time. All is done nevertheless.</exception>
    public void Advance(TimeSpan time)
    {
        lock (Gate)
        {
            try
            {
                for (double left = time.TotalSeconds; left > StepSeconds / 2; left -= StepSeconds)
                {
                    Time += StepSeconds;
                    foreach (Zone zone in Zones)
                    {
                        zone.Step(StepSeconds);
                    }
                    Raise(feature => feature.Step(this, StepSeconds));
                    Sessions.Step(StepSeconds);
                }
            }
            finally
            {
                Sessions.Flush(); // also when a step fails: players go on hearing of each other
            }
            if (_failed.Count > 0)
            {
                var all = new AggregateException(_failed.Values);
                _failed.Clear();
                throw all;
            }
        }
    }

    /// <summary>Open requests are dropped, as by a server that breaks down.</summary>
    public async ValueTask DisposeAsync()
    {
        if (_end.IsCancellationRequested)
        {
            return;
        }
        await _end.CancelAsync().ConfigureAwait(false);
        await _time.ConfigureAwait(false);
        Faults.DropSockets();
        using var now = new CancellationTokenSource(TimeSpan.Zero);
        try
        {
            await _host.StopAsync(now.Token).ConfigureAwait(false); // first: what is answered after the last snapshot would be lost
        }
        finally
        {
            if (_saving is not null)
            {
                await _saving.DisposeAsync().ConfigureAwait(false);
            }
        }
        await _host.DisposeAsync().ConfigureAwait(false);
        _end.Dispose();
    }

    /// <summary>This world's object of a feature.</summary>
    public T Feature<T>() where T : IFeature => Features.OfType<T>().Single();

    /// <summary>Tells every feature of an event. One that fails keeps no other from its turn; the next <see cref="Advance"/> reports it.</summary>
    public void Raise(Action<IFeature> tell)
    {
        foreach (IFeature feature in Features)
        {
            try
            {
                tell(feature);
            }
            catch (Exception e)
            {
                Failures++;
                _failed.TryAdd(feature, e); // the first is enough: a long time has many steps
            }
        }
    }

    /// <summary>The characters of an account.</summary>
    public Roster RosterOf(Account account)
    {
        lock (Gate)
        {
            return _rosters.TryGetValue(account.ConnectId, out Roster? roster) ? roster : _rosters[account.ConnectId] = new() { AccountId = account.ConnectId };
        }
    }

    /// <summary>A day begins before its time.</summary>
    public void SkipDay() => _daysSkipped++;

    /// <summary>All that an account has is lost.</summary>
    public void Delete(Account account)
    {
        lock (Gate)
        {
            Sessions.Forget(account);
            if (_rosters.Remove(account.ConnectId, out Roster? roster))
            {
                foreach (Character gone in roster.All)
                {
                    Raise(feature => feature.Deleted(gone));
                }
                Raise(feature => feature.Deleted(roster, this));
            }
        }
    }

    /// <summary>How often a feature has failed.</summary>
    internal int Failures { get; private set; }

    /// <summary>What this world can do, as bits for the client.</summary>
    internal int ClientFlags => Features.Aggregate(0, static (flags, feature) => flags | feature.ClientFlags);

    /// <summary>What has become of the world's file, for the player to read before the characters. Null when all is well.</summary>
    internal Words? FileNews { get; set; }

    /// <returns>False when somebody has that name, and for an empty one.</returns>
    internal bool IsFree(string name) => name.Length > 0
        && !_rosters.Values.Any(r => r.All.Any(c => c.Name.En == name))
        && !Zones.SelectMany(static zone => zone.All).Any(b => b.Group == Being.Players && b.Name.En == name);

    internal int NextCharacter() => ++_lastCharacter;

    /// <summary>The world is kept in a folder from now on. Nobody comes in before <see cref="Open"/> has gone well.</summary>
    internal void KeepIn(WorldFolder folder) => _folder = folder;

    /// <summary>Opens the world's file, unless it is open, and goes on where it was left. From any thread.</summary>
    /// <returns>Why that cannot be done now, for the player; null when it is done, and where nothing is kept.</returns>
    [SuppressMessage("Reliability", "CA2000", Justification = "The file ends with the saving, and that with the world.")]
    internal Words? Open()
    {
        lock (Gate)
        {
            if (_folder is null || _saving is not null)
            {
                return null;
            }
            try
            {
                WorldFile file = _folder.Open(out Words? news);
                FileNews = news;
                _saving = new(this, file, _folder, isCopied: Restore(file, _folder));
                if (Address.Length > 0)
                {
                    _folder.Address = Address; // it runs already, and nobody could find it so far
                }
                return null;
            }
            catch (ClosedWorldException e)
            {
                return e.Reason;
            }
        }
    }

    internal void Add(IEnumerable<Roster> rosters)
    {
        foreach (Roster roster in rosters)
        {
            _rosters[roster.AccountId] = roster;
            foreach (Character one in roster.All.Where(static one => one.Zone is null)) // its zone is gone
            {
                one.Zone = Meadow;
                one.At(Meadow.Start);
            }
        }
    }

    /// <summary>A player has left: what they did is written now.</summary>
    internal void SaveSoon() => _saving?.Soon();

    internal void Note(string text) => Noted?.Invoke(text);

    /// <summary>Other users of the machine have no business here.</summary>
    private async Task Serve(ConnectionContext line, ConnectionDelegate next)
    {
        Visits.Visit visit = Visits.Begin(line);
        line.Features.Set(visit);
        try
        {
            await ServeOwn(line, next).ConfigureAwait(false);
        }
        finally
        {
            Visits.End(visit);
        }
    }

    private async Task ServeOwn(ConnectionContext line, ConnectionDelegate next)
    {
        bool? isOwn = IsOwn is null ? true : await IsOwn((IPEndPoint)line.RemoteEndPoint!, (IPEndPoint)line.LocalEndPoint!).ConfigureAwait(false);
        if (isOwn == true && IsStillThere(line))
        {
            await _started.Task.WaitAsync(line.ConnectionClosed).ConfigureAwait(false);
            await next(line).ConfigureAwait(false);
        }
        else if (isOwn == false && !Interlocked.Exchange(ref _hasNotedStranger, true))
        {
            Note("Another user of this machine tried to connect. Only the first time is noted.");
        }
    }

    /// <summary>
    /// A stranger may have asked and gone before anybody looked, and one of the player's own programs have called from the same port since: the look
    /// would have been at that one.
    /// </summary>
    private static bool IsStillThere(ConnectionContext line)
    {
        try
        {
            line.Features.Get<IConnectionSocketFeature>()!.Socket.Send(ReadOnlySpan<byte>.Empty); // fails once the other end has gone
            return true;
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException)
        {
            return false;
        }
    }

    /// <summary>A page from elsewhere can make its own name lead to this machine, or connect from there: the browser tells both.</summary>
    private bool Admits(HttpContext context)
    {
        HttpRequest request = context.Request;
        string origin = request.Headers.Origin.ToString();
        if (request.Host.Value == Address && (origin.Length == 0 || origin == $"{request.Scheme}://{Address}")
            && request.Headers["Sec-Fetch-Site"].ToString() is not ("cross-site" or "same-site")) // a picture or a link there comes without an origin
        {
            return true;
        }
        Note("A page from elsewhere asked for something.");
        context.Response.StatusCode = StatusCodes.Status403Forbidden;
        return false;
    }

    /// <summary>A file without a world gives new ids: clients remember characters by them.</summary>
    /// <returns>False when something could not be read, and there is no copy of it yet.</returns>
    private bool Restore(WorldFile file, WorldFolder folder)
    {
        Snapshot before = file.Content();
        if (before.Parts.Count == 0)
        {
            _lastCharacter = Math.Max(_lastCharacter, (int)((DateTime.UtcNow - s_firstDay).TotalSeconds / SecondsForCharacter));
            return true;
        }
        before.Restore(this);
        Accounts.ClaimNames();
        if (before.Missed.Count == 0 && file.IsWhole)
        {
            return true;
        }
        before.Missed.ForEach(missed => Note($"This could not be taken over: {missed}"));
        try
        {
            string copy = folder.Copy(file);
            FileNews ??= before.Missed.Count == 0 ? new(
                $"冒険の記録の一部が、保存したときとちがっています。ファイルがこわれたのかもしれません。ゲームはこのままつづきます。\n\n前の記録は、ここに残してあります。\n{copy}",
                $"A part of your saved world is not as it was saved, so its file may be damaged. The game goes on with it.\n\nThe world as it was before was kept here:\n{copy}",
                $"冒險紀錄有一部分與儲存時不同，檔案可能已損毀。遊戲將照常繼續。\n\n先前的紀錄保留在這裡：\n{copy}") : new(
                $"冒険の記録の一部が読めませんでした。その部分は、はじめからになります。\n\n前の記録は、ここに残してあります。\n{copy}",
                $"A part of your saved world could not be read and begins anew.\n\nThe world as it was before was kept here:\n{copy}",
                $"冒險紀錄有一部分無法讀取，該部分將重新開始。\n\n先前的紀錄保留在這裡：\n{copy}");
            return true;
        }
        catch (SqliteException e)
        {
            Note($"There is no copy of the world as it was before, so nothing is saved yet: {e.Message}");
            FileNews ??= new(
                "冒険の記録の一部が読めませんでした。前の記録の控えを作る空きがディスクにできるまで、記録はされません。",
                "A part of your saved world could not be read. Nothing is saved until the disk has room for a copy of the world as it was before.",
                "冒險紀錄有一部分無法讀取。在磁碟有足夠空間備份先前的紀錄之前，不會儲存進度。");
            return false;
        }
    }

    private async Task Connect(HttpContext context)
    {
        if (!context.WebSockets.IsWebSocketRequest)
        {
            await AnswerPost(context).ConfigureAwait(false);
            return;
        }
        await Serve(new WebSocketLine(await context.WebSockets.AcceptWebSocketAsync().ConfigureAwait(false), this, context.Features.Get<Visits.Visit>()!,
            context.RequestAborted)).ConfigureAwait(false);
    }

    private async Task AnswerPost(HttpContext context)
    {
        using var body = new MemoryStream();
        await context.Request.Body.CopyToAsync(body, context.RequestAborted).ConfigureAwait(false);
        (PostLine Line, byte[] Answer)? result = Sessions.Answer(context.Request.Path.Value!.EndsWith(".lgn", StringComparison.Ordinal), body.ToArray());
        if (result is not var (line, answer))
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }
        try
        {
            if (Faults.Silent || line.Faults.Silent)
            {
                await Task.Delay(Timeout.Infinite, context.RequestAborted).ConfigureAwait(false);
            }
            await context.Response.Body.WriteAsync(Faults.Spoil(answer, line.Faults.Next() ?? Faults.Next()), context.RequestAborted).ConfigureAwait(false);
        }
        finally
        {
            line.HasRead(answer);
        }
    }

    private async Task Serve(GameLine line)
    {
        using (line)
        {
            _newestLine = line;
            await line.Run().ConfigureAwait(false);
        }
    }

    private async Task GoOn()
    {
        // Players hear of two steps together. A client takes one reply a frame: when it draws slowly it would fall behind.
        TimeSpan pause = 2 * TimeSpan.FromSeconds(StepSeconds);
        using var timer = new PeriodicTimer(pause);
        HashSet<string?> told = [];
        try
        {
            while (await timer.WaitForNextTickAsync(_end.Token).ConfigureAwait(false))
            {
                try
                {
                    Advance(pause);
                }
                catch (Exception e)
                {
                    foreach (Exception fault in (e as AggregateException ?? new(e)).InnerExceptions)
                    {
                        if (told.Add(fault.StackTrace)) // the same may come with each step, with other numbers in its message
                        {
                            Note($"A fault of the world: {fault}");
                        }
                    }
                }
            }
        }
        catch (OperationCanceledException)
        {
            // The world ends
        }
    }
}
