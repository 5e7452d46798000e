/*
 * Buys an ore from the search window, then a tower's secrets from the broker, each with its price
 * checked on the server. Between them come a full bag and a silent server, neither of which may
 * leave the player stuck. Purse and bag carry over between acts, so the sums in the checks depend
 * on every purchase before them. Client windows are read through their labels and buttons, the
 * truth through OnServer.
 */
using Scenes.Menu;
using Server;
using util;
using yxMobile;

namespace Scenes.Shops;

/// <summary>A player searches for ore, and asks the broker of a tower.</summary>
public sealed class FindsDemo : ShopPlay
{
    /// <summary>
    /// Two levels of the menu: the forge entry has to be clicked first to bring up the ore entry.
    /// </summary>
    private const int ForgeEntry = 0x140000, OreEntry = 0x140009;

    protected override void Steps()
    {
        Act("what a search can bring", () =>
        {
            Play.OnServer(static me => me.Belongings.Grant(new(Korb: 100)));
            Play.OpenMenu();
            Play.ClickEntry(ForgeEntry);
            Play.ClickEntry(OreEntry);
            Await<OreSearchingWindowControl>();
            AwaitButton("Buy");
        });
        Act("an ore", () => Pick(static item => item.nItemSrcId == 505));
        Act("search?", () => Click("Buy"));
        Act("found", () =>
        {
            Play.Run(1);
            Click("Yes");
            // 300 is what remains once the price is paid, so the server has done the trade before
            // the window is read.
            Play.Until(() => Play.OnServer(static me => me.Belongings.Korb) == 300);
            Play.Run(1.5);
        });
        Check("the window says what", () =>
        {
            // The expected text is built from the newest item in the server's bag, since which ore
            // comes up is not fixed here.
            string find = Texts.ITEM_GOT.Replace("<ITEM_NAME>", Play.OnServer(me => me.Bag.All[^1].Kind.Name.In(Language)));
            return Shown(UiRoot.Current!.Node).Any(node => node.Get<Label>()?.Text == find);
        });
        Act("read", () => Click("Btn0"));
        // The server's item count and the client's used slots must both be 5, so the find takes
        // one slot on each side.
        Check("one ore for its price", () => Play.OnServer(static me => me.Bag.All.Count) == Play.Game.getItemUsedSlotNum() && Play.Game.getItemUsedSlotNum() == 5);
        // The drop notice is still queued while the window is open, so it does not cover the shop.
        Check("the notice waits for the field", () => Find("Btn0") is null && !Play.Game.m_MainUI.m_itemDropGetEffect.empty());
        Act("with a full bag", () =>
        {
            Play.OnServer(static me => me.Belongings.Spend(Goods.Of(me.Bag.All[^1]))); // the next ore could join it
            SetRoom(0);
            Click("Buy");
            Play.Run(1);
            Click("Yes");
            Play.Run(1.5);
        });
        // The purse still holds 300, so a refused search costs nothing.
        Check("the window says why there is nothing", () => Shown(UiRoot.Current!.Node).Any(static node => node.Get<Label>()?.Text == Texts.SHOP_BAG_FULL)
            && Play.OnServer(static me => me.Belongings.Korb) == 300);
        Act("room again", () =>
        {
            Click("Btn0");
            SetRoom(1);
        });
        Act("no answer to the next one", () =>
        {
            Click("Buy");
            // Set after Buy and before Yes, so only the purchase itself goes unanswered.
            Play.World.Faults.Silent = true;
            Click("Yes");
            Play.Run(31);
        });
        Act("and out", () =>
        {
            Play.World.Faults.Silent = false;
            Click("Btn0");
            Press(KeyCode.Escape);
            Play.Run(1);
        });
        Check("the player is free", () => Play.Game.m_exclusiveLayer is null);
        Act("the broker of the tower", () =>
        {
            Play.OnServer(static me => me.Belongings.Grant(new(Korb: 300)));
            // Opened by a visit to the broker, not from the menu as the ore search was.
            Visit<InfoBrokerWindowControl>("tower-about");
            AwaitButton("Buy");
        });
        Act("a rare find", () => Pick(static item => item.nItemSrcId == 392));
        Act("its secrets?", () => Click("Buy"));
        Act("paid", () =>
        {
            Click("Yes");
            Play.Until(() => Play.OnServer(static me => me.Belongings.Korb) == 100);
            Play.Run(1);
        });
        Check("the chances are known", HasChances);
        Act("once more", () =>
        {
            Press(KeyCode.Escape);
            Play.Run(1);
            Visit<InfoBrokerWindowControl>("tower-about");
        });
        // After a new visit the window must know the rates again from the server, and Buy is gone
        // because they were paid for.
        Check("they are still known", () => HasChances() && Find("Buy") is null);
    }

    private void SetRoom(int slots) => Play.OnServer(me =>
    {
        // Capacity is counted from what is in the bag: with 5 items, 0 gives a full bag and 1
        // gives room for a sixth. TellAll then passes the bag on to the client.
        me.Bag.Capacity = me.Bag.All.Count + slots;
        me.Bag.TellAll(me.Player!);
    });

    /// <summary>
    /// An unpaid find has no entry in the map and gives null, so the result is false. The tower's
    /// info must have arrived, or this throws.
    /// </summary>
    private bool HasChances() => Play.Game.m_cmTowerInfoWindow.CurrentTowerInfo!.m_paidInfoMap.GetValueOrDefault(392)?.dropRateS == "1";
}
