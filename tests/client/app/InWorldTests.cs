/*
 * Runs the in-world mode ModeGameMain on a GameBench and checks what it passes on to its parts and
 * what it leaves in the game's state. The constructor registers the mode and attaches two
 * recording parts, which write each call into one shared list. Most tests go in through Enter,
 * advance time with _bench.Frame and then read that list or the fields of Game. Enter alone leaves
 * the loading bar short of complete, so tests of the running world need one more frame first.
 */
using mainMode;
using observer;
using Wire;
using Xunit;
using yxMobile;
using static yxMobile.GameDataSet;

namespace ClientTests;

public sealed class InWorldTests : IDisposable
{
    private readonly GameBench _bench = new();
    private readonly ModeGameMain _world = new();
    /// <summary>
    /// Both parts write here, so the order of the entries is the order of the calls; tests clear it
    /// between stages to see one stage at a time.
    /// </summary>
    private readonly List<string> _done = [];

    public InWorldTests()
    {
        _ = new Engine.Node("Main Camera"); // follows the character from the first moment
        InstanceManager.getInstance().setInstance(_world, INSTANCEID.GAMEMODE_GAMEMAIN);
        Part first = new("a", _done), second = new("b", _done);
        _world.addObserver(first);
        _world.addObserver(second);
        // Added a second time on purpose: the tests expect "a cleanup" only once, so a repeated
        // observer must not count twice.
        _world.addObserver(first);
        _world.addDrawObserver(second, 7, 0);
        _world.addDrawObserver(first, 8, 9);
        // Unlike addObserver, a repeated draw registration counts: type 8 is expected twice in a
        // frame.
        _world.addDrawObserver(first, 8, 9);
        _world.addDrawObserver(first, 1, 10);
    }

    private GameDataSet Game => _bench.Game;

    public void Dispose() => _bench.Dispose();

    [Fact]
    public void The_parts_begin_when_the_loading_bar_is_full_and_work_in_their_order()
    {
        Enter();
        Assert.Equal(["a cleanup", "b cleanup"], _done);
        Assert.Equal((10000, 9900), (Game.m_progBar.getRealProgress(), Game.m_progBar.getViewProgress()));
        _done.Clear();
        // The shown progress stands at 9900 of 10000 after entry, and this frame completes it; its
        // calls are cleared below without a check.
        _bench.Frame();
        Assert.True(Game.m_progBar.isComplete());
        _done.Clear();
        _bench.Frame();
        // All parts take keys before any proceeds, and drawing comes last. There b precedes a, so
        // drawing doesn't follow the order of addObserver.
        Assert.Equal(["a keys", "b keys", "a proceed", "b proceed", "b draw 7", "a draw 8", "a draw 8"], _done);
        _done.Clear();
        Game.setGameMode(GAMEMODE.NEWS, "test");
        // No frame runs after the change of mode, so the exits must happen within setGameMode
        // itself.
        Assert.Equal(["a exit", "b exit"], _done);
    }

    [Fact]
    public void A_quiet_frame_makes_no_garbage()
    {
        Enter();
        Assert.Equal(0, Garbage.Of(100, () =>
        {
            // Clearing keeps the list's capacity, so the recording needn't grow it in round after
            // round and spoil the count.
            _done.Clear();
            Game.keyEventProceed();
            Game.mainModeProceed();
            Game.mainModeDraw();
        }));
    }

    [Fact]
    public void An_entry_that_fails_is_noted_and_still_leads_into_the_world()
    {
        _world.addObserver(new Part("bad", _done) { Fails = true });
        Enter();
        // Assert.Single also demands that the failure is noted just once; the progress below
        // equals that of a good entry.
        Assert.Contains("[ModeGameMain.cleanup]", Assert.Single(Game.m_errLogExceptionList));
        Assert.Equal(9900, Game.m_progBar.getViewProgress());
    }

    [Fact]
    public void A_window_that_is_done_is_closed_in_the_same_frame()
    {
        Enter();
        _bench.Frame();
        Window window = new();
        Game.changeExclusiveLayer(window, window.getType(), true, 0);
        _bench.Frame();
        Assert.Equal((window, CTRLMODE_HELP_WINDOW), (Game.m_exclusiveLayer, Game.m_controlMode));
        window.Done = true;
        // The window's proceed now returns false, and this one frame must both remove the layer
        // and restore the normal control mode.
        _bench.Frame();
        Assert.Equal((null, CTRLMODE_NORMAL), (Game.m_exclusiveLayer, Game.m_controlMode));
    }

    [Theory]
    [InlineData(false, CTRLMODE_NORMAL)]
    [InlineData(true, CTRLMODE_QUEST_NAVI_UI)]
    public void The_first_entry_waits_some_seconds_for_its_page_and_longer_for_the_guidance(bool comes, int mode)
    {
        const int forGuidance = 2;
        Shared.Options.setAdventureNoteNotice(true);
        // Enter won't do here: it marks the guidance as shown and forces the normal control mode,
        // which would skip what is tested.
        Game.setGameMode(GAMEMODE.MAIN, "test");
        _bench.Frame();
        Game.setBattleMode(true); // guidance begins in a quiet field
        Assert.Equal(CTRLMODE_QUEST_NAVI_UI, Game.m_controlMode);
        if (comes)
        {
            byte[] page = new ByteWriter().I32(forGuidance).I32(1).Bytes(new byte[20]).Written.ToArray();
            Game.openAdventureNoteQuestDetailsFromByte(page, page.Length);
        }
        // Eleven seconds are too long without the page, so control returns to normal; with the
        // page the guidance still holds it.
        _bench.Frame(11);
        Assert.Equal(mode, Game.m_controlMode);
    }

