/*
 * Downloads packages from a running local world through the client's real chain: connection,
 * RecvMessage, ResourceManager, and the cache on the device. Get sends one request for each id and
 * then drives all parts by hand until resourcesReady, which is called back on this class, has
 * counted them off in _left. The test does this twice with the same ids and compares the number of
 * requests to the server. The connection must be up and the shared instances set before the first
 * request.
 */
using Engine;
using RMQ;
using Server;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>The client fetches everything that the local world has, over a real connection.</summary>
public sealed class WorldFilesTests : ConnectionBench, IResourceManagerObserver
{
    /// <summary>
    /// Field initialisers run in this order and before the constructor of the base class, so the
    /// folder is in place when the world starts, and the world runs before any connection is made.
    /// </summary>
    private readonly OwnDataFolder _folder = new();
    private readonly LocalWorld _world = LocalWorld.Start(standsStill: true).GetAwaiter().GetResult();
    private readonly RecvMessage _receiver = new();
    private readonly ResourceManager _manager = new();
    private readonly List<string> _failed = [];
    /// <summary>
    /// Ids that Get still waits for; set there and lowered by resourcesReady.
    /// </summary>
    private int _left;

    public override void Dispose()
    {
        // The connection is closed down first and the world only after it, with the folder last,
        // when nobody uses it any more.
        base.Dispose();
        DownloadResourceInfoManager.getInstance().cleanup();
        InstanceManager im = InstanceManager.getInstance();
        im.setInstance(null, INSTANCEID.RMQ);
        im.setInstance(null, INSTANCEID.SENDMESSAGE);
        _world.DisposeAsync().AsTask().Wait();
        _folder.Dispose();
    }

    [Fact]
    public void All_packages_arrive_whole_and_the_second_time_nothing_is_sent()
    {
        // The packages are built separately; without them the test is skipped and does not fail.
        Assert.SkipUnless(Directory.Exists(Path.Combine(App.ContentFolder, "packages")), "The content was not built.");
        ResourceBench.Finish(CacheLib.initialize());
        Assert.True(Connect($"ws://{_world.Address}/game/gs1/a", _world.Accounts.SignIn(_world.Accounts.MakeToken("tobin"))!.Value.Session, "tobin"));
        Until(IRMQState.IRMQ_STATE_UP);
        Scenes.SharedState.MakeObjects();
        InstanceManager im = InstanceManager.getInstance();
        im.setInstance(Client, INSTANCEID.RMQ);
        var sender = new SendMessage();
        im.setInstance(sender, INSTANCEID.SENDMESSAGE);
        _receiver.initialize();
        _manager.initialize(1000, 0);
        _manager.registerRecvMessage(_receiver);
        _manager.setRequestBlockSize(ResourceManager.REQUEST_BLOCK_SIZE_MAX_TCP);
        _manager.setRequestSomeFileMode(true);

        // At most 40 packages, none beginning with MP. The array is made once, so both rounds ask
        // for the same ones.
        string[] ids = [.. Directory.GetFiles(Path.Combine(App.ContentFolder, "packages")).Select(Path.GetFileName).OfType<string>()
            .Where(static id => !id.StartsWith("MP", StringComparison.Ordinal)).Take(40)];
        Get(ids);
        // A cached file bears the id as its name, so each id must be found in the folder.
        Assert.Equal(ids.Length, Directory.GetFiles(Path.Combine(App.DataFolder, "OrvDlCache")).Count(f => ids.Contains(Path.GetFileName(f))));
        Assert.True(_manager.m_downloadInfo.m_serverReqNum >= ids.Length);
        // Sets the counter back and forgets the loaded packages, while the files stay. What the
        // second round delivers without a request can only come from them.
        _manager.clearDownloadInfo();
        DownloadResourceInfoManager.getInstance().cleanup();
        Get(ids);
        Assert.Equal(0, _manager.m_downloadInfo.m_serverReqNum);
    }

    void IResourceManagerObserver.resourcesReady(long id, ResourceIdDataSet[] idList, IDownloadResource?[] datas)
    {
        for (int i = 0; i < idList.Length; i++)
        {
            // An asset bundle counts as arrived only if it could be opened; other files just have
            // to be there.
            if (datas[i] is not { } file || file.isAssetBundle && file.assetBundle is null)
            {
                _failed.Add(idList[i].m_id);
            }
        }
        // Failed ids are counted off too, so Get comes to its end and reports them by name.
        _left -= idList.Length;
    }

    /// <summary>
    /// Nothing is counted here, as the test deletes no request.
    /// </summary>
    void IResourceManagerObserver.requestDeleted(long id, ResourceIdDataSet[] idList)
    {
    }

    private void Get(string[] ids)
    {
        _left = ids.Length;
        foreach (string id in ids)
        {
            (byte[] hash, int size) = Packages.Look(id)!.Value;
            Assert.True(_manager.autoDLGetBytesFromResourceIds([new(id, hash, size)], 1, "", ResourceManager.ADL_FLAG_DL_SAVE, false, this));
        }
        // Takes in messages first, then lets the manager and the downloads work on them. The clock
        // is moved by hand, 0.02 seconds a round.
        Until(() =>
        {
            Clock.Pass(0.02);
            _receiver.proceed();
            _manager.proceed(0);
            DownloadResourceInfoManager.getInstance().proceed(0);
            return _left <= 0;
        });
        Assert.Empty(_failed);
        // Files are written to the device later than they are handed out. The queue has to be
        // empty before the test counts them or loads them again.
        while (CacheLib.hasCachingQueue())
        {
            Clock.Pass(1);
            CacheLib.cachingProceed(0);
        }
    }
}
