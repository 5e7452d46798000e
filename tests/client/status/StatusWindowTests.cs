/*
 * Plays the status and skill windows through a Playthrough, which runs the client against a server
 * in the same process. Tests open a window, send keys or pad buttons, let time run, and then
 * compare the window with the game data or with what the server holds. Since effects need time to
 * arrive, a check follows a Run or an Until, and Press has a Run built in.
 */
using Engine;
using Scenes.Play;
using Server;
using Widgets;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>The status and skill windows of the real client, on a bad day and by keys.</summary>
public sealed class StatusWindowTests : IDisposable
{
    private readonly Playthrough _play = new(inStep: true) { Draws = false };

    private CPlayerStatusWindow Window => _play.Game.m_PlayerStatusWindow;

    public void Dispose() => _play.Dispose();

    [Fact]
    public void ACommentKeepsThreeLinesAndOutlastsARefusalButNotADiscard()
    {
        _play.Game.openPlayerStatusWindow(0, forcedOffline: false);
        // Three filled lines pass untouched, blank ones between them included. The second text has
        // four, so its blank line is dropped along with the surplus d.
        Window.setPlayerComment("a\n\nb\n\nc");
        Assert.Equal("a\n\nb\n\nc", Window.m_inputPlayerComment);
        Window.setPlayerComment("x://\n\nb\nc\nd");
        Assert.Equal("x://\nb\nc", Window.m_inputPlayerComment);

        _play.Run(0.4);
        Press(KeyCode.Escape);
        Press(KeyCode.Return);
        // The server has to answer before the next key means anything, so this waits for the
        // dialog's waiting sign to go.
        _play.Until(() => !Playthrough.Find<DialogWindow>()!.Waiting.Active, seconds: 10);
        Press(KeyCode.Return);
        // The refused text is still in the window and still counts as a change to be sent.
        Assert.True(Window.isOpenLayer() && Window.checkUpdateComment());

        Press(KeyCode.Escape);
        Press(KeyCode.Escape);
        Assert.False(Window.isOpenLayer());
        // Neither the refused text nor the discarded one reached the profile.
        Assert.Equal("", _play.OnServer(static me => me.State<Profile>().Comment));
    }

    [Fact]
    public void TheWaitForAnotherPlayerEndsAfterHalfAMinute()
    {
        // The server stays silent, so the time limit has to end the wait. Checks at 29 and 31
        // seconds enclose the 30.
        _play.World.Faults.Silent = true;
        _play.Game.openPlayerStatusWindow(2, forcedOffline: false);
        _play.Run(29);
        Assert.True(Window.isOpenLayer() && Playthrough.Find<ScreenMask>() is not null);
        _play.Run(2);
        Assert.False(Window.isOpenLayer());
        Assert.Null(Playthrough.Find<ScreenMask>());
        Assert.True(_play.Game.m_InfoDlgMan.isOpenDialog());
    }

    [Fact]
    public void TheLastPageDoesNotChangeWhichSlotsOtherWindowsFind()
    {
        _play.Game.openPlayerStatusWindow(0, forcedOffline: false);
        int[] worn = Window.getMyEquipListIndex();
        Window.EquipListMode = CPlayerStatusWindow.EquipListType.DressUp;
        Assert.NotEqual(worn, Window.getMyEquipListIndex());
        // Closing while on the DressUp page must restore the slot list, because other windows ask
        // for it after this one has gone.
        Window.closeLayer();
        Assert.Equal(worn, Window.getMyEquipListIndex());
    }

    [Fact]
    public void AnOpeningThatAReportHoldsUpGivesTheCameraBack()
    {
        const int InProgress = 2;
        Window.startNet();
        Window.recvReportViolatorResultNotify(InProgress);
        // The camera is already turned to the player when the opening is refused, so the refusal
        // has to release it or the view would stay there.
        _play.Game.startEventCamera(GameDataSet.EVENTCAMERA_TYPE_APPROACH2, GameDataSet.EVENTCAMERA_ID_PC_LOOK_STATUS);
        _play.Game.openPlayerStatusWindow(2, forcedOffline: true);
        Assert.False(Window.isOpenLayer());
        Assert.Equal(GameDataSet.EVENTCAMERA_ID_NONE, _play.Game.getEventCameraId());
    }

    [Fact]
    public void ThePadPutsTheFocusedSkillOnAShortcut()
    {
        _play.OnServer(static me => me.SetLevel(5));
        // Two steps down need enough rows, and the list grows only once the new level has arrived
        // from the server.
        _play.Until(() => _play.Game.getSkillListViewNum() > 3);
        _play.Game.openSkillWindow();
        _play.Run(0.4);
        Press(GamePadButton.Down);
        Press(GamePadButton.Down);
        int skill = _play.Game.m_skillListView![EventCamera.Hovered!.Get<VrSkillItem>()!.Index].m_id;
        // The skill must already lie on a shortcut, or there is no entry to read, and not on the
        // last one, since the test moves it one to the right.
        int before = ShortcutManager2.getInstance().getShortcutSkill(skill)![1];

        Press(GamePadButton.North);
        Press(GamePadButton.Right);
        Press(GamePadButton.South);

        Assert.Equal([0, before + 1], ShortcutManager2.getInstance().getShortcutSkill(skill)!);
        Assert.True(_play.Game.m_skillWindow.isOpenLayer());
    }

    [Fact]
    public void AnOpenListOfSkillsFollowsALevel()
    {
        _play.Game.openSkillWindow();
        _play.Run(0.4);
        int before = _play.Game.getSkillListViewNum();
        _play.OnServer(static me => me.SetLevel(15));
        _play.Until(() => _play.Game.getSkillListViewNum() > before);
        _play.Run(0.4);
        SkillDataSet[] skills = _play.Game.m_skillListView!;
        // The list is sorted with the highest required level first, so new skills push the old
        // rows down. Rows that kept their former text would show the wrong name.
        Assert.Equal(skills.Max(static skill => skill.m_requestLevel), skills[0].m_requestLevel);
        List<VrSkillItem> rows = [];
        _play.Game.m_skillWindow.View!.Node.CollectBelow(rows);
        Assert.All(rows, row => Assert.Equal(skills[row.Index].m_name, row.Node.FindBelow("Name")!.Get<Label>()!.Text));
        // At least one row stands at an index that the shorter list did not have.
        Assert.Contains(rows, row => row.Index >= before);
    }

    private void Press(KeyCode key)
    {
        _play.Press(key);
        _play.Run(0.4);
    }

    private void Press(GamePadButton button)
    {
        _play.Press(button);
        _play.Run(0.4);
    }
}
