/*
 * Tests the window that moves items between the bag and the shared storage. The bag is set through
 * Game.setItemList and the storage through Open, which plays the server's part: it accepts the
 * request, delivers the list and selects depositing. The selection tests then look at what Bag and
 * its counterpart allow, while the waiting tests feed answers and time to the layer and watch
 * CurrentStorageState. A bag meant to be there from the start must be set before Open, because a
 * later change leaves the shown list outdated until Refill.
 */
using Engine;
using Kit;
using Widgets;
using Xunit;
using yxMobile;
using static Wire.ProtocolIds;
using static yxMobile.PaidStorageWindowController;
using static yxMobile.SyncItemManager;

namespace ClientTests;

/// <summary>The storage window against answers written by hand: what may be chosen, and how every wait ends.</summary>
public sealed class StorageWindowTests : ProtocolBench, IDisposable
{
    private const int Refused = -3, AboutList = 1, AboutMove = 2, MoveDone = 3;

    /// <summary>
    /// These objects are shared by the tests of the class, so a test that needs another count
    /// builds a new stack instead of changing one. The worn sword cannot be moved because of its
    /// nEquipPoint.
    /// </summary>
    private static readonly ItemDataSet s_sword = new() { lItemId = 1, nItemSrcId = 101, nCategory = 1, bDetailInfo = true, nStorageMovePrice = 5 },
        s_worn = new() { lItemId = 2, nItemSrcId = 102, nCategory = 1, bDetailInfo = true, nEquipPoint = 1 },
        s_berries = Stack(3, kind: 401, count: 40);

    public StorageWindowTests()
    {
        Scene.Clear();
        UiRoot.Open();
        Skin.Wear("ja");
        InstanceManager.getInstance().setInstance(new GameOptionDataSet(), INSTANCEID.GAMEOPTIONDATASET);
        Receiver.registerRecvMessage();
        Layer.registerRecvMessage(Receiver);
        Game.setGameMode(GameDataSet.GAMEMODE.MAIN, "test");
        Game.m_myStatus.m_miniKorb = new(free: 50, paid: 0);
        Game.setItemList([s_sword, s_worn, s_berries], slotMax: 10, usedSlotNum: 3);
    }

    void IDisposable.Dispose()
    {
        Scene.Clear();
        base.Dispose();
    }

    private CStorageWindow Layer => Game.m_storageWindow;

    private PaidStorageWindowController View => Layer.StorageWindow!;

    private StorageItemList Bag => View.GetStorage(StorageItemList.StorageOperationType.ItemBox);

    [Fact]
    public void What_can_be_chosen_follows_what_the_other_side_still_takes()
    {
        Open(capacity: 2, Stack(9, kind: 401, count: 80));
        Assert.Equal([true, false, true], Bag.ListDataList.Select(static entry => entry.m_isEnableMove));
        // Of the 40 berries 19 fill the stored stack of 80 up to 99, and the other 21 go into the
        // free slot.
        Assert.Equal((1, 40), (Bag.GetSelectableNum(s_sword, isFreeCount: false), Bag.GetSelectableNum(s_berries, isFreeCount: false)));
        Bag.ToggleSelection(s_sword, isFreeCount: false);
        StorageItemList stored = Bag.GetOtherStorage();
        // The counts run ahead of the move: 3 - 1 = 2 in the bag, 1 + 1 = 2 in the storage, and
        // the fee is the sword's 5.
        Assert.Equal((2, 2, 5L), (Bag.NumberOfItemCurrent, stored.NumberOfItemCurrent, Bag.GetTotalFee()));
        // The sword has claimed the last free slot, which leaves the 99 - 80 = 19 places in the
        // stack.
        Assert.Equal(19, Bag.GetSelectableNum(s_berries, isFreeCount: false)); // they need no slot of their own
        Bag.ToggleSelection(s_sword, isFreeCount: false);
        Assert.Equal((0, 1), (Bag.GetTotalNum(), stored.NumberOfItemCurrent));
    }

