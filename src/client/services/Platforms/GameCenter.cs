namespace yxMobile;

/// <summary>
/// Scores and achievements for a service that only one kind of phone has. Elsewhere they are kept, and nothing is reported. Main thread.
/// </summary>
public static class GameCenter
{
    private const int MostAchievements = 10;

    // Scores that wait, and their places in leaderboardID.
    public static int leaderboardStackNum;

    // Achievements that wait, their places in achievementID, and how far each is in percent.
    public static int achievementStackNum;
    public static readonly int[] achievementStackID = new int[MostAchievements];
    public static readonly float[] achievementStackScore = new float[MostAchievements];

    public static void reportScore()
    {
    }

    public static void reportAchievement()
    {
    }

    public static int reportLeaderboardResult() => 0;

    public static int reportAchievementResult() => 0;

    /// <returns>1 and 2 while the service shows its scores.</returns>
    public static int LeaderBoardStatus() => 0;

    /// <summary>Each waits once. There is room for all that the service has; one more is left out.</summary>
    [Spare]
    public static void setAchievement(int id, float percent)
    {
        if (achievementStackNum < MostAchievements && !achievementStackID.AsSpan(0, achievementStackNum).Contains(id))
        {
            (achievementStackID[achievementStackNum], achievementStackScore[achievementStackNum]) = (id, percent);
            achievementStackNum++;
        }
    }

    [Spare]
    public static bool isGameCenterPost() => leaderboardStackNum > 0 || achievementStackNum > 0;

    /// <param name="num">0 sends all, 1 asks for the answer about the scores, 2 for that about the achievements.</param>
    /// <returns>What comes next.</returns>
    [Spare]
    public static int GameCenterPostProcess(int num)
    {
        switch (num)
        {
            case 0:
                reportScore();
                reportAchievement();
                return 1;
            case 1:
                reportLeaderboardResult();
                return 1;
            case 2:
                reportAchievementResult();
                return 2;
            default:
                return num;
        }
    }
}
