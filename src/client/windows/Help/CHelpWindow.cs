namespace yxMobile;

/// <summary>The help book.</summary>
public sealed partial class CHelpWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_HELP_WINDOW, "HelpWindow")
{
    public void cleanup() => NotBuilt.Yet();
}
