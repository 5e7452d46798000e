namespace yxMobile;

/// <summary>Skills that work by themselves.</summary>
public sealed partial class CPassiveSkillWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_PASSIVE_SKILL_WINDOW, "PassiveSkillWindow")
{
    public void initialize() => NotBuilt.Yet();
}
