using System.Collections;
using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using RMQ;
using Server;
using yxMobile;

namespace Bench;

/// <summary>Resources on their way from the server to the device, and from the device into the game.</summary>
internal sealed class ResourceFigures : Measurement, IResourceManagerObserver
{
    private const int Count = 200;
    private const int Rounds = 7;
    private const int OfThread = 3;

    /// <summary>Seconds and nanoseconds. Made once: garbage of the measuring would bring on the pauses that are measured.</summary>
    private static readonly long[] s_time = new long[2];

    private readonly ResourceManager _manager = new();
    private int _left, _failed;

    public override void Run()
    {
        string before = App.DataFolder;
        DirectoryInfo folder = Directory.CreateTempSubdirectory("bench");
        App.DataFolder = folder.FullName;
        Finish(CacheLib.initialize());
        string[] packages = [.. Directory.GetFiles(Path.Combine(App.ContentFolder, "packages")).Order(StringComparer.Ordinal).Take(Count)];
        Transfer(packages);
        // The same bytes as plain files, and as packages that are opened too.
        string[] plain = Array.ConvertAll(packages, static p => "ZZ" + Path.GetFileName(p));
        for (int i = 0; i < packages.Length; i++)
        {
            byte[] bytes = File.ReadAllBytes(packages[i]);
            string hash = Convert.ToHexString(MD5.HashData(bytes));
            CacheLib.caching(bytes, hash, plain[i], true);
            CacheLib.caching(bytes, hash, Path.GetFileName(packages[i]), true);
        }
        double size = packages.Sum(static p => new FileInfo(p).Length) / 1e6;
        string[] files = Array.ConvertAll(plain, static id => CacheLib.path + id);
        double bare = Time(() => Array.ForEach(files, static f => MD5.HashData(File.ReadAllBytes(f))), 5);
        Tell($"{packages.Length} files of {size:0.0} MB: read and hashed, nothing else", bare, "ms");
        Load("the same out of the cache, asked for by id", plain, $"at most {bare * 4 / 3:0}");
        Load("the same as packages, with everything in them ready", Array.ConvertAll(packages, static p => Path.GetFileName(p)), null);
        DownloadResourceInfoManager.getInstance().cleanup();
        App.DataFolder = before;
        folder.Delete(recursive: true);
    }

    public void resourcesReady(long id, ResourceIdDataSet[] idList, IDownloadResource?[] datas)
    {
        _left -= idList.Length;
        _failed += datas.Count(static d => d is null);
    }

    public void requestDeleted(long id, ResourceIdDataSet[] idList)
    {
    }

    private static void Finish(IEnumerator steps)
    {
        while (steps.MoveNext())
        {
            if (steps.Current is IEnumerator inner)
            {
                Finish(inner);
            }
        }
    }

    private static double Middle(List<double> figures) => figures.Order().ElementAt(figures.Count / 2);

    /// <returns>Milliseconds: of the frame, of its own work, and of the collector's pauses in it.</returns>
    private static Vector3 Measure(Action frame)
    {
        (long start, double own, TimeSpan paused) = (Stopwatch.GetTimestamp(), OwnTime(), GC.GetTotalPauseDuration());
        frame();
        return new((float)Stopwatch.GetElapsedTime(start).TotalMilliseconds, (float)(OwnTime() - own),
            (float)(GC.GetTotalPauseDuration() - paused).TotalMilliseconds);
    }

