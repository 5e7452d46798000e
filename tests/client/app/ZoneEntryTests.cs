using mainMode;
using RMQ;
using Xunit;
using yxMobile;
using static yxMobile.GameDataSet.GAMEMODE;

namespace ClientTests;

public sealed class ZoneEntryTests : IDisposable
{
    private readonly GameBench _bench = new();

    public ZoneEntryTests()
    {
        InstanceManager im = InstanceManager.getInstance();
        im.setInstance(new ModeZoneLogin(), INSTANCEID.GAMEMODE_ZONELOGIN);
        im.setInstance(new ModeZoneInitialize(), INSTANCEID.GAMEMODE_ZONEINITIALIZE);
        im.setInstance(new ResourceManager(), INSTANCEID.RESOURCE_MANAGER);
        Game.m_gsId = 4;
    }

    private GameDataSet Game => _bench.Game;

    public void Dispose() => _bench.Dispose();

    [Fact]
    public void The_connection_is_asked_for_the_other_server_until_it_agrees()
    {
        Game.m_connectionType = GameDataSet.CONNECTION_WEBSOCKET;
        Game.setGameMode(ZONELOGIN, "test");
        Game.mainModeProceed();
        Game.mainModeProceed();
        _bench.Answers["secondConnectReqWebSocket"] = true;
        Game.mainModeProceed();
        Game.mainModeProceed();
        Assert.Equal(3, _bench.Asked.Count(static a => a == "secondConnectReqWebSocket"));
    }

    [Theory]
    [InlineData(59, 0, 0, ZONELOGIN)]
    [InlineData(60, 0, 0, ERRMESSAGE)]
    [InlineData(60, 0.5f, 59999, ZONELOGIN)]
    [InlineData(60, 0.5f, 60000, ERRMESSAGE)]
    public void A_login_may_last_as_long_as_something_arrives(double seconds, float progress, int stoodStill, GameDataSet.GAMEMODE mode)
    {
        _bench.Answers["getState"] = IRMQState.IRMQ_STATE_UP;
        Game.setEnableDirectQuickLogin(true); // the connection leads there already
        Game.setGameMode(ZONELOGIN, "test");
        Game.mainModeProceed();
        Assert.DoesNotContain(_bench.Asked, static a => a.StartsWith("secondConnect", StringComparison.Ordinal));
        (_bench.Answers["getProgress"], _bench.Answers["getStopProgressTime"]) = (progress, stoodStill);
        _bench.Clock.Pass(seconds);
        Game.mainModeProceed();
        Assert.Equal(mode, Game.getGameMode());
        Assert.Equal(mode == ERRMESSAGE, Game.m_errMessage1.EndsWith("(65)", StringComparison.Ordinal));
    }

    [Fact]
    public void A_login_whose_line_breaks_is_sent_again()
    {
        (_bench.Answers["getState"], _bench.Answers["isWriteOk"]) = (IRMQState.IRMQ_STATE_UP, true);
        Game.setEnableDirectQuickLogin(true);
        Game.setGameMode(ZONELOGIN, "test");
        Game.mainModeProceed();
        _bench.Answers["isInterruptedIO"] = true;
        _bench.Clock.Pass(600); // the machine has slept
        Game.mainModeProceed();
        _bench.Answers["isInterruptedIO"] = false;
        _bench.Asked.Clear();
        Game.mainModeProceed();
        Assert.Contains("writeBegin", _bench.Asked);
        Assert.Equal(ZONELOGIN, Game.getGameMode());
    }

    [Theory]
    [InlineData(119, false, ZONEINITIALIZE)]
    [InlineData(120, false, ERRMESSAGE)]
    [InlineData(120, true, ZONEINITIALIZE)]
    public void The_server_has_two_minutes_to_put_the_character_on_the_map(double seconds, bool downloading, GameDataSet.GAMEMODE mode)
    {
        _bench.Answers["getState"] = IRMQState.IRMQ_STATE_UP;
        Game.setGameMode(ZONEINITIALIZE, "test");
        Game.mainModeProceed();
        ((ModeZoneInitialize)Game.iMainMode!).sendOnMap();
        _bench.Answers["isNowResourceDownloading"] = downloading;
        _bench.Clock.Pass(seconds);
        Game.mainModeProceed();
        Assert.Equal(mode, Game.getGameMode());
        Assert.Equal(mode == ERRMESSAGE, Game.m_errMessage1.EndsWith("(66)", StringComparison.Ordinal));
    }

    [Fact]
    public void A_zone_without_its_map_is_fetched_again_twice_and_then_given_up()
    {
        _bench.Answers["getState"] = IRMQState.IRMQ_STATE_UP;
        Game.m_resourceIdDataSet = [new("MP0001", new byte[16], 10)];
        Game.setGameMode(ZONEINITIALIZE, "test");
        ModeZoneInitialize mode = (ModeZoneInitialize)Game.iMainMode!;
        Game.m_onMapRequestSended = true;
        Game.mainModeProceed();
        for (int i = 1; i <= 2; i++)
        {
            mode.resourcesReady(ModeZoneInitialize.DLREQID_ZONE, [], []);
            Game.mainModeProceed();
            Assert.Equal((i, ZONEINITIALIZE), (Game.m_zoneInitializeCacheRetry, Game.getGameMode()));
        }
        mode.resourcesReady(ModeZoneInitialize.DLREQID_ZONE, [], []);
        Game.mainModeProceed();
        Assert.Equal((1, NOCONTROL_ERROR), (Game.m_errLogZoneInitializeErrorMap, Game.getGameMode()));
    }
}
