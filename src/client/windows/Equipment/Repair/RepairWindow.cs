namespace yxMobile;

/// <summary>The view of the repair window.</summary>
public sealed partial class RepairWindow
{
    public void RecvRepairItemCommandResult(byte[] bytes, int length) => NotBuilt.Yet();
}
