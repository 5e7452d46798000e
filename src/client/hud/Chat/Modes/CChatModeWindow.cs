namespace yxMobile;

/// <summary>For the easy operation type: the player picks who listens, and typing begins. A click is acted on in the next frame.</summary>
public sealed class CChatModeWindow() : WindowLayer<ChatModeController>(GameDataSet.CTRLMODE_CHAT_MODE_WINDOW, "ChatModeWindow")
{
    private const int NoMode = -1;

    private int m_startChatMode = NoMode;
    private bool m_startFixedChat, m_cancel;

    protected override bool ToleratesSecondOpen => true;

    public void cleanup() => closeLayer();

    public void ChatInput(int chatMode) => m_startChatMode = chatMode;

    public void ChatFixed() => m_startFixedChat |= m_startChatMode == NoMode;

    public void ClickBG() => m_cancel = true;

    public override bool proceed(float oneFrameSpeed) =>
        isOpenLayer() && Options.isOperationTypeEasy() && !ActOnRequest();

    /// <returns>True when the window has done its work.</returns>
    public bool ActOnRequest()
    {
        if (m_startChatMode >= 0)
        {
            Game.m_MainUI.setChatMode(m_startChatMode);
            Game.m_MainUI.startFreeChatInput();
            m_startChatMode = NoMode;
            return true;
        }
        if (m_startFixedChat)
        {
            Game.openFixedChatListWindow(dispBackBtn: false);
        }
        return m_startFixedChat || m_cancel;
    }

    protected override ChatModeController Open(int param)
    {
        (m_startChatMode, m_startFixedChat, m_cancel) = (NoMode, false, false);
        return OpenTemplate(ChatModeController.Path);
    }
}
