using mainMode;
using Scenes.Play;
using Server;
using Xunit;
using yxMobile;
using static yxMobile.GameDataSet;

namespace ClientTests;

/// <summary>The machine sleeps while a zone loads.</summary>
public sealed class SleepTests
{
    [Fact]
    public void The_way_into_a_zone_goes_on_after_sleep_and_a_long_absence_is_told_where_the_player_can_read_it()
    {
        using Playthrough play = new() { Draws = false };
        Zone town = play.World.Zones.First(static zone => zone.Key == "town");
        play.OnServer(me => me.TravelTo(town, town.Start));
        play.Until(() => play.Game.m_nowGameMode == GAMEMODE.ZONEINITIALIZE && !Shared.Resources.findRequestId(ModeZoneInitialize.DLREQID_ZONE));
        play.World.Faults.Silent = true; // all files are here, and from now on every answer is lost with the line
        play.Until(AsksForTheMap);
        play.Sleep(TimeSpan.FromMinutes(10));
        play.Until(() => !AsksForTheMap());
        play.Until(AsksForTheMap);
        play.Sleep(TimeSpan.FromMinutes(10));
        play.World.Faults.Silent = false;
        play.UntilInWorld();
        Assert.Single(play.World.Characters); // though it was put on the map three times

        play.LogOutAndIn(until: () => play.Game.m_nowGameMode == GAMEMODE.ZONEINITIALIZE);
        play.Sleep(TimeSpan.FromMinutes(31));
        play.Until(static () => Playthrough.Find<OtherModeMessage>() is not null);
        Assert.Null(Playthrough.Find<AutoGreetingControl>());
        play.Click(Playthrough.At(640, 360));
        play.EnterAgain();

        bool AsksForTheMap() => play.Game.m_onMapRequestSended;
    }
}
