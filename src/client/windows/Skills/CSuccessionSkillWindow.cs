namespace yxMobile;

/// <summary>Takes skills over from another class.</summary>
public sealed partial class CSuccessionSkillWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_SUCCESSION_SKILL_WINDOW, "SuccessionSkillWindow")
{
    public int m_npcId;

    public void cleanup() => NotBuilt.Yet();
}
