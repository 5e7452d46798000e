/*
 * Runs both sides of a request as a state machine in m_mode. To apply, AskWhetherToApply leads to
 * Apply, which sends the request and waits. To be asked, TakeApplication remembers the applicant
 * and changes the layer, AskWhetherToAccept puts the question, and Accept or Refuse sends the
 * answer. The server's replies arrive in recvFriendCommand, which ends a request through
 * TellFriendship or EndRequest. The m_command fields hold the other player until Forget clears
 * them.
 */
namespace yxMobile;

/// <summary>Asking another player to be a friend, and being asked.</summary>
public sealed partial class CFriendListWindow
{
    private enum FriendCommand
    {
        /// <summary>
        /// These numbers go to the server as they are, as do those of ApplyParam and AnswerParam,
        /// so reordering members would change the protocol.
        /// </summary>
        Apply = 0, ApplyRecv = 1, SnsDelete = 4
    }

    /// <summary>With <see cref="FriendCommand.Apply"/>.</summary>
    private enum ApplyParam
    {
        Request, Cancel
    }

    /// <summary>With <see cref="FriendCommand.ApplyRecv"/>: the answer to an application.</summary>
    private enum AnswerParam
    {
        Ok, Ng, NgBusy, RecvOk
    }

    private enum ServerCommand
    {
        Request = 0, ApplyOk = 1, ApplyNg = 2, ApplyNgBusy = 3, ApplyError = 4, ApplyCancelOk = 5, RequestCancel = 6, ListFull = 8, ApplyRecvOk = 9,
        SnsDeleteOk = 10, SnsDeleteNg = 11
    }

    /// <summary>The texts with which a request ends.</summary>
    private enum Ending
    {
        /// <summary>
        /// The values are message numbers, which TellEnd hands to getGameMessage.
        /// </summary>
        Normal = 886, Busy = 887, ListFullApply = 888, ListFullRecv = 889, Error = 890
    }

    /// <param name="param">The applicant's character id, or which of two lists is full.</param>
    public void recvFriendCommand(int command, int param)
    {
        // Replies that do not fit the present mode are dropped: ApplyOk during MODE_LIST, for
        // instance, does nothing. The cases without a condition rely on EndRequest or
        // TakeApplication to check.
        switch ((ServerCommand)command)
        {
            case ServerCommand.Request:
                TakeApplication(param);
                break;
            case ServerCommand.ApplyOk when m_mode is Mode.MODE_APPLY_WAIT or Mode.MODE_APPLY_CANCEL_WAIT or Mode.MODE_APPLY_RECV_WAIT:
                TellFriendship();
                break;
            case ServerCommand.ApplyNg or ServerCommand.ApplyCancelOk or ServerCommand.RequestCancel:
                EndRequest(Ending.Normal);
                break;
            case ServerCommand.ApplyNgBusy:
                EndRequest(Ending.Busy);
                break;
            case ServerCommand.ApplyError:
                EndRequest(Ending.Error);
                break;
            case ServerCommand.ListFull:
                // 0 means the first of the two full-list texts, any other value the second.
                EndRequest(param == 0 ? Ending.ListFullApply : Ending.ListFullRecv);
                break;
            case ServerCommand.ApplyRecvOk when m_mode == Mode.MODE_APPLY_WAIT:
                _answer.End(); // the other player has got it, and may take as long as it takes
                break;
            case ServerCommand.SnsDeleteOk when m_mode == Mode.MODE_SNS_DELETE:
                TellRemoval();
                break;
            case ServerCommand.SnsDeleteNg when m_mode == Mode.MODE_SNS_DELETE:
                // Calls TellEnd directly, since EndRequest does not accept MODE_SNS_DELETE.
                TellEnd(Ending.Error);
                break;
        }
    }

    /// <summary>The result of a new memo. Nothing shows memos.</summary>
    public void recvFriendMemoResult(int result)
    {
    }

    private static string NameOf(string name, string platformViewId) => Attacks.m_bPlayerViewIdShow && platformViewId.Length > 0 ? platformViewId : name;

    /// <summary>
    /// The type of the parameter picks the command: Cancel and Ng are both 1, but one goes out with
    /// Apply and the other with ApplyRecv.
    /// </summary>
    private static void Send(ApplyParam param, int characterId) =>
        Requests.clientFriendCommandRequest((int)FriendCommand.Apply, characterId, (int)param, null);

    private static void Send(AnswerParam param, int characterId) =>
        Requests.clientFriendCommandRequest((int)FriendCommand.ApplyRecv, characterId, (int)param, null);

    private static void AnswerBusy(DrawObjectManagerObject applicant)
    {
        Send(AnswerParam.NgBusy, applicant.m_characterId);
        Game.addSystemMessage(Message(Texts.FRIENDS_BUSY, NameOf(applicant.m_name, applicant.m_platformViewId)));
    }

    private bool AskWhetherToApply()
    {
        DrawObjectManagerObject? target = Objects.getSelect();
        CFriendList friends = Game.m_mergeFriendList;
        // The order matters: null is ruled out first because the later cases read the target. With
        // 50 friends and a limit of 50 the result is 900; 0 means that nothing stands in the way.
        int refusal = target switch
        {
            null => 897,
            { m_characterGroupId: not GameDataSet.OBJECT_GROUP_PC } => 898,
            _ when checkRegistFriendList(target.m_characterId) => 899,
            _ when friends.getListSize() >= friends.getLimitSize() => 900,
            _ => 0,
        };
        if (refusal != 0)
        {
            Game.addSystemMessage(Util.getGameMessage(refusal));
            m_returnMenu = false; // the menu would hide the message
            return false;
        }
        Remember(target!.m_characterId, target.m_name, "", target.m_platformViewId);
        (m_returnMenu, m_mode) = (true, Mode.MODE_APPLY);
        // Nothing has been sent yet, so a no simply leaves; cancelRequest has nothing to do in
        // MODE_APPLY.
        Ask(Message(Texts.FRIENDS_REQUEST_QUESTION, NameOf(target.m_name, target.m_platformViewId)), 901, Apply, Leave);
        return true;
    }

