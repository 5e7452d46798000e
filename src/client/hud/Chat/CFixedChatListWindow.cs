namespace yxMobile;

/// <summary>Ready-made lines.</summary>
public sealed partial class CFixedChatListWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_FIXEDCHAT_WINDOW2, "FixedChatWindow")
{
    public void initialize() => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void resetList() => NotBuilt.Yet();
}
