namespace yxMobile;

/// <summary>A night at the inn.</summary>
public sealed partial class CInnWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_INN_WINDOW, "InnWindow")
{
    public void SetInnParameter(int npcId, int innType) => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void recvInnReserveResult(BinaryAdapter body) => NotBuilt.Yet();

    public void recvInnStayRequestResult(BinaryAdapter body) => NotBuilt.Yet();

    public void recvInnStayResult(BinaryAdapter body) => NotBuilt.Yet();
}
