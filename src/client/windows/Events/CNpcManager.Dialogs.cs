namespace yxMobile;

/// <summary>What an event shows: talks, choices, messages and balloons, and the wait for the server.</summary>
public sealed partial class CNpcManager
{
    public const int OMD_TYPE_LINE_ONE = 0, OMD_TYPE_NORMAL = 1, OMD_TYPE_WITH_N = 2, OMD_TYPE_HIDE = 3, OMD_TYPE_QUEST_DETAIL = 4;
    public const int MESSAGE_DIALOG_FLAG_NONE = 0, MESSAGE_DIALOG_FLAG_CENTERING = 1, MESSAGE_DIALOG_FLAG_KEY_SKIP = 2;
    public const int MESSAGE_DIALOG_FLAG_NO_WAIT_MARK = 4, MESSAGE_DIALOG_FLAG_ONE_TIME_KEY_STOP = 8;

    private const int NoChoice = -1, LoggedLetters = 64, BalloonSeconds = 30;

    /// <summary>Seconds.</summary>
    private const double LongestServerWait = 15;

    /// <summary>Milliseconds.</summary>
    private const int KeyStopTime = 1000;

    private readonly AnswerWait _server = new();

    private Exchange _exchange;
    private Dialog_Base? m_Dialog_NPC_Talk;
    private CommonMessageDialog? m_CommonMessageDialog;

    /// <summary>After this time a page turns by itself; 0 for never.</summary>
    private int m_messageDialogTimeMS;

    /// <summary>Times of the client's clock; 0 for not running.</summary>
    private long m_messageDialogTimer, m_oneTimeKeyStopTimer;

    /// <summary>Answers of the server that are still due for talks which the player has given up.</summary>
    private int _cancelTokens;

    /// <summary>
    /// Who has to answer whom. All but Answered end in None when the window closes.
    /// <list type="table">
    /// <item><term>Talk</term><description>the player has greeted somebody, and the server has to tell what they say; the player can give up</description></item>
    /// <item><term>Event</term><description>the server has to send an event</description></item>
    /// <item><term>Script</term><description>the server has to tell what came of a script</description></item>
    /// <item><term>Player</term><description>something stands there to be read or chosen; becomes Answered</description></item>
    /// <item><term>Time</term><description>the same, but keys do not turn the page: it becomes Player or Answered by itself</description></item>
    /// <item><term>Answered</term><description>the next frame closes the window and goes on with the script</description></item>
    /// </list>
    /// </summary>
    private enum Exchange
    {
        None, Talk, Event, Script, Player, Time, Answered
    }

    /// <summary>An answer is due.</summary>
    private bool IsExchanging => _exchange is not (Exchange.None or Exchange.Answered);

    /// <param name="cancel">The server's answer to a talk that is still due is thrown away.</param>
    public void closeWindow(bool cancel)
    {
        if (_exchange == Exchange.None)
        {
            return;
        }
        _cancelTokens += cancel && _server.IsOn && _exchange is Exchange.Talk or Exchange.Event ? 1 : 0;
        _exchange = Exchange.None;
        _server.End();
        CloseTalkDialogWindow();
        CloseMessageDialog();
        ClearDialogParams();
    }

    public void CloseTalkDialogWindow()
    {
        if (m_Dialog_NPC_Talk.Live())
        {
            m_Dialog_NPC_Talk.Close();
        }
        m_Dialog_NPC_Talk = null;
    }

    /// <summary>Keeps the event active, with nothing to see, until the server tells what came of a script.</summary>
    public void StartServerWait() => WaitForServer(Exchange.Script);

    public void OpenTalkOnly(Npc_EventCmd command)
    {
        string text = convertMotionMarker(convertSpeakMarker(ForGuide(command.Text(m_TextIndex))));
        ORVPlayerCharacter? model = Objects.getChara(Game.m_nowTargetGroup, Game.m_nowTargetId)?.m_sprite;
        Dialog_NPCTalk dialog = OpenTalk();
        int speaker = Game.getEventCameraId() == GameDataSet.EVENTCAMERA_ID_NPC_TALK ? nowTargetNpcId : m_NowEventNpcId; // not whoever stands near
        dialog.SetSpeaker(Objects.getChara(GameDataSet.OBJECT_GROUP_NPC, speaker)?.m_name ?? "");
        Balloons.deleteBalloon(GameDataSet.OBJECT_GROUP_NPC, speaker); // what they said before would hang over their head
        dialog.SetControlAction(page => RunTalkMarkers(page, model));
        dialog.SetControlText(text);
        dialog.SetMessageText(text, delay: true);
        LogAction(UserActionLog.ActionType.NPC_TALK_OPEN, command, "NcpTalkOpen: ", text);
        openWindow(Exchange.Player, playSE: true);
    }

