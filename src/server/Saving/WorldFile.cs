using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// A database that holds a world: the parts of its last <see cref="Snapshot"/>. Each write is one transaction, so whatever happens to the program
/// or the disk, the file has the old state or the new one. While it is open, no other program can write it.
/// </summary>
internal sealed class WorldFile : IDisposable
{
    /// <summary>Of the table, not of what stands in it.</summary>
    private const int Version = 1;

    /// <summary>Where SQLite writes it.</summary>
    private const int VersionPlace = 60;

    // SQLite's error codes. The last three are failures to read: the disk cannot, which has two codes, or the file was cut off.
    private const int Strange = 1, Busy = 5, ReadOnly = 8, Damaged = 11, NoDatabase = 26, Unread = 266, Broken = 8458, CutOff = 522;

    /// <summary>
    /// A part of the file's own: a checksum over the others, which finds damage that the database does not see. Earlier versions of the game delete
    /// parts that they do not know, so what they have written does not count as damage.
    /// </summary>
    private static readonly (string Owner, string Name) s_checksum = ("file", "checksum");

    private readonly SqliteConnection _connection;

    /// <summary>What the file holds, so that only changes are written.</summary>
    private Dictionary<(string Owner, string Name), byte[]?> _written = [];

    private WorldFile(string path, SqliteOpenMode mode) => _connection =
        new(new SqliteConnectionStringBuilder { DataSource = path, Mode = mode, Pooling = false, DefaultTimeout = 1 }.ToString());

    public enum State
    {
        Good,

        /// <summary>All parts can be read, but some are not what was written.</summary>
        Partly,
        Damaged,
        Missing,

        /// <summary>The disk cannot read a part of it, now or for ever.</summary>
        Unreadable,

        /// <summary>A later version of the game has written it.</summary>
        Newer,

        /// <summary>Another program is using it.</summary>
        Taken
    }

    /// <summary>False for <see cref="State.Partly"/>.</summary>
    public bool IsWhole { get; private set; }

    /// <summary>Takes a file, and reads all of it. It is not written: that works on a full disk too.</summary>
    /// <param name="file">Null unless it is good, or partly so.</param>
    /// <exception cref="SqliteException">The disk does not let it.</exception>
    public static State Open(string path, out WorldFile? file)
    {
        State state = TryOpen(path, out file);
        if (state == State.Damaged) // so SQLite also calls a disk that fails
        {
            try
            {
                using FileStream bytes = File.OpenRead(path);
                bytes.CopyTo(Stream.Null);
            }
            catch (IOException)
            {
                return State.Unreadable;
            }
            state = TryOpen(path, out file);
        }
        return state;
    }

    /// <summary>From the file's head alone.</summary>
    public static bool IsNewer(string path)
    {
        Span<byte> head = stackalloc byte[VersionPlace + sizeof(int)];
        using FileStream file = File.OpenRead(path);
        return file.ReadAtLeast(head, head.Length, throwOnEndOfStream: false) == head.Length && BinaryPrimitives.ReadInt32BigEndian(head[VersionPlace..]) > Version;
    }

    /// <summary>Makes a file without parts, where there is none.</summary>
    /// <exception cref="SqliteException">The disk is full or does not let it.</exception>
    public static WorldFile Make(string path)
    {
        var file = new WorldFile(path, SqliteOpenMode.ReadWriteCreate);
        try
        {
            file._connection.Open();
            file.Ask("PRAGMA locking_mode = EXCLUSIVE");
            file.Ask("BEGIN EXCLUSIVE");
            file.Ask("CREATE TABLE parts (owner TEXT NOT NULL, name TEXT NOT NULL, value BLOB NOT NULL, PRIMARY KEY (owner, name)) WITHOUT ROWID");
            file.Ask($"PRAGMA user_version = {Version}");
            file.Ask("COMMIT");
            return file;
        }
        catch
        {
            file.Dispose();
            File.Delete(path); // half of one
            throw;
        }
    }

    /// <summary>What the file holds.</summary>
    public Snapshot Content()
    {
        var snapshot = new Snapshot();
        foreach ((var part, byte[]? value) in _written)
        {
            snapshot.Parts.Add(part, value);
        }
        return snapshot;
    }

