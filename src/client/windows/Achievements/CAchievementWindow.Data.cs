namespace yxMobile;

public sealed partial class CAchievementWindow
{
    public enum AchievementStatus
    {
        NONE,

        /// <summary>Under way.</summary>
        ACTIVE,

        /// <summary>Reached; the reward waits.</summary>
        ACHIEVE,

        /// <summary>The reward was taken.</summary>
        FINISH
    }

    public readonly record struct RewardItemData(string m_itemName, int m_num);

    public sealed record AchievementData
    {
        public int m_achievementId { get; init; } = -1;

        public string m_title { get; init; } = "";

        /// <summary>One of <see cref="AchievementHeader.Category"/>.</summary>
        public int m_category { get; init; }

        public string m_description { get; init; } = "";

        public string m_hint { get; init; } = "";

        public IReadOnlyList<RewardItemData> m_rewardItemList { get; init; } = [];

        public int m_rewardPoint { get; init; }

        public AchievementStatus m_status { get; init; }

        /// <summary>The goal, and what is reached of it. Without a goal there is no progress to show.</summary>
        public int m_progressMax { get; init; }

        public int m_progressNum { get; init; }
    }
}
