using RepairData = yxMobile.ReinforceWindowControl.RepairData;

namespace yxMobile;

/// <summary>What the player has hidden.</summary>
public abstract partial class ForgeWindowControl
{
    private static bool IsFiltering => false;

    private static void InitFilter()
    {
    }

    private static List<RepairData> ExecuteFilter(List<RepairData> list) => list;
}
