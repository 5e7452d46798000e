/*
 * Plays the ways a character gets about: the small map with its marks and fog, the door to an
 * event, warps from the world map and the offer of the next class. Each test drives a full client
 * against its own server through _play, and Dispose ends both. The tests act through windows and
 * keys, then wait until the client is back in normal control or in the expected zone. What they
 * guard is mostly the way back: movement, camera and money must be as before when a warp comes to
 * nothing.
 */
using Engine;
using Scenes.Play;
using Server;
using Widgets;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class MapTravelTests : IDisposable
{
    /// <summary>
    /// These are ids of areas on the world map, not of zones.
    /// </summary>
    private const int Town = 1020, Hollow = 1030;

    private readonly Playthrough _play = new();

    public void Dispose() => _play.Dispose();

    [Fact]
    public void Marks_stand_on_the_picture_where_their_characters_are_and_fog_stays_lifted()
    {
        MiniMapNewControl map = Stage.m_minimapNewControl!;
        Villager[] people = _play.OnServer(static me => me.Zone.All.OfType<Villager>().ToArray());
        // Villagers reach the client some time after login, so the marks are awaited before they
        // are measured.
        _play.Until(() => people.All(one => map.MarkOf(Being.People, one.Id) is not null));
        Widget picture = map.Node.GetBelow<Widgets.Picture>()!;
        foreach (Villager one in people)
        {
            // The offset from the picture's centre is divided by its width, so it runs from -0.5
            // to 0.5. An X of 0 therefore means half of Zone.Side.
            Vector3 onPicture = (map.MarkOf(Being.People, one.Id)!.Node.LocalPosition - picture.Node.LocalPosition) / picture.Width;
            Assert.Equal(one.Position.X, (onPicture.X + 0.5f) * Zone.Side, tolerance: 15);
            // Z grows down the picture while the widget's Y grows upwards, hence the subtraction.
            Assert.Equal(one.Position.Z, (0.5f - onPicture.Y) * Zone.Side, tolerance: 15);
        }
        // A villager and a monster may have the same id, so marks must be kept apart by kind as
        // well.
        Assert.NotSame(map.MarkOf(Being.People, 1), map.MarkOf(Being.Monsters, 1));

        Vector3 start = _play.Position;
        // 1 is covered and 0 is lifted. The place visited below must be clear after a new login,
        // while cell (25, 39) stays covered.
        Assert.Equal(1, Stage.FogAt(30, 39));
        _play.JumpTo(new(6100, 0, 7900));
        _play.Hold(0.2, KeyCode.W);
        _play.JumpTo(start);
        _play.LogOutAndIn();
        _play.Until(static () => Stage.FogAt(25, 39) == 1 && Stage.FogAt(30, 39) == 0, seconds: 10);
    }

    [Fact]
    public void An_event_takes_its_guests_in_and_has_no_door_without_a_name()
    {
        _play.Game.openEventJoinWindow();
        Assert.False(_play.Game.m_eventJoinWindow.View!.m_buttons[0].IsEnabled);
        _play.Press(KeyCode.Escape);
        // Escape does not give control back at once, and the window is opened a second time below.
        _play.Until(() => _play.Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL);

        _play.AnnounceEvent(Town);
        _play.Game.openEventJoinWindow();
        _play.Run(0.5);
        _play.Click(_play.Game.m_eventJoinWindow.View!.m_buttons[0].Node);
        // The click must leave a warp to the announced area under way, not just close the window.
        Assert.Equal((true, Town), (_play.Game.m_AreaWarpInfo.isOpen(), _play.Game.m_areaWarpRequestAreaWarpId));
    }

    [Fact]
    public void A_refused_and_an_unanswered_warp_leave_the_player_free_and_the_field_drawn()
    {
        // The mask is remembered before the world map opens, because the map sets it to 0 and has
        // to put this value back.
        uint drawn = Camera.Main!.Mask;
        foreach ((int warp, bool silent) in ((int, bool)[])[(Hollow, false), (Town, true)])
        {
            _play.Game.openWorldMapWindow();
            _play.Run(0.5);
            Assert.Equal(0u, Camera.Main.Mask);
            _play.World.Faults.Silent = silent;
            _play.Game.m_worldMapWindow.m_worldMapControl!.TapShortcutWarpButton(Stage.WorldMapAreaDataList.First(place => place.m_id == warp));
            Assert.True(_play.Game.m_AreaWarpInfo.isOpen());
            // For the unanswered warp the start is moved back, so the client's time limit passes
            // without a real wait. The refused warp keeps its true start.
            _play.Game.m_areaWarpStartTime -= silent ? 50_000 : 0;
            _play.Until(() => _play.Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL, seconds: 10);

            _play.Run(0.2); // the map itself closes in the next frame
            Vector3 before = _play.Position;
            _play.Hold(0.3, KeyCode.W);
            // Normal mode alone would not prove that the player is free, so a real step is taken.
            Assert.NotEqual(before, _play.Position);
            Assert.Equal(drawn, Camera.Main.Mask);
            Assert.Null(Playthrough.Find<Dialog_Wait>());
            // Neither a refused nor a lost warp may cost anything.
            Assert.Equal(500, _play.Game.m_myStatus.GetMoney());
        }
    }

    [Fact]
    public void The_next_class_is_offered_and_its_warp_leads_to_the_town()
    {
        _play.OnServer(static me => me.SetLevel(30));
        Assert.True(_play.Game.openDialogLV30());
        for (int questions = 0; questions < 2; questions++) // whether to hear more, and whether to go
        {
            _play.Run(0.5);
            _play.Click(Playthrough.Find<Dialog_NotifyLV30>()!.m_buttons[0].Node);
        }
        // Zone ids are given by the server, so the town is looked up by its key.
        int town = _play.World.Zones.First(static zone => zone.Key == "town").Id;
        _play.Until(() => _play.IsInWorld && _play.Game.m_zoneId == town);
        Assert.False(_play.Game.m_notifyLV30Window.isOpenLayer());
    }
}
