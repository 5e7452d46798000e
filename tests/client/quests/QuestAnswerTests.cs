/*
 * Plays the client against a running server and checks what happens when quest answers are late,
 * lost or no longer wanted. OpenList prepares the character on the server and opens the quest
 * list; the tests then click rows, let time go by with Run or Until, and look at the windows.
 * Faults.Silent keeps the server from answering, so that the client's own time limits come into
 * play. RowOf works only once the list is open.
 */
using System.Text;
using Engine;
using Kit;
using QuestRoadMap;
using Scenes.Play;
using Server;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>Answers about quests that come when the player has gone on, or never.</summary>
public sealed class QuestAnswerTests : IDisposable
{
    private const int Taken = 301, Tracked = 302;

    private readonly Playthrough _play = new();

    private CAdventureNoteWindow Note => _play.Game.m_adventureNoteWindow;

    private CQuestWindow Details => _play.Game.m_QuestWindow;

    /// <summary>
    /// Looked up at each use, and it must exist by then: the exclamation mark quiets the compiler
    /// but does not check.
    /// </summary>
    private static QuestRoadMapControl Map => Playthrough.Find<QuestRoadMapControl>()!;

    public void Dispose() => _play.Dispose();

    [Fact]
    public void A_text_opens_only_while_the_player_waits_for_it()
    {
        OpenList();
        Note.OnClickItem(RowOf(Taken));
        // Changing the footer while the text is on its way calls the click off, so the details
        // must still be closed after the wait.
        Note.OnClickFooter(QuestFooterIcon.FooterIndex.Repeat);
        _play.Run(1);
        Assert.False(Details.m_bOpenFlag);

        (int first, int second) = (RowOf(Taken), RowOf(Tracked));
        Note.OnClickItem(first); // the text of one must not open the other
        Note.OnClickItem(second);
        _play.Until(() => Details.m_bOpenFlag);
        _play.Run(0.5);
        // Two clicks are open at once and the second wins, whichever answer comes first.
        Assert.Equal(Tracked, Details.m_detailWindowController!.questId);
        Assert.StartsWith(Quest.Find(Tracked).Title.In("en"), Details.m_detailWindowController.GetQuestTextPart(QuestDetailWindowController.eDetailTextPart.TITLE));
        _play.Press(KeyCode.Escape);
        _play.Run(0.5);

        Note.OnClickItem(RowOf(Taken));
        // Closing the menu also drops the wait: the answer opens nothing, and the map is back at
        // its main task.
        Note.closeQuestMenu();
        _play.Run(1);
        Assert.Equal((false, QuestRoadMapControl.Task.Main), (Details.m_bOpenFlag, Map.m_task));
    }

    [Fact]
    public void Whoever_gets_no_answer_can_go_on()
    {
        OpenList();
        Note.OnClickItem(RowOf(Taken));
        _play.Until(() => Details.m_bOpenFlag);
        _play.Run(0.5);
        // Silenced only now, because the details opened above needed an answer from the server.
        _play.World.Faults.Silent = true;
        Details.m_detailWindowController!.OnClickedYesTrackOn();
        // Long enough for the unanswered request to run out, which brings up the dialog that
        // Return then closes.
        _play.Run(31);
        Assert.NotNull(Playthrough.Find<ResizableConfirmDialog>());
        _play.Press(KeyCode.Return);
        _play.Run(31); // the list is asked for again, in vain
        Assert.Equal((false, false), (Details.m_bOpenFlag, Note.IsLoading));
        Note.closeLayer();
        _play.Run(0.5);

        _play.Game.RequestQuestWarp(Taken, CQuestWindow.WARP_TYPE_START);
        // The limit for a warp is pinned from both sides: still waiting after 49, given up after
        // 51 in all.
        _play.Run(49);
        Assert.Equal(GameDataSet.CTRLMODE_QUEST_WARP, _play.Game.m_controlMode);
        _play.Run(2);
        Assert.Equal(GameDataSet.CTRLMODE_NORMAL, _play.Game.m_controlMode);

        _play.Game.RequestQuestWarp(Taken, CQuestWindow.WARP_TYPE_START);
        _play.Game.changeControlMode(GameDataSet.CTRLMODE_NPC_EVENT); // a talk comes in its place
        _play.Game.changeControlMode(GameDataSet.CTRLMODE_NORMAL);
        // Whatever mode takes the place of the warp, the lock on walking must not outlive it.
        Assert.True(Walker.enableCharacterMove);
    }

    [Fact]
    public void A_text_that_comes_too_late_stays_with_its_quest()
    {
        OpenList();
        _play.World.Faults.Silent = true;
        Note.OnClickItem(RowOf(Taken));
        _play.Run(31);
        _play.Press(KeyCode.Return);
        Note.OnClickItem(RowOf(Tracked));
        // The body names no quest, so the client can only match answers to requests by their
        // order. The first one belongs to Taken, whose wait has run out, and is dropped; the
        // second belongs to Tracked and is shown.
        Answer("The late one");
        Assert.False(Details.m_bOpenFlag);
        Answer("The next one");
        Assert.Equal("The next one", Details.m_detailWindowController!.GetQuestTextPart(QuestDetailWindowController.eDetailTextPart.QUEST_DETAIL));

        void Answer(string text)
        {
            // The length takes four bytes, high byte first; "The late one" gives 0, 0, 0, 12. Only
            // the last byte is filled, so a text must stay below 256 characters.
            byte[] body = [0, 0, 0, (byte)text.Length, .. Encoding.ASCII.GetBytes(text)];
            // Handed straight to the client, since the silent server would not send it.
            _play.Game.renewQuestDetailFromByte(body, body.Length);
            _play.Run(0.5);
        }
    }

    [Fact]
    public void A_notice_that_waits_does_not_show_through_the_quest_map()
    {
        _play.Game.m_AdventureNotifier.notifyQuestClearSet();
        _play.Run(1);
        // The label is kept from before the window opens, so both checks read the alpha of the
        // same one.
        Widgets.Label title = Playthrough.Find<AdventureNotifier_Base>()!.Node.GetBelow<Widgets.Label>()!;
        Assert.Equal(1, title.DrawnAlpha);
        _play.Game.openAdventureNoteWindow(CAdventureNoteWindow.OLP_STORY_QUEST);
        _play.Run(2);
        Assert.Equal(0, title.DrawnAlpha);
    }

    private void OpenList()
    {
        _play.OnServer(static me =>
        {
            me.SetLevel(12);
            Quests.Take(me, Quest.Find(Taken));
            Quests.Take(me, Quest.Find(Tracked));
            me.State<QuestLog>().Tracked = Quest.Find(Tracked); // whoever tracks a quest is no beginner any more
        });
        // The change is made on the server and reaches the client later; opening the note before
        // that would show the state of a beginner.
        _play.Until(() => _play.Game.m_myStatus.GetMaxJobLevel() == 12);
        _play.Game.openAdventureNoteWindow();
        _play.Until(() => Playthrough.Find<QuestWindowControl>() is { } list && !Note.IsLoading);
        Note.openQuestMenu();
        _play.Run(3);
    }

    /// <summary>
    /// Gives the place in the list as shown, or -1 if the quest is not in it. Rows are found by id
    /// so that no test depends on how the list is sorted.
    /// </summary>
    private static int RowOf(int questId) =>
        Playthrough.Find<ItemList<CAdventureNoteWindow.IDataSet>>()!.Items.ToList().FindIndex(quest => quest.getQuestId() == questId);
}
