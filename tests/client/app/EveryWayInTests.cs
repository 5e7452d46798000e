/*
 * Opens every window it can find a way to, one after another in a single playthrough, and gathers
 * what goes wrong instead of stopping at the first fault. Ways yields the openings one by one from
 * the attack commands, the talks and the game's own open methods. After each, the test looks
 * whether a window came, goes back to the field and checks that the player is free. Notes of the
 * world and log warnings meet in one list, which is emptied after each way so that a complaint is
 * told with the way that caused it.
 */
using System.Reflection;
using Engine;
using gameMainParts;
using Scenes.Menu;
using Scenes.Play;
using Server;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>Goes through the tables of all that opens a window in the world, as the main menu's own test does for its entries.</summary>
public sealed class EveryWayInTests
{
    private readonly List<string> _complaints = [];

    [Fact]
    public void Commands_talks_and_openers_show_their_window_without_a_complaint_and_leave_the_player_free()
    {
        using Playthrough play = new(prepare: world => world.Noted += Complain);
        play.OnServer(static me => ChatCommands.TryRun(me, "!rich"));
        // Log lines from the start of the playthrough and from the command above are not counted,
        // while notes of the world are gathered from the beginning and would show up under the
        // first way.
        Log.Written += Hear;
        List<string> faults = [];
        int opened = 0;
        foreach ((string way, Action open) in Ways(play))
        {
            open();
            // A talk runs on the server, so its window needs some time to reach the client before
            // the next line looks for it.
            play.Run(1);
            opened += play.Game.isWindowBusy() ? 1 : 0;
            play.BackToField();
            bool isFree = play.Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL && !play.Game.isWindowBusy();
            // Reading and emptying happen under the lock that Complain takes, so a complaint that
            // comes meanwhile counts for the next way and is not lost.
            lock (_complaints)
            {
                if (!isFree || _complaints.Count > 0)
                {
                    faults.Add($"{way}: {(isFree ? "" : "holds the player. ")}{string.Join(' ', _complaints)}");
                }
                _complaints.Clear();
            }
            // A way that held the player has been noted by now; freeing them by force keeps it
            // from spoiling the ways after it.
            play.Game.changeExclusiveLayer(null, GameDataSet.CTRLMODE_NORMAL, modeChange: true, 0);
        }
        Log.Written -= Hear;
        Assert.True(faults.Count == 0, string.Join('\n', faults));
        // Without this lower bound the test would pass even if no window opened at all.
        Assert.InRange(opened, 100, int.MaxValue); // the rest has no window, or needs a chosen player
    }

    private static IEnumerable<(string Way, Action Open)> Ways(Playthrough play)
    {
        foreach ((int group, Action<GameDataSet> open) in AttackKeepAndEffect.Windows.Where(static window => window.Key != ActionGroup.Store)) // another device's
        {
            yield return ($"command 0x{group:X}", () => open(play.Game));
        }
        foreach (string talk in TalkBook.OfWorld.Names.Where(OpensWindow))
        {
            yield return ($"talk {talk}", () => play.OnServer(me => Talks.Start(me, talk)));
        }
        foreach (MethodInfo open in typeof(GameDataSet).GetMethods().Where(IsOpener))
        {
            // An int gets 1 and anything else false, so a method that takes an int and a bool is
            // called with (1, false). This holds only because IsOpener lets no other types
            // through. The lambda names object as its result because the two values have no common
            // type of their own.
            object[] arguments = [.. open.GetParameters().Select(static object (one) => one.ParameterType == typeof(int) ? 1 : false)];
            yield return (open.Name, () => open.Invoke(play.Game, arguments));
        }
    }

    /// <summary>
    /// Only the entry a talk starts with is looked at. The range includes its first command and
    /// leaves out EVCMD_OPEN_WEB; a talk without a start would throw here.
    /// </summary>
    private static bool OpensWindow(string talk) => TalkBook.OfWorld.Find(TalkBook.OfWorld.StartOf(talk)!.Value)!.Kind
        is >= CNpcManager.EVCMD_CALL_VENDER and < CNpcManager.EVCMD_OPEN_WEB;

    /// <summary>Not those of web pages, nor those that only follow on the goods that the server has sent.</summary>
    private static bool IsOpener(MethodInfo method) => method.Name.StartsWith("open", StringComparison.Ordinal)
        && !method.Name.StartsWith("openWeb", StringComparison.Ordinal)
        && !method.Name.StartsWith("openVendorWindow", StringComparison.Ordinal)
        && method.Name != nameof(GameDataSet.openTstoreWindow)
        && method.GetParameters().All(static one => one.ParameterType == typeof(int) || one.ParameterType == typeof(bool));

    private void Hear(LogLevel level, string line)
    {
        if (level >= LogLevel.Warning)
        {
            Complain(line);
        }
    }

    private void Complain(string line)
    {
        lock (_complaints)
        {
            _complaints.Add(line);
        }
    }
}