    private void Apply()
    {
        m_mode = Mode.MODE_APPLY_WAIT;
        // This notice stands in for a wait dialog, and its button withdraws the request. Hence
        // BeginWait is called on its own below.
        Tell(Texts.FRIENDS_REQUEST_SENT, Withdraw, buttonMessageId: 881);
        Send(ApplyParam.Request, m_commandCharacterId);
        BeginWait();
    }

    private void Withdraw()
    {
        // The new mode keeps cancelRequest from sending a second Cancel when the layer closes.
        // ApplyOk still counts in it, as the other player's yes may cross the withdrawal.
        m_mode = Mode.MODE_APPLY_CANCEL_WAIT;
        AskForPatience(Texts.FRIENDS_WITHDRAWING);
        Send(ApplyParam.Cancel, m_commandCharacterId);
    }

    /// <summary>Asks the player, unless they are busy: then the applicant hears that at once.</summary>
    private void TakeApplication(int applicantId)
    {
        const int players = GameDataSet.OBJECT_GROUP_PC;
        DrawObjectManagerObject? applicant = Objects.getObject(players, applicantId) ?? Objects.forceCreateStageObject(players, applicantId);
        if (applicant is null)
        {
            // Without an object there is no name to show, so the player gets no message.
            Send(AnswerParam.NgBusy, applicantId);
            return;
        }
        if (Game.isBattleMode() || Game.isMyDead())
        {
            AnswerBusy(applicant);
            return;
        }
        if (!Game.m_svoptFriendInvitePermission)
        {
            // Who does not permit invitations is reported as busy, and the player is not told of
            // the application.
            Send(AnswerParam.NgBusy, applicantId);
            return;
        }
        if (Game.m_exclusiveLayer is not null || Game.isOpen_ExclusiveWindow() || Game.m_controlMode != GameDataSet.CTRLMODE_NORMAL)
        {
            AnswerBusy(applicant);
            return;
        }
        // Must precede the change of layer: AskWhetherToAccept reads these fields and refuses to
        // open when the name is empty.
        Remember(applicantId, applicant.m_name, "", applicant.m_platformViewId);
        if (Game.changeExclusiveLayer(this, getType(), modeChange: true, AskAboutApplicant))
        {
            Send(AnswerParam.RecvOk, applicantId);
        }
        else
        {
            AnswerBusy(applicant);
        }
    }

    private bool AskWhetherToAccept()
    {
        if (m_commandCharacterName.Length == 0)
        {
            return false;
        }
        (m_returnMenu, m_mode) = (true, Mode.MODE_APPLY_RECV);
        Ask(Message(Texts.FRIENDS_ACCEPT_QUESTION, NameOf(m_commandCharacterName, m_commandPlatformViewId)), 904, Accept, Refuse);
        return true;
    }

    private void Accept()
    {
        // Once the mode is MODE_APPLY_RECV_WAIT, closing the layer no longer sends "busy" after
        // this yes.
        Send(AnswerParam.Ok, m_commandCharacterId);
        AskForPatience(Texts.FRIENDS_ADDING);
        m_mode = Mode.MODE_APPLY_RECV_WAIT;
    }

    /// <summary>The layer closes with the next frame. That sends "busy" too, as with every question that was left open.</summary>
    private void Refuse()
    {
        Send(AnswerParam.Ng, m_commandCharacterId);
        m_returnMenu = false;
    }

    private void TellFriendship()
    {
        if (m_commandCharacterName.Length == 0)
        {
            closeLayer();
            return;
        }
        // Stops the timer as well, so that it cannot close the notice that follows. Forget comes
        // last because the message needs the name.
        CloseWait();
        Tell(Message(Texts.FRIENDS_ADDED, NameOf(m_commandCharacterName, m_commandPlatformViewId)), Leave);
        m_mode = Mode.MODE_CONFIRM;
        Forget();
    }

    private void EndRequest(Ending ending)
    {
        // MODE_APPLY is left out, as no request has gone out by then. Once a notice has set a
        // confirm mode, further endings are ignored.
        if (m_mode is Mode.MODE_APPLY_WAIT or Mode.MODE_APPLY_CANCEL_WAIT or Mode.MODE_APPLY_RECV or Mode.MODE_APPLY_RECV_WAIT)
        {
            CloseQuestion(); // the applicant may withdraw while the player thinks
            TellEnd(ending);
        }
    }

    private void TellEnd(Ending ending)
    {
        CloseWait();
        Tell(Util.getGameMessage((int)ending), Leave);
        // From here on cancelRequest sends nothing, because the request is over.
        m_mode = Mode.MODE_CONFIRM_NO_CLOSE;
        Forget();
    }

    /// <summary>Back to the field.</summary>
    private void Leave()
    {
        m_returnMenu = false;
        closeLayer();
    }

    /// <summary>The other player must not wait for a dialog that has gone.</summary>
    private void cancelRequest()
    {
        // Has to run before release clears the character id and the mode, since it needs both.
        if (m_mode == Mode.MODE_APPLY_RECV)
        {
            Send(AnswerParam.NgBusy, m_commandCharacterId);
        }
        else if (m_mode == Mode.MODE_APPLY_WAIT)
        {
            Send(ApplyParam.Cancel, m_commandCharacterId);
        }
    }
}
