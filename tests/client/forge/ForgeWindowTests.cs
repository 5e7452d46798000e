/*
 * Plays the forge window in a running client and disturbs it: the server falls silent, the
 * connection drops, or a record changes under the player's hand. Each test starts with Open and
 * then clicks through ForgeHands; Request takes the usual way up to the last answer. Time moves
 * when a test calls Run or Until, and OnServer reaches the server's side of the player.
 */
using Engine;
using Scenes.Forge;
using Scenes.Play;
using Server;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>The windows of the forge in the real client, when something goes wrong.</summary>
public sealed class ForgeWindowTests : IDisposable
{
    private const int Sword = 101, Ore = 505;

    private readonly Playthrough _play = new(inStep: true) { Draws = false };

    private CReinforceWindow Forge => _play.Game.m_reinforceWindow;

    /// <summary>
    /// Use it after Open; the view is taken to exist.
    /// </summary>
    private ReinforceWindowControl View => Forge.View!;

    public void Dispose() => _play.Dispose();

    [Fact]
    public void A_window_that_closes_while_it_waits_leaves_no_dialog_and_the_next_one_begins_anew()
    {
        Open();
        // The server falls silent just before the last answer, so the request goes out and the
        // wait for its reply never ends by itself.
        Request(() => _play.World.Faults.Silent = true);
        Assert.NotNull(Playthrough.Find<WaitDialog>());
        Forge.closeLayer();
        _play.Run(0.1);
        Assert.Null(Playthrough.Find<WaitDialog>());

        _play.World.Faults.Silent = false;
        Open();
        // Four zero bytes are a table with a count of zero. The new window has asked for nothing
        // yet, so it must neither select an item nor close.
        Forge.recvReinforceExpTableNotify(new([0, 0, 0, 0], start: 0, size: 4)); // meant for the window before
        Assert.Null(View.selectedItem);
        _play.Run(0.2);
        Assert.True(Forge.isOpenLayer());
    }

    [Fact]
    public void Levels_that_do_not_come_lead_back_to_the_items()
    {
        Open();
        var hands = new ForgeHands(_play);
        _play.World.Faults.Silent = true;
        hands.Pick(Sword);
        // One second past the time allowed for an answer, so the message about it must be up by
        // now.
        _play.Run(AnswerWait.UsualTime + 1);
        Assert.NotNull(Playthrough.Find<CommonMessageDialog>());
        hands.Press(KeyCode.Return);
        Assert.True(View.CheckFocus());
        _play.World.Faults.Silent = false;
        hands.Choose(Sword);
    }

    [Fact]
    public void A_lost_connection_takes_nothing_twice()
    {
        Open();
        Request(static () => { });
        _play.World.Faults.DropSockets();
        // The client has to finish the request over a new connection. Carried out once, it leaves
        // 20 - 2 = 18 ores; a second time would leave 16.
        _play.Until(() => _play.Game.findItemDataSet(Sword)!.nReinforceExp == 100);
        Assert.Equal((18, 400L + 100_000), _play.OnServer(static me => (me.Bag.CountOf(Catalogue.Find(Ore)), me.Belongings.Korb)));
        Assert.Equal(18, _play.Game.getHaveItemNum(Ore));
    }

    /// <summary>Else the player would choose it a second time, and the request would name it twice.</summary>
    [Fact]
    public void A_chosen_material_stays_chosen_when_its_record_is_replaced()
    {
        Open();
        var hands = new ForgeHands(_play);
        hands.Choose(Sword);
        hands.Pick(Ore);
        hands.Click("BtnYes");
        ItemDataSet before = _play.Game.findItemDataSet(Ore)!;
        _play.OnServer(static me => me.Belongings.Grant(new Goods { Items = [(Catalogue.Find(Ore), 1)] }));
        // The extra ore makes the client put a new object in place of the old record. Going on
        // earlier would test the old one.
        _play.Until(() => _play.Game.findItemDataSet(Ore) != before);
        View.ShowAnew();
        Assert.Contains(ForgeHands.Visible(View.Node), static node => node.Get<ForgeMaterialItem>()?.Data is { m_useNum: 1 });
    }

    private void Open()
    {
        // A test may open the window twice. The goods are granted the first time, so the counts
        // stay at 20 ores.
        if (_play.Game.findItemDataSet(Ore) is null)
        {
            _play.OnServer(static me => me.Belongings.Grant(new Goods(Korb: 100_000) { Items = [(Catalogue.Find(Ore), 20)] }));
            _play.Until(() => _play.Game.findItemDataSet(Ore) is not null);
        }
        _play.Game.openReinforceWindow((int)CReinforceWindow.Param.ForgingMaterial);
        _play.Run(0.5);
    }

    /// <summary>The sword and two ores.</summary>
    /// <param name="beforeYes">Runs before the last answer.</param>
    private void Request(Action beforeYes)
    {
        var hands = new ForgeHands(_play);
        hands.Choose(Sword);
        hands.Pick(Ore);
        hands.Click("Plus");
        hands.Click("BtnYes");
        hands.Click("Execute");
        beforeYes();
        hands.Click("BtnYes");
    }
}
