namespace yxMobile;

/// <summary>Whether a skill can be used now.</summary>
public sealed partial class GameDataSet
{
    public enum SkillEnableResult
    {
        OK, NULL, MP, HP, CHARGE, DOWNTIME, CASTING, NOTARGET, RANGE, MONSLOCKED, ITEM_BROKEN
    }

    public bool checkSkillDowntime(int skillId) => NotBuilt.Yet<bool>();

    public bool checkElementalCharge(int skillId) => NotBuilt.Yet<bool>();

    public bool checkSkillNeedMana(int skillId) => NotBuilt.Yet<bool>();

    public bool checkSkillNeedHp(int skillId) => NotBuilt.Yet<bool>();

    public SkillEnableResult checkSkillTargetRange(int skillId) => NotBuilt.Yet<SkillEnableResult>();

    /// <returns>Null when nobody has told of it.</returns>
    public SkillDataSet? getSkillDataSetFromAll(int skillId) => NotBuilt.Yet<SkillDataSet?>();

    /// <summary>Skills that come with items.</summary>
    public void recvItemSkillInfoNotify(BinaryAdapter body) => NotBuilt.Yet();

    /// <summary>Of the circle on the ground that a skill reaches.</summary>
    public static Colour getSkillRangeCircleColor(int skillType, int buffType) => skillType switch
    {
        1 => new(0, 1, 0),
        3 => buffType == 2 ? new(1, 0, 0) : new(0, 0, 1),
        0 or 2 or 4 => new(1, 0, 0),
        _ => Colour.White,
    };
}
