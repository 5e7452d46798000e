using System.Diagnostics;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// Keeps a world in its file: every few seconds, when a player has left, and at the end. It takes a snapshot under the world's gate, and writes on a
/// thread of its own. Players hear when that fails; it goes on trying.
/// </summary>
internal sealed class Saving : IAsyncDisposable
{
    private static readonly TimeSpan s_pause = TimeSpan.FromSeconds(3);

    /// <summary>Between two spare copies. There is one more at the end.</summary>
    private static readonly TimeSpan s_sparePause = TimeSpan.FromMinutes(2);

    private readonly LocalWorld _world;
    private readonly WorldFile _file;
    private readonly WorldFolder _folder;
    private readonly SemaphoreSlim _wake = new(0);
    private readonly HashSet<string> _noted = [];
    private readonly Task _work;

    /// <summary>Who knows that nothing is kept at present.</summary>
    private readonly HashSet<Character> _warned = [];

    /// <summary>False while parts of the file that could not be read stand nowhere else: nothing may be written then.</summary>
    private bool _isCopied;
    private long _lastSpare;
    private volatile bool _ends;

    /// <param name="file">Closed at the end.</param>
    public Saving(LocalWorld world, WorldFile file, WorldFolder folder, bool isCopied)
    {
        (_world, _file, _folder, _isCopied) = (world, file, folder, isCopied);
        _work = Task.Run(Run);
    }

    /// <summary>Writes without waiting for the next time. From any thread.</summary>
    public void Soon()
    {
        if (!_ends)
        {
            _wake.Release();
        }
    }

    /// <summary>Writes for the last time.</summary>
    public async ValueTask DisposeAsync()
    {
        _ends = true;
        _wake.Release();
        await _work.ConfigureAwait(false);
        _wake.Dispose();
    }

    private async Task Run()
    {
        bool isLast;
        do
        {
            await _wake.WaitAsync(s_pause).ConfigureAwait(false);
            isLast = _ends;
            if (Save() && (isLast || _lastSpare == 0 || Stopwatch.GetElapsedTime(_lastSpare) > s_sparePause))
            {
                _folder.Spare(_file);
                _lastSpare = Stopwatch.GetTimestamp();
            }
        }
        while (!isLast);
        _file.Dispose();
    }

    private bool Save()
    {
        try
        {
            Snapshot snapshot;
            lock (_world.Gate)
            {
                snapshot = Snapshot.Of(_world);
            }
            snapshot.Missed.ForEach(NoteOnce);
            if (!_isCopied)
            {
                _folder.Copy(_file);
                _isCopied = true;
            }
            _file.Write(snapshot);
            Tell(isKept: true);
            return true;
        }
        catch (Exception e)
        {
            NoteOnce($"The world cannot be saved: {e.Message}");
            if (e is SqliteException or IOException)
            {
                Tell(isKept: false);
            }
            return false;
        }
    }

    private void NoteOnce(string text)
    {
        if (_noted.Add(text))
        {
            _world.Note(text);
        }
    }

    /// <summary>Each player hears it once when it fails, and once when it works again.</summary>
    private void Tell(bool isKept)
    {
        if (isKept && _warned.Count == 0)
        {
            return;
        }
        Words text = isKept
            ? new("ふたたび記録できるようになりました。", "Your progress is being saved again.", "現在又可以儲存進度了。")
            : new("記録できません。ディスクの空きをたしかめてください。", "Your progress cannot be saved. Please check that the disk has free space.", "無法儲存進度。請確認磁碟是否有可用空間。");
        lock (_world.Gate)
        {
            foreach (Character one in _world.Characters.Where(one => isKept ? _warned.Contains(one) : _warned.Add(one)))
            {
                one.Player!.Inform(text);
            }
        }
        if (isKept)
        {
            _warned.Clear();
        }
    }
}
