/*
 * Carries out two commands on the friend selected in the list. Chat turns the message window to a
 * private talk with the friend's character and removes the list. Deletion remembers the friend,
 * asks the player, and sends the request on a yes; TellRemoval then reports it, and BackToList
 * restores the list mode and forgets the friend.
 */
namespace yxMobile;

/// <summary>What the menu of a friend does: a private chat, and the end of a friendship.</summary>
public sealed partial class CFriendListWindow
{
    private const int ChatWindow = 4, PhraseList = 17;

    /// <summary>Gets the focus back when the player keeps the friend.</summary>
    private Node? m_selectedMenuObj;

    /// <summary>
    /// Null when there is no list window or no such friend, so both commands test it before acting.
    /// </summary>
    private CFriendList.CFriendData? Selected => Game.m_mergeFriendList.findDataFromPlatformAccountId(m_listWindow?.selectedFriendPlatformId ?? "");

    public void OnClickedMenuChat()
    {
        if (Selected is not { } friend)
        {
            return;
        }
        (int id, string name, string nameId) = (friend.m_friendCharacterId, friend.m_friendCharacterName, friend.m_friendCharacterNameId);
        Game.setTellChatParam(id, name, nameId);
        Game.m_MessageWindow.useTellTab(id, name, nameId, friend.m_friendPlatformViewId);
        Game.m_MessageWindow.setCurrentTabFromChannel(CMessageWindow.MESSAGETYPE_TELL);
        Game.m_MessageWindow.changeTellCharacterCurrentId(id);
        Game.m_MessageUI.updateList();
        m_returnMenu = false;
        ZQUITools.DestroyGameObject(m_listWindow);
        m_listWindow = null;
        bool isFree = Game.isEnableFreeChat();
        // Free chat sends the pair 4 and 0, otherwise 17 and 1 go out.
        Attacks.clientActionCommandNotify(gameMainParts.ActionGroup.Chat, isFree ? ChatWindow : PhraseList, isFree ? 0 : 1, "chat");
    }

    public void OnClickedMenuDelete()
    {
        m_selectedMenuObj = EventCamera.NavTarget;
        // Friends of another type are left alone: no question, no request.
        if (Selected is not { m_friendType: CFriendList.FRIEND_TYPE_SNS } friend)
        {
            return;
        }
        string name = $"{friend.m_friendCharacterName}[{friend.m_friendPlatformViewId}]";
        // Remove sends these remembered values, so a selection that changes during the question
        // does not change who is removed.
        Remember(friend.m_friendCharacterId, name, friend.m_friendPlatformAccountId, "");
        m_mode = Mode.MODE_SNS_DELETE;
        Ask(Message(Texts.FRIENDS_REMOVE_QUESTION, name), 883, Remove, Keep);
        m_resizableYesOrNoDialog!.Window!.Warn("glyph_account-remove");
    }

    private void Remove()
    {
        Requests.clientFriendCommandRequest((int)FriendCommand.SnsDelete, m_commandCharacterId, 0, m_commandPlatformAccountId);
        AskForPatience(Texts.FRIENDS_REMOVING);
    }

    private void Keep()
    {
        EventCamera.NavTarget = m_selectedMenuObj;
        BackToList();
    }

    /// <summary>The list itself follows with the next message.</summary>
    private void TellRemoval()
    {
        // Without a remembered name there is no removal to report, so the layer just closes.
        if (m_commandCharacterName.Length == 0)
        {
            closeLayer();
            return;
        }
        CloseWait();
        // The text is made while the name is still remembered; Forget comes last for that reason.
        Tell(Message(Texts.FRIENDS_REMOVED, m_commandCharacterName), () =>
        {
            BackToList();
            m_listWindow?.EnableFriendItemButton(true);
        });
        m_mode = Mode.MODE_CONFIRM_NO_CLOSE;
        Forget();
    }

    private void BackToList()
    {
        m_mode = Mode.MODE_LIST;
        Forget();
    }
}