    private void Load(string what, string[] ids, string? known)
    {
        _manager.initialize(Count, 0);
        List<double> times = [], longest = [], busiest = [], paused = [];
        for (int round = 0; round < Rounds; round++)
        {
            DownloadResourceInfoManager.getInstance().cleanup();
            GC.Collect();
            for (int i = 0; i < 3; i++)
            {
                Step(); // what was just released is not asked for at once
            }
            long start = Stopwatch.GetTimestamp();
            Vector3 most = Measure(() => Ask(ids));
            for (Action step = Step; _left > 0;)
            {
                most = Vector3.Max(most, Measure(step));
            }
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            longest.Add(most.X);
            busiest.Add(most.Y);
            paused.Add(most.Z);
        }
        Tell(what, Middle(times), "ms", known);
        Tell("  longest frame meanwhile", Middle(longest), "ms", "below 16");
        Tell("    most work in a frame", Middle(busiest), "ms");
        Tell("    longest pause of the collector in a frame", Middle(paused), "ms");
        Tell($"    longest frame of all {Rounds} rounds, the first one too", longest.Max(), "ms", "below 16");
        if (_failed > 0)
        {
            Tell("  resources that failed", _failed, "", "0");
        }
    }

    private void Ask(string[] ids)
    {
        (_left, _failed) = (ids.Length, 0);
        foreach (string id in ids)
        {
            (byte[] hash, int size) = Packages.Look(id.Replace("ZZ", "", StringComparison.Ordinal))!.Value;
            _manager.autoDLGetBytesFromResourceIds([new(id, hash, size)], 1, "", 0, false, this);
        }
    }

    /// <summary>Milliseconds that this thread has had a core, where Linux tells: on a busy machine the clock tells more of the others.</summary>
    private static double OwnTime() => OperatingSystem.IsLinux() && clock_gettime(OfThread, s_time) == 0 ? s_time[0] * 1e3 + s_time[1] / 1e6 : double.NaN;

    [DllImport("libc")]
    private static extern int clock_gettime(int clock, long[] time);

    private void Step()
    {
        FrameLoop.Run(1 / 60.0);
        _manager.proceed(0);
        DownloadResourceInfoManager.getInstance().proceed(0);
    }

    private void Transfer(string[] packages)
    {
        LocalWorld world = Task.Run(static () => LocalWorld.Start()).GetAwaiter().GetResult();
        var connection = new RMQWebSocket();
        InstanceManager.getInstance().setInstance(connection, INSTANCEID.RMQ);
        var sender = new SendMessage();
        InstanceManager.getInstance().setInstance(sender, INSTANCEID.SENDMESSAGE);
        connection.initialize(10485760, 20480, 0);
        var receiver = new RecvMessage();
        receiver.initialize();
        _manager.initialize(Count, 0);
        _manager.registerRecvMessage(receiver);
        _manager.setRequestBlockSize(ResourceManager.REQUEST_BLOCK_SIZE_MAX_TCP);
        _manager.setRequestSomeFileMode(true);
        string session = world.Accounts.SignIn(world.Accounts.MakeToken("tobin"))!.Value.Session;
        void Frame()
        {
            connection.run();
            connection.proceed();
            receiver.proceed();
            Step();
        }
        Frame();
        connection.connectReqWebSocket(new()
        {
            m_url = $"ws://{world.Address}/game/gs1/a",
            m_qlmrAuthSid = session,
            m_gameUid = "tobin",
            m_platformType = 4,
            m_tty = "phone",
            m_worldId = 1,
            m_channelId = 1,
            m_gsId = 1,
        });
        while (connection.getState() < IRMQState.IRMQ_STATE_UP)
        {
            Frame();
            Thread.Sleep(1);
        }
        foreach (string package in packages)
        {
            Packages.Look(Path.GetFileName(package)); // the world hashes each file once
        }
        long start = Stopwatch.GetTimestamp();
        Ask(Array.ConvertAll(packages, static p => Path.GetFileName(p)));
        while (_left > 0 && connection.getState() == IRMQState.IRMQ_STATE_UP)
        {
            Frame();
        }
        Tell($"{packages.Length} packages over the local connection",
            packages.Sum(static p => new FileInfo(p).Length) / 1e6 / Stopwatch.GetElapsedTime(start).TotalSeconds, "MB/s");
        connection.close();
        InstanceManager.getInstance().setInstance(null, INSTANCEID.RMQ);
        Task.Run(async () => await world.DisposeAsync()).Wait();
    }
}
