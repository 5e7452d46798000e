namespace yxMobile;

/// <summary>Skills that work by themselves.</summary>
public sealed partial class CPassiveSkillWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_PASSIVE_SKILL_WINDOW, "PassiveSkillWindow")
{
    public static bool isEnablePassiveWindow() => true;

    public void initialize() => NotBuilt.Yet();

    /// <param name="result">1 when the list has come, -1 when not.</param>
    public void SetCommunicateResult(int result) => NotBuilt.Yet();
}
