/*
 * Feeds event scripts to the running client, directly through Receive or by a talk with a
 * villager, and checks that camera, fade, dialogs and control return to normal however the script
 * ends. A script is a chain of commands with numbers, in which a command can name the one that
 * follows. StartStagedTalk and FallAndRise build up and break off such a state, and AssertFree is
 * the common check at the end. Faults on the server side stand for silence and lost connections.
 */
using Engine;
using Scenes.Play;
using Server;
using wrap;
using Xunit;
using yxMobile;
using static yxMobile.CNpcManager;

namespace ClientTests;

/// <summary>Scripts in the running game. However one ends, the player must come free.</summary>
public sealed class EventScriptTests : IDisposable
{
    private readonly Playthrough _play = new();

    private static CNpcManager Events => Npcs;

    private static bool Talks => Playthrough.Find<Dialog_NPCTalk>() is not null;

    public void Dispose() => _play.Dispose();

    [Fact]
    public void Bad_scripts_end_by_themselves()
    {
        const int Start = 900_001;
        TalkCommand[][] scripts =
        [
            [new(4711, Start)],
            [new(EVCMD_SPEAK, Start)], // without a text
            [new(EVCMD_SELECT, Start) { Choices = ["a"] }], // without where it leads
            [new(EVCMD_GOTO, Start) { Numbers = [777_777] }],
            [new(EVCMD_GOTO, Start + 1) { Numbers = [Start + 1] }],
            [new(EVCMD_MSGBALLOON, Start + 2) { Texts = ["a"], Numbers = [0, 999, 0, 0, 0, 0, 0, Start + 2] }],
            [new(EVCMD_MSGDLG, Start + 3) { Texts = ["a"], Numbers = [OMD_TYPE_HIDE, 0, 0, 0] }],
            [new(EVCMD_PLAYER_ACTION, Start + 4) { Numbers = [500, PLAYER_ACTION_TYPE_NONE] }],
            [new(EVCMD_NPC_ACTION, Start + 5) { Numbers = [999, NPC_ACTION_TYPE_POP_WAIT] }],
        ];
        foreach (TalkCommand[] script in scripts)
        {
            // Puts the client into the state of a talk that awaits its script, with the event
            // camera on, so that AssertFree has something to find if the script does not clean up.
            Events.StartServerWait();
            _play.Game.startEventCamera(GameDataSet.EVENTCAMERA_TYPE_AROUND_ME, GameDataSet.EVENTCAMERA_ID_NPC_TALK);
            _play.Run();
            _play.Receive(script);
            long began = JavaSystem.currentTimeMillisStatic();
            _play.Until(() =>
            {
                _play.Run(0.2);
                return !Events.isActiveEvent();
            });
            // Balloons and jumps are let off the limit. The other kinds must end in under 12
            // seconds, so that a script which merely runs into the time-out counts as a failure.
            bool takesFrames = script[0].Kind is EVCMD_MSGBALLOON or EVCMD_GOTO;
            Assert.True(takesFrames || JavaSystem.currentTimeMillisStatic() - began < 12_000, $"{script[0]} waited for the time-out");
            AssertFree();
        }
    }

    [Fact]
    public void A_fall_a_lost_connection_and_a_silent_server_give_the_player_back()
    {
        StartStagedTalk();
        // The fall comes once during a staged talk and once during an announced cutscene. Both
        // must be gone while the character still lies there.
        FallAndRise();
        Cutscenes.OnMapMapInCutscene(true);
        FallAndRise();

        StartStagedTalk();
        _play.World.Faults.DropSockets();
        _play.Until(() => !_play.IsInWorld && Playthrough.Find<Dialog_Base>() is not null);
        _play.Run(1);
        _play.Press(KeyCode.Return); // connects again
        _play.EnterAgain();
        Assert.False(Events.isActiveEvent());
        AssertFree();

        _play.World.Faults.Silent = true;
        Events.NpcEventStart(_play.Game.m_myCharacterId, target: 1, "Rowan", EvId: 555_555);
        _play.Run(1);
        Assert.NotNull(Playthrough.Find<Dialog_NPCTalkWait>());
        // With the server silent the talk gets no answer. The waiting dialog is there after one
        // second and must have gone by itself after 15 more.
        _play.Run(15);
        AssertFree();

        Cutscenes.OnMapMapInCutscene(true); // announced, and never played
        _play.Run(31);
        Assert.False(Cutscenes.IsPlaying() || Cutscenes.isScreenMask());
        AssertFree();
    }

    [Fact]
    public void Only_a_talk_that_was_given_up_is_not_heard()
    {
        // The silent server gives no answers of its own, so what arrives during these talks is
        // what the test hands to Receive.
        _play.World.Faults.Silent = true;
        Greet();
        _play.Receive([new(EVCMD_PLAYER_ACTION, 900_001) { Numbers = [3000, PLAYER_ACTION_TYPE_BOW, 0] }]);
        _play.Run(0.5);
        _play.Press(KeyCode.Mouse1); // turns the camera during the bow
        _play.Receive([new(EVCMD_SPEAK, 900_002) { Texts = ["Hello."] }]);
        _play.Run(0.5);
        Assert.True(Talks);
        _play.Press(KeyCode.Return);
        _play.Run(4);

        Greet();
        // Escape during the wait gives the talk up, so the answer that comes afterwards must not
        // open a dialog.
        _play.Press(KeyCode.Escape);
        AssertFree();
        _play.Receive([new(EVCMD_SPEAK, 900_003) { Texts = ["Too late."] }]);
        _play.Run(0.5);
        Assert.False(Talks);

        Greet();
        _play.Game.m_AreaWarpInfo.openInfo("The way is being prepared.", waitAnimation: true, CAreaWarpInfo.MB_NONE);
        _play.Receive([new(EVCMD_SPEAK, 900_004) { Texts = ["Still here?"] }]);
        // This is longer than the wait after which an unanswered talk has ended in the test above.
        // Here the answer has arrived and is only held back by the notice, so it must appear once
        // that closes.
        _play.Run(16);
        _play.Game.m_AreaWarpInfo.closeInfo(0);
        _play.Run(0.5);
        Assert.True(Talks);

        void Greet()
        {
            Events.NpcEventStart(_play.Game.m_myCharacterId, target: 1, "Rowan", EvId: 555_555);
            _play.Run(0.5);
            Assert.NotNull(Playthrough.Find<Dialog_NPCTalkWait>());
        }
    }

