/*
 * Plays the shared storage and the post office in the running game, first by mouse and keys and
 * then by pad. Each act leaves goods and open windows for the next, so the counts in the checks
 * hold only in this order. Requests go through the window's buttons, while the server side is
 * changed directly to grant goods, empty the storage or lose an answer. Find, Row and Tick look up
 * nodes by name or by the item's label, and AwaitState and Dismiss follow the window from
 * selection to result and back. StepsByPad comes last and starts from a character with free
 * control.
 */
using Scenes.Play;
using Server;
using yxMobile;

namespace Scenes.Storages;

/// <summary>The storekeeper's in the running game: storing several things at once, fetching them, more room, and what goes wrong.</summary>
public sealed class StoragesDemo : PlayDemo
{
    private const int Berry = 401, Potion = 402, Ring = 381, Ore = 551;

    /// <summary>
    /// Asked for at each use, so that the lookups below search the root that is current at that
    /// moment.
    /// </summary>
    private static Node Window => UiRoot.Current!.Node;

    private CStorageWindow Layer => Play.Game.m_storageWindow;

    /// <summary>
    /// Berries in the bag, berries in the storage, and Korb, as the server counts them. The checks
    /// compare the beginning: "0 5 " is none in the bag and five stored, and the last space keeps
    /// "0 50" from passing.
    /// </summary>
    private string OnServer => Play.OnServer(static me =>
        $"{me.Bag.CountOf(Catalogue.Find(Berry))} {me.Roster.State<SharedStorage>().Bag.CountOf(Catalogue.Find(Berry))} {me.Belongings.Korb}");