    [Fact]
    public void Two_stacks_of_a_kind_share_the_room_for_it()
    {
        ItemDataSet more = Stack(4, kind: 401, count: 90);
        Game.setItemList([s_berries, more], slotMax: 10, usedSlotNum: 2);
        Open(capacity: 2, Stack(9, kind: 401, count: 80));
        // Sets the number directly, past the view, so UpdateInformation has to work out the totals
        // afterwards.
        Bag.GetItemListData(s_berries)!.m_checkBoxNum = 40;
        View.UpdateInformation();
        Assert.Equal((1, 2), (Bag.NumberOfItemCurrent, Bag.GetOtherStorage().NumberOfItemCurrent));
        // The room for this kind is 19 + 99 = 118, and the 40 already chosen leave 78.
        Assert.Equal(78, Bag.GetSelectableNum(more, isFreeCount: false)); // 19 fill the stack there, and a free slot takes 99
    }

    [Fact]
    public void No_row_can_be_ticked_for_a_full_storage_but_the_details_offer_a_stack_that_it_has()
    {
        Open(capacity: 1, Stack(9, kind: 401, count: 80));
        Assert.DoesNotContain(Bag.ListDataList, static entry => entry.m_isEnableMove);
        // Row 2 holds the berries, of which 19 still fit although no slot is free.
        Bag.OnClickItem(2);
        Assert.True(Bag.detailWidget!.IsEnableMove);
    }

    [Fact]
    public void What_is_chosen_stays_so_when_the_bag_changes_meanwhile()
    {
        Open(capacity: 5);
        Bag.ToggleSelection(s_sword, isFreeCount: false);
        Bag.GetItemListData(s_berries)!.m_checkBoxNum = 30;
        // The sword is gone, and the berries keep their id but drop to 20. The choice is carried
        // over by id and cut from 30 to what is there.
        Game.setItemList([s_worn, Stack(s_berries.lItemId, kind: 401, count: 20)], slotMax: 10, usedSlotNum: 2);
        Assert.True(Bag.IsOutdated);
        Bag.Refill();
        Assert.Equal([(s_worn.lItemId, 0), (s_berries.lItemId, 20)], Bag.ListDataList.Select(static entry => (entry.m_itemId, entry.m_checkBoxNum)));
        Assert.False(Bag.IsOutdated);
    }

    [Fact]
    public void An_eleventh_kind_cannot_be_chosen()
    {
        ItemDataSet[] many = [.. Enumerable.Range(1, 11).Select(static i => Stack(i, kind: i, count: 1))];
        Game.setItemList(many, slotMax: 20, usedSlotNum: 11);
        // With 30 slots the storage has room for the eleven kinds, so what stops the last one is
        // the limit of ten chosen slots.
        Open(capacity: 30);
        Array.ForEach(many[..10], item => Bag.ToggleSelection(item, isFreeCount: false));
        Assert.True(Bag.IsSelectedSlotMax);
        // The eleventh item can still be looked at; its details just do not offer the move.
        Bag.OnClickItem(10);
        Assert.Equal((false, StorageState.Detail), (Bag.detailWidget!.IsEnableMove, View.CurrentStorageState));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(Refused)]
    [InlineData(null)] // the end was lost on its way
    public void An_accepted_move_waits_for_its_end_but_not_for_ever(int? end)
    {
        Open(capacity: 5);
        Bag.ToggleSelection(s_sword, isFreeCount: false);
        View.ChangeState(StorageState.Communicate);
        Assert.True(Layer.DoMoveStorageItem(IStorageOwner.StorageOperation.Deposit, Bag.ListDataList));
        // Once the move is accepted, the limit of half a minute no longer applies. Answers about
        // the list, good or bad, and a delivered list must not be taken for the end of the move.
        Answer(code: 1, AboutMove);
        Answer(code: 1, AboutList);
        Answer(Refused, AboutList);
        Deliver(capacity: 5); // a list that somebody else has asked for
        Wait(seconds: 40);
        Assert.Equal(StorageState.Communicate, View.CurrentStorageState);
        if (end is { } code)
        {
            // An end with either code closes the wait; success and refusal both lead to the
            // result.
            Answer(code, MoveDone);
        }
        else
        {
            // Together with the 40 seconds before, this makes 180, by which time the longer limit
            // has passed too.
            Wait(seconds: 140);
        }

        Assert.Equal(StorageState.Result, View.CurrentStorageState);
    }

