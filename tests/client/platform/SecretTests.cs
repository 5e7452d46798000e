/*
 * Plays a guest's session up to the character selection, ends the servers and then searches what
 * was written for secrets. Log lines arrive through the Log.Written event and gather in one queue;
 * the error logs and the settings file are read at the end. Log level and event are static, so
 * Dispose restores them.
 */
using System.Collections.Concurrent;
using Engine;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>The whole way of a player with the most talkative log there is.</summary>
public sealed class SecretTests : IDisposable
{
    /// <summary>
    /// A concurrent queue, since lines may be logged from several threads.
    /// </summary>
    private readonly ConcurrentQueue<string> _lines = [];
    private readonly LogLevel _level = Log.Level;
    private readonly Road _road;

    public SecretTests()
    {
        // Level and listener are set before the Road is created, so lines from its start are
        // caught too.
        Log.Level = LogLevel.Debug;
        Log.Written += Note;
        _road = new();
    }

    public void Dispose()
    {
        Log.Written -= Note;
        Log.Level = _level;
        _road.Dispose();
    }

    [Fact]
    public void No_secret_reaches_the_log_the_error_report_or_a_file_also_when_the_servers_go()
    {
        Road.PlayAsGuest();
        Road.Until(static () => Road.Select == mainMode.ModeCharaSel2.CHRSEL_MODE.SELECT);
        GameDataSet game = Road.Game!;
        // A new random token cannot appear in the output by chance.
        string token = Guid.NewGuid().ToString("N");
        App.TellDeepLink("game://open?token=" + token);
        // Here the token also stands alone, without a parameter name that a filter could go by.
        App.TellDeepLink($"game://open?token={token}&{token}");
        // Gathered while the session is still up. An empty value would be found in each line and
        // fail the test, so they must be set by now.
        string[] secrets = [GameDataSet.connectSessionId, game.getQuillMarchSessionId()!, GameDataSet.mirelGuestId, token, AppInfo.m_messageKeyTexts.Salt];
        _road.EndWorld();
        game.setGameMode(GameDataSet.GAMEMODE.GRAPHICTITLE, "test"); // from there it connects anew
        using var clock = new ClockAt(DateTimeOffset.UtcNow);
        Road.Until(() =>
        {
            clock.Pass(0.5);
            return Road.Find<ResizableYesOrNoDialog>() is not null || Road.Find<ResizableConfirmDialog>() is not null;
        });
        // Written out first, so that the file read below holds the latest settings.
        StoredSettings.Flush();
        string[] written = [.. _lines, game.getClientErrorLog(), game.getLastClientErrorLog(), File.ReadAllText(Path.Combine(App.DataFolder, "settings.json"))];
        Assert.All(secrets, secret => Assert.DoesNotContain(written, line => line.Contains(secret, StringComparison.Ordinal)));
    }

    private void Note(LogLevel level, string line) => _lines.Enqueue(line);
}
