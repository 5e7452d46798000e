namespace yxMobile;

/// <summary>Who is in the channel.</summary>
public sealed partial class CChatUserListWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_CHAT_USER_LIST_WINDOW, "ChatUserListWindow")
{
    public void cleanup() => NotBuilt.Yet();
}
