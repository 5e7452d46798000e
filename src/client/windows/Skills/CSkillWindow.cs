namespace yxMobile;

/// <summary>The skills of the character.</summary>
public sealed partial class CSkillWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_SKILL_WINDOW, "SkillWindow");
