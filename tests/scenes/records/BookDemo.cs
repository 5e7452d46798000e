/*
 * Completes a book page through deeds counted on the server, then reads the book and takes the
 * reward on the client. The second half opens the book again to filter it by class and to leave it
 * by way of the menu. Open, Row, ClickTab and Click turn page ids and names into nodes of the
 * window that is open at that moment. After input, the acts wait for a state or a span of time,
 * because server and animations follow later.
 */
using drawLib;
using Scenes.Menu;
using Scenes.Play;
using Server;
using yxMobile;

namespace Scenes.Records;

/// <summary>A monster is beaten, its page read, and its reward taken.</summary>
public sealed class BookDemo : PlayDemo
{
    protected override string Language => Sample.Language;

    private CBookWindow2 Layer => Play.Game.m_BookWindow;

    private static BookWindowController View => Playthrough.Find<BookWindowController>()!;

    protected override void Steps()
    {
        Act("a page is complete", () =>
        {
            // One hunt of "puff" lies between two finds, so the book holds a beaten page as well
            // as others under way.
            Play.OnServer(static me =>
            {
                me.SetLevel(12);
                Deeds.Count(me, DeedKind.Find, 501);
                Deeds.Count(me, DeedKind.Hunt, "puff");
                Deeds.Count(me, DeedKind.Find, 502);
            });
            Play.Until(() => Play.Game.HasCompleteBook());
            Play.Run(1.5);
        });
        Act("the book", () =>
        {
            Play.Run(6);
            Open();
        });
        Act("hints for a page under way", () => Play.Click(Row(1010300)));
        Act("its hints", () => ClickTab(1));
        Act("its story", () => ClickTab(2));
        Act("the beaten one's page", () => Play.Click(Row(1010100)));
        Act("its reward", () => ClickTab(0));
        // Reads the label below the Reward node itself, so money named elsewhere in the window
        // does not satisfy it.
        Check("the reward stands under its own tab", () => View.Node.FindBelow("Reward")!.GetBelow<Label>()!.Text.Contains(Goods.MoneyName.In(Language)));
        Act("take the reward?", () => Click("Receive"));
        Act("taken", () =>
        {
            Play.Press(KeyCode.Return);
            // Waits for the server's log, not for the window, so the next check starts from a
            // reward that was really accepted.
            Play.Until(() => Play.OnServer(static me => me.State<BookLog>().Accepted.Count == 1));
            Play.Run(1);
        });
        // Taking the reward closes the book as well, which is why the next act has to open it
        // again.
        Check("back in the field", () => !Layer.isOpenLayer() && Play.Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL);
        Act("classes", () =>
        {
            Open();
            Click("Filter");
        });
        Act("one of them", () =>
        {
            // Nodes without a filter icon give null, which is not equal to 2, so they drop out.
            Play.Click(Shown(View.Node).Last(static node => node.Get<BookFilterIcon>()?.JobBit == 2));
            Play.Run(0.6);
        });
        // Exactly one page is closed to the chosen class.
        Check("others are left out", () => Layer.m_bookIndexData.Count == Layer.BookAllCount - 1);
        Act("back to the menu", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.7);
        });
        // Escape leads back to the menu here, not to the field.
        Check("there it is", () => !Layer.isOpenLayer() && Play.Menu() is not null);
        Act("out", () => Play.BackToField());
    }

    private void Open()
    {
        Play.OpenMenu();
        Play.ClickEntry(MenuIds.Book);
        Play.Run(0.3);
    }

    private Node Row(int page)
    {
        List<VrItemSelectBook> rows = [];
        View.Node.CollectBelow(rows);
        // Rows without page data are passed over. A page that has no row makes First throw.
        return rows.First(row => row.pageData?.m_uniq_id == page).Node;
    }

    private void ClickTab(int tab)
    {
        Play.Click(View.Node.FindBelow("Tabs")!.Child($"Tab{tab}")!);
        Play.Run(0.3);
    }

    private void Click(string name) => Click(Shown(View.Node).First(node => node.Name == name && node.Get<TouchArea>() is not null));
}