    /// <summary>Writes what has changed. A part that is null stays as it was.</summary>
    /// <exception cref="SqliteException">The disk is full or does not let it. Nothing has changed.</exception>
    public void Write(Snapshot snapshot)
    {
        (string Owner, string Name)[] gone = [.. _written.Keys.Where(part => !snapshot.Parts.ContainsKey(part))];
        KeyValuePair<(string Owner, string Name), byte[]?>[] changed =
            [.. snapshot.Parts.Where(part => part.Value is { } value && !value.AsSpan().SequenceEqual(_written.GetValueOrDefault(part.Key)))];
        if (gone.Length + changed.Length == 0)
        {
            return;
        }
        var next = new Dictionary<(string Owner, string Name), byte[]?>(_written);
        Array.ForEach(gone, part => next.Remove(part));
        Array.ForEach(changed, part => next[part.Key] = part.Value);
        using SqliteTransaction transaction = _connection.BeginTransaction();
        using SqliteCommand delete = Command("DELETE FROM parts WHERE owner = $owner AND name = $name", "$owner", "$name");
        foreach ((string owner, string name) in gone)
        {
            Run(delete, owner, name);
        }
        using SqliteCommand write = Command("INSERT OR REPLACE INTO parts (owner, name, value) VALUES ($owner, $name, $value)", "$owner", "$name", "$value");
        foreach (((string owner, string name), byte[]? value) in changed)
        {
            Run(write, owner, name, value!);
        }
        Run(write, s_checksum.Owner, s_checksum.Name, ChecksumOf(next));
        transaction.Commit();
        _written = next;
    }

    /// <summary>Writes all that the file holds into another one, which must not be there yet.</summary>
    /// <exception cref="SqliteException">The disk is full or does not let it.</exception>
    public void CopyTo(string path)
    {
        using SqliteCommand command = Command("VACUUM INTO $copy", "$copy");
        Run(command, path);
    }

    public void Dispose() => _connection.Dispose();

    private static State TryOpen(string path, out WorldFile? file)
    {
        file = null;
        if (!File.Exists(path))
        {
            return State.Missing;
        }
        var opened = new WorldFile(path, SqliteOpenMode.ReadWrite);
        try
        {
            State state = opened.Begin();
            if (state is State.Good or State.Partly)
            {
                (file, opened) = (opened, null);
            }
            return state;
        }
        catch (SqliteException e) when (e.SqliteErrorCode is Strange or Damaged or NoDatabase || e.SqliteExtendedErrorCode == CutOff)
        {
            return State.Damaged;
        }
        catch (SqliteException e) when (e.SqliteExtendedErrorCode is Unread or Broken)
        {
            return State.Unreadable;
        }
        catch (InvalidCastException)
        {
            return State.Damaged; // a number stands where a part should be
        }
        catch (SqliteException e) when (e.SqliteErrorCode == Busy)
        {
            return State.Taken;
        }
        finally
        {
            opened?.Dispose();
        }
    }

    private static void Run(SqliteCommand command, params object[] values)
    {
        for (int i = 0; i < values.Length; i++)
        {
            command.Parameters[i].Value = values[i];
        }
        command.ExecuteNonQuery();
    }

    private State Begin()
    {
        _connection.Open();
        Ask("PRAGMA locking_mode = EXCLUSIVE");
        bool isLocked = Lock();
        var version = (long)Ask("PRAGMA user_version")!;
        if (version > Version)
        {
            return State.Newer;
        }
        if (version < Version || Ask("PRAGMA quick_check") is not "ok")
        {
            return State.Damaged; // version 0 is an empty file, or somebody else's
        }
        State state = Read();
        if (isLocked)
        {
            Ask("COMMIT");
        }
        return state;
    }

    /// <returns>False for a file that can only be read; the first write tells the player.</returns>
    private bool Lock()
    {
        try
        {
            Ask("BEGIN EXCLUSIVE");
            return true;
        }
        catch (SqliteException e) when (e.SqliteErrorCode == ReadOnly)
        {
            return false;
        }
    }

    private State Read()
    {
        using SqliteCommand command = Command("SELECT owner, name, value FROM parts");
        using SqliteDataReader rows = command.ExecuteReader();
        while (rows.Read())
        {
            _written.Add((rows.GetString(0), rows.GetString(1)), rows.GetFieldValue<byte[]>(2));
        }
        IsWhole = !_written.Remove(s_checksum, out byte[]? checksum) || checksum.AsSpan().SequenceEqual(ChecksumOf(_written));
        return IsWhole ? State.Good : State.Partly;
    }

    /// <returns>The same for every order of the parts.</returns>
    private static byte[] ChecksumOf(Dictionary<(string Owner, string Name), byte[]?> parts)
    {
        byte[] sum = new byte[SHA256.HashSizeInBytes], one = new byte[sum.Length];
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (((string owner, string name), byte[]? value) in parts)
        {
            hash.AppendData(Encoding.UTF8.GetBytes($"{owner}\n{name}\n"));
            hash.AppendData(value ?? []);
            hash.GetHashAndReset(one);
            for (int i = 0; i < sum.Length; i++)
            {
                sum[i] ^= one[i];
            }
        }
        return sum;
    }

    private object? Ask(string text)
    {
        using SqliteCommand command = Command(text);
        return command.ExecuteScalar();
    }

    private SqliteCommand Command(string text, params string[] parameters)
    {
        SqliteCommand command = _connection.CreateCommand();
        command.CommandText = text;
        Array.ForEach(parameters, name => command.Parameters.Add(new SqliteParameter { ParameterName = name }));
        return command;
    }
}
