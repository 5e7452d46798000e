/*
 * Checks the life of the game state as a whole: the clean-up for a new character, the end of the
 * program and the hourly limit on telling the server of the start. GameBench supplies the state,
 * the running mode and the clock.
 */
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class GameStateTests : IDisposable
{
    private readonly GameBench _bench = new();

    private GameDataSet Game => _bench.Game;

    public void Dispose()
    {
        _bench.Dispose();
        // This time is static and outlives the bench; left set, it would make the first check of
        // the hourly test fail.
        GameDataSet.m_appStartLogTime = 0;
    }

    [Fact]
    public void A_new_character_finds_nothing_of_the_last_one()
    {
        Game.setMyModel(new() { Scale = 250 });
        Game.setTrackingQuestTitle("old");
        Game.CountMapEntry();
        Game.m_lastChatLogIdMapNear[3] = 8;
        PlayerDataSet status = Game.m_myStatus;
        Game.startCharacterCleanUp();
        Assert.Equal((100, "", 0), (Game.m_myModelScale, Game.m_trackingQuestTitle, Game.m_onMapReqCount));
        Assert.Empty(Game.m_lastChatLogIdMapNear);
        // The status is replaced, not emptied, so a reference taken before the clean-up still
        // shows the old character.
        Assert.NotSame(status, Game.m_myStatus);
        Assert.Equal(GameDataSet.VIEWMODE_BEHIND, Game.m_viewMode);
        Assert.StartsWith("2026/05/04", Game.m_errLogGameStartDate);
    }

    [Fact]
    public void The_program_ends_with_the_mode_that_runs()
    {
        Game.setGameMode(GameDataSet.GAMEMODE.MAIN, "test");
        Game.onApplicationQuit();
        Assert.Equal("exit", _bench.Mode.Done[^1]);
        Assert.Equal((GameDataSet.GAMEMODE.NONE, null), (Game.getGameMode(), Game.iMainMode));
    }

    [Theory]
    [InlineData(3599.999, false)]
    [InlineData(3600, true)]
    public void The_start_is_told_once_an_hour(double seconds, bool again)
    {
        // A time of 0 counts as run out, so the first start is told at once. The limit itself
        // belongs to the next hour: 3599.999 seconds are too few, 3600 are enough.
        Assert.True(GameDataSet.isAppStartLogTimeout());
        GameDataSet.m_appStartLogTime = wrap.JavaSystem.currentTimeMillisStatic();
        _bench.Clock.Pass(seconds);
        Assert.Equal(again, GameDataSet.isAppStartLogTimeout());
    }
}
