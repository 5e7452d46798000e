/*
 * Checks four separate pieces of the quest display: how a text is split, where a warp leads, how
 * long notices last and how treasure boxes come and go. The first needs no game at all, and the
 * boxes use a manager of their own; the others work on the windows of a fresh GameBench. Time
 * moves only when a test moves it, through the bench's clock or the argument of proceed.
 */
using gameMainParts;
using Xunit;
using yxMobile;
using static yxMobile.CAdventureNoteWindow;
using static yxMobile.CAdventureNotifier;

namespace ClientTests;

public sealed class QuestTests : IDisposable
{
    private readonly GameBench _bench = new();

    public void Dispose() => _bench.Dispose();

    /// <summary>
    /// Without a mark the whole text is the story. With three marks the parts are title, aim,
    /// reward and story; a colour tag right before a mark goes with it, and the blank lines between
    /// parts are dropped. With a single mark, what follows counts as the reward, not the aim. A
    /// stray closing bracket before the mark also stays with that part and leaves the title empty.
    /// </summary>
    [Theory]
    [InlineData("All of it is the story.", "", "", "", "All of it is the story.")]
    [InlineData("Lamp\n\n[8A4B12]■Aim: the lamp\n\n[8A4B12]■Gift: a lamp\n\n[8A4B12]■A Lamp yawned.",
        "Lamp", "[8A4B12]■Aim: the lamp", "[8A4B12]■Gift: a lamp", "[8A4B12]■A Lamp yawned.")]
    [InlineData("Lamp■Only an aim", "Lamp", "", "■Only an aim", "")]
    [InlineData("]■", "", "", "]■", "")]
    public void The_text_of_a_quest_comes_apart_at_its_marks(string text, string title, string aim, string reward, string story) =>
        Assert.Equal(new QuestTextParts(title, aim, reward, story), QuestTextParts.Of(text));

    /// <summary>
    /// State 0 looks at flag 64 and state 2 at flag 128. In state 0 a quest that cannot begin gives
    /// Invalid, and quest flag 512 turns the warp into NoWarp. States 1 and 3 lead nowhere even
    /// with flag 128 set.
    /// </summary>
    [Theory]
    [InlineData(0, 64, true, 0, WarpType.Receive)]
    [InlineData(0, 64, false, 0, WarpType.Invalid)]
    [InlineData(0, 64, true, 512, WarpType.NoWarp)]
    [InlineData(0, 128, true, 0, WarpType.Nop)]
    [InlineData(1, 64 | 128, true, 0, WarpType.Nop)]
    [InlineData(2, 128, true, 0, WarpType.Complete)]
    [InlineData(3, 128, true, 0, WarpType.Nop)]
    public void A_warp_leads_to_where_the_quest_goes_on(int state, int flags, bool canBegin, int questFlags, WarpType expected)
    {
        CAdventureNoteWindow note = _bench.Game.m_adventureNoteWindow;
        note.addQuest(new(7, "Lamp", state, 0, 1, "", "", flags, canBegin, questFlags));
        // Quest 8 was never added, and an unknown id gives Nop rather than an error.
        Assert.Equal((expected, WarpType.Nop), (note.getWarpType(7), note.getWarpType(8)));
    }

    [Fact]
    public void A_completed_book_offers_itself_once_and_prompts_end_with_their_time()
    {
        InstanceManager.getInstance().setInstance(new GameOptionDataSet(), INSTANCEID.GAMEOPTIONDATASET);
        CAdventureNotifier notifier = _bench.Game.m_AdventureNotifier;
        notifier.notifyBookComplete();
        notifier.reserveNotifyAutoPartyOpen();
        Pass(seconds: 6);
        // After 6 seconds the cut-in is over and the book prompt stands, while the party notice
        // still waits its turn. It is there at 17 seconds, and by 79 both have run out.
        Assert.Equal((false, true), (notifier.isPlayingCutInEffect(), notifier.isPromptBookOpen()));
        Assert.False(notifier.containsEffect(EFFECT_TYPE.AUTOPARTY_OPEN));
        Pass(seconds: 11);
        Assert.Equal((true, false), (notifier.containsEffect(EFFECT_TYPE.AUTOPARTY_OPEN), notifier.containsEffect(EFFECT_TYPE.AUTOPARTY_TIMER)));
        Pass(seconds: 62);
        Assert.Equal((false, false), (notifier.isPromptBookOpen(), notifier.containsEffect(EFFECT_TYPE.AUTOPARTY_OPEN)));

        void Pass(int seconds)
        {
            // Steps of 0.1 with a proceed after each, as in frames: 6 seconds make 60 calls.
            for (int i = 0; i < seconds * 10; i++)
            {
                _bench.Clock.Pass(0.1);
                notifier.proceed();
            }
        }
    }

    [Fact]
    public void Too_many_treasure_boxes_are_dropped_and_all_go_in_the_end()
    {
        var boxes = new TreasureBoxManager();
        boxes.cleanup();
        for (int i = 0; i < 25; i++)
        {
            // The ranks run from -3 to 21, so values below zero are tried too.
            boxes.requestTreasureBox(0, 0, i * 10, 0, 0, item0_quest: true, item1_equip: i, item1_rank: i - 3, item2_money: false, item3_use: false);
        }
        boxes.proceed(0.1f);
        // Of 25 requests 21 remain.
        Assert.Equal(21, boxes.Count);
        boxes.proceed(5);
        Assert.Equal(21, boxes.Count);
        // At 5.1 in all they are still there, and at 5.2 they have gone together.
        boxes.proceed(0.1f);
        Assert.Equal(0, boxes.Count);
        boxes.exit();
    }
}