    protected override void Steps()
    {
        Act("the storekeeper's", () =>
        {
            // Korb for the fee, and two more things to store, of which 105 is used below.
            Play.OnServer(static me => me.Belongings.Grant(new Goods(Korb: 500) { Items = [(Catalogue.Find(105), 1), (Catalogue.Find(561), 1)] }));
            // Starts the talk on the server, without walking to the storekeeper; the pad steps do
            // walk.
            Play.OnServer(static me => Talks.Start(me, "storage-open"));
            Play.Until(() => Layer.StorageWindow is not null);
            Play.Run(0.5);
        });
        Act("store", () => Click("Deposit"));
        Act("how many?", () => Tick(Berry));
        Act("two kinds chosen", () =>
        {
            // Ticking a stack asks for an amount first; the single 105 further down needs no such
            // answer.
            Click("Max");
            Click("BtnYes");
            Tick(105);
        });
        Act("details", () => Click(Row(105)));
        Act("second page", () => Click("Page"));
        Check("with the item's own bonuses", static () => Scene.Find("ExtraValues") is { ActiveInScene: true });
        Act("the key stays", () =>
        {
            // Clicks until the detail page can move no further. The limit of 20 ends the loop even
            // if that never happens.
            for (int steps = 0; steps < 20 && Window.GetBelow<StorageItemDetail>()!.IsEnableMove; steps++)
            {
                Click("Right");
            }
        });
        Act("sure?", () =>
        {
            // Closes the details, so that Operate is pressed in the list.
            Press(KeyCode.Escape);
            Click("Operate");
        });
        Act("stored", () =>
        {
            Click("Yes");
            AwaitState(PaidStorageWindowController.StorageState.Result);
        });
        Act("both lists are new", Dismiss);
        Check("all berries have moved, and the fee is paid", () => OnServer.StartsWith("0 5 ", StringComparison.Ordinal));
        Act("fetch three, by keys", () =>
        {
            Press(KeyCode.Escape);
            Press(KeyCode.Up); // shows where the keys begin: at what was chosen last
            Press(KeyCode.Up);
            Press(KeyCode.Return);
            Tick(Berry);
            // The amount begins at 1, so two clicks on Plus make three.
            Click("Plus");
            Click("Plus");
            Click("BtnYes");
            Click("Operate");
        });
        Act("a double click moves them once", () =>
        {
            // Looked up once and clicked twice with no wait between. A second move would change
            // the counts from the 3 and 2 that the next check wants.
            Node yes = Find("Yes");
            Play.Click(yes);
            Play.Click(yes);
            AwaitState(PaidStorageWindowController.StorageState.Result);
            Dismiss();
        });
        Check("three came back, for nothing", () => OnServer.StartsWith("3 2 ", StringComparison.Ordinal));
        Act("an item that has gone meanwhile", () =>
        {
            Tick(Berry);
            Click("BtnYes");
            // Empties the storage behind the client's back, so that the window asks for a berry
            // that is no longer there. The list is complete before Move is called, so the move
            // does not disturb the enumeration.
            Play.OnServer(static me => me.Belongings.Move(me.Roster.State<SharedStorage>().Bag, me.Bag,
                [.. me.Roster.State<SharedStorage>().Bag.All.Select(static item => (item, item.Count))]));
            Click("Operate");
            Click("Yes");
            AwaitState(PaidStorageWindowController.StorageState.Result);
        });
        Act("nothing is left to fetch", Dismiss);
        Act("no answer", () =>
        {
            Press(KeyCode.Escape);
            Click("Deposit");
            Tick(Berry);
            Click("BtnYes");
            Click("Operate");
            Play.World.Faults.Silent = true;
            Click("Yes");
            Play.World.Faults.Silent = false; // only this one request was lost
            // Must outlast the window's own wait for an answer, because the next check expects the
            // result state without one.
            Play.Run(31);
        });
        Check("it says so", () => Layer.StorageWindow!.CurrentStorageState == PaidStorageWindowController.StorageState.Result);
        Act("both sides are as the server has them", Dismiss);
        Act("the connection breaks in the middle of a move", () =>
        {
            Tick(Berry);
            Click("BtnYes");
            Click("Operate");
            // The sockets drop directly after the click, so the move may or may not have reached
            // the server.
            Play.Click(Find("Yes"));
            Play.World.Faults.DropSockets();
            Play.Until(() => !Play.IsInWorld && Playthrough.Find<Dialog_Base>() is not null);
            Play.Run(1);
            Play.Press(KeyCode.Return); // connects again
            Play.EnterAgain();
        });
        // Either outcome is right: "5 0" if the move was lost, "4 1" if it was made. The total
        // stays five in both. The word "or" joins the two texts, not the whole conditions.
        Check("the window is gone, and no berry is lost or doubled", () => !Layer.isOpenLayer() && Play.Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL
            && Playthrough.Find<PaidStorageWindowController>() is null && OnServer[..3] is "5 0" or "4 1");
        Act("more room", () =>
        {
            Play.OnServer(static me => Talks.Start(me, "storage-room"));
            Play.Until(() => Play.Game.m_buySharedStorageSlotWindow.m_extendController is not null);
            Play.Run(0.5);
        });
        Act("the price", () =>
        {
            Click("Storage");
            Play.Run(0.5);
        });
        Act("bought", () =>
        {
            Click("Yes");
            Play.Run(0.5);
        });
        // Ten more than the 30 there were before.
        Check("the storage has ten slots more", () => Play.OnServer(static me => me.Roster.State<SharedStorage>().Bag.Capacity) == 40);
        Act("left again", () =>
        {
            Press(KeyCode.Escape);
            Press(KeyCode.Escape);
        });
        Check("free again", () => Play.Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL);
        Act("the post office", () =>
        {
            Play.OnServer(static me => Talks.Start(me, "post-box"));
            Play.Until(static () => Playthrough.Find<PostTopWindowController>() is not null);
            Play.Run(0.5);
        });
        Act("a parcel has come", () =>
        {
            Click("Storage");
            Play.Until(() => Layer.StorageWindow is not null);
            Play.Run(0.5);
            Click("TakeOut");
        });
        Act("fetched", () =>
        {
            Tick(Potion);
            Click("Max");
            Click("BtnYes");
            Click("Operate");
            Click("Yes");
            AwaitState(PaidStorageWindowController.StorageState.Result);
            Dismiss();
        });
        Check("the potions are in the bag", () => Play.Game.getHaveItemNum(Potion) == 5);
        Act("only some things can be sent", () =>
        {
            Press(KeyCode.Escape);
            Click("Deposit");
            Click(Row(Potion));
        });
        Act("ore needs an identity check", () =>
        {
            Press(KeyCode.Escape);
            Press(KeyCode.Escape);
            Press(KeyCode.Escape);
            // The Korb here is of the paid kind, counted apart from the Korb granted at the start.
            // It covers the fee for one ore but not for two.
            Play.OnServer(static me => me.Belongings.Grant(new Goods { PaidKorb = 25, Items = [(Catalogue.Find(Ore), 2)] }));
            OpenPost(PostalStorage.Rules.ChecksIdentity);
            Click("DepositKorbOre");
        });
        Act("it stays here", () =>
        {
            Click("Dismiss");
            Click(Row(Ore));
        });
        Act("the fee is paid with bought Korb alone", () =>
        {
            Press(KeyCode.Escape);
            Press(KeyCode.Escape);
            Press(KeyCode.Escape);
            // The default adds no rule, so the identity check of the visit before is gone.
            OpenPost(default);
            Click("DepositKorbOre");
            Tick(Ore);
            Click("Max");
            Click("BtnYes");
        });
        // Max has chosen both ores, and the 25 paid Korb do not cover them, so the button is off.
        Check("it is too little for two", () => Find("Operate").Get<Button>() is { IsEnabled: false });
        Act("enough for one", () =>
        {
            // The first tick takes back the choice of two; the second chooses again, and the
            // amount starts at 1.
            Tick(Ore);
            Tick(Ore);
            Click("BtnYes");
            Click("Operate");
            Click("Yes");
            AwaitState(PaidStorageWindowController.StorageState.Result);
            Dismiss();
        });
        // 25 - 3 = 22 paid Korb went for the one ore sent.
        Check("one ore is on its way", () => Play.Game.getHaveItemNum(Ore) == 1 && Play.OnServer(static me => me.Belongings.PaidKorb) == 3);
        Act("out of the post office", () =>
        {
            Press(KeyCode.Escape);
            Press(KeyCode.Escape);
            Press(KeyCode.Escape);
        });
        Check("free in the end", () => Play.Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL);
        StepsByPad();
    }

