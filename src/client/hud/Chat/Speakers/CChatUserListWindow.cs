namespace yxMobile;

/// <summary>Lists who has spoken in the tab that the chat panel shows.</summary>
public sealed class CChatUserListWindow() : WindowLayer<ChatUserListController>(GameDataSet.CTRLMODE_CHAT_USER_LIST_WINDOW, "ChatUserListWindow")
{
    protected override bool ToleratesSecondOpen => true;

    protected override ChatUserListController Open(int param)
    {
        ChatUserListController view = OpenTemplate(ChatUserListController.Path);
        view.InitList(Game.m_MessageWindow.GetCurrentChatUserList(Game.m_MessageUI.m_currentMsgType));
        return view;
    }
}