    [Fact]
    public void The_offer_to_the_fallen_counts_down_in_whole_seconds()
    {
        Enter();
        _bench.Frame();
        Game.setContinueSec(10);
        Game.startDeadProc();
        Game.changeControlMode(CTRLMODE_PLDEAD);
        _bench.Frame(3.5);
        // 10 - 3.5 leaves 6.5 seconds, reported as 7; the 20 seconds after that end at 0, not
        // below.
        Assert.Equal(7, Game.m_continueLeftSec);
        _bench.Frame(20);
        Assert.Equal(0, Game.m_continueLeftSec);
    }

    [Fact]
    public void The_offer_for_points_fits_the_level()
    {
        Enter();
        _world.m_revivePointMessage = "<price>, <hprate>%";
        Assert.Equal((0, null), (_world.getPayRevivePoint(), _world.getPayRevivePointMessage()));
        // The row is for the player's own level, so its 50 and 80 fill the price and rate in the
        // message; before it there is no price and no message.
        _world.addRevivePointData(Game.m_myStatus.GetLevel(), 50, 80, 90);
        Assert.Equal(50, _world.getPayRevivePoint());
        Assert.Contains("50, 80%", _world.getPayRevivePointMessage());
        _world.resetRevivePointData();
        Assert.Equal(0, _world.getPayRevivePoint());
    }

    /// <summary>
    /// Lines without the leading star are skipped, and a row with group -1 is left out without
    /// harm. A row that is too short or has a word for a number turns the whole result to null,
    /// even after a good row, and so does a table without rows. 0x10010001 is read as hexadecimal,
    /// hence 268500993.
    /// </summary>
    [Theory]
    [InlineData("*,10,0x10010001,256,x\n*,11,-1,3,x\nnote\n*,12,5,6,x", "10:268500993:256 12:5:6")]
    [InlineData("*,10,1,2,x\n*,11,1,2", null)]
    [InlineData("*,10,one,2,x", null)]
    [InlineData("note", null)]
    public void One_wrong_row_makes_the_table_of_actions_useless(string table, string? rows)
    {
        using OwnBuiltIn files = new(("actions.csv", table));
        Assert.Equal(rows, ModeGameMain.loadGestureDataCsv("actions.csv") is { } read
            ? string.Join(' ', read.Select(static g => $"{g.execCode}:{g.gestureGroupId}:{g.gestureId}")) : null);
    }

    [Fact]
    public void Each_skill_has_a_number_in_the_menu()
    {
        Game.m_skillListView = [new() { m_id = 5 }, new() { m_id = 6 }];
        Enter();
        // 19001 gives 0x10000 plus 6, the id of the second skill; 19002 finds no skill in the list
        // of two and gives -1.
        Assert.Equal((0x10006, -1), (_world.getGestureGroupID(19001), _world.getGestureGroupID(19002)));
    }

    /// <summary>
    /// Marks the guidance of the first entry as shown, so that it doesn't hold the controls; runs
    /// no frame.
    /// </summary>
    private void Enter()
    {
        Game.setGameMode(GAMEMODE.MAIN, "test");
        Game.m_shownQuestNaviUI = true;
        Game.changeControlMode(CTRLMODE_NORMAL);
    }

    private sealed class Part(string name, List<string> done) : IModeGameMainObserver
    {
        // Made once, so that the part itself makes no garbage in a frame.
        private readonly string _proceeds = name + " proceed", _takesKeys = name + " keys";
        /// <summary>
        /// Holds types 0 to 9; drawing with another type would throw.
        /// </summary>
        private readonly string[] _draws = [.. Enumerable.Range(0, 10).Select(type => $"{name} draw {type}")];

        public bool Fails { get; init; }

        public void cleanup()
        {
            // Recorded before the throw, so a failing part leaves its trace too.
            done.Add(name + " cleanup");
            if (Fails)
            {
                throw new InvalidOperationException("bad part");
            }
        }

        public void proceed(float flameTime) => done.Add(_proceeds);

        public void exit() => done.Add(name + " exit");

        public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl) => done.Add(_takesKeys);

        public void draw(Graphics g, int drawType, int dcFlags) => done.Add(_draws[drawType]);
    }

    private sealed class Window() : ExclusiveLayer(CTRLMODE_HELP_WINDOW, "Window")
    {
        private bool _open;

        public bool Done { get; set; }

        public override bool isOpenLayer() => _open;

        public override bool openLayer(int param) => _open = true;

        public override void closeLayer() => _open = false;

        /// <summary>
        /// False tells the mode that the window is finished and may be closed.
        /// </summary>
        public override bool proceed(float oneFrameSpeed) => !Done;
    }
}
