using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// The database that holds a world: the parts of its last <see cref="Snapshot"/>. Each write is one transaction, so whatever happens to the program
/// or the disk, the file has the old state or the new one. While it is open, no other program can open it.
/// </summary>
internal sealed class WorldFile : IDisposable
{
    /// <summary>Of the table, not of what stands in it.</summary>
    private const int Version = 1;

    // SQLite's error codes
    private const int Busy = 5, ReadOnly = 8, Damaged = 11, NoDatabase = 26;

    private readonly SqliteConnection _connection;

    /// <summary>What the file holds, so that only changes are written.</summary>
    private Dictionary<(string Owner, string Name), byte[]?> _written = [];

    private WorldFile(string path) => _connection = new(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, DefaultTimeout = 1 }.ToString());

    /// <param name="isNew">An old world is set aside.</param>
    /// <param name="note">Hears where a file that cannot be used was put.</param>
    /// <returns>Null while another program has it.</returns>
    /// <exception cref="SqliteException">The disk does not let it.</exception>
    public static WorldFile? Open(string path, bool isNew, Action<string> note)
    {
        var file = new WorldFile(path);
        try
        {
            if (file.Begin() && !isNew)
            {
                return file;
            }
            file.Dispose();
            SetAside(path, note);
            file = new WorldFile(path);
            file.Begin();
            return file;
        }
        catch (SqliteException e) when (e.SqliteErrorCode == Busy)
        {
            file.Dispose();
            return null;
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }

    public Snapshot Read()
    {
        var snapshot = new Snapshot();
        using SqliteCommand command = Command("SELECT owner, name, value FROM parts");
        using SqliteDataReader rows = command.ExecuteReader();
        while (rows.Read())
        {
            snapshot.Parts.Add((rows.GetString(0), rows.GetString(1)), rows.GetFieldValue<byte[]>(2));
        }
        _written = new(snapshot.Parts);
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
        transaction.Commit();
        Array.ForEach(gone, part => _written.Remove(part));
        Array.ForEach(changed, part => _written[part.Key] = part.Value);
    }

    /// <summary>Leaves a copy beside the file, before what could not be read is overwritten.</summary>
    public void Copy(Action<string> note)
    {
        string copy = NameAside(_connection.DataSource);
        try
        {
            using SqliteCommand command = Command("VACUUM INTO $copy", "$copy");
            Run(command, copy);
            note($"The world as it was before is in {copy}.");
        }
        catch (SqliteException e)
        {
            note($"There is no copy of the world as it was before: {e.Message}");
        }
    }

    public void Dispose() => _connection.Dispose();

    private static string NameAside(string path) => Path.ChangeExtension(path, $"{DateTime.Now:yyyyMMdd-HHmmss}.db");

    private static void SetAside(string path, Action<string> note)
    {
        string aside = NameAside(path);
        File.Move(path, aside, overwrite: true);
        if (File.Exists(path + "-journal"))
        {
            File.Move(path + "-journal", aside + "-journal", overwrite: true); // it belongs to the old file and would spoil the new one
        }
        note($"A new world begins. The old one is in {aside}.");
    }

    private static void Run(SqliteCommand command, params object[] values)
    {
        for (int i = 0; i < values.Length; i++)
        {
            command.Parameters[i].Value = values[i];
        }
        command.ExecuteNonQuery();
    }

    /// <summary>Takes the file for this program alone. A file that is there is not written: it can be read on a full disk too.</summary>
    /// <returns>False when it is damaged, or from a newer version of the game.</returns>
    private bool Begin()
    {
        try
        {
            _connection.Open();
            Ask("PRAGMA locking_mode = EXCLUSIVE");
            Ask("BEGIN EXCLUSIVE");
            var version = (long)Ask("PRAGMA user_version")!;
            if (version > Version || Ask("PRAGMA quick_check") is not "ok")
            {
                return false;
            }
            if (version < Version)
            {
                Ask("CREATE TABLE parts (owner TEXT NOT NULL, name TEXT NOT NULL, value BLOB NOT NULL, PRIMARY KEY (owner, name)) WITHOUT ROWID");
                Ask($"PRAGMA user_version = {Version}");
            }
            Ask("COMMIT");
            return true;
        }
        catch (SqliteException e) when (e.SqliteErrorCode is Damaged or NoDatabase)
        {
            return false;
        }
        catch (SqliteException e) when (e.SqliteErrorCode == ReadOnly)
        {
            return true; // it can be read; the first write tells the player
        }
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
