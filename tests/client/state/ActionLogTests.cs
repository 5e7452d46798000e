/*
 * Checks what the game sends to the server unasked: the regular ping, the log of the player's
 * actions and the log of windows that open. Each test acts on Game, then counts or reads the
 * messages that Line has taken. Time comes from Bench.Clock, which the ping test moves by hand.
 */
using System.Text;
using Kit;
using Widgets;
using Xunit;
using yxMobile;
using static yxMobile.UserActionLog;

namespace ClientTests;

/// <summary>What the game state tells the server by itself.</summary>
public sealed class ActionLogTests : ProtocolBench
{
    public ActionLogTests()
    {
        Skin.Wear("en");
        UiRoot.Open(); // for the window that opens
    }

    /// <summary>
    /// Plus signs become spaces before the percent codes are decoded, so a plus that was itself
    /// encoded stays a plus.
    /// </summary>
    private string LastText => Uri.UnescapeDataString(Encoding.Latin1.GetString(Line.Sent[^1]).Replace('+', ' '));

    [Fact]
    public void The_first_ping_leaves_at_once_and_then_one_every_ten_seconds()
    {
        // The second number is a running total: after 9.5 seconds nothing more has left, half a
        // second later the ten are full and the second ping goes, and a call at that same moment
        // adds none.
        foreach ((double seconds, int sent) in ((double, int)[])[(0, 1), (9.5, 1), (0.5, 2), (0, 2)])
        {
            Bench.Clock.Pass(seconds);
            Game.sendPingProceed();
            Assert.Equal(sent, Line.Sent.Count);
        }
    }

    [Theory]
    [InlineData(ActionType.EASY_LOUPE_BTN, 100, 0)]
    [InlineData(ActionType.EASY_LOUPE_BTN, 8001, 1)]
    [InlineData(ActionType.MENU_OPEN, 100, 1)]
    public void The_quick_buttons_count_in_one_zone_only(ActionType action, int zone, int sent)
    {
        Game.m_zoneId = zone;
        Game.m_userActionLog.addUserActionLog(action, 0, 0, 0, "");
        Assert.Equal(sent, Line.Sent.Count);
    }

    [Theory]
    [InlineData(0, false, 0)]
    [InlineData(1, false, 1)]
    [InlineData(0, true, 2)]
    [InlineData(1, true, 3)]
    public void A_window_that_opens_is_told_with_its_kind_and_what_it_was_opened_for(int byEvent, bool fromOther, int param)
    {
        // The last value adds 1 for byEvent and 2 for fromOther, so both together give 3.
        Game.openSuccessionSkillWindow(5, byEvent, fromOther);
        Assert.StartsWith($"{0x400000:x8}{1:x8}{(int)ActionType.OPEN:x16}{GameDataSet.CTRLMODE_SUCCESSION_SKILL_WINDOW:x16}{param:x16}", Line.Last);
        Assert.Contains($"memo=open: {Game.m_successionSkillWindow.getTypeName()} actionType(OPEN)", LastText);
    }
}
