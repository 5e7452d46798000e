namespace yxMobile;

/// <summary>What the player did today.</summary>
public sealed partial class CPlayDiaryWindow
{
    public void initialize() => NotBuilt.Yet();
}
