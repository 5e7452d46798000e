namespace yxMobile;

/// <summary>The skills of the character.</summary>
public sealed partial class CSkillWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_SKILL_WINDOW, "SkillWindow")
{
    /// <returns>0xRRGGBB.</returns>
    public static int getSkillRecastBarColor(SkillDataSet skill) => skill.m_skillEffectType switch
    {
        SkillDataSet.SKILL_EFFECT_TYPE_NONE => 0xE0FFF9,
        SkillDataSet.SKILL_EFFECT_TYPE_HEAL => 0x65FF35,
        SkillDataSet.SKILL_EFFECT_TYPE_DAMAGE => 0xFF9600,
        SkillDataSet.SKILL_EFFECT_TYPE_STATUS => 0xFF8DDD,
        SkillDataSet.SKILL_EFFECT_TYPE_ETC => 0x3FBDFF,
        _ => 0xFFFFFF,
    };
}
