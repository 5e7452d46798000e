namespace yxMobile;

/// <summary>An item that can be used at once with others, and what it does.</summary>
/// <param name="coverCount">So many of its group work at a time; those of the highest priority win.</param>
public sealed record BoostItemDataSet(
    int itemId,
    int skillId,
    int buffLine,
    int coverSkillGroupId,
    int priority,
    int coverCount,
    int[] effectType,
    int[] effectParams,
    int[] effectParams2);
