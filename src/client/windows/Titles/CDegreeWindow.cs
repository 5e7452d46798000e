namespace yxMobile;

/// <summary>The titles of the character.</summary>
public sealed partial class CDegreeWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_DEGREE_WINDOW, "DegreeWindow")
{
    public void cleanup() => NotBuilt.Yet();
}
