/*
 * Plays the field display through Playthrough, with keys, game pad, clicks and taps, against a
 * server whose state the tests can change. A test acts, lets frames run with Run or Until, then
 * compares the widgets with the state in GameDataSet. OnServer changes the server's side, and
 * World.Faults silences it or cuts its connections. The tests of falling and reviving go through
 * Then, which checks the control mode after each step.
 */
using Engine;
using mainMode;
using Scenes.Hud;
using Scenes.Play;
using Widgets;
using Xunit;
using yxMobile;
using static Scenes.Hud.FieldSamples;

namespace ClientTests;

/// <summary>The field display of the real client, used as a player would.</summary>
public sealed class FieldDisplayTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so every test plays its own game and
    /// Dispose ends it.
    /// </summary>
    private readonly Playthrough _play = new();

    private GameDataSet Game => _play.Game;

    public void Dispose() => _play.Dispose();

    [Fact]
    public void EveryDeviceStepsTheTargetAndThePanelFollows()
    {
        Assert.False(Display.targetInfo.IsOn);
        Action[] steps =
        [
            () => _play.Press(KeyCode.Right),
            () => _play.Click(Display.changeTargetController.ShiftRightButton.Node),
            () => _play.TapOn(Display.changeTargetController.ShiftLeftButton.Node),
            () => _play.Press(GamePadButton.Right),
        ];
        // Kept to show at the end that neither the steps nor the click on the cancel button made
        // the character walk.
        System.Numerics.Vector3 place = _play.Position;
        foreach (Action step in steps)
        {
            // An id the player did not select counts as 0, so the first step passes by selecting
            // any target, even the one already held there.
            int before = Game.m_nowTargetUserSelect ? Game.m_nowTargetId : 0;
            step();
            _play.Run(0.3);
            Assert.NotEqual(before, Game.m_nowTargetId);
            Assert.Equal(Game.m_nowTargetName, Display.targetInfo.Node.FindBelow("Name")!.Get<Label>()!.Text);
        }

        _play.Click(Display.targetInfo.Node.FindBelow("CancelTarget")!);
        _play.Run(0.3);
        Assert.False(Display.targetInfo.IsOn);
        Assert.Equal(place, _play.Position);

        // Up turns the stepping to party members, and the target button turns it back to monsters.
        _play.Press(KeyCode.Up);
        Assert.Equal(ChangeTargetController.TargetMode.TARGET_PARTY_MEMBER, Display.changeTargetController.m_targetMode);
        _play.Click(Display.changeTargetController.TargetButton.Node);
        Assert.Equal(ChangeTargetController.TargetMode.TARGET_MONSTER, Display.changeTargetController.m_targetMode);
    }

    [Fact]
    public void TheOthersOfThePartyFillTheGaugesAndAQuietFrameAllocatesNothing()
    {
        // A hostile name for a label: a colour code, a line break and 10,000 wide letters. The
        // code must stay plain text, the break become a space and the width stay within 132.
        _play.JoinParty("[FF0000]A\nB" + new string('W', 10_000));
        _play.Press(KeyCode.Right);
        Game.m_myStatus.SetBuffs(1, 1, 2);
        _play.Run(0.5);

        Assert.Equal([FirstMember, FirstMember + 1, FirstMember + 2], Display.partyStatus.Select(static gauge => gauge.CharacterID));
        Assert.Equal([1, 1, 0.45f], Display.partyStatus.Select(static gauge => gauge.Node.Get<Widget>()!.Alpha));
        Label name = Display.partyStatus[0].Node.FindBelow("Name")!.Get<Label>()!;
        Assert.StartsWith("[FF0000]A B", name.Text);
        Assert.False(name.UseCodes);
        Assert.InRange(name.Width, 1, 132);
        Assert.Equal(2, Display.Node.FindBelow("OwnBuffs")!.Child("Icons")!.Children.Count);

        // With the server silent, no messages arrive whose handling would allocate in the measured
        // frames.
        _play.World.Faults.Silent = true;
        _play.Run(1);
        // Models that are still loading, and short animations, allocate for a while. What allocates in every frame never gives a 0.
        IEnumerable<long> allocated = Enumerable.Range(0, 300).Select(_ =>
        {
            // Counts this thread's allocations only, so work on other threads does not disturb the
            // figure.
            long before = GC.GetAllocatedBytesForCurrentThread();
            _play.Run();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        });
        // The sequence is lazy: frames are played only here, at most 300, and Any stops at the
        // first that allocated nothing.
        Assert.True(allocated.Any(static bytes => bytes == 0), "Every frame of ten seconds allocated.");
    }

    [Fact]
    public void AMemberIsHealedThroughTheGaugeAndHelpedThroughItsButton()
    {
        Server.Monster boar = _play.Face("boar");
        Server.Traveller friend = new(FirstMember, "Beryl", [boar.Position], []) { Hp = 10, MostHp = 100 };
        _play.OnServer(me => me.Zone.Add(friend.At(new(boar.Position + new System.Numerics.Vector3(80, 0, 0), 0))));
        // The client must know the character before the party is formed and its gauge is used.
        _play.Until(() => _play.Objects.getChara(friend.Group, friend.Id) is not null);
        _play.JoinParty();
        Game.m_partyMemberInfo![0].SetPos(1, 0, 1);
        Node gauge = Display.partyStatus[0].Node;

        // After this key a click on the gauge heals, taking Hp from 10 past 30. The same click
        // without the key, further down, targets the member instead.
        _play.Press(KeyCode.Digit3);
        _play.Click(gauge.Child("Body")!);
        _play.Until(() => friend.Hp > 30, seconds: 10);

        _play.Click(gauge.Child("Body")!);
        Assert.Equal(friend.Id, Game.m_nowTargetId);
        _play.Click(Display.targetInfo.Node.FindBelow("CancelTarget")!);
        Assert.False(gauge.Child("Assist")!.Active);

        // The button appears only once the member has an opponent to help against. Pressing it
        // targets the boar, by group and id, though the target was cancelled before.
        Game.m_MainUI.setAssistData(friend.Id, boar.Group, boar.Id);
        _play.Run(0.1);
        _play.Click(gauge.Child("Assist")!);
        Assert.Equal((boar.Group, boar.Id), (Game.m_nowTargetGroup, Game.m_nowTargetId));
    }

    [Fact]
    public void ABuffFromTheServerGetsAnIconAndDetails()
    {
        // The level is raised on the server and given time to reach the client before the key that
        // brings the buff is pressed.
        _play.OnServer(static me => me.SetLevel(24));
        _play.Run(1);
        _play.Press(KeyCode.Digit4);
        Node buffs = Display.Node.FindBelow("OwnBuffs")!;
        _play.Until(() => buffs.Child("Icons")!.Children.Count == 1, seconds: 5);
        Assert.NotNull(Display.statusBar.Node.GetBelow<TargetEffectFlashIcon>());
        // Shortens the buff on the server, so its end comes near without waiting out the full
        // time.
        _play.OnServer(static me => me.State<Server.Buffs>().All[0].Left = 6);
        _play.Until(() => buffs.Child("Icons/Buff")!.Get<Sprite>()!.Alpha == 0, seconds: 5); // it blinks before its end

        Game.openBuffDetailsWindow();
        // The list item may not be built yet, so each step of the lookup tolerates null and the
        // wait goes on.
        _play.Until(static () => Playthrough.Find<BuffDetailsListItem>()?.Node.FindBelow("Name")?.Get<Label>() is { Text: "War Cry" }, seconds: 5);
    }

    [Fact]
    public void TheBuffDetailsCloseAfterARefusal()
    {
        // The silent server sends no answer of its own, so the refusal handed in below is the only
        // result the window gets.
        _play.World.Faults.Silent = true;
        Game.openBuffDetailsWindow();
        _play.Run(0.3);

        Game.m_buffDetailsWindow.recvCommandResult(BuffDetailsWindow.BUFF_DETAILS_COMMAND_RESULT_DELETE_NG);
        _play.Run(0.4);
        // Return dismisses what the refusal shows; a normal control mode then proves that nothing
        // still holds the controls.
        _play.Press(KeyCode.Return);
        _play.Run(0.4);
        Assert.Equal(GameDataSet.CTRLMODE_NORMAL, Game.m_controlMode);
    }

    [Fact]
    public void ALineWaitsForItsTurnAlsoWhenItsSpeakerIsSeenForAMoment()
    {
        const int Players = GameDataSet.OBJECT_GROUP_PC, First = 900_001, Second = 900_002;
        foreach (int speaker in (int[])[First, Second])
        {
            var line = new ChatLine(CMessageWindow.MESSAGETYPE_NEAR, 0, 0, "hello", 255, 255, 255)
            {
                TalksCharacterId = speaker,
                BalloonType = gameMainParts.CBalloonManager.BALLOONTYPE_NORMAL,
            };
            // Both lines must be accepted, so that the second is waiting when the test goes on.
            Assert.True(Balloons.addBalloon(line, checkTime: false, Players, subColor: 0, showSec: 30, pos: new(), range: 0));
        }
        gameMainParts.BalloonData waiting = Balloons.findBalloon(Players, Second)!;
        // Marks the second line as shown and draws once, as if its speaker came into view for a
        // moment. It must still get its view later and not count as already spoken.
        waiting.setShow(true);
        Balloons.draw(null!, 0, 0);
        _play.Until(() => Display.ballonControl!.HasView(waiting.m_key));
    }

    [Fact]
    public void NoticesAndSpeechStandBesideTheChatHoweverLargeThatIs()
    {
        const int Speaker = 1;
        Widget chat = Display.CenterMessage!.m_LogFlame.Node.Get<Widget>()!;
        int height = 0;
        for (int size = 0; size < 3; size++)
        {
            Game.m_AdventureNotifier.notifyQuestTargetSet("Somewhere");
            Display.ballonControl!.Show(Speaker, new() { message = "hello" });
            _play.Run(1.5);
            Widget notice = Playthrough.Find<AdventureNotifier_Base>()!.Node.Get<Widget>()!;
            Widget speech = Playthrough.Find<BalloonUIView>()!.Node.Child("Balloon")!.Get<Widget>()!;
            // Y grows upwards here: the chat's top is its largest Y, and a notice is clear of it
            // when its smallest Y is no lower. Speech may stand to the right instead.
            float top = chat.Corners.Max(static corner => corner.Y), right = chat.Corners.Max(static corner => corner.X);
            Assert.True(notice.Corners.Min(static corner => corner.Y) >= top, $"size {size}");
            Assert.True(speech.Corners.Min(static corner => corner.Y) >= top || speech.Corners.Min(static corner => corner.X) >= right, $"size {size}");
            // Proves that the chat really grew since the last pass; without this the loop could
            // measure one size three times.
            Assert.True(chat.Height > height);

            height = chat.Height;
            // Clears the notice and the balloon, so that the next pass finds those placed for the
            // new size.
            Game.m_AdventureNotifier.resetEffects();
            Display.ballonControl.Delete(Speaker);
            Display.CenterMessage.m_LogFlame.SizeUP!();
            _play.Run(0.5);
        }
    }

    [Fact]
    public void TheFallenGetUpByEveryDeviceButOnlyWithTheTick()
    {
        Action<Node>[] pointers = [_play.Click, _play.TapOn];
        foreach (Action<Node> press in pointers)
        {
            _play.Fall();
            Then(() => press(Playthrough.Find<ReviveDeadMessage>()!.Common.m_ScreenMask.Node), GameDataSet.CTRLMODE_PLDEAD_CONFIRM);
            // Without the tick, accepting changes nothing and the confirmation stays open; the
            // first answer leads back to the fallen state.
            Then(() => press(Answer(1)), GameDataSet.CTRLMODE_PLDEAD_CONFIRM);
            Then(() => press(Answer(0)), GameDataSet.CTRLMODE_PLDEAD);
            Then(() => press(Playthrough.Find<ReviveDeadMessage>()!.Plate.Node), GameDataSet.CTRLMODE_PLDEAD_CONFIRM);
            press(Playthrough.Find<ReviveConfirmDlgController>()!.Node.FindBelow("CheckBox")!);
            Assert.True(Answer(1).Get<Button>()!.IsEnabled);
            Then(() => press(Answer(1)), GameDataSet.CTRLMODE_NORMAL);
        }

        (Action Select, Action Up, Action Down, Action Right)[] steerers =
        [
            (() => _play.Press(KeyCode.Return), () => _play.Press(KeyCode.Up), () => _play.Press(KeyCode.Down), () => _play.Press(KeyCode.Right)),
            (() => _play.Press(GamePadButton.South), () => _play.Press(GamePadButton.Up), () => _play.Press(GamePadButton.Down),
                () => _play.Press(GamePadButton.Right)),
        ];
        foreach ((Action select, Action up, Action down, Action right) in steerers)
        {
            _play.Fall();
            Then(select, GameDataSet.CTRLMODE_PLDEAD_CONFIRM);
            // Select directly after opening falls on the first answer, so it goes back and does
            // not revive.
            Then(select, GameDataSet.CTRLMODE_PLDEAD);
            Then(select, GameDataSet.CTRLMODE_PLDEAD_CONFIRM);
            // Added delegates run in order as one action: up and select set the tick, down and
            // right move to the accepting answer, and the last select gives it. The mode is
            // checked only after the whole chain.
            Then(up + select + down + right + select, GameDataSet.CTRLMODE_NORMAL);
        }
        Assert.Equal(Game.getMyMaxHp(), Game.getMyHp());
        Assert.Null(Playthrough.Find<ReviveDlg_Base>());
    }

    [Fact]
    public void PointsReviveOnTheSpotAndAreTakenOnce()
    {
        ModeGameMain world = MainGame;
        _play.Fall();
        Then(Offer, GameDataSet.CTRLMODE_PLDEAD);
        // The first answer declines the points and leads to the ordinary confirmation, whose own
        // first answer leads back.
        Then(() => _play.Click(Answer(0)), GameDataSet.CTRLMODE_PLDEAD_CONFIRM);
        Then(() => _play.Click(Answer(0)), GameDataSet.CTRLMODE_PLDEAD);

        // The price is 10, as 25 points leave 15: 9 points are one too few and end in the error,
        // and a second charge would leave 5.
        foreach ((long points, int mode) in ((long, int)[])[(9, GameDataSet.CTRLMODE_PLDEAD_POINT_ERROR), (25, GameDataSet.CTRLMODE_NORMAL)])
        {
            _play.OnServer(me => me.Belongings.Points.Kx = points);
            Then(Offer, GameDataSet.CTRLMODE_PLDEAD);
            Then(() => _play.Click(Answer(1)), GameDataSet.CTRLMODE_PLDEAD_POINT_WINDOW);
            Then(() => _play.Click(Answer(0)), mode);
            if (mode != GameDataSet.CTRLMODE_NORMAL)
            {
                // Closing the error returns to the fallen state, from which the next round makes
                // its offer.
                Then(() => _play.Click(Answer(0)), GameDataSet.CTRLMODE_PLDEAD);
            }
        }
        Assert.Equal(15, Game.m_myStatus.GetAccountPoint());

        void Offer() => world.openReviveDialog(ModeGameMain.REVIVE_DIALOG_TYPE.NORMAL);
    }

    [Fact]
    public void NothingOfTheDisplayLiesOverTheErrorScreenOfAFallenPlayer()
    {
        _play.Fall();
        // The confirmation is open when the connection breaks, so there are dialogs that could be
        // left over the error screen.
        Then(() => _play.Press(KeyCode.Return), GameDataSet.CTRLMODE_PLDEAD_CONFIRM);
        _play.World.Faults.DropSockets();
        _play.Until(static () => Playthrough.Find<Dialog_Base>() is not null);
        // Runs on after the error dialog is found, so that anything closing late is gone and
        // anything reopened would be noticed.
        _play.Run(1);
        Assert.Null(Playthrough.Find<ReviveDlg_Base>());
        Assert.Null(Playthrough.Find<ReviveConfirmDlgController>());
        Assert.Null(MainScreen.Instance);
    }

    /// <summary>The mode must be reached, and must last.</summary>
    private void Then(Action act, int controlMode)
    {
        act();
        // Frames run before the first look, since the expected mode can be the present one, as
        // when accepting without the tick. Otherwise the loop would end before the action took
        // effect.
        _play.Run(0.2);
        for (int frame = 0; frame < 100 && Game.m_controlMode != controlMode; frame++)
        {
            _play.Run();
        }
        // Runs on after the mode is reached, so one that shows only briefly fails the check.
        _play.Run(0.4);
        Assert.Equal(controlMode, Game.m_controlMode);
    }
}
