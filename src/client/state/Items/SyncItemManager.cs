namespace yxMobile;

/// <summary>Keeps the items as the server has them.</summary>
public sealed partial class SyncItemManager
{
    public void cleanup() => NotBuilt.Yet();

    public void cleanupGameMain() => NotBuilt.Yet();

    /// <summary>Another character plays.</summary>
    public void characterCleanup() => NotBuilt.Yet();

    public void registerRecvMessage(RecvMessage rm) => NotBuilt.Yet();

    public void addObserver(ISyncItemManagerObserver observer) => NotBuilt.Yet();
}
