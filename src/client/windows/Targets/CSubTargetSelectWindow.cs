namespace yxMobile;

/// <summary>The player picks on whom something works.</summary>
public sealed partial class CSubTargetSelectWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_SUBTARGET_WINDOW, "SubTargetSelectWindow")
{
    /// <summary>One of the object groups.</summary>
    public int m_groupViewId;

    public void cleanup() => NotBuilt.Yet();
}
