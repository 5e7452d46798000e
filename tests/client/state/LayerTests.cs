/*
 * Checks how the game keeps one exclusive window open at a time and which control mode has the
 * input meanwhile. The tests open fake windows through changeExclusiveLayer or OpenFrom, close
 * them as a player would, and call observateExclusiveLayer, which is where the game notices that a
 * window has gone. Until that call the layer and control mode are still the old ones.
 */
using mainMode;
using Xunit;
using yxMobile;
using static yxMobile.GameDataSet;

namespace ClientTests;

public sealed class LayerTests : IDisposable
{
    private readonly GameBench _bench = new();

    /// <summary>
    /// The bench is built by its field initializer before this body runs, so the main game mode is
    /// registered when the bench already exists.
    /// </summary>
    public LayerTests() => InstanceManager.getInstance().setInstance(new ModeGameMain(), INSTANCEID.GAMEMODE_GAMEMAIN);

    private GameDataSet Game => _bench.Game;

    public void Dispose() => _bench.Dispose();

    [Fact]
    public void One_window_closes_the_other_and_takes_the_input()
    {
        Window map = new(CTRLMODE_3D_WORLD_MAP), bag = new(CTRLMODE_ITEM_SIMPLE_WINDOW);
        Assert.True(Game.changeExclusiveLayer(map, map.getType(), true, 5));
        Assert.Equal((5, CTRLMODE_3D_WORLD_MAP), (map.Param, Game.m_controlMode));
        // Opening the bag closes the map within the same call; no observing step is needed for
        // that.
        Assert.True(Game.changeExclusiveLayer(bag, bag.getType(), true, 0));
        Assert.Equal((false, true, CTRLMODE_ITEM_SIMPLE_WINDOW), (map.Open, bag.Open, Game.m_controlMode));
        bag.Open = false; // by itself
        // Finding the current window closed, the game lets go of it and gives the input back to
        // normal play.
        Game.observateExclusiveLayer();
        Assert.Equal((null, CTRLMODE_NORMAL), (Game.getCurrentExclusiveLayer(), Game.m_controlMode));
    }

    [Fact]
    public void A_window_of_the_same_kind_stays_unless_it_must_open_anew()
    {
        Window map = new(CTRLMODE_3D_WORLD_MAP), roads = new(CTRLMODE_3D_WORLD_MAP);
        Game.changeExclusiveLayer(map, map.getType(), true, 0);
        // Another window of the same type is refused and the first stays. The last argument, true,
        // overrides this: the old one is closed and the new one opened.
        Assert.False(Game.changeExclusiveLayer(roads, roads.getType(), true, 0));
        Assert.Same(map, Game.getCurrentExclusiveLayer());
        Assert.True(Game.changeExclusiveLayer(roads, roads.getType(), true, 0, true));
        Assert.Equal((false, true), (map.Open, roads.Open));
    }

    [Fact]
    public void A_window_may_leave_the_input_where_it_is()
    {
        // Starting from a mode other than CTRLMODE_NORMAL shows that neither opening nor closing
        // touches it; a reset to normal would otherwise go unseen.
        Game.changeControlMode(CTRLMODE_NPC_EVENT);
        Window repair = new(CTRLMODE_REPAIRWINDOW);
        Game.changeExclusiveLayer(repair, repair.getType(), false, 0);
        repair.Open = false;
        Game.observateExclusiveLayer();
        Assert.Equal((null, CTRLMODE_NPC_EVENT), (Game.getCurrentExclusiveLayer(), Game.m_controlMode));
    }

    [Fact]
    public void A_window_opened_out_of_another_leads_back_unless_something_else_takes_the_screen()
    {
        Window party = new(CTRLMODE_PT_WINDOW), member = new(CTRLMODE_ST_WINDOW), repair = new(CTRLMODE_REPAIRWINDOW);
        void OpenParty() => Game.changeExclusiveLayer(party, party.getType(), true, 1);
        void OpenMember() => Game.changeExclusiveLayer(member, member.getType(), true, 2);
        void OpenRepair() => Game.changeExclusiveLayer(repair, repair.getType(), true, 3);
        void OpenAll()
        {
            OpenParty();
            // The second action is the way back. By default it is taken when the window was ended
            // by its back button; with onlyByBack: false any ordinary end takes it.
            Game.OpenFrom(OpenMember, OpenParty);
            Game.OpenFrom(OpenRepair, OpenMember, onlyByBack: false);
        }

        OpenAll();
        Assert.Equal((false, false, true), (party.Open, member.Open, repair.Open));
        // Not ended by back, but this link does not ask for it, so the member window opens again.
        repair.End(isBack: false);
        Game.observateExclusiveLayer();
        Assert.Equal((member, CTRLMODE_ST_WINDOW), (Game.m_exclusiveLayer, Game.m_controlMode));
        member.End(isBack: true);
        Game.observateExclusiveLayer();
        Assert.Equal((party, true), (Game.m_exclusiveLayer, party.Open));
        party.End(isBack: false);
        Game.observateExclusiveLayer();
        Assert.Null(Game.m_exclusiveLayer);

        OpenParty();
        Game.OpenFrom(OpenMember, OpenParty);
        // The same end on a link that needs the back button leads nowhere, and normal play
        // resumes.
        member.End(isBack: false);
        Game.observateExclusiveLayer();
        Assert.Equal((null, CTRLMODE_NORMAL), (Game.m_exclusiveLayer, Game.m_controlMode));

        OpenAll();
        // Taking the screen with no window drops the whole chain. Otherwise the repair window's
        // closing would bring the member window back at the next observing step.
        Game.changeExclusiveLayer(null, CTRLMODE_PLDEAD, true, 0);
        Game.observateExclusiveLayer();
        Assert.Equal((null, false, CTRLMODE_PLDEAD), (Game.m_exclusiveLayer, party.Open || member.Open || repair.Open, Game.m_controlMode));
    }

    [Fact]
    public void Who_has_fallen_does_not_go_back_to_normal_play()
    {
        Game.startDeadProc();
        // After startDeadProc the request for normal play is ignored, so the dead menu keeps
        // running.
        Game.changeControlMode(CTRLMODE_NORMAL);
        Assert.Equal((CTRLMODE_PLDEAD, true), (Game.m_controlMode, Game.isUpdateDeadMenu()));
    }

    /// <summary>
    /// A window that just remembers its state, so a test can read what the game did to it and end
    /// it from outside.
    /// </summary>
    private sealed class Window(int type) : ExclusiveLayer(type, "Window")
    {
        private bool _isBack;

        public bool Open { get; set; }
        /// <summary>
        /// Starts at -1 so that an opening with parameter 0 can be told from none.
        /// </summary>
        public int Param { get; private set; } = -1;

        public override bool isOpenLayer() => Open;

        /// <summary>
        /// All operands of a tuple comparison are evaluated before comparing, so both assignments
        /// happen whatever the result; the || true then reports success.
        /// </summary>
        public override bool openLayer(int param) => (Open, Param) == (Open = true, Param = param) || true;

        public override void closeLayer() => Open = false;

        public override bool isReturnMenu() => _isBack;

        /// <summary>
        /// Ends the window without telling the game, which finds out when it next observes. _isBack
        /// keeps its value until the next End.
        /// </summary>
        public void End(bool isBack) => (Open, _isBack) = (false, isBack);
    }
}
