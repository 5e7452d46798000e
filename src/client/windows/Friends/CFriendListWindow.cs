namespace yxMobile;

/// <summary>The friends of the player.</summary>
public sealed partial class CFriendListWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_FRIEND_LIST_WINDOW, "FriendListWindow")
{
    public void initialize() => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();
}
