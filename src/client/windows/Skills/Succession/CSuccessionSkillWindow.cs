namespace yxMobile;

/// <summary>Takes skills over from another class.</summary>
public sealed partial class CSuccessionSkillWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_SUCCESSION_SKILL_WINDOW, "SuccessionSkillWindow")
{
    public int m_npcId;

    public void cleanup() => NotBuilt.Yet();

    /// <summary>A slot for each skill that may be inherited.</summary>
    public SkillDataSet[] m_equipSkill = [];

    /// <param name="successionSkillMaxNum">As the server tells it, not checked.</param>
    public void init(int successionSkillMaxNum) => NotBuilt.Yet();

    public void openErrDialog(string msg) => NotBuilt.Yet();

    public void changeDispMode(int mode) => NotBuilt.Yet();
}
