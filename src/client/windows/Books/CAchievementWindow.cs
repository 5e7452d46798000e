/*
 * Exclusive layer for the achievement control mode; the feature check answers true without
 * consulting any state, and the other members pass straight to NotBuilt.Yet.
 */
namespace yxMobile;

/// <summary>What the player has achieved.</summary>
public sealed partial class CAchievementWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_ACHIEVEMENT_WINDOW, "AchievementWindow")
{
    /// <summary>The game has achievements.</summary>
    public static bool isEnableAchievement() => true;

    public void initialize() => NotBuilt.Yet();

    public void recvAchievementList(BinaryAdapter body) => NotBuilt.Yet();

    public void recvAchievementRewardResult(BinaryAdapter body) => NotBuilt.Yet();
}
