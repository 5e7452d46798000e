using System.Globalization;
using System.Net;
using System.Net.Sockets;

namespace Engine;

/// <summary>
/// Tells whether both ends of a connection within this machine belong to the same user. Linux has a table of all connections and their owners.
/// Where there is none, nobody can tell, and all users count as one. From any thread.
/// </summary>
public static class LocalConnections
{
    /// <summary>The second has the connections of programs that speak both protocols.</summary>
    private const string Table = "/proc/net/tcp", SecondTable = "/proc/net/tcp6", MappedAddress = "0000000000000000FFFF0000";

    private const int Near = 1, Far = 2, User = 7, Inode = 9, Fields = 11, LongestRow = 256, MostLooks = 3;

    /// <summary>From one reading to the next: the system works for some 30 ms at each, however few connections there are.</summary>
    private static readonly TimeSpan s_pause = TimeSpan.FromMilliseconds(50);

    private static readonly Lock s_gate = new();
    private static Task<Dictionary<(ulong Near, ulong Far), int>?>? s_next;
    private static Task s_last = Task.CompletedTask;

    /// <summary>Whether there is such a table.</summary>
    public static bool AreListed => OperatingSystem.IsLinux() && File.Exists(Table); // elsewhere anybody may have made such a file

    /// <returns>Null when the table does not tell: one end has gone, or its program has not accepted the connection yet.</returns>
    public static async Task<bool?> IsOwn(IPEndPoint there, IPEndPoint here)
    {
        (ulong far, ulong near) = (Name(there), Name(here));
        for (int looks = 0; looks < MostLooks; looks++) // a row can be missed while others come and go
        {
            if (await Read().ConfigureAwait(false) is not { } users)
            {
                return true;
            }
            if (users.TryGetValue((far, near), out int theirs) && users.TryGetValue((near, far), out int own))
            {
                return theirs == own;
            }
        }
        return null;
    }

    /// <summary>For the side that has called: waits until the other one accepts, and tells whether it is the same user.</summary>
    /// <param name="isWanted">The wait ends once this is false.</param>
    public static async Task<bool> IsOwn(Socket socket, TimeSpan patience, Func<bool>? isWanted = null)
    {
        long end = Environment.TickCount64 + (long)patience.TotalMilliseconds;
        bool? isOwn;
        do
        {
            isOwn = await IsOwn((IPEndPoint)socket.RemoteEndPoint!, (IPEndPoint)socket.LocalEndPoint!).ConfigureAwait(false);
        }
        while (isOwn is null && Environment.TickCount64 < end && isWanted?.Invoke() != false);
        return isOwn == true;
    }

    /// <summary>One reading answers all who came before it, so strangers who call often do not keep the player waiting.</summary>
    private static Task<Dictionary<(ulong Near, ulong Far), int>?> Read()
    {
        lock (s_gate)
        {
            return s_next ??= Task.Run(async () =>
            {
                await s_last.ConfigureAwait(false);
                lock (s_gate)
                {
                    (s_last, s_next) = (Task.Delay(s_pause), null);
                }
                return ReadTables();
            });
        }
    }

    /// <returns>The user of each end that a program holds; null where the system does not tell.</returns>
    private static Dictionary<(ulong Near, ulong Far), int>? ReadTables()
    {
        var users = new Dictionary<(ulong Near, ulong Far), int>();
        try
        {
            if (!AreListed)
            {
                return null;
            }
            ReadTable(Table, users);
            if (File.Exists(SecondTable))
            {
                ReadTable(SecondTable, users);
            }
        }
        catch (UnauthorizedAccessException)
        {
            return null;
        }
        catch (IOException e)
        {
            Log.Warning($"Nobody can tell whose connections there are: {e.Message}"); // so nobody is let in
        }
        return users;
    }

    private static void ReadTable(string table, Dictionary<(ulong Near, ulong Far), int> users)
    {
        using var rows = new StreamReader(table);
        char[] text = new char[16 * LongestRow];
        Span<Range> fields = stackalloc Range[Fields];
        for (int count = 0, read; (read = rows.Read(text, count, text.Length - count)) > 0;)
        {
            count += read;
            ReadOnlySpan<char> left = text.AsSpan(0, count);
            for (int length; (length = left.IndexOf('\n')) >= 0; left = left[(length + 1)..])
            {
                ReadOnlySpan<char> row = left[..length];
                if (row.Split(fields, ' ', StringSplitOptions.RemoveEmptyEntries) == Fields && row[fields[Inode]] is not "0" // else no program holds it
                    && TryName(row[fields[Near]], out ulong near) && TryName(row[fields[Far]], out ulong far)
                    && int.TryParse(row[fields[User]], NumberStyles.None, CultureInfo.InvariantCulture, out int user))
                {
                    users[(near, far)] = user;
                }
            }
            left.CopyTo(text);
            count = left.Length;
        }
    }

    /// <param name="text">As "0100007F:13D8", behind a longer prefix in the second table.</param>
    private static bool TryName(ReadOnlySpan<char> text, out ulong name)
    {
        text = text.StartsWith(MappedAddress, StringComparison.Ordinal) ? text[MappedAddress.Length..] : text;
        name = 0;
        if (text.Length != 13 || !uint.TryParse(text[..8], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint address)
            || !ushort.TryParse(text[9..], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out ushort port))
        {
            return false;
        }
        name = Name(address, port);
        return true;
    }

    private static ulong Name(IPEndPoint end) => Name(BitConverter.ToUInt32(end.Address.MapToIPv4().GetAddressBytes()), end.Port);

    private static ulong Name(uint address, int port) => (ulong)address << 16 | (uint)port;
}
