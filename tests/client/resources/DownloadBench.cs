using yxMobile;

namespace ClientTests;

/// <summary>A device with an empty cache, and a server with files that a test holds in its hands.</summary>
public class DownloadBench : ResourceBench
{
    protected DownloadBench()
    {
        Manager.initialize(50, 0);
        Manager.setRequestBlockSize(4);
        InstanceManager.getInstance().setInstance(Manager, INSTANCEID.RESOURCE_MANAGER);
    }

    protected FileServer Server { get; } = FileServer.Connect();

    protected ResourceManager Manager { get; } = new();

    public override void Dispose()
    {
        Manager.clearQueue();
        foreach (string key in (string[])[INSTANCEID.RMQ, INSTANCEID.SENDMESSAGE, INSTANCEID.RESOURCE_MANAGER])
        {
            InstanceManager.getInstance().setInstance(null, key);
        }
        base.Dispose();
    }

    protected void Frame()
    {
        Manager.proceed(0);
        DownloadResourceInfoManager.getInstance().proceed(0);
    }

    /// <summary>The server answers until nothing is asked for any more, and all files are written.</summary>
    protected void Settle()
    {
        int quiet = 0;
        Until(() => quiet == 5, () => quiet = Exchange() || IsLoading() ? 0 : quiet + 1);
        WriteAll();
    }

    /// <summary>A frame, and the server's answers to it.</summary>
    /// <returns>False when nothing was asked for.</returns>
    protected bool Exchange()
    {
        Frame();
        return Server.Answer(Manager);
    }

    protected void WriteAll() => Until(static () => !CacheLib.hasCachingQueue(), () =>
    {
        Clock.Pass(1);
        CacheLib.cachingProceed(0);
    });

    private static bool IsLoading()
    {
        DownloadResourceInfoManager registry = DownloadResourceInfoManager.getInstance();
        return Enumerable.Range(0, registry.NumInfo).Any(i => registry.getDownloadResourceInfoFromIndex(i)!.state == DownloadState.Loading);
    }
}
