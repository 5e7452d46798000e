/*
 * Checks the diagnostic log that GameDataSet keeps of its connection, map changes and exceptions.
 * Entries go into lists of limited length, which are turned into text with the newest first. A
 * finished log is either dropped or put among the last ones, depending on how the way into the map
 * went.
 */
using System.Text.RegularExpressions;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class ErrorLogTests
{
    private readonly GameDataSet _game = new();

    [Fact]
    public void The_newest_entries_are_told_first_and_old_ones_make_room()
    {
        for (int i = 0; i < 40; i++)
        {
            _game.addErrLogException("place " + i, new InvalidOperationException("bad"));
            _game.addErrLogDisconnectReason("reason " + i);
        }
        Assert.Equal((6, 31), (_game.m_errLogExceptionList.Count, _game.m_errLogDisconnectReasonList.Count));
        // The number is the entry's index in the list, not its age: with six entries kept, index 5
        // is the newest, "place 39". The text shows three of the six.
        Assert.Equal(["5:[place 39", "4:[place 38", "3:[place 37"],
            Regex.Matches(_game.makeErrLogExceptionString(), @"(?<=<)\d:\[place \d+").Select(static m => m.Value));
        Assert.Equal(10, Regex.Count(_game.makeErrLogDisconnectReasonString(), "<"));
    }

    [Fact]
    public void A_fresh_log_tells_that_nothing_has_happened()
    {
        string log = _game.getClientErrorLog();
        Assert.StartsWith("characterId(0);gameStart();", log);
        Assert.Contains("reqGameMode(NONE);mapIn(0);mapInDate();moveZone(0>0);", log);
        Assert.Contains("netType(-1);", log);
        Assert.Contains("netErrorReason(NONE, '');", log);
        Assert.EndsWith("disconnReason();exception();", log);
        // The count of semicolons pins the number of fields, so a field added or dropped shows up
        // here.
        Assert.Equal(42, Regex.Count(log, ";"));
    }

    [Fact]
    public void Only_a_way_that_went_wrong_is_kept()
    {
        _game.startClientErrorLog();
        // Once the map was entered, recording with false keeps no log and also empties the
        // exceptions added since. Without this call, as further down, the same recording is kept.
        _game.clearClientErrorLogAtMapInSucceed();
        _game.addErrLogException("here", new InvalidOperationException("bad"));
        _game.recordPrevClientErrorLog(false);
        Assert.Equal(("", ""), (_game.getLastClientErrorLog(), _game.makeErrLogExceptionString()));
        _game.startClientErrorLog();
        _game.recordPrevClientErrorLog(false);
        Assert.StartsWith("[0]characterId(", _game.getLastClientErrorLog());
        for (int i = 0; i < 5; i++)
        {
            // With true the log is recorded without a new start. Six have been recorded by the
            // end, and four remain.
            _game.recordPrevClientErrorLog(true);
        }
        Assert.Equal([3, 2, 1, 0], Regex.Matches(_game.getLastClientErrorLog(), @"(?<=(^|,)\[)\d(?=\]characterId)").Select(static m => int.Parse(m.Value)));
    }
}