    /// <summary>One message of a cut-scene.</summary>
    public void OpenTalkCutscene(string message)
    {
        Dialog_NPCTalk dialog = OpenTalk();
        dialog.SetMessageText(ForGuide(message), delay: true);
        dialog.SetCutscenePosition();
        openWindow(Exchange.Player, playSE: true);
    }

    public void OpenSelectMenu(Npc_EventCmd command, bool showTitle)
    {
        if (command.cmdMenuString is not [.., string last] texts || (showTitle && texts.Length < 2))
        {
            return;
        }
        ClearDialogParams();
        bool yesOrNo = last.StartsWith('@');
        m_selectDialogIndex = yesOrNo ? Array.FindIndex(texts, 0, Math.Min(texts.Length, 2), static text => text is ['@' or '*', ..]) : NoChoice;
        LogAction(UserActionLog.ActionType.NPC_SELECT_OPEN, command, "NcpSelectOpen", "");
        if (m_selectDialogIndex != NoChoice)
        {
            CloseTalkDialogWindow(); // the server has chosen already
            return;
        }
        if (yesOrNo)
        {
            OpenYesOrNo(texts);
        }
        else
        {
            OpenList(texts, Math.Min(command.cmdExParam?.Length ?? 0, texts.Length));
        }
        openWindow(Exchange.Player, playSE: true);
    }

    /// <param name="type">One of the OMD_TYPE constants.</param>
    /// <param name="nextWaitTime">Milliseconds after which a page turns by itself; 0 for never.</param>
    public void OpenMessageDialog(Npc_EventCmd command, int type, int nextWaitTime, int dialogType, int flags)
    {
        string text = ForGuide(command.Text(m_TextIndex));
        DestroyMessageDialog();
        ClearDialogParams();
        bool isHidden = type == OMD_TYPE_HIDE, turnsByTime = isHidden;
        m_CommonMessageDialog = CommonMessageDialog.CreateWindow(Sizes.WindowDepth + 1);
        m_CommonMessageDialog.Node.Active = false;
        m_CommonMessageDialog.SetFrameType(dialogType != 0 ? CommonMessageDialog.FrameType.window_diag0300 : CommonMessageDialog.FrameType.window_diag0200_1);
        if (isHidden)
        {
            nextWaitTime = Math.Max(nextWaitTime, 1); // nothing else could ever close it
        }
        else
        {
            m_CommonMessageDialog.StandAtFoot();
            m_CommonMessageDialog.SetMessage(text.Replace("\n", "").Replace("\r", ""));
            bool timed = nextWaitTime >= 1 && (flags & MESSAGE_DIALOG_FLAG_KEY_SKIP) == 0;
            bool stopsOnce = !timed && (flags & MESSAGE_DIALOG_FLAG_ONE_TIME_KEY_STOP) != 0;
            turnsByTime = timed || stopsOnce;
            m_oneTimeKeyStopTimer = stopsOnce ? Now : 0;
            m_CommonMessageDialog.ShowHint(!turnsByTime);
        }
        m_messageDialogTimeMS = nextWaitTime;
        LogAction(UserActionLog.ActionType.NPC_MESSAGE_OPEN, command, "NcpMessageOpen: ", text);
        openWindow(turnsByTime ? Exchange.Time : Exchange.Player, playSE: true);
        m_CommonMessageDialog.Node.Active = !isHidden;
        m_CommonMessageDialog.enableClick = !turnsByTime;
    }

    private void openWindow(Exchange exchange, bool playSE)
    {
        if (playSE && _exchange == Exchange.None)
        {
            ControlSounds.Play(CSEManager.JoyConSE.Open);
        }
        _exchange = exchange;
        _commandsWithoutDialog = 0;
    }

    private void WaitForServer(Exchange exchange)
    {
        ClearDialogParams();
        openWindow(exchange, playSE: false);
        _server.Begin(late: () =>
        {
            Abandon();
            Game.addSystemMessage(Texts.TALK_NO_ANSWER);
        }, LongestServerWait);
    }

    private static string ForGuide(string text) => Game.isEnableZozavurView() ? ZozavurUtil.convertZozavurControlMessage(text) : text;

    /// <summary>What follows "@i" tells more about a choice, in brackets.</summary>
    private static string ChoiceText(string text) => text.Split("@i", 2) is [string choice, string more] ? $"{choice} ({more})".Trim() : text;

    private T ReplaceTalkDialog<T>(T dialog) where T : Dialog_Base
    {
        CloseTalkDialogWindow();
        m_Dialog_NPC_Talk = dialog;
        return dialog;
    }

    private Dialog_NPCTalk OpenTalk()
    {
        DestroyMessageDialog();
        ClearDialogParams();
        Dialog_NPCTalk dialog = ReplaceTalkDialog(Dialog_NPCTalk.CreateWindow());
        dialog.m_PageEndAction = () => closeWindow(cancel: false);
        return dialog;
    }

