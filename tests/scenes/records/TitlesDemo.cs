/*
 * Earns title words by deeds, puts a title together in the window, wears it, and shows it on a
 * second player too. The last acts silence the server to see the window give up waiting. The
 * window's m_mode is what the waits go by, and the final title is compared between server and
 * client.
 */
using drawLib;
using Scenes.Menu;
using Scenes.Play;
using Server;
using yxMobile;

namespace Scenes.Records;

/// <summary>A title is earned, put together, and worn over the head.</summary>
public sealed class TitlesDemo : PlayDemo
{
    private const int Titles = 0x30406;

    protected override string Language => Sample.Language;

    private CDegreeWindow Window => Play.Game.m_degreeWindow;

    protected override void Steps()
    {
        Act("the words of a new player", () =>
        {
            Play.OnServer(static me =>
            {
                me.SetLevel(12);
                Deeds.Count(me, DeedKind.Hunt, "puff", 3);
            });
            Play.Until(() => Play.Game.m_myStatus.GetLevel() == 12);
            // The three hunts also bring a picture, whose window comes up by itself. It has to be
            // closed before the menu can be used.
            Play.Until(() => Play.Game.m_collectionWindow.isOpenItemWindow(), seconds: 20);
            Play.Run(0.5);
            Play.Press(KeyCode.Return);
            Play.Run(3);
            Open();
        });
        Act("one that is new", () => Play.Click(Row(0, 2)));
        Act("another, by keys", () =>
        {
            Play.Press(KeyCode.E);
            Play.Press(KeyCode.E);
            Play.Press(KeyCode.Down);
            Play.Press(KeyCode.Right);
        });
        Act("worn", () =>
        {
            Play.Press(KeyCode.Return);
            // ERROR is also the mode reached after a title is put on, so this wait alone proves no
            // success. The later check of the title does.
            Play.Until(() => Window.m_mode == CDegreeWindow.MODE.ERROR);
            Play.Run(0.5);
        });
        Act("over the head", () =>
        {
            Play.Press(KeyCode.Return);
            Play.Run(0.5);
            Play.BackToField();
            Play.OnServer(static me => // somebody else with a title
            {
                // The other player copies the first part of the title just worn, so this must
                // follow the act that wears it.
                var other = new Character(777, "Mira", 0);
                other.State<WornTitle>().Parts[0] = me.State<WornTitle>().Parts[0];
                me.Zone.Add(other.At(new(me.Position + new Vector3(60, 0, 40), 180)));
            });
            Play.Until(() => Play.Objects.getChara(Being.Players, 777)?.getTransform() is not null);
            Play.Run(1);
        });
        // The pattern demands a title that is not empty, so two missing names cannot pass as
        // equal.
        Check("the server and the status have it", () => Play.OnServer(me => me.Title.In(Language)) is { Length: > 0 } title
            && Play.Game.m_myStatus.GetDesignationName() == title);
        Act("no answer", () =>
        {
            Play.OnServer(static me => me.Zone.Remove(me.Zone.Find(Being.Players, 777)!));
            // Silence starts before the window opens, so its very first request stays unanswered.
            Play.World.Faults.Silent = true;
            Open(waits: false);
            // After 31 seconds the window must have gone from WAIT to ERROR by itself.
            Play.Run(31);
        });
        Check("it says so", () => Window.m_mode == CDegreeWindow.MODE.ERROR);
    }

    /// <summary>
    /// Pass false when the server is silent: the window then stays in WAIT, and waiting for MAIN
    /// would not end well.
    /// </summary>
    private void Open(bool waits = true)
    {
        Play.OpenMenu();
        Play.ClickEntry(MenuIds.Character);
        Play.ClickEntry(Titles);
        Play.Until(() => Window.m_mode == (waits ? CDegreeWindow.MODE.MAIN : CDegreeWindow.MODE.WAIT));
        Play.Run(0.5);
    }

    private static Node Row(int list, int index)
    {
        List<DegreeItemControl> rows = [];
        Playthrough.Find<DegreeWindowControl>()!.Node.FindBelow($"List{list}")!.CollectBelow(rows);
        return rows[index].Node;
    }
}
