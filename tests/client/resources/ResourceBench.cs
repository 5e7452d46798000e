using System.Collections;
using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Text;
using Engine;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>A device with an empty cache, and a clock that stands still until it is moved.</summary>
public class ResourceBench : IDisposable
{
    private readonly List<OwnDataFolder> _folders = [new()];

    protected ResourceBench()
    {
        DownloadResourceInfoManager.getInstance().cleanup();
        Start();
    }

    protected ClockAt Clock { get; } = new(new(2026, 5, 4, 3, 2, 1, TimeSpan.Zero));

    public virtual void Dispose()
    {
        DownloadResourceInfoManager.getInstance().cleanup();
        _folders.Reverse();
        _folders.ForEach(static f => f.Dispose());
        Clock.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static byte[] Bytes(string text) => Encoding.UTF8.GetBytes(text);

    protected static string Hash(byte[] bytes) => util.Util.makeHashString(bytes);

    protected static string InCache(string name) => Path.Combine(App.DataFolder, "OrvDlCache", name);

    protected static void Store(string id, string text) => CacheLib.caching(Bytes(text), Hash(Bytes(text)), id, true);

    /// <summary>The program was killed: a new one finds the files as they are now, and nothing else.</summary>
    protected void KillAndStart()
    {
        string before = App.DataFolder;
        _folders.Add(new());
        foreach (string file in Directory.GetFiles(before, "*", SearchOption.AllDirectories))
        {
            string copy = Path.Combine(App.DataFolder, Path.GetRelativePath(before, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
            File.SetLastWriteTimeUtc(copy, File.GetLastWriteTimeUtc(file));
        }
        DownloadResourceInfoManager.getInstance().cleanup();
        Start();
    }

    /// <summary>What the cache gives for an id, or why it gives nothing.</summary>
    protected static string Load(string id, string hash = "")
    {
        if (!CacheLib.isExist(id, hash) || CacheLib.load(id, hash, null) is not { } load)
        {
            return "none";
        }
        Finish(load);
        return load.state == DownloadState.Complete ? Encoding.UTF8.GetString(load.getbyte!) : load.state.ToString();
    }

    protected static void Finish(IDownloadResource load) =>
        Until(() => load.state != DownloadState.Loading, static () => DownloadResourceInfoManager.getInstance().proceed(0));

    /// <summary>Waits for the workers, however busy the machine is.</summary>
    protected static void Until(Func<bool> done, Action frame, [CallerArgumentExpression(nameof(done))] string what = "")
    {
        for (long start = Stopwatch.GetTimestamp(); !done(); Thread.Sleep(1))
        {
            Assert.True(Stopwatch.GetElapsedTime(start).TotalSeconds < 60, $"Never: {what}");
            frame();
        }
    }

    /// <summary>What takes several frames, at once.</summary>
    internal static void Finish(IEnumerator steps)
    {
        while (steps.MoveNext())
        {
            if (steps.Current is IEnumerator inner)
            {
                Finish(inner);
            }
        }
    }

    private static void Start() => Finish(CacheLib.initialize());
}
