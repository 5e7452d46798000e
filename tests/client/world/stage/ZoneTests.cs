/*
 * Plays the real client against the local world, by way of a Playthrough that runs both. OnServer
 * reads or moves the player on the server's side, while Until runs the game until a condition
 * holds on the client's side. The tests walk through gates, lose a file on the way, build a map
 * from broken walls and visit the volumes of weather. What they check afterwards is shared state:
 * the scene's roots, the game data and the stage manager.
 */
using Engine;
using gameMainParts;
using mainMode;
using Scenes.Play;
using Server;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>The real client in the zones of the local world.</summary>
public sealed class ZoneTests : IDisposable
{
    private readonly List<string> _notes = [];
    private readonly Playthrough _play;

    /// <summary>
    /// The world's notes are collected from the preparation on; the walk through the gates expects
    /// none.
    /// </summary>
    public ZoneTests() => _play = new(prepare: world => world.Noted += _notes.Add);

    private GameDataSet Game => _play.Game;

    private static ZQ3DMapManager_Adapter Stage => Services.Get<ZQ3DMapManager_Adapter>(INSTANCEID.STAGEMAP_MANAGER);

    public void Dispose() => _play.Dispose();

    [Fact]
    public void The_player_walks_through_every_gate_and_each_zone_is_built_whole()
    {
        // The count runs on through the whole process, so only its growth says something about
        // this walk.
        long errors = Log.ErrorCount;

        // Who comes from the town arrives on the coast, which has a weather of its own.
        (string Zone, int? LocalWeather)[] way = [("town", null), ("meadow", CWeatherManager.WEATHER_SEAWIND), ("hollow", null), ("meadow", null)];
        foreach ((string next, int? localWeather) in way)
        {
            // Must be read before the walk, because the place of arrival is named after the zone
            // one comes from.
            Zone from = _play.OnServer(static me => me.Zone);
            _play.StandAt($"pointer_{next}");
            RawInput.InjectKey(KeyCode.W, true);
            _play.Until(() => !_play.IsInWorld);
            // Released before the wait for the new zone, or the player would walk on from the
            // place of arrival and miss the 10 units allowed below.
            RawInput.InjectKey(KeyCode.W, false);
            _play.UntilInWorld();

            Zone zone = _play.OnServer(static me => me.Zone);
            Place arrival = zone.Places[$"from_{from.Key}"];
            Assert.Equal((next, zone.Id), (zone.Key, Game.m_zoneId));
            Assert.InRange(Vector3.Distance(_play.Position, arrival.Position with { Y = arrival.Ground }), 0, 10);
            Assert.Single(Scene.Roots, static root => root.Tag == "map");
            Assert.True(Stage.getMinimapRes().m_image!.isTexture);
            Assert.Equal(zone.Weather, Game.m_weather!.m_worldWeather);
            _play.Until(() => Game.m_weather.getCurrentWeather() == (localWeather ?? zone.Weather)); // a place's own weather is found a little later
            // Gates that share a place share an arrow, so they count once.
            Assert.Equal(Gate.All.Where(gate => gate.From == next).DistinctBy(static gate => gate.At).Count(), Scene.Find("ExitArrow")!.Children.Count);
            Assert.Equal(_play.World.Zones.Count, Shared.Stage.WorldMapAreaDataList.Count);
            Assert.All(zone.Places, place => Assert.NotEmpty(Game.m_astar.searchRoute(Game.m_myPos, new(place.Value.Position), slant: true)));
        }
        Assert.Empty(_notes);
        Assert.Equal(errors, Log.ErrorCount);
    }

    [Theory]
    [InlineData("MP000020")]
    [InlineData("MW000020")]
    public void A_zone_whose_map_or_walls_do_not_come_is_told_and_the_player_gets_back_in(string file)
    {
        _play.World.Faults.LostFile = file;
        _play.OnServer(me => me.TravelTo(_play.World.Zones[1], _play.World.Zones[1].Start));
        _play.Until(static () => Playthrough.Find<OtherModeMessage>() is not null);
        Assert.Contains("The map couldn't be loaded.", Playthrough.Find<OtherModeMessage>()!.Paper.Message.Text);

        // The fault has to be lifted before the message is closed, since the way back in needs the
        // same file again.
        _play.World.Faults.LostFile = null;
        _play.Run(0.5);
        _play.Press(KeyCode.Return);
        _play.Until(static () => Road.Select == ModeCharaSel2.CHRSEL_MODE.SELECT && Scene.Find("Slot1") is not null);
        _play.Run(0.5);
        Road.Click("Start");
        _play.UntilInWorld();
        Assert.Equal(20, Game.m_zoneId);
    }

    [Fact]
    public void Walls_that_are_cut_short_are_refused_and_leave_nothing_behind()
    {
        CacheResourceInfo map = new(File.ReadAllBytes(((FileStream)Packages.Open("MP000030")!).Name), "MP000030", false);
        // The package is opened step by step, and the map can't be built before its bundle is
        // there.
        _play.Until(() =>
        {
            map.proceed();
            return map.assetBundle is not null;
        });
        // Seven bytes make whole walls. One byte less, or a lone 2, gives -6, and no bytes at all
        // give -4.
        Assert.Equal(-6, Build([2, 2, 0, 1, 1, 1]));
        Assert.Equal(-6, Build([2]));
        Assert.Equal(-4, Build([]));
        Assert.Equal(1, Build([2, 2, 0, 1, 1, 1, 1]));
        // The refused builds left no second map, and the one that succeeded took the place of the
        // map that stood there.
        Assert.Single(Scene.Roots, static root => root.Tag == "map");
        Assert.Equal(0, map.refCounter);

        int Build(byte[] walls) => Stage.initialize(map, null, new CacheResourceInfo(walls, "MW000030", false), true, null, new MapManagerCreateObserver(null));
    }

    [Fact]
    public void Every_kind_of_weather_has_a_place_and_ends_where_one_leaves_it()
    {
        CWeatherManager weather = Game.m_weather!;
        foreach (int kind in Enumerable.Range(1, 32).Where(static kind => kind != 27))
        {
            Vector3 at = Scene.Find($"volume_weather_kind_{kind}")!.Position;
            // The scene's X runs against the X that JumpTo takes, so the sign is turned.
            _play.JumpTo(at with { X = -at.X });
            _play.Until(() => weather.getCurrentWeather() == kind);
            // The effects are looked for one run after the weather has changed.
            _play.Run();
            Assert.NotEmpty(Scene.Find("WeatherEffects")!.Children);
        }
        _play.StandAt("player_0");
        Assert.Empty(Scene.Find("WeatherEffects")!.Children);
        Assert.DoesNotContain(BuiltIn.Missing, static name => name.StartsWith("effect/", StringComparison.Ordinal));
    }
}
