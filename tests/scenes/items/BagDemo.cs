/*
 * Drives the item bag in one long session: a lock that must survive a new item record, a shortcut,
 * a purchase of room, use of items, sorting, and refusals. It then covers how the bag gives way to
 * the repair window and to a fall, and ends with the older bag view and the rows of the adventure
 * book. Pick and Click work on the open bag, ClickIn on the older view. Changes made through
 * Play.OnServer reach the client later, so the script waits for the client's copy before it relies
 * on them.
 */
using drawLib;
using Kit;
using Scenes.Hud;
using Scenes.Menu;
using Scenes.Play;
using Server;
using yxMobile;

namespace Scenes.Items;

/// <summary>The bag in the running game, filled with some of everything: reading, locking, a shortcut, more room, using, and a drop.</summary>
public sealed class BagDemo : PlayDemo
{
    private const int RedPotion = 402;

    /// <summary>The row of the adventure book that was clicked last.</summary>
    private VrItemSelectBook? _clicked;

    /// <summary>
    /// Null when the bag is closed, so everything built on it, such as Listed, Pick and Click by
    /// name, needs an open bag.
    /// </summary>
    private static ItemWindowControl_New Bag => ItemWindowControl_New.Instance!;

    /// <summary>
    /// Holds what the present filter lets through, not the whole bag, so a Pick must come after the
    /// filter that shows its item.
    /// </summary>
    private static IReadOnlyList<ItemDataSet> Listed => List.Items;

    private static ItemList<ItemDataSet> List => Bag.Node.GetBelow<ItemList<ItemDataSet>>()!;

