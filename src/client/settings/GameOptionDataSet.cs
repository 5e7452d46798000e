namespace yxMobile;

/// <summary>The player's options.</summary>
public sealed partial class GameOptionDataSet
{
    /// <returns>False when the defaults stay.</returns>
    public bool load() => NotBuilt.Yet<bool>();

    /// <param name="force">Also when nothing changed.</param>
    public bool save(bool force) => NotBuilt.Yet<bool>();

    /// <returns>0 portrait, 1 landscape, 2 as the device is held.</returns>
    public int getScreenSetting() => NotBuilt.Yet<int>();

    /// <returns>1 when the game ended in the world.</returns>
    public int getLastGameState() => NotBuilt.Yet<int>();

    public void setLastGameState(int state) => NotBuilt.Yet();
}
