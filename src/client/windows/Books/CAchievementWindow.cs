namespace yxMobile;

/// <summary>What the player has achieved.</summary>
public sealed partial class CAchievementWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_ACHIEVEMENT_WINDOW, "AchievementWindow")
{
    public void initialize() => NotBuilt.Yet();
}
