namespace yxMobile;

/// <summary>One quest as the adventure note lists it. A detail page has no conditions.</summary>
public sealed record AdventureNoteQuest(
    int QuestId, string Title, int State, int RecommendFlags, int LevelMin, int LevelMax, string Details, int StateFlags, int QuestFlags,
    int ConditionLevel = 0, string ConditionQuestTitle = "", bool StartCondition = false);