    /// <param name="texts">Two answers and the question. A "-" before an answer switches it off.</param>
    private void OpenYesOrNo(string[] texts)
    {
        Dialog_NPCTalkSelect1 dialog = ReplaceTalkDialog(Dialog_NPCTalkSelect1.CreateWindow());
        foreach (int answer in (int[])[0, 1])
        {
            bool off = texts[answer].StartsWith('-');
            dialog.SetButtonText(answer, ChoiceText(off ? texts[answer][1..] : texts[answer]));
            dialog.SetButtonAction(answer, () => Choose(answer));
            if (off)
            {
                dialog.ButtonDisable(answer);
                (answer == 0 ? (Action)dialog.Disable_Key_YES : dialog.Disable_Key_NO)();
            }
        }
        dialog.SetCancelAction(() => Choose(1));
        dialog.SetMessageText(texts[2].StartsWith("@$", StringComparison.Ordinal) ? texts[2][2..] : texts[2]);
    }

    /// <param name="texts">The choices, and perhaps a title after them.</param>
    private void OpenList(string[] texts, int choices)
    {
        Dialog_NPCTalkSelect2 dialog = ReplaceTalkDialog(Dialog_NPCTalkSelect2.CreateWindow());
        foreach (int choice in Enumerable.Range(0, choices))
        {
            dialog.AddItemData(ChoiceText(texts[choice]), () => Choose(choice));
        }
        dialog.SetupItem();
        dialog.SetTitle(texts.Length > choices ? texts[^1] : "");
        dialog.SetCancelAction(EndExchange);
    }

    private void Choose(int index)
    {
        m_selectDialogIndex = index;
        EndExchange();
    }

    /// <summary>The player has answered, or has read it.</summary>
    private void EndExchange() => _exchange = _exchange == Exchange.None ? Exchange.None : Exchange.Answered;

    private void ShowBalloon(Npc_EventCmd command)
    {
        if (Objects.getChara(GameDataSet.OBJECT_GROUP_NPC, command.Extra(1)) is not { } npc)
        {
            return;
        }
        var line = new ChatLine(MsgType: command.Extra(2), Category: 0, TargetDispMode: 0, command.Text(m_TextIndex), R: 255, G: 255, B: 255)
        {
            LogId = command.Extra(0),
            BalloonType = command.Extra(3),
            TalksCharacterId = npc.m_characterId,
            Name = npc.m_name,
            NameId = npc.m_nameId,
            ChatTime = JavaSystem.Source.GetLocalNow().DateTime,
        };
        Balloons.addBalloon(line, checkTime: true, GameDataSet.OBJECT_GROUP_NPC, subColor: 0, BalloonSeconds, npc.m_nowPos, range: command.Extra(4));
    }

    private void CloseMessageDialog()
    {
        if (m_CommonMessageDialog.Live() && m_CommonMessageDialog.Node.Active)
        {
            m_CommonMessageDialog.Close();
            m_CommonMessageDialog = null;
        }
        else
        {
            DestroyMessageDialog();
        }
    }

    private void DestroyMessageDialog()
    {
        ZQUITools.DestroyGameObject(m_CommonMessageDialog);
        m_CommonMessageDialog = null;
    }

    private void ClearDialogParams() => (m_messageDialogTimeMS, m_messageDialogTimer, m_oneTimeKeyStopTimer) = (0, 0, 0);

    private void checkProceedTimer_messageDialog()
    {
        if (m_messageDialogTimeMS <= 0 || !IsExchanging || Elapsed(ref m_messageDialogTimer) <= m_messageDialogTimeMS)
        {
            return;
        }
        if (m_Dialog_NPC_Talk?.PageChangeNext(1) ?? m_CommonMessageDialog?.NextPage() ?? false)
        {
            m_messageDialogTimer = Now;
            return;
        }
        CloseTalkDialogWindow();
        CloseMessageDialog();
        EndExchange();
        ClearDialogParams();
    }

    private void checkProceedTimer_keyStop()
    {
        if (_exchange == Exchange.Time && m_oneTimeKeyStopTimer != 0 && Now - m_oneTimeKeyStopTimer > KeyStopTime)
        {
            _exchange = Exchange.Player;
            m_CommonMessageDialog?.enableClick = true;
            m_oneTimeKeyStopTimer = 0;
        }
    }

    private void LogAction(UserActionLog.ActionType type, Npc_EventCmd? command, string heading, string text) => Game.m_userActionLog
        .addUserActionLog(type, command?.eventId ?? 0, m_TextIndex, 0, heading + text[..Math.Min(text.Length, LoggedLetters)]);
}
