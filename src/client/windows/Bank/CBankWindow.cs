namespace yxMobile;

/// <summary>The bank.</summary>
public sealed partial class CBankWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_BANK_WINDOW, "CBankWindow")
{
    public int m_npcId;

    public void cleanup() => NotBuilt.Yet();

    public void recvBankInfoRequestResult(BinaryAdapter body) => NotBuilt.Yet();

    public void recvBankInfoNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void recvBankCommandResult(BinaryAdapter body) => NotBuilt.Yet();
}