    [Fact]
    public void Only_the_close_key_ends_speech_and_a_press_right_after_begins_nothing()
    {
        _play.Greet("trader");
        _play.Press(KeyCode.Escape);
        _play.Run(0.5);
        Assert.True(Talks);
        _play.Press(KeyCode.Mouse1);
        _play.Until(() => !Events.isActiveEvent(), seconds: 5);
        // The key that begins a talk comes right after the end of one and must do nothing. After
        // about a second more the same key works.
        _play.Press(KeyCode.Return);
        _play.Run(0.25);
        Assert.False(Events.isActiveEvent());
        _play.Run(1);
        _play.Press(KeyCode.Return);
        _play.Until(() => Talks, seconds: 10);
    }

    [Fact]
    public void A_script_is_sent_ahead_once_however_many_texts_stand_before_it()
    {
        int script = TalkBook.OfWorld.StartOf("well")!.Value + 1;
        _play.Receive([new(EVCMD_SPEAK, 900_001) { Texts = ["one", "two", "three"], Numbers = [script] }, TalkBook.OfWorld.Find(script)!]);
        List<string> read = [];
        _play.Until(() =>
        {
            // The text can stand in the talk dialog or in a message box, so both are asked. The
            // same text is seen in several rounds and is noted only once.
            if ((Playthrough.Find<Dialog_NPCTalk>()?.GetNowText() ?? Playthrough.Find<CommonMessageDialog>()?.message) is { } text && !read.Contains(text))
            {
                read.Add(text);
            }
            _play.Press(KeyCode.Return);
            return !Events.isActiveEvent();
        });
        Assert.Equal(["one", "two", "three", "This is for you. I made it with water from the well.", "You got a Red Potion."], read);
    }

    [Fact]
    public void Everybody_has_a_talk_and_the_client_can_read_each()
    {
        TalkBook book = TalkBook.OfWorld;
        Assert.All(_play.World.Zones.SelectMany(static zone => zone.All.OfType<Villager>()), person => Assert.NotNull(book.StartOf(person.Key)));
        foreach (int start in book.Names.Select(name => book.StartOf(name)!.Value))
        {
            // The flag keeps the scripts from running: each one lands in the cache, and no event
            // is active after the loop.
            _play.Receive([.. book.From(book.Find(start)!)], SV_NPC_ACTION_RESULT_FLAG_NO_EXEC);
            Assert.NotNull(Events.GetNpcEventFromCache(start, mapGlobal: true));
        }
        Assert.False(Events.isActiveEvent());
        Assert.Null(Events.GetNpcEventFromCache(book.StartOf("well-again")!.Value, mapGlobal: true)); // the cache has let the oldest go
    }

    private void StartStagedTalk()
    {
        // The last number of the first two commands names the next one, so camera, fade and speech
        // follow each other. After a second all three are in effect, which leaves the most to be
        // undone.
        _play.Receive(
        [
            new(EVCMD_CTRL_CAMERA_AROUND_ME, 900_001) { Numbers = [3000, 900_002] },
            new(EVCMD_FADE, 900_002) { Numbers = [3000, 0, 900_003] },
            new(EVCMD_SPEAK_NC, 900_003) { Texts = ["@m[shake]Wait."] },
        ]);
        _play.Run(1);
        Assert.True(Talks && NpcScreenFade.Instance!.screenSprite is { Enabled: true, Alpha: > 0.8f });
    }

    private void FallAndRise()
    {
        // Damage equal to all remaining health brings the fall. The checks that follow run before
        // the revival, so the event must end with the fall itself and not with the rising.
        _play.OnServer(static me => me.Hurt(me, me.Hp));
        _play.Until(() => _play.Game.m_controlMode == GameDataSet.CTRLMODE_PLDEAD, seconds: 10);
        _play.Run(0.5);
        Assert.False(Events.isActiveEvent() || Talks || Cutscenes.isScreenMask());
        Assert.Equal((GameDataSet.CTRLMODE_PLDEAD, 0), (_play.Game.m_controlMode, _play.Game.getEventCameraId()));
        _play.OnServer(static me => Revival.OnTheSpot(me, 100));
        _play.Until(() => _play.Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL, seconds: 20);
        _play.Run(3);
        AssertFree();
    }

    private void AssertFree()
    {
        // Closing dialogs and fades may take a few frames, so a short time passes before the state
        // is judged.
        _play.Run(0.3);
        Assert.Equal((GameDataSet.CTRLMODE_NORMAL, GameDataSet.VIEWMODE_BEHIND), (_play.Game.m_controlMode, _play.Game.m_viewMode));
        Assert.False(NpcScreenFade.Instance!.screenSprite.Enabled);
        Assert.Null(Playthrough.Find<Dialog_Base>());
    }
}
