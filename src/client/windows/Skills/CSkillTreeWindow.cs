namespace yxMobile;

/// <summary>The tree on which skills grow.</summary>
public sealed partial class CSkillTreeWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_SKILL_TREE_WINDOW, "SkillTreeWindow");