    protected override void Steps()
    {
        // Shared by the steps below: one stores the value and later ones compare with it.
        long locked = 0;
        int potions = 0;
        Act("from the menu", () =>
        {
            Play.OnServer(static me => new RichCommand().Run(me, ""));
            // The gifts arrive with the server's messages; a point total above zero shows that
            // they have come.
            Play.Until(() => Play.Game.m_myStatus.miniKxPoint.total > 0);
            Play.OpenMenu();
            Play.ClickEntry(MenuIds.Items);
            Play.Run(0.5);
        });
        Act("equipment", () =>
        {
            Pick(static item => item.isWeapon());
            Play.Run(1.5);
        });
        Act("zoomed", () => Click("Zoom"));
        Act("locked", () =>
        {
            Click("Zoom");
            Click("Turn");
            locked = Bag.selectedItem!.lItemId;
            Click("Lock");
        });
        Act("worn out a little before the lock is sent", () =>
        {
            Click("Dismiss");
            // Kept to recognise the moment when the client swaps this record for a new one.
            ItemDataSet before = Bag.selectedItem!;
            Play.OnServer(me =>
            {
                // Reports the weapon as changed without altering it, which makes the server send a
                // fresh record. The server does not know of the lock yet, so the client has to
                // carry it over by itself.
                me.Bag.Changed(me.Bag.Find(locked));
                me.Bag.Tell(me.Player);
            });
            Play.Until(() => Play.Game.findItemDataSet(locked) != before);
            Click("Filter");
            Click("EQUIP_ALL");
        });
        // Two things must hold: the list shows the very record that the game now holds, and that
        // record is locked. A list that kept the old record would fail the first.
        Check("the new record has the lock", () => Listed.First(item => item.lItemId == locked) == Play.Game.findItemDataSet(locked)
            && Play.Game.findItemDataSet(locked)!.IsItemLock());
        Act("filter", () => Click("Filter"));
        Act("a potion", () =>
        {
            Click("POTION");
            Pick(static item => item.nItemSrcId == RedPotion);
        });
        Act("shortcut", () =>
        {
            Click("Register");
            Click("Switch");
            Click("Slot2");
        });
        Act("more room", () =>
        {
            Click("Yes");
            Click("Enlarge");
            AwaitButton("Buy");
        });
        // Page and slot count from zero, so 1 is the second page, reached with Switch, and 2 is
        // the slot clicked as Slot2.
        Check("the potion is on the second page", static () => ShortcutManager2.getInstance().getShortcutItem(RedPotion) is [1, 2]);
        Act("bought", () =>
        {
            Click("Buy");
            AwaitButton("Dismiss");
        });
        // Compares client and server, since a client that only raised its own number would look
        // right on the screen.
        Check("both sides have the room", () => Play.Game.getItemSlotMax() == 160 && Play.OnServer(static me => me.Bag.Capacity) == 160);
        Act("use it?", () =>
        {
            Press(KeyCode.Escape);
            // Counted just before the use, so the later check can ask for exactly one fewer.
            potions = Play.Game.getHaveItemNum(RedPotion);
            Click("Use");
        });
        Act("used, and a drop", () =>
        {
            Click("Btn0");
            // First the server has to learn of the lock, then the client's record has to show it.
            // Waiting in this order keeps the later check from passing on the client's own mark
            // alone.
            Play.Until(() => Play.OnServer(me => me.Bag.Find(locked).IsLocked));
            Play.Until(() => Play.Game.findItemDataSet(locked)!.IsItemLock());
            Play.Game.m_MainUI.m_itemDropGetEffect.Add("You got Dawnblade!", ItemDataSet.RareNameId.LegendRare, withTreasureBox: false, extraEffect: 0);
            Play.Run(1.3);
        });
        Check("one potion went, and the bag closed", () => Play.Game.getHaveItemNum(RedPotion) == potions - 1 && ItemWindowControl_New.Instance is null);
        Check("the lock has come back with the list", () => Play.Game.findItemDataSet(locked)!.IsItemLock());
        Act("again, by keys", () =>
        {
            Play.OpenMenu();
            Play.ClickEntry(MenuIds.Items);
            Play.Run(0.5);
            Press(KeyCode.Down);
            Press(KeyCode.Down);
            Press(KeyCode.Return);
        });
        // An empty list would also satisfy the test of the filter; the chosen row rules that out.
        Check("the filter is kept and a row is chosen", static () => Listed.All(static item => item.isCategoryUse()) && Bag.selectedItem is not null);
        Act("no potion for the automatic entry", () =>
        {
            Pick(static item => item.lItemId == HealEntries.Mp);
            Play.OnServer(static me =>
            {
                // Copied to an array first, because spending a potion changes the bag that is
                // being walked through.
                foreach (Item potion in me.Bag.All.Where(static item => item.Kind.Mp > 0).ToArray())
                {
                    me.Belongings.Spend(Goods.Of(potion, potion.Count));
                }
            });
            // Waits until the client knows that no potion for MP is left; empty places in its list
            // are null and count as none.
            Play.Until(() => Play.Game.m_itemList!.All(static item => item?.nUseHealMp is null or 0));
            Click("Use");
        });
        Act("by name, low first", () =>
        {
            Press(KeyCode.Escape);
            Click("Filter");
            Click("EQUIP_ALL");
            Click("Reverse");
            Click("SortType");
            // Searched from the root of the interface and not below the bag, as Click by name
            // would do. The last match is taken because the same text can also stand elsewhere.
            Click(Shown(UiRoot.Current!.Node).Last(static node => node.Get<Label>()?.Text == ItemSorts.NameSort.Label));
            Pick(static item => item.nEquipPoint == 0 && item.isWeapon() && item.nEquipLimitLevel == 1);
            Click("Job0");
        });
        Check("the order is kept for the next time", () => Play.Game is { ItemSortType: 6, ItemSortDir: true });
        Act("another class's weapon is refused", () =>
        {
            // Calls the handler directly with the chosen weapon's id, so the refusal is tested
            // whatever state the button is in.
            Bag.OnClickEquip(Bag.selectedItem!.lItemId);
            AwaitButton("Dismiss");
        });
        Act("no answer about the price", () =>
        {
            Press(KeyCode.Escape);
            Click("Extras");
            Press(KeyCode.Escape);
            // Silent only around this one click, so the question about the price stays unanswered
            // while later requests work again. The next step must then be able to close everything
            // with keys.
            Play.World.Faults.Silent = true;
            Click("Enlarge");
            Play.World.Faults.Silent = false;
        });
        Act("left", () =>
        {
            Press(KeyCode.Escape);
            Press(KeyCode.Escape);
            Press(KeyCode.Escape);
        });
        Check("the field has the input", IsInField);
        Act("a repair kit", () =>
        {
            // The filter outlives the bag, so it is reset here; under the equipment filter left by
            // the earlier steps the kit might not be listed.
            Play.Game.ItemFilterType = yxMobile.ItemCategory.eCategoryType.ALL;
            Play.OpenMenu();
            Play.ClickEntry(MenuIds.Items);
            Play.Run(0.5);
            Pick(static item => item.isRepairKit());
        });
        Check("the repair window has the screen", () => Play.Game.m_repairWindow.isOpenLayer() && !Play.Game.m_itemSimpleWindow.isOpenLayer());
        Act("back from the repair", () => Press(KeyCode.Escape));
        // The bag must be the exclusive layer again and also be active, since the repair window
        // took both the input and the screen from it.
        Check("the bag is there again", () => Play.Game.m_exclusiveLayer == Play.Game.m_itemSimpleWindow && Bag.Node.Active);
        Act("a fall during a repair", () =>
        {
            Pick(static item => item.isRepairKit());
            Play.Fall();
        });
        // Fall returns once the message is up, so the layers have to be gone by then; one that
        // remained would hold the input over the message.
        Check("neither window is left over the message", () => Play.Game.m_exclusiveLayer is null && ItemWindowControl_New.Instance is null);
        Act("up again", () =>
        {
            Play.OnServer(static me => Revival.OnTheSpot(me, percent: 100));
            Play.Until(IsInField);
            Play.OpenMenu();
            Play.ClickEntry(MenuIds.Items);
            Play.Run(0.5);
        });
        Check("the bag opens", () => Bag.Node.Active);
        Act("a locked potion", () =>
        {
            // Makes sure that there is a potion to lock, whatever the steps before have used up.
            Play.OnServer(static me => me.Belongings.Grant(Goods.Of(Catalogue.Find(RedPotion))));
            Press(KeyCode.Escape);
            Press(KeyCode.Escape);
            Play.OnServer(static me =>
            {
                Item potion = me.Bag.All.First(static item => item.Kind.Id == RedPotion);
                potion.IsLocked = true;
                me.Bag.Changed(potion);
                me.Bag.Tell(me.Player);
            });
            Play.Until(() => Play.Game.findItemDataSet(RedPotion)?.IsItemLock() == true);
            // Starts the use without the bag, which the two Escapes have closed, so the refusal of
            // a locked item is tested in the shared routine and not in the window.
            ItemUse.Begin(Play.Game, Play.Game.findItemDataSet(RedPotion)!, static () => { });
            Play.Run(1);
        });
        Act("an effect of its kind is active", () =>
        {
            Play.Game.m_myStatus.m_buff_detail = [new() { m_buffLine = 7 }];
            ItemUse.Begin(Play.Game, new() { nFlag = GameDataSet.ITEM_FLAG_POINT, nUseBuffLine = 7 }, static () => { });
            Play.Run(0.5);
        });
        Act("the item is kept", () => Press(KeyCode.Return));
        Check("and the player can go on", IsInField);
        StepsOfOlderView();
    }

