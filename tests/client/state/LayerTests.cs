using mainMode;
using Xunit;
using yxMobile;
using static yxMobile.GameDataSet;

namespace ClientTests;

public sealed class LayerTests : IDisposable
{
    private readonly GameBench _bench = new();

    public LayerTests() => InstanceManager.getInstance().setInstance(new ModeGameMain(), INSTANCEID.GAMEMODE_GAMEMAIN);

    private GameDataSet Game => _bench.Game;

    public void Dispose() => _bench.Dispose();

    [Fact]
    public void One_window_closes_the_other_and_takes_the_input()
    {
        Window map = new(CTRLMODE_3D_WORLD_MAP), bag = new(CTRLMODE_ITEM_SIMPLE_WINDOW);
        Assert.True(Game.changeExclusiveLayer(map, map.getType(), true, 5));
        Assert.Equal((5, CTRLMODE_3D_WORLD_MAP), (map.Param, Game.m_controlMode));
        Assert.True(Game.changeExclusiveLayer(bag, bag.getType(), true, 0));
        Assert.Equal((false, true, CTRLMODE_ITEM_SIMPLE_WINDOW), (map.Open, bag.Open, Game.m_controlMode));
        bag.Open = false; // by itself
        Game.observateExclusiveLayer();
        Assert.Equal((null, CTRLMODE_NORMAL), (Game.getCurrentExclusiveLayer(), Game.m_controlMode));
    }

    [Fact]
    public void A_window_of_the_same_kind_stays_unless_it_must_open_anew()
    {
        Window map = new(CTRLMODE_3D_WORLD_MAP), roads = new(CTRLMODE_3D_WORLD_MAP);
        Game.changeExclusiveLayer(map, map.getType(), true, 0);
        Assert.False(Game.changeExclusiveLayer(roads, roads.getType(), true, 0));
        Assert.Same(map, Game.getCurrentExclusiveLayer());
        Assert.True(Game.changeExclusiveLayer(roads, roads.getType(), true, 0, true));
        Assert.Equal((false, true), (map.Open, roads.Open));
    }

    [Fact]
    public void A_window_may_leave_the_input_where_it_is()
    {
        Game.changeControlMode(CTRLMODE_NPC_EVENT);
        Window repair = new(CTRLMODE_REPAIRWINDOW);
        Game.changeExclusiveLayer(repair, repair.getType(), false, 0);
        repair.Open = false;
        Game.observateExclusiveLayer();
        Assert.Equal((null, CTRLMODE_NPC_EVENT), (Game.getCurrentExclusiveLayer(), Game.m_controlMode));
    }

    [Theory]
    [InlineData(0x80003, 5, 0x80009, CTRLMODE_NPC_EVENT)]
    [InlineData(0x80003, 0, 0x80001, CTRLMODE_NPC_EVENT)]
    [InlineData(0x80000, 5, -1, CTRLMODE_MENU)]
    [InlineData(-1, 0, -1, CTRLMODE_NORMAL)]
    public void A_closed_window_leads_back_where_the_player_came_from(int menu, int param, int then, int mode)
    {
        Game.changeControlMode(CTRLMODE_NPC_EVENT);
        (Game.m_specialMove, Game.m_specialSubParam) = (menu, param);
        Game.ExitExclusiveLayer();
        Assert.Equal((then, 0, mode), (Game.m_specialMove, Game.m_specialSubParam, Game.m_controlMode));
    }

    [Fact]
    public void Who_has_fallen_does_not_go_back_to_normal_play()
    {
        Game.startDeadProc();
        Game.changeControlMode(CTRLMODE_NORMAL);
        Assert.Equal((CTRLMODE_PLDEAD, true), (Game.m_controlMode, Game.isUpdateDeadMenu()));
    }

    private sealed class Window(int type) : ExclusiveLayer(type, "Window")
    {
        public bool Open { get; set; }
        public int Param { get; private set; } = -1;

        public override bool isOpenLayer() => Open;

        public override bool openLayer(int param) => (Open, Param) == (Open = true, Param = param) || true;

        public override void closeLayer() => Open = false;
    }
}
