/*
 * Plays through trading from the player's side: buying, selling, refusals, a silent server, medals
 * as money and the account's goods. Steps is one long chain of Act and Check, and a part starts in
 * whatever windows the part before left open, so the order matters. The helpers of ShopPlay click
 * and wait, while Play.OnServer reads or changes the server's character. _money carries the purse
 * from before a deal to the check after it.
 */
using Kit;
using Scenes.Play;
using Server;
using yxMobile;

namespace Scenes.Shops;

/// <summary>A new player buys one and many, sells one and all at once, and meets every refusal.</summary>
public sealed class ShopDemo : ShopPlay
{
    /// <summary>
    /// The checks rest on fixed prices: a potion costs 50 and sells for 25, a berry sells for 5.
    /// </summary>
    private const int RedPotion = 402, Berry = 401;

    /// <summary>
    /// Read from the client just before a deal and overwritten before the next, so a check must
    /// stand between the two.
    /// </summary>
    private long _money;
    /// <summary>
    /// Set by the callback that ShowPanels hands to the sale panel; 0 until that runs.
    /// </summary>
    private int _told;

    protected override void Steps()
    {
        Act("the trader's menu", () =>
        {
            Play.Greet("trader");
            Play.ReadUntil<Dialog_NPCTalkSelect2>();
            ClickText("Show me your goods");
            Await<Dialog_NPC_Shop_Top>();
        });
        Act("his goods", () => ClickText("Buy"));
        Act("a potion", () => Pick(static item => item.nItemSrcId == RedPotion));
        Act("its details", () => Click("Info"));
        Act("how many?", () =>
        {
            Click("Dismiss");
            Click("Buy");
        });
        Act("three of them?", () =>
        {
            // The count starts at 1, so two clicks make 3.
            Click("Plus");
            Click("Plus");
            Click("BtnYes");
        });
        Act("bought with a double click", () =>
        {
            _money = Play.Game.m_myStatus.m_miniKorb.total;
            // The place is looked up once and clicked twice, so the second click lands there even
            // if the button has gone. The check then expects a single purchase, 3 * 50 = 150.
            Vector2 yes = Widgets.Hand.On(Scene.Find("Yes")!);
            Play.Click(yes);
            Play.Click(yes);
            Await<Dialog_confirm>();
        });
        Check("three potions for their price, on both sides", () => Play.Game.getHaveItemNum(RedPotion) == 3 && Play.OnServer(HasPotions) == 3
            && Play.Game.m_myStatus.m_miniKorb.total == _money - 150 && Play.OnServer(static me => me.Belongings.Korb) == _money - 150);
        Act("the same once more, by keys", () =>
        {
            // Closes the notice of the purchase. The potion is still chosen, so Return gets to the
            // number window without another Pick.
            Click("Btn0");
            Press(KeyCode.Return);
            Await<NumSelectWindow>();
        });
        Act("back to the menu", () =>
        {
            // One Escape for the number window and one for the goods; the menu below offers Sell.
            Press(KeyCode.Escape);
            Press(KeyCode.Escape);
        });
        Act("the bag to sell from", () => ClickText("Sell"));
        Act("what is worn stays", () =>
        {
            // The first Pick chooses the row, the second asks to sell it. Worn gear meets a notice
            // instead, which the next step closes with Btn0.
            Pick(static item => item.nEquipPoint != 0);
            Pick(static item => item.nEquipPoint != 0);
        });
        Act("two of five berries", () =>
        {
            Click("Btn0");
            Pick(static item => item.nItemSrcId == Berry);
            Pick(static item => item.nItemSrcId == Berry);
            Click("Plus");
            Click("BtnYes");
        });
        Act("and all potions", () =>
        {
            Pick(static item => item.nItemSrcId == RedPotion);
            Pick(static item => item.nItemSrcId == RedPotion);
            // Max takes all three potions. The berries are already in the lot, so one Sell covers
            // both kinds.
            Click("Max");
            Click("BtnYes");
            Click("Sell");
        });
        Act("sold", () =>
        {
            _money = Play.Game.m_myStatus.m_miniKorb.total;
            Click("Yes");
            Await<Dialog_confirm>();
        });
        // Three of five berries stay, and the purse gains 2 * 5 + 3 * 25 = 85.
        Check("five pieces went for half their price", () => Play.Game.getHaveItemNum(Berry) == 3 && Play.OnServer(HasPotions) == 0
            && Play.Game.m_myStatus.m_miniKorb.total == _money + 2 * 5 + 3 * 25);
        Act("all valuables at once", () =>
        {
            Click("Btn0");
            // Granted while the sale window is open; the short run lets the client learn of them
            // before CashItems gathers them.
            Play.OnServer(static me => me.Belongings.Grant(new() { Items = [(Catalogue.Find(501), 30), (Catalogue.Find(503), 7)] }));
            Play.Run(0.5);
            Click("CashItems");
        });
        Act("sold too", () =>
        {
            Click("Sell");
            Click("Yes");
            Await<Dialog_confirm>();
        });
        Check("none is left", () => Play.OnServer(static me => me.Bag.All.All(static item => !item.Kind.Flags.HasFlag(ItemFlags.Cash))));
        Act("left by keys", () =>
        {
            Click("Btn0");
            Press(KeyCode.Escape);
            Press(KeyCode.Escape);
        });
        Check("the player is free", () => IsInField);
        Act("a sword that is too dear", () =>
        {
            Visit<Dialog_NPC_Shop_Top>("weapons-shop");
            Press(KeyCode.Return);
            Pick(static item => item.nBuyPrice > 1000);
            Click("Buy");
        });
        Act("the price rose meanwhile", () =>
        {
            Click("Btn0");
            Play.OnServer(static me =>
            {
                // Only the server's offer changes. The open list still says 40, so the Pick below
                // finds the sword at a price the server no longer accepts.
                List<Offer> offers = me.Player!.World.Feature<Server.Shops>().Find(2).Offers;
                int sword = offers.FindIndex(static offer => offer.Price == 40);
                offers[sword] = offers[sword] with { Price = 45 };
            });
            _money = Play.Game.m_myStatus.m_miniKorb.total;
            Pick(static item => item.nBuyPrice == 40);
            Click("Buy");
            Click("BtnYes");
            Click("Yes");
            Await<Dialog_confirm>();
        });
        Check("nothing was paid", () => Play.OnServer(static me => me.Belongings.Korb) == _money);
        Act("no answer", () =>
        {
            Click("Btn0");
            // Set before the order goes out, so that its answer stays away. Await gives up after
            // 20 seconds, hence the plain run of 31 to outlast the client's wait.
            Play.World.Faults.Silent = true;
            Pick(static item => item.nBuyPrice == 40);
            Click("Buy");
            Click("BtnYes");
            Click("Yes");
            Play.Run(31);
        });
        Check("the wait ends with a message", static () => Playthrough.Find<Dialog_Wait>() is null && Playthrough.Find<Dialog_confirm>() is not null);
        Act("it comes late", () =>
        {
            Play.World.Faults.Silent = false;
            Click("Btn0");
            Play.OnServer(static me => me.Belongings.Grant(new(Korb: 7)));
            Play.Run(0.5);
            // Hands the window a success directly, as if the answer came after the time-out. The 7
            // Korb granted before make an outdated purse visible to the check.
            Play.Game.m_vendorWindow.setNetResult(CVendorWindow.NET_RESULT_OK, null);
        });
        Check("the open window shows what the purse holds now", () =>
            Shown(UiRoot.Current!.Node).Any(node => node.Get<Label>()?.Text == UIUtility.GetNumberInsertCommma(Play.OnServer(static me => me.Belongings.Korb))));
        Act("a trader for medals", () =>
        {
            Press(KeyCode.Escape);
            Press(KeyCode.Escape);
            // Twelve medals against a price of ten leave the two that the check expects.
            Play.OnServer(static me => me.Belongings.Grant(Goods.Of(Catalogue.Find(2801), 12)));
            Visit<Dialog_NPC_Shop_Top>("armour-medals");
            ClickText("Trade");
            Pick(static item => item.nBuyPrice == 10);
            Click("Buy");
            Click("BtnYes");
            Click("Yes");
            Await<Dialog_confirm>();
        });
        Check("a coat for ten medals", () => Play.OnServer(static me => me.Bag.CountOf(Catalogue.Find(2801)) == 2 && me.Bag.CountOf(Catalogue.Find(394)) == 1));
        Act("the account's goods, opened for a repair kit", () =>
        {
            Click("Btn0");
            Press(KeyCode.Escape);
            Press(KeyCode.Escape);
            // Opened without a talk, and no Pick follows: Buy works only because the window opens
            // with the kit chosen.
            Play.Game.openRepairKitVendor(isPayItem: true, itemSelectMode: 4);
            Await<ShopBuyWindow>();
            Click("Buy");
            Click("BtnYes");
            Click("Yes");
            Await<Dialog_confirm>();
        });
        Check("five kits in one lot", () => Play.Game.getHaveItemNum(463) == 5);
        Act("panels of another layout", ShowPanels);
        Act("how many?", () => Pick(static item => item.nItemSrcId == Berry));
        Act("three", () =>
        {
            // Max gives 99 although three berries are in the bag, so the count here is not bound
            // by the stock.
            Click("Max");
            Click("BtnYes");
        });
        Check("the count is told", () => _told == 99);
    }

    /// <summary>
    /// Builds the sale and buy panels directly, on the player's own items and in shared panes. The
    /// shop is closed first, so that the Pick in the next step meets this list.
    /// </summary>
    private void ShowPanels()
    {
        Click("Btn0");
        Press(KeyCode.Escape);
        Node root = UiRoot.Current!.Node.Add("Panels").Panel(1000).Node;
        (Flow list, Flow detail) = root.Window("Panels", WindowSize.Large).Body.ListAndDetail(detailWidth: 480);
        Flow panes = detail.Pile("Panes").Grow();
        var sale = new SaleWindow_SaleItemLIst(list, panes, root) { UpdateAction = (_, count) => _told = count };
        sale.ListUpdate([.. Play.Game.m_itemList!.OfType<ItemDataSet>()]);
        // The item list can hold nulls, hence the ?. here and OfType above, which drops them.
        // First throws if there is no weapon.
        new BuyWindow_BuyEpuiqInfo(panes).InfoUpdate(Play.Game.m_itemList!.First(static item => item?.isWeapon() == true)!);
        Play.Run(1.5);
    }

    private static int HasPotions(Character me) => me.Bag.CountOf(Catalogue.Find(RedPotion));
}
