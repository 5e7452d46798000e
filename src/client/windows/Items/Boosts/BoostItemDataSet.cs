namespace yxMobile;

/// <summary>An item that works together with others, and what it does.</summary>
public sealed class BoostItemDataSet(int item_id, int skill_id, int buff_line, int cover_skill_group_id, int pri, int cover_count)
{
    /// <summary>What one item does at most.</summary>
    public const int EffectMax = 5;

    public readonly int itemId = item_id, skillId = skill_id, buffLine = buff_line;

    /// <summary>Of the same group, so many work at a time; those of the highest rank win.</summary>
    public readonly int coverSkillGroupId = cover_skill_group_id, pri = pri, coverCount = cover_count;
    public readonly int[] effect_type = new int[EffectMax], effect_params = new int[EffectMax], effect_params2 = new int[EffectMax];
}
