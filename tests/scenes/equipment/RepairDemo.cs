/*
 * Plays through the mender's window: a repair for money, buying kits, a refusal, and a repair paid
 * with a kit from the bag. Acts change the server or click in the client, then wait with
 * Play.Until for the answer to arrive. Fields carry money, attack and used kits from an act to the
 * check after it, so the order matters. Pick and Click search what is shown at that moment.
 */
using drawLib;
using Kit;
using Scenes.Menu;
using Scenes.Play;
using Server;
using yxMobile;

namespace Scenes.Equipment;

/// <summary>The mender in the running game: worn pieces, a repair, repair kits to buy, and one that is used out of the bag.</summary>
public sealed class RepairDemo : PlayDemo
{
    private const int Sword = 101, Spear = 106, Kit = 463;

    private long _money;
    private int _attack, _usedKits;

    private static Node Root => UiRoot.Current!.Node;

    private int Attack => Play.Game.m_myStatus.GetValue(PlayerDataSet.StatusId.ATK);

    /// <summary>
    /// Null while the window is closed, so the waits and checks use it as the sign of open or
    /// closed.
    /// </summary>
    private RepairWindow? View => Play.Game.m_repairWindow.m_repairWindow;

    protected override void Steps()
    {
        Act("a sword breaks", () =>
        {
            Play.OnServer(static me => new RichCommand().Run(me, ""));
            Play.OnServer(static me => new WearCommand().Run(me, ""));
            // Taken after the worn state is set up but before the sword breaks, so it is the value
            // that the repair has to bring back.
            _attack = Attack;
            Play.OnServer(static me => WearAndTear.Wear(me, me.Bag.OnBody.First(static item => item.Kind.Id == Sword), points: 100));
            // Waits for both signs on the client, since the change is made on the server.
            Play.Until(() => Play.Game.isEquipItemBroken() && Attack < _attack);
            Play.Run(0.5);
        });
        Act("the mender", () =>
        {
            Play.OnServer(static me => Talks.Start(me, "repair-mend"));
            Play.Until(() => View is not null);
            Play.Run(0.5);
        });
        Act("equipment", () => Click("RepairEquip"));
        Act("the broken sword", () => Pick(Sword));
        Act("sure?", () => Click("Repair"));
        Act("mended", () =>
        {
            // Noted just before agreeing, so that only the price of this repair can lie between
            // the two amounts.
            _money = Play.Game.m_myStatus.m_miniKorb.total;
            Click("Yes");
            Play.Until(static () => Playthrough.Find<RepairResultDialog>() is not null);
            Play.Run(0.5);
        });
        Act("the row is new", () => Click("Dismiss"));
        Check("both sides have it whole", () => Play.Game.findItemDataSet(itemSrcId: Sword)!.nDurability == 100
            && Play.OnServer(static me => me.Bag.All.First(static item => item.Kind.Id == Sword)) is { Durability: 100, IsBroken: false });
        // The number of kits must still be the full stack, which shows that money was taken and
        // not a kit.
        Check("the money that was asked has paid for it", () =>
            Play.Game.m_myStatus.m_miniKorb.total < _money && Play.Game.getHaveItemNum(Kit) == RichCommand.OfEachStack);
        Check("it counts again", () => Attack == _attack);
        Act("dress-up items", () =>
        {
            Press(KeyCode.Escape);
            Click("RepairDressUp");
            Pick(391);
        });
        Act("kits", () =>
        {
            Press(KeyCode.Escape);
            Click("BuyRepairItem");
            Play.Until(static () => Shown(Root).Any(static node => node.Name == "EquipPlus"));
            Play.Run(0.5);
        });
        Act("two of them", () =>
        {
            Click("EquipPlus");
            Click("EquipPlus");
        });
        Act("buy?", () => Click("BuyEquip"));
        Act("bought", () =>
        {
            // The plus button was clicked twice, so the wait ends only when exactly two more kits
            // have arrived.
            int held = Play.Game.getHaveItemNum(Kit);
            Click("Yes");
            Play.Until(() => Play.Game.getHaveItemNum(Kit) == held + 2);
            Play.Run(0.5);
        });
        Act("refused", () =>
        {
            Press(KeyCode.Return);
            Press(KeyCode.Escape);
            Click("RepairEquip");
            Pick(105);
            // Set on the server only after the piece was picked, so the client can still send the
            // request and the refusal comes as an answer.
            Play.OnServer(static me => me.Bag.All.First(static item => item.Kind.Id == 105).State<Condition>().RepairsLeft = 0);
            Click("Repair");
            Click("Yes");
            Play.Until(static () => Playthrough.Find<CommonMessageDialog>() is not null);
            Play.Run(0.5);
        });
        Act("back to the menu, and out", () =>
        {
            Press(KeyCode.Return);
            // Waits for the top menu before the next Escape, so that this one leaves the window.
            Play.Until(() => View!.m_currentWindowType == RepairWindow.eRepairWindowType.TOP_MENU);
            Press(KeyCode.Escape);
            Play.Until(() => View is null);
        });
        Check("the player is free", () => View is null && Play.Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL);
        Act("a kit out of the bag", () =>
        {
            Play.OpenMenu();
            Play.ClickEntry(MenuIds.Items);
            Play.Run(0.5);
            ItemWindowControl_New bag = ItemWindowControl_New.Instance!;
            // Shows all categories, so that the kit is in the list whatever filter was set.
            bag.OnClickFilter(yxMobile.ItemCategory.eCategoryType.ALL);
            Pick(Kit);
        });
        // Using the kit leads straight to the equipment list, without the top menu in between.
        Check("its list is open", () => View?.m_currentWindowType == RepairWindow.eRepairWindowType.REPAIR_EQUIP);
        Act("it pays, not money", () =>
        {
            Pick(Spear);
            Click("Repair");
        });
        Act("and is used up", () =>
        {
            (_money, int held) = (Play.Game.m_myStatus.m_miniKorb.total, Play.Game.getHaveItemNum(Kit));
            Click("Yes");
            Play.Until(static () => Playthrough.Find<RepairResultDialog>() is not null);
            Play.Run(0.5);
            // Counted once the result is shown, by when the client should know the new number.
            _usedKits = held - Play.Game.getHaveItemNum(Kit);
            Click("Dismiss");
        });
        Check("one kit, no money", () => _usedKits == 1 && Play.Game.m_myStatus.m_miniKorb.total == _money);
        Act("the bag comes back", () => Press(KeyCode.Escape));
        // The window was entered from the bag, so leaving it must lead back there.
        Check("it does", () => View is null && ItemWindowControl_New.Instance is { IsOn: true });
    }

    private void Pick(int kind)
    {
        // Takes the last list shown, so that a list opened over another wins. The item is scrolled
        // into view first and then clicked by the label that bears its name.
        ItemList<ItemDataSet> list = Shown(Root).Select(static node => node.Get<ItemList<ItemDataSet>>()).OfType<ItemList<ItemDataSet>>().Last();
        ItemDataSet item = list.Items.First(item => item.nItemSrcId == kind);
        list.ScrollTo(list.Items.ToList().IndexOf(item));
        Play.Run(0.3);
        Click(Shown(list.Node).First(node => node.Get<Label>()?.Text == item.getName()));
    }

    /// <summary>
    /// Prefers the last match, for a name can occur more than once, and skips nodes that cannot be
    /// touched.
    /// </summary>
    private void Click(string name) => Click(Shown(Root).Last(node => node.Name == name && node.Get<TouchArea>() is not null));
}
