using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// The folder in which a world is kept: its file, a spare copy that takes over when the file is damaged, and the address at which the world runs.
/// Only one copy of the game, the one that holds the claim, changes anything in it. No file is ever deleted or written over that could not be read.
/// </summary>
internal sealed class WorldFolder : IDisposable
{
    // How the system says that another program holds the lock: Linux, macOS, Windows
    private const int HeldOnLinux = 11, HeldOnMac = 35, HeldOnWindows = unchecked((int)0x80070020);

    private const string Journal = "-journal", New = ".new";

    /// <summary>Characters of an address.</summary>
    private const int LongestAddress = 64;

    private readonly string _folder, _file, _spare, _address, _lock;
    private readonly Action<string> _note;
    private FileStream? _claim;

    /// <param name="note">Hears what becomes of the files.</param>
    public WorldFolder(string folder, Action<string> note)
    {
        _file = Follow(Path.Combine(folder, "world.db"));
        _folder = Path.GetDirectoryName(_file)!;
        (_spare, _address, _lock) = (Path.Combine(_folder, "world-spare.db"), Path.Combine(_folder, "world.address"), Path.Combine(_folder, "world.lock"));
        _note = note;
    }

    /// <summary>Where the world runs or ran last, as <see cref="LocalWorld.Address"/>; empty when nobody knows.</summary>
    public string Address
    {
        get
        {
            try
            {
                return new FileInfo(_address) is { Exists: true, Length: > 0 and <= LongestAddress } ? File.ReadAllText(_address) : ""; // a pipe, for example, would never end
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                return "";
            }
        }
        set
        {
            try
            {
                if (Address != value)
                {
                    File.WriteAllText(_address + New, value); // on a full disk the old one stays
                    File.Move(_address + New, _address, overwrite: true);
                }
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                _note($"Other copies of the game cannot find this world: {e.Message}");
            }
        }
    }

