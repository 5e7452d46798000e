namespace yxMobile;

/// <summary>Opens windows about other players.</summary>
public sealed partial class GameDataSet
{
    public void openFriendListWindow(bool backBtn = true) => Open(m_friendListWindow, backBtn ? CFriendListWindow.WithList : CFriendListWindow.PickWhomToWhisper);

    public bool openApplyFriendWindow() => Open(m_friendListWindow, (int)CFriendListWindow.Mode.MODE_APPLY);

    public bool openGuildApplyWindow() => Open(m_guildApplyWindow, CGuildApplyWindow.OPEN_PARAM_APPLY);

    public void openGuildListWindow() => Open(m_guildWindow);

    public void openBlockListWindow(int param) => Open(m_blockListWindow, param);

    [Spare]
    public void openChatUserListWindow() => Open(m_chatUserListWindow);

    public void openChatSpeakerListWindow(int param) => Open(m_chatSpeakerListWindow, param);

    public bool openChatModeWindow() => Reopen(m_chatModeWindow);

    /// <summary>Not for players who may not chat, unless they are privileged.</summary>
    public void openFixedChatListWindow(bool dispBackBtn = true)
    {
        if (m_chatMode is not (CHAT_MODE_NONE or CHAT_MODE_SIMPLE_APP) || isTokken())
        {
            Open(m_FixedChatListWindow, dispBackBtn ? 0 : 1);
        }
    }

    /// <summary>Opens when the server has answered.</summary>
    /// <param name="isMBox">Only for the notice.</param>
    public void openFinderWindow(bool isMBox) => m_finderWindow.requestFinder(isMBox ? -2 : m_finderInfo.id >= 0 ? 1 : 0);
}
