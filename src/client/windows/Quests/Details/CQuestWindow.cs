namespace yxMobile;

/// <summary>
/// The details of one quest. The adventure note opens them over itself and drives them; the game state can also open them as a window of their own.
/// It keeps the list of finished quests too.
/// </summary>
public sealed class CQuestWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_QUEST_WINDOW, "QuestWindow")
{
    // Who opens it.
    public const int QUESTWINDOW_OPENPARAM_NORMAL = 0, QUESTWINDOW_OPENPARAM_FROM_ADVNOTE = 1, QUESTWINDOW_OPENPARAM_MAINMENU = 2,
        QUESTWINDOW_OPENPARAM_DETAILS = 3, QUESTWINDOW_OPENPARAM_FROM_ROADMAP = 4;

    public const int QUEST_COMMAND_CANCEL_REQUEST = 1, QUEST_COMMAND_FINISHED_LIST = 2, QUEST_COMMAND_WARP = 3;
    public const int WARP_TYPE_START = 1, WARP_TYPE_SATISFY = 2;

    private const int AboveNote = 120;

    /// <summary>Milliseconds for which the finished quests are not asked for again.</summary>
    private const long FinishedListAge = 180000;

    /// <summary>Title, aim, reward and description, in the game's marks.</summary>
    private string m_detailText = "";

    private int m_questIDFromADVNote, m_stateFlagsFromADVNote;

    /// <summary>When the finished quests were asked for or came, in milliseconds of the client's clock; 0 asks again.</summary>
    private long m_finishedQuestListTimer;

    public bool m_bOpenFlag { get; private set; }

    /// <summary>Null until the server tells them.</summary>
    public FinishedQuestData[]? m_finishedQuestList { get; private set; }

    public QuestDetailWindowController? m_detailWindowController { get; private set; }

    private static long Now => JavaSystem.currentTimeMillisStatic();

    /// <summary>The player comes into the world.</summary>
    public void cleanup()
    {
        closeLayer();
        (m_finishedQuestList, m_finishedQuestListTimer) = (null, 0);
        Game.clearMiniMapBeforeCtrl();
    }

    public override bool isOpenLayer() => m_bOpenFlag;

    /// <param name="param">Who opens it; the details are the same for all.</param>
    public override bool openLayer(int param)
    {
        if (m_bOpenFlag)
        {
            return false;
        }
        m_detailWindowController = ZQUITools.OpenPrefab(null, Template.Find(QuestDetailWindowController.Path), once: true, addDepth: AboveNote)
            ?.Get<QuestDetailWindowController>();
        if (m_detailWindowController is { } view)
        {
            view.detailText = m_detailText;
            view.questId = m_questIDFromADVNote;
            view.questState = m_stateFlagsFromADVNote;
            view.onRequestedWarp = requestWarp;
        }
        return m_bOpenFlag = true;
    }

    public override void closeLayer()
    {
        if (m_bOpenFlag)
        {
            closeWindow();
        }
    }

    public void closeWindow()
    {
        ZQUITools.DestroyGameObject(m_detailWindowController);
        m_detailWindowController = null;
        m_bOpenFlag = false;
    }

    public override bool keyEventProceed(MultiKeyInput mkeyInput) => m_bOpenFlag && m_detailWindowController?.KeyInputProceed(mkeyInput) != false;

    /// <summary>A question about the quest, or its outcome, lies over the details.</summary>
    public bool isOpenTrackingQuestDialog() => m_detailWindowController?.isOpenDialog == true;

    public bool IsCloseQuestList() => m_detailWindowController?.isCloseQuestList == true;

    /// <summary>For the next opening.</summary>
    public void SetQuest(CAdventureNoteWindow.QuestPageDataSet quest)
    {
        m_detailText = quest.getDetailFormatText();
        (m_questIDFromADVNote, m_stateFlagsFromADVNote) = (quest.getQuestId(), quest.getQuestStateFlags());
    }

    public void setWarpButton(CAdventureNoteWindow.WarpType type) => m_detailWindowController?.warpButtonType = type;

    /// <summary>The player may give the quest up.</summary>
    public void setCanncelButton() => m_detailWindowController?.enableCancelButton = true;

    /// <summary>A text that comes while the note is closed. An empty one ends the window.</summary>
    public void renewQuestDetailFromByte(byte[] bytes, int length)
    {
        string text = new BinaryAdapter(bytes, 0, length).readStringS();
        if (text.Length > 0)
        {
            m_detailText = text;
            return;
        }
        closeLayer();
        m_finishedQuestListTimer = 0;
    }

    public void recvFinishedQuestList2FromByte(byte[] bytes, int length)
    {
        if (length <= 0)
        {
            return;
        }
        var body = new BinaryAdapter(bytes, 0, length);
        if (body.ReadList(body.readInt16(), ReadFinished) is { } quests)
        {
            (m_finishedQuestList, m_finishedQuestListTimer) = (quests, Now);
        }
    }

    /// <summary>The quests have changed, and so may have the finished ones.</summary>
    public void updateQuestList() => m_finishedQuestListTimer = 0;

    public void requestFinishedListCommand()
    {
        m_finishedQuestListTimer = Now;
        Requests.clientQuestCommandNotify(QUEST_COMMAND_FINISHED_LIST, 0, 0);
    }

    /// <returns>True when the finished quests are too old; they count as asked for then.</returns>
    public bool checkUpdateRequestFinishedList()
    {
        if (m_finishedQuestListTimer != 0 && Now - m_finishedQuestListTimer <= FinishedListAge)
        {
            return false;
        }
        m_finishedQuestListTimer = Now;
        return true;
    }

    public void recvQuestCommandResult(int questCommand, int result) => m_detailWindowController?.recvQuestCommandResult(questCommand, result);

    public void recvTrackingQuestResultFromByte(BinaryAdapter binAdp) => m_detailWindowController?.recvTrackingQuestResultFromByte(binAdp);

    /// <summary>The player has confirmed the way to where the quest is received or reported.</summary>
    public void requestWarp(int questId)
    {
        switch (Game.m_adventureNoteWindow.getWarpType(questId))
        {
            case CAdventureNoteWindow.WarpType.Receive:
                Game.RequestQuestWarp(questId, WARP_TYPE_START);
                break;
            case CAdventureNoteWindow.WarpType.Complete:
                Game.RequestQuestWarp(questId, WARP_TYPE_SATISFY);
                break;
        }
    }

    private static FinishedQuestData ReadFinished(BinaryAdapter body)
    {
        var quest = new FinishedQuestData(body.readInt32(), body.readString8S(), body.readInt32());
        body.skipInt16();
        body.skipInt16();
        return quest;
    }

    public sealed record FinishedQuestData(int m_questId, string m_name, int m_questStateFlags);
}
