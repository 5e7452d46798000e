/*
 * Follows a picture set from its first find to its reward, with the server's CollectionLog changed
 * underneath the open window. Open and Take wait for modes of the client's windows, while the
 * checks ask the server what was really given. Refusals are played between the successes: an
 * incomplete set, a set already rewarded, and a full bag. Each act expects the window or message
 * that the one before it left, so the Escape presses have to match the depth reached.
 */
using Scenes.Menu;
using Scenes.Play;
using Server;
using yxMobile;

namespace Scenes.Records;

/// <summary>The last picture of a set is found, looked at, and the set rewarded.</summary>
public sealed class CollectionsDemo : PlayDemo
{
    /// <summary>
    /// The menu entry that opens this window, as ClickEntry takes it.
    /// </summary>
    private const int Collections = 0x40500;

    protected override string Language => Sample.Language;

    private static CollectionWindowControl View => Playthrough.Find<CollectionWindowControl>()!;

    protected override void Steps()
    {
        Act("a picture was found", () =>
        {
            Play.OnServer(static me =>
            {
                me.SetLevel(12);
                Deeds.Count(me, DeedKind.Hunt, "cap", 3);
            });
            Play.Until(() => Play.Game.m_collectionWindow.isOpenItemWindow(), seconds: 20);
            // The window opens before its picture is loaded, so the texture needs a wait of its
            // own.
            Play.Until(static () => Playthrough.Find<CollectionItemWindow>()!.Node.GetBelow<global::Widgets.Picture>() is { Texture: not null });
            Play.Run(0.5);
        });
        Act("the sets", () =>
        {
            Play.Press(KeyCode.Return);
            Play.Run(3);
            Play.OpenMenu();
            Play.ClickEntry(Collections);
            Play.Run(0.3);
        });
        Act("the pictures of one", () => Open());
        Act("not all are there", () => Click("Reward"));
        Act("the reward for all", () =>
        {
            Play.Press(KeyCode.Escape);
            // The server gains all pieces while the client still shows the old set. Leaving the
            // set and opening it again makes the window show the new state.
            Play.OnServer(static me => me.State<CollectionLog>().Found.UnionWith(Piece.All));
            Play.Run(0.3);
            Play.Press(KeyCode.Escape);
            Play.Run(0.3);
            Open();
            Click("Reward");
        });
        Act("taken", Take);
        Check("the server gave it", () => Play.OnServer(static me => me.State<CollectionLog>().Rewarded.Count == 1));
        // The set is already in Rewarded, so a second click on Reward has to be answered without
        // another gift.
        Act("once is enough", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.3);
            Click("Reward");
        });
        Act("a picture again", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.3);
            List<VrCollectionListItem> rows = [];
            View.Node.CollectBelow(rows);
            Play.Click(rows[2].Node);
            Play.Run(1);
        });
        Act("a set with one reward", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.3);
            Play.Press(KeyCode.Escape);
            Play.Run(0.3);
            Open(set: 1);
            Click("Reward");
        });
        Act("the bag is full", () =>
        {
            // The capacity is kept so that it can be put back after the refusal. With 0 slots and
            // no medals to join, the reward has nowhere to go.
            int capacity = Play.OnServer(static me => me.Bag.Capacity);
            Play.OnServer(static me => me.Belongings.Spend(Goods.Of(BoxTrade.Medal, me.Bag.CountOf(BoxTrade.Medal)))); // or more of them join those
            Play.OnServer(static me => me.Bag.Capacity = 0);
            Click("Receive");
            // Only time passes here, as Take would wait for a result that a full bag does not
            // bring.
            Play.Run(1);
            Play.OnServer(me => me.Bag.Capacity = capacity);
        });
        // The count is still 1, from the first set, so the refused reward was not marked as given
        // and can be taken next.
        Check("the reward waits", () => Play.OnServer(static me => me.State<CollectionLog>().Rewarded.Count == 1));
        Act("that is taken too", Take);
        Act("back in the field", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
            Play.BackToField();
        });
        Check("free again", () => Play.Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL);
    }

    /// <summary>
    /// The click only asks for the list. Waiting for kList keeps callers from clicking buttons that
    /// are not there yet.
    /// </summary>
    private void Open(int set = 0)
    {
        List<VrCollectionSelectItem> sets = [];
        View.Node.CollectBelow(sets);
        Play.Click(sets[set].Node);
        Play.Until(static () => View.m_mode == CollectionWindowControl.Mode.kList);
        Play.Run(0.4);
    }

    /// <summary>
    /// Returns once the result is on screen, so a check that follows can rely on the server having
    /// answered.
    /// </summary>
    private void Take()
    {
        Click("Receive");
        Play.Until(static () => Playthrough.Find<CollectionRewardWindow>()!.m_state == CollectionRewardWindow.State.kResult);
        Play.Run(0.3);
    }

    private void Click(string name) => Click(Shown(View.Node).First(node => node.Name == name && node.Get<TouchArea>() is not null));
}