    /// <summary>Whoever has the claim runs the world. It ends with the program at the latest, however that ends.</summary>
    /// <returns>False while another copy of the game has it.</returns>
    public bool Claim()
    {
        try
        {
            _claim ??= new(_lock, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (IOException e) when (e.HResult is HeldOnLinux or HeldOnMac or HeldOnWindows)
        {
            return false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return true; // who may not write here cannot harm the world either
        }
    }

    /// <summary>Opens the world's file, or the spare copy in its place, or a new one when there is none.</summary>
    /// <param name="news">What the player must know about it; null when all is well.</param>
    /// <exception cref="ClosedWorldException">It is there but cannot be used now.</exception>
    public WorldFile Open(out Words? news)
    {
        if (!Claim())
        {
            throw new ClosedWorldException(new(
                "もうひとつのゲームが冒険の記録をひらいたまま、答えません。そのゲームを終わらせてから、つなぎなおしてください。",
                "Another copy of the game has your saved world open and does not answer. Close that copy, then connect again.",
                "另一個遊戲程式開著你的冒險紀錄，但沒有回應。請先關閉該程式，然後重新連線。"));
        }
        try
        {
            return Choose(out news);
        }
        catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
        {
            _note($"The world's file cannot be opened: {e.Message}");
            throw new ClosedWorldException(new(
                $"冒険の記録をひらけません。ディスクに空きがあるか、このファイルを読み書きできるかを確かめてから、つなぎなおしてください。\n{_file}",
                $"Your saved world cannot be opened. Make sure that the disk has free space and that this file can be read and written. Then connect again.\n{_file}",
                $"無法開啟冒險紀錄。請確認磁碟有可用空間，並且可以讀寫這個檔案，然後重新連線。\n{_file}"), e);
        }
    }

    /// <summary>Leaves a copy of an open file beside it, before parts that could not be read are written anew.</summary>
    /// <returns>Where it is.</returns>
    /// <exception cref="SqliteException">There is no room for it, for example.</exception>
    public string Copy(WorldFile file)
    {
        string copy = NameAside();
        try
        {
            file.CopyTo(copy);
        }
        catch (SqliteException)
        {
            File.Delete(copy); // half of one
            throw;
        }
        _note($"The world as it was before is in {copy}.");
        return copy;
    }

    /// <summary>Renews the spare copy. It is made beside the old one, which stays until the new one is whole.</summary>
    public void Spare(WorldFile file)
    {
        string fresh = _spare + New;
        try
        {
            File.Delete(fresh); // a killed program's
            try
            {
                using (WorldFile copy = WorldFile.Make(fresh))
                {
                    copy.Write(file.Content());
                }
                if (File.Exists(_spare) && WorldFile.IsNewer(_spare))
                {
                    SetAside(_spare);
                }
                File.Move(fresh, _spare, overwrite: true);
            }
            finally
            {
                File.Delete(fresh); // half of one, on a full disk
            }
        }
        catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
        {
            _note($"The world has no new spare copy: {e.Message}");
        }
    }

    /// <summary>The next world is a new one, if the files can be renamed. Needs the claim.</summary>
    public void SetAside()
    {
        try
        {
            SetAside(_file);
            SetAside(_spare);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            _note($"There is no new world, the old one goes on: {e.Message}");
        }
    }

    /// <summary>Gives the claim back: from here on another copy of the game may run the world.</summary>
    public void Dispose()
    {
        _claim?.Dispose();
        _claim = null;
    }

    private WorldFile Choose(out Words? news)
    {
        news = null;
        WorldFile.State state = WorldFile.Open(_file, out WorldFile? file);
        if (state == WorldFile.State.Good)
        {
            return file!;
        }
        file?.Dispose(); // to be renamed, perhaps
        Refuse(state, _file);
        WorldFile.State ofSpare = WorldFile.Open(_spare, out WorldFile? spare);
        spare?.Dispose();
        Refuse(ofSpare, _spare);
        if (spare is not null && ofSpare < state)
        {
            string time = File.GetLastWriteTime(_spare).ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture);
            news = TellSpare(time, SetAside(_file));
            File.Move(_spare, _file);
        }
        else if (state == WorldFile.State.Unreadable || file is null && ofSpare == WorldFile.State.Unreadable)
        {
            throw new IOException("The disk cannot read it."); // perhaps it can later, so no new world takes its place
        }
        else if (file is null)
        {
            string fresh = _file + New;
            File.Delete(fresh); // a killed program's
            WorldFile.Make(fresh).Dispose(); // first: on a full disk the old file keeps its name, and the player hears of it at the next try
            string? aside = SetAside(_file), other = SetAside(_spare);
            if ((aside ?? other) is { } old)
            {
                news = TellLoss(old);
            }
            File.Move(fresh, _file);
        }
        else
        {
            SetAside(_spare); // it is no better, but what is wrong in the file may be right there
        }
        WorldFile.Open(_file, out file);
        return file ?? throw new IOException("It has changed meanwhile.");
    }

    /// <param name="aside">Null when there was no file: somebody has taken it away, or the program was ended while the spare copy took over.</param>
    private static Words TellSpare(string time, string? aside) => aside is null
        ? new(
            $"冒険の記録のファイルが見つかりませんでした。予備の記録（{time}）から、つづきをはじめます。",
            $"The file of your saved world was missing. The game goes on from its spare copy of {time}.",
            $"找不到冒險紀錄的檔案。遊戲將從備用紀錄（{time}）繼續。")
        : new(
            $"冒険の記録のファイルがこわれていました。予備の記録（{time}）から、つづきをはじめます。\n\nこわれたファイルは、ここに残してあります。\n{aside}",
            $"The file of your saved world was damaged. The game goes on from its spare copy of {time}.\n\nThe damaged file was kept here:\n{aside}",
            $"冒險紀錄的檔案已損毀。遊戲將從備用紀錄（{time}）繼續。\n\n損毀的檔案保留在這裡：\n{aside}");

    private static Words TellLoss(string aside) => new(
        $"冒険の記録がこわれていて、読めませんでした。新しい世界がはじまります。\n\nほかに控えがあれば、ゲームを終わってから、world.db という名前で同じフォルダーに置いてください。古いファイルは、ここに残してあります。\n{aside}",
        $"Your saved world is damaged and could not be read, so a new one begins.\n\nIf you have a backup, close the game and put it into the same folder as world.db. The old file was kept here:\n{aside}",
        $"冒險紀錄已損毀，無法讀取，因此新的世界即將開始。\n\n若你有備份，請先結束遊戲，再以world.db為名放入同一個資料夾。舊檔案保留在這裡：\n{aside}");

    private static void Refuse(WorldFile.State state, string path)
    {
        switch (state)
        {
            case WorldFile.State.Newer:
                throw new ClosedWorldException(new(
                    $"この冒険の記録は、もっと新しい版のゲームのものです。新しい版で遊んでください。記録はそのまま残っています。\n{path}",
                    $"Your world was saved by a newer version of the game. Start that version to go on. Nothing was changed in the file:\n{path}",
                    $"這份冒險紀錄來自較新版本的遊戲。請用新版本繼續遊玩。檔案沒有任何變更：\n{path}"));
            case WorldFile.State.Taken:
                throw new ClosedWorldException(new(
                    $"ほかのプログラムが冒険の記録をひらいています。それを閉じてから、つなぎなおしてください。\n{path}",
                    $"Another program is using the file of your saved world. Close it, then connect again.\n{path}",
                    $"其他程式正在使用你的冒險紀錄檔案。請關閉該程式，然後重新連線。\n{path}"));
        }
    }

    /// <returns>Its new name, which no other file ever had; null when there is no such file.</returns>
    private string? SetAside(string path)
    {
        string? aside = null;
        if (File.Exists(path))
        {
            aside = NameAside();
            File.Move(path, aside);
            _note($"{path} was set aside as {aside}.");
        }
        if (File.Exists(path + Journal))
        {
            File.Move(path + Journal, (aside ?? NameAside()) + Journal); // it belongs to the old file and would spoil the next one
        }
        return aside;
    }

    /// <summary>Who links to a world plays in that one. A link to itself leads nowhere: it cannot be opened, and the player reads so.</summary>
    private static string Follow(string file)
    {
        try
        {
            return File.ResolveLinkTarget(file, returnFinalTarget: true)?.FullName ?? file;
        }
        catch (IOException)
        {
            return file;
        }
    }

    private string NameAside()
    {
        string name = Path.Combine(_folder, $"world-{DateTime.Now.ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture)}");
        string free = name + ".db";
        for (int number = 2; File.Exists(free) || File.Exists(free + Journal); number++)
        {
            free = $"{name}-{number}.db";
        }
        return free;
    }
}