    /// <summary>It comes with the server's answer.</summary>
    private void AwaitButton(string name)
    {
        // A button that is visible but still disabled does not count, since a click on it would do
        // nothing. The short run afterwards lets the window finish opening.
        Play.Until(() => Shown(Bag.Node).Any(node => node.Name == name && node.Get<Button>() is { IsEnabled: true }));
        Play.Run(0.45);
    }

    /// <summary>
    /// Both parts are needed: the bag can be gone while a dialog or another window still holds the
    /// controls.
    /// </summary>
    private bool IsInField() => ItemWindowControl_New.Instance is null && Play.Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL;

    /// <summary>No menu opens it.</summary>
    private void StepsOfOlderView()
    {
        OlderBag older = null!;
        Act("the older view", () =>
        {
            // The older view is made directly on the game, so the newer bag must be closed and the
            // controls free before it starts.
            Play.Until(IsInField);
            older = new OlderBag(Play.Game);
            Play.Run(0.5);
        });
        Act("its page of details", () =>
        {
            ClickIn(older, static node => node.Get<Label>()?.Text.Contains("Sword") == true);
            Play.Run(1);
        });
        Act("the next one", () => ClickIn(older, static node => node.Name == "Right"));
        Act("its filters", () =>
        {
            Click(older.View.Window.BackButton!.Node);
            ClickIn(older, static node => node.Name == "Filter");
        });
        Act("how many to sell", () =>
        {
            ClickIn(older, static node => node.Name == "Cancel");
            // The sale is entered through the footer icon's handler; the first tick box shown then
            // opens the question about the number.
            older.View.m_itemFooterControl.FindFooterIcon(CItemSimpleWindow.ITEM_CATEGORY_SELL)!.OnClickIcon();
            Play.Run(0.5);
            Click(Shown(older.View.Node).First(static node => node.Name == "Check"));
        });
        Act("the sale", () =>
        {
            ClickIn(older, static node => node.Name == "Max");
            ClickIn(older, static node => node.Name == "BtnYes");
            ClickIn(older, static node => node.Name == "Sell");
        });
        // Only one item was ticked, so the total must equal the number in the list's first entry.
        Check("the total is that of the list", () => older.View.m_itemHeaderControl.sellTotalNum == older.View.m_vrItemListControl.selListData[0].m_checkBoxNum);
        Act("sold", () =>
        {
            long korb = Play.OnServer(static me => me.Belongings.Korb);
            ClickIn(older, static node => node.Name == "Btn0");
            // The money is read before the confirmation, and the server must then hold exactly
            // that sum plus the total shown in the header. A sale paid twice would miss it.
            Play.Until(() => Play.OnServer(static me => me.Belongings.Korb) == korb + older.View.m_itemHeaderControl.sellTotalKorb, seconds: 10);
            older.View.m_dialogWindow.resetLoadingWait(); // the owner hears the answer
            Play.Run(0.3);
        });
        Act("closed", () =>
        {
            Play.Press(KeyCode.Return);
            Play.Run(0.5);
            Click(older.View.Window.CloseButton!.Node);
        });
        Check("it is gone", () => !older.View.Live());
        Act("rows of the adventure book", ShowBookPages);
        Act("a click reaches the owner", static () => Scene.Find("BookPages")!.GetBelow<VrItemSelectBook>()!.Node.Tell("OnClick"));
        // The first row stands for index 0, whose page has the lowest level 3; 5 or 8 would mean
        // that another row had answered.
        Check("with the row", () => _clicked?.pageData?.m_levelMin == 3);
    }

