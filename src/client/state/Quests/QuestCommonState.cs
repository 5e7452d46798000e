namespace yxMobile;

/// <summary>What kind of quest it is, as bits that come with each quest.</summary>
public static class QuestCommonState
{
    public const int QCS_FLAG_NONE = 0;

    /// <summary>It can be done once; others can be done again.</summary>
    public const int QCS_FLAG_ONCE = 1;
    public const int QCS_FLAG_COMPLETED = 2;
    public const int QCS_FLAG_NO_TRACKING = 4;

    /// <summary>Part of the story.</summary>
    public const int QCS_FLAG_IMPORTANT = 8;
    public const int QCS_FLAG_NO_CONDITION = 16;
    public const int QCS_FLAG_DAILY = 32;

    /// <summary>The player can warp to where the quest is received, and with the next one to where it is reported.</summary>
    public const int QCS_FLAG_START_WARP = 64;
    public const int QCS_FLAG_SATISFY_WARP = 128;
    public const int QCS_FLAG_EVENT = 256;
    public const int QCS_FLAG_TIME_REQUIRED_SHORT = 512;
    public const int QCS_FLAG_TIME_REQUIRED_LONG = 1024;
    public const int QCS_FLAG_NO_CANCEL_QUEST = 2048;
    public const int QCS_FLAG_NO_CANCEL_TRACKING = 4096;

    public static bool isQCSFlagOnce(int flags) => (flags & QCS_FLAG_ONCE) != 0;

    public static bool isQCSFlagCompleted(int flags) => (flags & QCS_FLAG_COMPLETED) != 0;

    public static bool isQCSFlagImportant(int flags) => (flags & QCS_FLAG_IMPORTANT) != 0;

    public static bool isQCSFlagNoCondition(int flags) => (flags & QCS_FLAG_NO_CONDITION) != 0;

    public static bool isQCSFlagDailyQuest(int flags) => (flags & QCS_FLAG_DAILY) != 0;

    public static bool isQCSFlagStartWarp(int flags) => (flags & QCS_FLAG_START_WARP) != 0;

    public static bool isQCSFlagSatisfyWarp(int flags) => (flags & QCS_FLAG_SATISFY_WARP) != 0;

    public static bool isQCSFlagEventQuest(int flags) => (flags & QCS_FLAG_EVENT) != 0;

    public static bool isQCSFlagTimeRequiredShort(int flags) => (flags & QCS_FLAG_TIME_REQUIRED_SHORT) != 0;

    public static bool isQCSFlagTimeRequiredLong(int flags) => (flags & QCS_FLAG_TIME_REQUIRED_LONG) != 0;

    public static bool isQCSFlagNoCancelTracking(int flags) => (flags & QCS_FLAG_NO_CANCEL_TRACKING) != 0;
}
