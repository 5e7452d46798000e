namespace yxMobile;

/// <summary>Changes the class.</summary>
public sealed partial class CJobChangeWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_JOB_CHANGE_WINDOW, "JobChangeWindow")
{
    public int m_npcId;

    /// <summary>The list must be asked for again.</summary>
    public bool m_reload;

    public void cleanup() => NotBuilt.Yet();

    /// <summary>The character was hit while it changed.</summary>
    public void failJobChange() => NotBuilt.Yet();

    public void recvJobChangeCommandResult(byte[] bytes, int length) => NotBuilt.Yet();

    public void recvJobList3(byte[] bytes, int length) => NotBuilt.Yet();

    public void recvJobList4(byte[] bytes, int length) => NotBuilt.Yet();

    public void recvSkillList(byte[] bytes, int length) => NotBuilt.Yet();
}