    private void ShowBookPages()
    {
        BookDataSet.PageDataSet[] pages =
        [
            new() { m_uniq_id = 100, m_levelMin = 3 },
            new() { m_uniq_id = 200, m_levelMin = 5, m_completed = true },
            new() { m_uniq_id = 300, m_levelMin = 8, m_completed = true, m_accepted = true },
        ];
        // Set before the list is shown, because the rows receive only indices and take their page
        // from this book.
        Play.Game.m_bookList = [new() { m_name = "The Meadow", m_chapters = [new() { m_name = "First steps", m_pages = pages }] }];
        Node root = UiRoot.Current!.Node.Add("BookPages").Panel(1000).Node;
        ItemList<int> list = root.Window("Adventure book", WindowSize.Medium).Body.List<int>("Pages", row =>
        {
            VrItemSelectBook page = VrItemSelectBook.Create(row);
            // A row's view is created once, and the returned function fills it for the index it is
            // to show. The two zeros choose the only book and its only chapter.
            return index => page.Init(new(0, 0, index), clicked => _clicked = clicked);
        });
        list.Show([0, 1, 2]);
        Play.Run(0.5);
    }

    private void ClickIn(OlderBag older, Func<Node, bool> wanted) => Click(Shown(older.View.Node).Last(wanted));

    /// <summary>
    /// Takes the last match, so a button in a dialog opened over the bag wins over one of the same
    /// name beneath it. The touch area is required because plain nodes can carry the same name.
    /// </summary>
    private void Click(string name) => Click(Shown(Bag.Node).Last(node => node.Name == name && node.Get<TouchArea>() is not null));

    private void Pick(Func<ItemDataSet, bool> wanted)
    {
        ItemDataSet item = Listed.First(wanted);
        // Scrolled to first, since the click below searches only the nodes that are shown; the
        // short run gives the list time to fill its rows.
        List.ScrollTo(Listed.ToList().IndexOf(item));
        Play.Run(0.2);
        Click(Shown(List.Node).First(node => node.Get<Label>()?.Text == item.getName()));
    }
}
