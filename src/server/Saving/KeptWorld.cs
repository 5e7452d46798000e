using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;

namespace Server;

/// <summary>
/// The world of a folder, as it was left. The first copy of the game runs it; copies that come while it runs play in the same one. When the first one
/// ends, in whatever way, one of the others takes the world over from its file: players only have to connect again.
/// </summary>
[SuppressMessage("Reliability", "CA2000", Justification = "The folder ends with this object, and this object with the game.")]
public sealed class KeptWorld : IAsyncDisposable
{
    /// <summary>Ports that systems never give to connections by themselves, so that the world's own is free when somebody takes it over.</summary>
    private const int FirstPort = 20000, EndPort = 32000, MostPorts = 100;

    private static readonly TimeSpan s_pause = TimeSpan.FromMilliseconds(50);

    /// <summary>For a copy that is just starting or ending.</summary>
    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(10);

    /// <summary>For the port of a program that has just ended, and for a program that has just been called.</summary>
    private static readonly TimeSpan s_portPatience = TimeSpan.FromSeconds(2), s_ownPatience = TimeSpan.FromSeconds(1);

    private readonly WorldFolder _folder;
    private readonly Action<string> _note;
    private readonly Action<LocalWorld> _prepare;
    private readonly Func<IPEndPoint, IPEndPoint, Task<bool?>>? _isOwn;
    private readonly bool _standsStill;
    private readonly CancellationTokenSource _end = new();
    private Task _watch = Task.CompletedTask;
    private bool _hasNotedStranger;

    private KeptWorld(string folder, Action<string> note, Action<LocalWorld> prepare, Func<IPEndPoint, IPEndPoint, Task<bool?>>? isOwn, bool standsStill) =>
        (_folder, _note, _prepare, _isOwn, _standsStill) = (new(folder, note), note, prepare, isOwn, standsStill);

    /// <summary>Null while another copy of the game runs it.</summary>
    public LocalWorld? Own { get; private set; }

    /// <summary>
    /// The world runs at another address from now on: whoever took it over found the old port taken, perhaps by somebody else. From any thread.
    /// </summary>
    public event Action<string>? Moved;

    /// <summary>As <see cref="LocalWorld.Address"/>.</summary>
    public string Address
    {
        get;
        private set
        {
            bool moves = field.Length > 0 && field != value;
            field = value;
            if (moves)
            {
                Moved?.Invoke(value);
            }
        }
    } = "";

    /// <param name="note">As <see cref="LocalWorld.Noted"/>, also about the files.</param>
    /// <param name="isNew">Begins a new world, and sets the old one aside.</param>
    /// <param name="prepare">Runs before anybody can come, as soon as this copy of the game runs the world.</param>
    /// <param name="isOwn">As <see cref="LocalWorld.IsOwn"/>.</param>
    public static async Task<KeptWorld> Start(string folder, Action<string> note, bool isNew = false, bool standsStill = false,
        Action<LocalWorld>? prepare = null, Func<IPEndPoint, IPEndPoint, Task<bool?>>? isOwn = null)
    {
        var kept = new KeptWorld(folder, note, prepare ?? (static _ => { }), isOwn, standsStill);
        for (long start = Stopwatch.GetTimestamp(); !kept._folder.Claim() && Stopwatch.GetElapsedTime(start) < s_patience;)
        {
            string address = kept._folder.Address;
            using TcpClient? line = await kept.Reach(address).ConfigureAwait(false);
            if (line is not null)
            {
                note("Another copy of the game runs the world. This one plays in it." + (isNew ? " A new world can begin only when no copy runs." : ""));
                kept.Address = address;
                kept._watch = Task.Run(kept.Watch);
                return kept;
            }
            await Task.Delay(s_pause).ConfigureAwait(false);
        }
        if (isNew && kept._folder.Claim())
        {
            kept._folder.SetAside();
        }
        await kept.Run().ConfigureAwait(false);
        return kept;
    }

    /// <summary>Returns when everything is in the file.</summary>
    public async ValueTask DisposeAsync()
    {
        await _end.CancelAsync().ConfigureAwait(false);
        await _watch.ConfigureAwait(false);
        if (Own is not null)
        {
            await Own.DisposeAsync().ConfigureAwait(false);
        }
        _folder.Dispose();
        _end.Dispose();
    }

