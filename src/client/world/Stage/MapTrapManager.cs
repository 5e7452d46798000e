namespace gameMainParts;

/// <summary>Places that do something when the player steps on them.</summary>
public sealed partial class MapTrapManager
{
    public void registerRecvMessage(RecvMessage rm) => NotBuilt.Yet();

    public void addObserver(IMapTrapManagerObserver observer) => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();
}
