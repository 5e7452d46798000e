using yxMobile;

namespace ClientTests;

/// <summary>A device with an empty cache, and a server with files that a test holds in its hands.</summary>
public class DownloadBench : ResourceBench
{
    protected DownloadBench()
    {
        Manager.initialize(50, 0);
        Manager.m_requestBlockSize = 4;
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
        for (int quiet = 0; quiet < 20; quiet++)
        {
            Frame();
            if (Server.Answer(Manager))
            {
                quiet = 0;
            }
            Thread.Sleep(1); // for the workers
        }
        WriteAll();
    }

    protected void WriteAll()
    {
        for (int i = 0; i < 20; i++)
        {
            Clock.Pass(1);
            CacheLib.cachingProceed(0);
            Thread.Sleep(1);
        }
    }
}
