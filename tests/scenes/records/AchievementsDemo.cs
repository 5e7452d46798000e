/*
 * Plays the achievement window from both ends: deeds are counted on the server, the client opens
 * the window from the menu, and clicks walk through its tabs. The acts depend on their order,
 * since each starts from the tab or dialog the last one left. Checks compare the server's
 * AchievementLog with the rows that Rows finds on the client.
 */
using drawLib;
using Scenes.Menu;
using Scenes.Play;
using Server;
using yxMobile;

namespace Scenes.Records;

/// <summary>An achievement is reached and its reward taken.</summary>
public sealed class AchievementsDemo : PlayDemo
{
    protected override string Language => Sample.Language;

    /// <summary>
    /// Looked up anew at each use, so it works only while the window exists.
    /// </summary>
    private static AchievementWindowControl View => Playthrough.Find<AchievementWindowControl>()!;

    protected override void Steps()
    {
        Act("today's", () =>
        {
            Play.OnServer(static me =>
            {
                me.SetLevel(12);
                // These counts must come before the menu opens, so that the window already has
                // rows under way and reached ones to show.
                Deeds.Count(me, DeedKind.Hunt, Deeds.AnyMonster, 5);
                Deeds.Count(me, DeedKind.Find, 501, 2);
            });
            Play.Until(() => Play.Game.m_myStatus.GetLevel() == 12);
            Play.Run(4);
            Play.OpenMenu();
            Play.ClickEntry(MenuIds.Achievements);
        });
        Act("one under way", () => Play.Click(Rows()[1].Node));
        Act("one that is reached", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.3);
            Click("Reward");
        });
        Act("a tab leaves its details", () => Click("None"));
        Check("its list shows", static () => Rows().Count > 0);
        Act("and back to them", () =>
        {
            Click("Daily");
            Click("Reward");
        });
        Act("its reward", () =>
        {
            Click("Take");
            Play.Until(static () => View.acceptRewardNum == 1);
            Play.Run(0.5);
        });
        Act("it has gone", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
        });
        // Both sides must agree: the server logs one reward, and the row taken has left two
        // behind.
        Check("the server gave it", () => Play.OnServer(static me => me.State<AchievementLog>().Rewarded.Count == 1) && Rows().Count == 2);
        Act("another category", () => Click("None"));
        Act("the events", () => Click("Event"));
        Act("help", () => Click("Help"));
        Act("a refusal", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
            Click("None");
            // Only the server marks everything as rewarded. The window still offers its row, so
            // Take is sent and refused.
            Play.OnServer(static me => me.State<AchievementLog>().Rewarded.UnionWith(Achievement.All));
            Click("Reward");
            Click("Take");
            Play.Run(0.5);
        });
        Act("back in the field", () =>
        {
            Play.Press(KeyCode.Return);
            Play.Run(0.5);
            Play.BackToField();
        });
        Check("free again", () => Play.Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL);
    }

    /// <summary>
    /// Rows that are off are dropped and the rest sorted by Index, as the order of the node tree
    /// need not be that on screen.
    /// </summary>
    private static List<VrAchievementItem> Rows()
    {
        List<VrAchievementItem> rows = [];
        View.Node.CollectBelow(rows);
        return [.. rows.Where(static row => row.IsOn).OrderBy(static row => row.Index)];
    }

    /// <summary>
    /// The TouchArea test passes over nodes that share the name but take no clicks. First throws if
    /// none is shown.
    /// </summary>
    private void Click(string name) => Click(Shown(View.Node).First(node => node.Name == name && node.Get<TouchArea>() is not null));
}