    private async Task Run()
    {
        int port = await FindPort().ConfigureAwait(false);
        try
        {
            Own = await StartAt(port).ConfigureAwait(false);
        }
        catch (IOException)
        {
            Own = await StartAt(0).ConfigureAwait(false); // another program has taken the port meanwhile, perhaps for a copy of this world
        }
        Address = Own.Address;
        if (_folder.Claim())
        {
            _folder.Address = Address;
        }
    }

    private Task<LocalWorld> StartAt(int port) => LocalWorld.Start(port, _standsStill, world =>
    {
        world.Noted += _note;
        world.IsOwn = _isOwn;
        _prepare(world);
        world.KeepIn(_folder);
        world.Open();
    });

    /// <summary>Waits until the copy that runs the world has ended. Of those that are left, the first one to claim the folder takes it over.</summary>
    private async Task Watch()
    {
        try
        {
            while (!_folder.Claim())
            {
                string address = _folder.Address;
                using (TcpClient? line = await Reach(address).ConfigureAwait(false))
                {
                    if (line is not null)
                    {
                        Address = address;
                        await WaitForEnd(line).ConfigureAwait(false);
                    }
                }
                await Task.Delay(s_pause, _end.Token).ConfigureAwait(false);
            }
            _note("The copy of the game that ran the world has ended. This one goes on with it.");
            await Run().ConfigureAwait(false);
        }
        catch (OperationCanceledException)
        {
            // This copy ends first
        }
        catch (Exception e)
        {
            _note($"The world cannot be taken over: {e}");
            _folder.Dispose(); // another copy may manage it
        }
    }

    /// <summary>The world says nothing on a connection that asks for nothing. It closes it when it ends.</summary>
    private async Task WaitForEnd(TcpClient line)
    {
        using var pause = CancellationTokenSource.CreateLinkedTokenSource(_end.Token);
        pause.CancelAfter(s_patience); // then it is looked for anew: another program may have answered in its place
        try
        {
            await line.GetStream().ReadExactlyAsync(new byte[1], pause.Token).ConfigureAwait(false);
        }
        catch (Exception e) when (e is IOException || e is OperationCanceledException && !_end.IsCancellationRequested)
        {
            // That is what was waited for
        }
    }

    /// <returns>Null when nobody answers there, another user of this machine, or a program that hangs.</returns>
    private async Task<TcpClient?> Reach(string address)
    {
        var line = new TcpClient();
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(_end.Token);
        patience.CancelAfter(s_ownPatience);
        try
        {
            await line.ConnectAsync(IPEndPoint.Parse(address), patience.Token).ConfigureAwait(false); // whoever has the port may let it wait for minutes
            bool? isOwn = _isOwn is null ? true : null;
            while (isOwn is null && !patience.IsCancellationRequested) // nobody can tell until it is accepted
            {
                isOwn = await _isOwn!((IPEndPoint)line.Client.RemoteEndPoint!, (IPEndPoint)line.Client.LocalEndPoint!).ConfigureAwait(false);
            }
            if (isOwn == true)
            {
                return line;
            }
            if (isOwn == false && !_hasNotedStranger)
            {
                _hasNotedStranger = true;
                _note("Another user of this machine answers at the world's address.");
            }
            line.Dispose();
            return null;
        }
        catch (Exception e) when (e is IOException or SocketException or FormatException || e is OperationCanceledException && !_end.IsCancellationRequested)
        {
            line.Dispose();
            return null;
        }
    }

    /// <summary>The last one again: who has played there finds it by that.</summary>
    private async Task<int> FindPort()
    {
        if (IPEndPoint.TryParse(_folder.Address, out IPEndPoint? last) && last.Port is >= FirstPort and < EndPort)
        {
            for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start) < s_portPatience;)
            {
                if (IsFree(last.Port))
                {
                    return last.Port;
                }
                if (_folder.Claim())
                {
                    _folder.Address = ""; // else copies that start now would join whoever answers there
                }
                await Task.Delay(s_pause).ConfigureAwait(false);
            }
        }
        return Enumerable.Range(0, MostPorts).Select(static _ => RandomNumberGenerator.GetInt32(FirstPort, EndPort)).FirstOrDefault(IsFree);
    }

    private static bool IsFree(int port)
    {
        try
        {
            using var listener = new TcpListener(IPAddress.Loopback, port);
            listener.Start();
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }
}