    [Fact]
    public void Without_an_answer_a_move_ends_after_half_a_minute_and_the_first_list_in_an_error()
    {
        Open(capacity: 5);
        Bag.ToggleSelection(s_sword, isFreeCount: false);
        View.ChangeState(StorageState.Communicate);
        Layer.DoMoveStorageItem(IStorageOwner.StorageOperation.Deposit, Bag.ListDataList);
        Wait(seconds: 29);
        Assert.Equal(StorageState.Communicate, View.CurrentStorageState);
        // 31 seconds in total, just past the limit for a move that nobody has answered.
        Wait(seconds: 2);
        Assert.Equal(StorageState.Result, View.CurrentStorageState);
        View.Close();
        Assert.False(Layer.isOpenLayer());

        Layer.openLayer(CStorageWindow.STORAGE_TYPE_SHARE);
        // Without a first list there is nothing to show. The layer stays open under the error
        // dialog and closes when that is answered.
        Answer(Refused, AboutList);
        DialogWindow error = UiRoot.Current!.Node.GetBelow<DialogWindow>()!;
        Assert.True(Layer.isOpenLayer());
        // The dialog also holds buttons that are not in use, so the first active one is pressed.
        error.Paper.Answers.First(static answer => answer.Node.Active).OnClick.Run();
        Assert.False(Layer.isOpenLayer());
    }

    private static ItemDataSet Stack(long id, int kind, int count) =>
        new() { lItemId = id, nItemSrcId = kind, nStackCnt = count, nMaxStackCnt = 99, bDetailInfo = true, nStorageMovePrice = 1 };

    private void Open(int capacity, params ItemDataSet[] stored)
    {
        Layer.openLayer(CStorageWindow.STORAGE_TYPE_SHARE);
        Answer(code: 1, AboutList);
        Deliver(capacity, stored);
        View.SelectOperation(IStorageOwner.StorageOperation.Deposit);
    }

    /// <summary>
    /// Fills the synchronised list by hand and then reports the update, as the layer reads the list
    /// when it is told. The capacity is separate from the number of items, so stored.Length equal
    /// to capacity means a full storage.
    /// </summary>
    private void Deliver(int capacity, params ItemDataSet[] stored)
    {
        SyncItemDataList list = Game.m_syncItemManager.getSyncItemDataList(ItemListType.ITEM_LIST_SHAREDSTORAGEBOX)!;
        list.m_itemList = [.. stored.Select(static item => new SyncItemDataSet(item.lItemId, item))];
        list.setItemListAllNum(stored.Length);
        list.m_itemListMaxNum = capacity;
        Layer.onSyncItemListUpdate(ItemListType.ITEM_LIST_SHAREDSTORAGEBOX, reqNo: 0);
    }

    /// <summary>
    /// The last argument tells which request the code answers, so the same code can accept a list,
    /// accept a move or end one.
    /// </summary>
    private void Answer(int code, int about) => Take(SV_SHARED_STORAGE_ITEM_COMMAND_RESULT, to => to.I32(0).I32(0).U8(code).Text16("").U8(about).I32(0));

    private void Wait(int seconds)
    {
        Bench.Clock.Pass(seconds);
        AnswerWait.ProceedAll();
    }
}
