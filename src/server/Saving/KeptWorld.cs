using System.Diagnostics.CodeAnalysis;
using System.Net;
using System.Net.Sockets;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>The world of a folder, as it was left. The first copy of the game runs it; copies that come while it runs play in the same one.</summary>
public sealed class KeptWorld : IAsyncDisposable
{
    private const string FileName = "world.db", AddressName = "world.address";

    /// <summary>Seconds that a copy which is just starting or ending may take.</summary>
    private const int Patience = 10;

    private readonly string _addressFile;

    private KeptWorld(string addressFile, LocalWorld? own, string address) => (_addressFile, Own, Address) = (addressFile, own, address);

    /// <summary>Null when another copy of the game runs it.</summary>
    public LocalWorld? Own { get; }

    /// <summary>As <see cref="LocalWorld.Address"/>.</summary>
    public string Address { get; }

    /// <param name="isNew">Begins a new world, and sets the old one aside.</param>
    /// <param name="note">As <see cref="LocalWorld.Noted"/>, also about the file.</param>
    [SuppressMessage("Reliability", "CA2000", Justification = "The file ends with the world, and the world with this object.")]
    public static async Task<KeptWorld> Start(string folder, Action<string> note, bool isNew = false, bool standsStill = false)
    {
        string path = Path.Combine(folder, FileName), addressFile = Path.Combine(folder, AddressName);
        WorldFile? file = null;
        Snapshot? before = null;
        try
        {
            for (DateTime end = DateTime.UtcNow.AddSeconds(Patience); (file = WorldFile.Open(path, isNew, note)) is null && DateTime.UtcNow < end;)
            {
                if (await FindRunning(addressFile).ConfigureAwait(false) is { } address)
                {
                    note("Another copy of the game runs the world. This one plays in it.");
                    return new(addressFile, null, address);
                }
                await Task.Delay(100).ConfigureAwait(false);
            }
            before = file?.Read();
        }
        catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
        {
            note($"The world's file cannot be opened: {e.Message}");
            file?.Dispose();
            file = null;
        }
        LocalWorld world = await LocalWorld.Start(standsStill: standsStill, prepare: world =>
        {
            world.Noted += note;
            world.KeepIn(file, before, () => WorldFile.Open(path, isNew: false, note));
        }).ConfigureAwait(false);
        var kept = new KeptWorld(addressFile, world, world.Address);
        if (file is not null)
        {
            kept.Announce(world.Address);
        }
        return kept;
    }

    /// <summary>Returns when everything is in the file.</summary>
    public async ValueTask DisposeAsync()
    {
        if (Own is not null)
        {
            Announce(""); // a copy that starts now waits for the file instead of joining a world that ends
            await Own.DisposeAsync().ConfigureAwait(false);
        }
    }

    private void Announce(string address)
    {
        try
        {
            File.WriteAllText(_addressFile, address);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Own!.Note($"Other copies of the game cannot find this world: {e.Message}");
        }
    }

    /// <returns>Null when no copy answers.</returns>
    private static async Task<string?> FindRunning(string addressFile)
    {
        try
        {
            string address = await File.ReadAllTextAsync(addressFile).ConfigureAwait(false);
            using var line = new TcpClient();
            await line.ConnectAsync(IPEndPoint.Parse(address)).ConfigureAwait(false);
            return address;
        }
        catch (Exception e) when (e is IOException or SocketException or FormatException)
        {
            return null;
        }
    }
}
