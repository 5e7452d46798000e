/*
 * Takes the set-up, merging, clean-up and server answers of the friend list as a window layer;
 * each method here only calls NotBuilt.Yet().
 */
namespace yxMobile;

/// <summary>The friends of the player.</summary>
public sealed partial class CFriendListWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_FRIEND_LIST_WINDOW, "FriendListWindow")
{
    public void initialize() => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public int maxFriendListNum;

    public void mergeFriendList() => NotBuilt.Yet();

    public void recvFriendCommand(int command, int param) => NotBuilt.Yet();

    public void recvFriendMemoResult(int result) => NotBuilt.Yet();
}
