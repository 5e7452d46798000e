namespace yxMobile;

/// <summary>Searches for players.</summary>
public sealed partial class CSearchCharacter() : ExclusiveLayer(GameDataSet.CTRLMODE_PLSEARCH, "PlayerSearchWindow")
{
    public void cleanup() => NotBuilt.Yet();

    public void registerRecvMessage(RecvMessage rm) => NotBuilt.Yet();
}
