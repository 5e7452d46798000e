namespace yxMobile;

/// <summary>The player's options.</summary>
public sealed partial class GameOptionDataSet
{
    /// <returns>0 portrait, 1 landscape, 2 as the device is held.</returns>
    public int getScreenSetting() => NotBuilt.Yet<int>();
}
