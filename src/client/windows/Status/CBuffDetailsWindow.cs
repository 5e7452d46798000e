namespace yxMobile;

/// <summary>What works on the character, in detail.</summary>
public sealed partial class CBuffDetailsWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_BUFF_DETAILS_WINDOW, "BuffDetailsWindow")
{
    public void cleanup() => NotBuilt.Yet();

    public void recvCommandResult(int result) => NotBuilt.Yet();

    public void clearBuffList(int normalListSize) => NotBuilt.Yet();

    public void setBuffDetail_Account(int index, Entry buff) => NotBuilt.Yet();

    public void setBuffDetail_Normal(int index, Entry buff) => NotBuilt.Yet();

    public void updateBuffList() => NotBuilt.Yet();

    /// <summary>When a buff ends, as the server writes it: it need not be a valid date.</summary>
    public sealed record TimeLimit(int year, int month, int day, int hour, int minute, int second);

    /// <summary>One buff as the server describes it.</summary>
    public sealed record Entry(int buffId, int skillId, int flags, string name, int iconIndex, int coverSkillGroupId, string effectInfo,
        int leftMinute, int leftSecond, TimeLimit? timeLimit, int leftDistance);
}