    /// <summary>Face to face with the storekeeper, who has a single place left.</summary>
    private void StepsByPad()
    {
        Act("the storekeeper greets", () =>
        {
            Play.OnServer(static me =>
            {
                Bag stored = me.Roster.State<SharedStorage>().Bag;
                // Fills the storage up to one free place. With a capacity of 40 it stops at 39
                // entries, and the ring and the book then compete for the last.
                while (stored.All.Count() < stored.Capacity - 1)
                {
                    stored.Add(me.Belongings.Make(Catalogue.Find(105), 1));
                }
                me.Belongings.Grant(new Goods { Items = [(Catalogue.Find(Ring), 1), (Catalogue.Find(108), 1)] });
            });
            Play.TravelTo("town");
            Play.Greet("storage", () => Press(GamePadButton.South));
            // Reads on until the choice appears; the next press takes the entry where the keys
            // stand.
            Play.ReadUntil<Dialog_NPCTalkSelect2>(() => Press(GamePadButton.South));
            Press(GamePadButton.South);
            Play.Until(() => Layer.StorageWindow is not null);
            Play.Run(0.5);
        });
        Act("keys begin in the bag", () =>
        {
            Press(GamePadButton.Down);
            Press(GamePadButton.South);
        });
        Act("the ring gets the last place", () =>
        {
            GoTo(Ring);
            Press(GamePadButton.North);
        });
        Act("the book gets none", () =>
        {
            GoTo(108);
            Press(GamePadButton.South);
        });
        Act("moved", () =>
        {
            Press(GamePadButton.East);
            Press(GamePadButton.West);
            Press(GamePadButton.Right); // it has a fee, so the question begins at No
            Press(GamePadButton.South);
            AwaitState(PaidStorageWindowController.StorageState.Result);
            Press(GamePadButton.South);
            AwaitState(PaidStorageWindowController.StorageState.SelectItem);
        });
        // Full to the last place: the ring went in, and nothing went beyond the capacity.
        Check("the storage is full", () => Play.OnServer(static me => me.Roster.State<SharedStorage>().Bag is var bag && bag.All.Count() == bag.Capacity));
    }

    /// <summary>
    /// Moves down the bag's list to an item of this kind. With nothing selected yet the comparison
    /// also counts as "not there", so it presses on. The length of the list limits the presses, so
    /// a missing kind ends the loop without an error.
    /// </summary>
    private void GoTo(int kind)
    {
        StorageItemList bag = Layer.StorageWindow!.GetStorage(StorageItemList.StorageOperationType.ItemBox);
        for (int steps = 0; steps < bag.ListDataList.Count && bag.CurrentSelectItem?.itemDataSet.nItemSrcId != kind; steps++)
        {
            Press(GamePadButton.Down);
        }
    }

    private void OpenPost(PostalStorage.Rules rules)
    {
        // Replaces the post office's rules before the talk starts: fetching, sending and bought
        // Korb are allowed, and the argument adds to them.
        Play.OnServer(me => me.Roster.State<PostalStorage>().Allows =
            PostalStorage.Rules.Fetch | PostalStorage.Rules.Send | PostalStorage.Rules.TakesBoughtKorb | rules);
        Play.OnServer(static me => Talks.Start(me, "post-box"));
        Play.Until(static () => Playthrough.Find<PostTopWindowController>() is not null);
        Play.Run(0.5);
        Click("Storage");
        Play.Until(() => Layer.StorageWindow is not null);
        Play.Run(0.5);
    }

    /// <summary>
    /// The touch area rules out plain nodes of the same name, and Last takes the latest match in
    /// the order of the shown nodes. Throws if there is none.
    /// </summary>
    private static Node Find(string name) => Shown(Window).Last(node => node.Name == name && node.Get<TouchArea>() is not null);

    private static Node Row(int kind)
    {
        // The label is compared with the English name, so the list must be shown in English.
        string name = Catalogue.Find(kind).Name.En;
        return Shown(Window).First(node => node.Name == "Name" && node.Get<Label>()?.Text == name);
    }

    /// <summary>
    /// Goes from each check box up to its list item and looks for the kind's name among the labels
    /// there. A second call on the same kind takes the tick away.
    /// </summary>
    private void Tick(int kind) => Click(Shown(Window).First(node => node.Name == "Check"
        && Shown(node.GetAbove<ZQUIVrItem>()!.Node).Any(one => one.Get<Label>()?.Text == Catalogue.Find(kind).Name.En)));

    private void Dismiss()
    {
        Click("Dismiss");
        // Waits for the selection to return, since the next act ticks or clicks in the renewed
        // lists.
        AwaitState(PaidStorageWindowController.StorageState.SelectItem);
    }

    private void AwaitState(PaidStorageWindowController.StorageState state)
    {
        // While there is no window the state is null and matches nothing, so the wait goes on.
        Play.Until(() => Layer.StorageWindow?.CurrentStorageState == state);
        Play.Run(0.5);
    }

    private void Click(string name) => Click(Find(name));

    private void Press(GamePadButton button)
    {
        Play.Press(button);
        Play.Run(0.45);
    }
}
