namespace yxMobile;

/// <summary>What works on the character, in detail.</summary>
public sealed partial class CBuffDetailsWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_BUFF_DETAILS_WINDOW, "BuffDetailsWindow")
{
    public void cleanup() => NotBuilt.Yet();
}
