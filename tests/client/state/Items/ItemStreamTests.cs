/*
 * Feeds SyncItemManager with messages built byte by byte and checks the lists it keeps, what its
 * observers hear and what it requests in return. A List message brings a whole list or a further
 * page, a Changes message alters single items. Both begin with Head, whose session and counter
 * must fit the list already held; otherwise the list stays as it is and is requested again.
 * TakeThree gives most tests a starting point of items 1, 2 and 3 at counter 1.
 */
using Engine;
using Wire;
using Xunit;
using yxMobile;
using static ClientTests.HandWritten;
using static yxMobile.SyncItemManager;

namespace ClientTests;

/// <summary>The synchronised lists, against messages written by hand with bare numbers.</summary>
public sealed class ItemStreamTests : ProtocolBench, ISyncItemManagerObserver
{
    private const int List = 0xd0001, Changes = 0xd0002;

    private readonly List<string> _heard = [];

    public ItemStreamTests()
    {
        Sync.addObserver(Game.m_ItemBoxContainer);
        // The test listens beside the item box container, so _heard tells what the manager
        // announces while Game.m_itemList shows what came of it.
        Sync.addObserver(this);
    }

    private SyncItemManager Sync => Game.m_syncItemManager;

    private SyncItemDataList Box => Sync.getSyncItemDataList(ItemListType.ITEM_LIST_ITEMBOX)!;

    private long[] Ids => [.. (Box.m_itemList ?? []).Select(static entry => entry.getSyncDataId())];

    void ISyncItemManagerObserver.onSyncItemListUpdate(ItemListType itemListType, int reqNo) => _heard.Add($"update {reqNo}");

    void ISyncItemManagerObserver.onSyncItemListReload(ItemListType itemListType) => _heard.Add("reload");

    void ISyncItemManagerObserver.onSyncItemListDetailLoad(ItemListType itemListType, long[] loadIds) => _heard.Add($"details {string.Join(' ', loadIds)}");

    [Fact]
    public void Fields_are_read_by_their_id_and_unknown_ones_are_skipped_by_their_type()
    {
        // Each field is a type byte, an id byte and a value. The ids from 200 on are unknown, and
        // their type alone tells how many bytes to skip: 16 for type 13, a 24 bit length for type
        // 7. Known ids are read by their own rule: 117 bears type 1, which elsewhere goes with one
        // byte, yet carries 32 bits, so a reader that went by the type would lose its place.
        Receive(List, WholeList(1, static to => Item(to, 7, fields: static f => f
            .U8(1).U8(12).U8(9).U8(13).U8(200).Bytes(new byte[16]).U8(7).U8(201).U24(2).U16(0).U8(12).U8(202).I32(-1).U8(14).U8(203).I64(0)
            .U8(1).U8(117).I32(4)
            .U8(3).U8(9).U24(-1).U8(3).U8(53).U24(0xFFFFFF).U8(2).U8(16).U16(-3).U8(2).U8(62).U16(40000).U8(1).U8(31).U8(200).U8(1).U8(6).U8(-1)
            .U8(2).U8(14).U16(12).U8(4).U8(45).I32(0b10010).U8(14).U8(29).I64(1L << 40).U8(6).U8(28).Text16("Sharp").U8(1).U8(103).U8(4)
            .U8(4).U8(119).U32(0xFF00FF00)
            .U8(10).U8(78).Counted16(static e => e.U8(2).Counted(static l => Line(l)).Counted(static l => Line(l).I32(75).U8(9)))
            .U8(10).U8(84).Counted16(static e => e.U8(3).Counted(static l => Line(l).I32(5)).Counted(static l => Line(l).I32(5)).Counted(static l => Line(l)))
            .U8(10).U8(99).Counted16(static e => e.U8(1).Counted(static l => Line(l.I32(76))).I32(31))
            .U8(10).U8(79).Counted16(static e => e.I32(2).U8(3).U8(-1))
            .U8(10).U8(80).Counted16(static e => e.I32(0))
            .U8(10).U8(89).Counted16(static e => e.U8(1).Counted(static l => l.Sz("VIT").Sz("old").I32(50)))
            .U8(10).U8(89).Counted16(static e =>
            e.U8(2).Counted(static l => l.Sz("STR").Sz("a").I32(10)).Counted(static l => l.Sz("STR").Sz("b").I32(20).I32(1)))
            .U8(10).U8(104).Counted16(static e => e.Counted(static l => l.CountTo(21))))));

        ItemDataSet item = Game.m_itemList![0]!;
        Assert.Equal((7L, "Item 7", 4, 1, true), (item.lItemId, item.stName, item.nCategory, item.nStackCnt, item.bDetailInfo));
        // The id also decides the sign: three bytes of ones are -1 for the durability but 0xFFFFFF
        // for the experience, and in 16 bits -3 stays negative while 40000 stays positive.
        Assert.Equal((-1, 0xFFFFFF, -3, 40000, 200, -1),
            (item.nDurability, item.nReinforceExp, item.nEquipWeaponDmg, item.nEquipGuard, item.nWeaponType, item.nAttachId));
        Assert.Equal((12, 12, 1L << 40, "Sharp", "[LR]"), (item.nEquipLimitLevel, item.nUseLimitLevel, item.nSellPrice, item.stComment, item.rareNameStrShort));
        Assert.Equal((false, false, true), (item.bOtherClassEquiped, item.bDispBrandNew, item.bDispUniqueChanged));
        Assert.Equal(new Colour(0, 1, 0), item.nUgcSkinBaseColor);
        // The first line ends before its status id, which is then 0; the second goes on with 75
        // and a spare byte that is ignored.
        Assert.Equal([(0, 1, "Might", 2, 3), (75, 1, "Might", 2, 3)],
            item.m_dispEquipEffectParam.Select(static e => (e.m_statusId, e.m_type, e.m_effName, e.m_value, e.m_rate)));
        // Three lines are kept, but skill 5, named by two of them, is listed once.
        Assert.Equal((3, 5), (item.m_dispEquipSkillParam.Count, Assert.Single(item.m_dispSkillId)));
        Assert.Equal((76, 3, 31), (item.m_dispPotentialParam[0].m_statusId, item.m_dispPotentialParam[0].m_rate, item.m_potentialIcon));
        Assert.True(item is { nDressUpLinkMainList: [3, -1], nDressUpLinkSubList: null });
        // Field 89 comes twice and the later one replaces the earlier, so VIT stays 5 without the
        // old 50. Of the two STR lines only the 10 is added to the 4; the one that goes on with a
        // 1 is left out.
        Assert.Equal((1, 4 + 10, 5, 9), (item.nEquipMagicAtk, item.GetEquipSTR(), item.GetEquipVIT(), item.nEquipDEX));
        Assert.Equal((1, 10, 20), (item.existsEquipBaseParam, item.nEquipBaseWeaponDmg, item.nEquipBaseDEX));

        static ByteWriter Line(ByteWriter to) => to.I32(1).Sz("Might").I32(2).I32(3);
    }

    [Fact]
    public void Changes_reach_their_items_and_leave_the_others_alone()
    {
        TakeThree();
        ItemDataSet second = Game.m_itemList![1]!, third = Game.m_itemList[2]!;
        // Record 2 removes an item, 3 changes fields, 10 gives a new id and 11 checks the result.
        // The unknown item 99 and the unknown record 40 change nothing, which is why the third
        // item still has a count of 1. The check wants three items and the sum of their check
        // values, which wraps around: 2 + int.MaxValue + 4 is int.MinValue + 5.
        Receive(Changes, to => Item(Head(to, counter: 2)
            .U8(2).I64(1)
            .U8(3).I64(2).U8(4).U8(88).I32(9).U8(4).U8(23).I32(1).U8(0)
            .U8(3).I64(99).U8(4).U8(88).I32(1).U8(0)
            .U8(40).I64(3).U8(4).U8(88).I32(5).U8(0)
            .U8(10).I64(3).I64(0x5_8000_0000).U8(4).U8(44).I32(int.MaxValue).U8(0), 4)
            .U8(11).Counted(static check => check.I32(3).I32(int.MinValue + 5).U16(0)));

        Assert.Equal(["update 42"], _heard);
        Assert.Equal([2, 0x5_8000_0000, 4], Game.m_itemList!.Select(static item => item!.lItemId));
        Assert.Equal([second, third], Game.m_itemList.Take(2));
        // The references were taken before the message, so they show that items are changed in
        // place and not replaced.
        Assert.Equal((9, 1, 9), (second.nStackCnt, third.nStackCnt, Game.getItemDressUpCompKitCount()));
        Assert.Equal((3, 50), (Game.getItemUsedSlotNum(), Game.getItemSlotMax()));
    }

    [Theory]
    [InlineData(8, 2, "")]                                                  // another session
    [InlineData(9, 3, "")]                                                  // a message was lost
    [InlineData(9, 2, "0b 00000008 00000003 00000005")]                     // another count
    [InlineData(9, 2, "0b 00000008 00000002 00000006")]                     // another sum
    [InlineData(9, 2, "0a 0000000000000063 0000000000000064")]              // a new id for an unknown item
    [InlineData(9, 2, "03 0000000000000002 04 58 00000009 0a 4e 7fff 00")]  // a field longer than the message
    [InlineData(9, 2, "03 0000000000000002 0a 4f 0004 7fffffff 00")]        // more sets than the field holds
    public void A_list_that_is_out_of_step_stays_as_it_was_and_is_requested_once_in_30_seconds(int session, int counter, string records)
    {
        TakeThree();
        // Each message first removes item 1 and only then goes wrong. Item 1 must still be there
        // afterwards: changes count only once the whole message has been read and checked. After
        // the removal the right check would be 2 items with the sum 5.
        void Send() => Receive(Changes, to => Head(to, counter, session).U8(2).I64(1).Bytes(Convert.FromHexString(records.Replace(" ", ""))));
        Send();
        // Observers hear of the reload each time, but the request goes out only with the first
        // message; the second comes after 29 seconds, the third after the full 30.
        Bench.Clock.Pass(29);
        Send();
        Assert.Equal(["reload", "reload"], _heard);
        Assert.Equal([1, 2, 3], Ids);
        Assert.Equal((1, 1), (Box.m_prevRecvSendCnt, Box.getItemDataSet(1)!.nStackCnt));
        Assert.Equal((1, 0x20E21), (Line.Sent.Count, Line.LastId));
        Bench.Clock.Pass(1);
        Send();
        Assert.Equal(2, Line.Sent.Count);
    }

    [Fact]
    public void A_list_cut_at_any_length_leaves_the_old_items_or_brings_all_the_new()
    {
        byte[] whole = BytesOf(WholeList(2,
            static to => Item(Item(to, 5, fields: static f => f.U8(6).U8(28).Text16("About")), 6, fields: static f => f.U8(4).U8(1).I32(61))));
        // The old list is set up again for every length, from no bytes at all to the whole
        // message, so no round profits from the one before. A mixture or a shortened list would
        // fail.
        for (int length = 0; length <= whole.Length; length++)
        {
            TakeThree();
            Sync.recvMessage(List, new(whole, 0, length));
            Assert.True(Ids is [1, 2, 3] or [5, 6], $"{string.Join(' ', Ids)} after {length} bytes");
            Assert.Equal(Ids, Game.m_itemList!.Select(static item => item!.lItemId));
        }
        Assert.Equal(61, Game.m_itemList![1]!.nItemSrcId);
    }

    [Fact]
    public void A_later_page_adds_to_the_list_and_details_are_requested_with_patience()
    {
        TakeThree();
        Receive(List, static to => Item(Head(to, counter: 2).U24(50).U24(4).U24(4).U24(5).I32(0), 4, mask: 1));
        Assert.Equal([1, 2, 3, 4], Ids);
        _heard.Clear();
        for (int i = 0; i < 5; i++)
        {
            // Only item 4 lacks its details: 99 is not in the list, and 1 came with mask 3. Of
            // five calls in a row, two ask the server and the others stay silent while the answer
            // is missing.
            Sync.loadItemDetail(ItemListType.ITEM_LIST_ITEMBOX, [4, 99, 1], num: 2);
        }
        Assert.Equal(["details 4", "details 4"], _heard);

        // Mask 2 brings fields without the basic values, so the name must survive from the earlier
        // page. The answer also clears the count of requests for this item.
        Receive(List, static to => Head(to, counter: 3).U24(50).U24(4).U24(0).U24(1).I32(0).U8(1).I64(4).U8(2).U8(6).U8(28).Text16("About").U8(0));
        Assert.True(Box.getItemDataSet(3) is { stName: "Item 4", stComment: "About", bDetailInfo: true });
        Assert.Equal(0, Box.nowLoadingDetail(4));
    }

    [Fact]
    public void A_delivery_is_known_by_the_low_word_of_its_id()
    {
        Receive(List, static to => Item(Head(to, counter: 1, list: 3).U24(9).U24(1).U24(0).U24(2).I32(0).U8(7), 0x5_0000_0007));
        ItemDataSet gift = Sync.getSyncItemDataList(ItemListType.ITEM_LIST_DELIVERYBOX)!.getItemDataSet(0)!;
        Assert.Equal((true, 7), (gift.bDeliveryBoxFlag, gift.nPayIndex));
        // The new id must reach the object already handed out, and its pay index follows: the low
        // 32 bits of 0x5_0000_0009 are 9. The bag is not touched by the delivery list.
        Receive(Changes, static to => Head(to, counter: 2, list: 3).U8(10).I64(0x5_0000_0007).I64(0x5_0000_0009).U8(0));
        Assert.Equal(9, gift.nPayIndex);
        Assert.Null(Game.m_itemList);
    }

    [Fact]
    public void Records_outside_a_list_keep_their_places()
    {
        List<ItemDataSet?> items = [];
        // Without a list behind it nothing is merged by id: item 8 appears twice, and record 12
        // leaves an empty place between. The 0 ends the records, so the lone 1 behind it is not
        // taken for the start of another.
        Assert.True(Sync.analyzeSyncItemDataStream(items, ReaderOf(static to => Item(Item(to, 8).U8(12).I64(1), 8).U8(0).U8(1))));
        Assert.Equal(["Item 8", null, "Item 8"], items.Select(static item => item?.stName));
    }

    private static ByteWriter Head(ByteWriter to, int counter, int session = 9, int list = 1) => to.I32(0).U8(list).I32(42).I32(session).I32(counter).I32(0);

    /// <summary>Its check value is its id.</summary>
    private static ByteWriter Item(ByteWriter to, long id, int mask = 3, Action<ByteWriter>? fields = null)
    {
        to.U8(1).I64(id).U8(mask).U24(1).I32((int)id).U8(0).U8(0).I32(0).Text8($"Item {id}");
        fields?.Invoke(to);
        return to.U8(0);
    }

    /// <summary>
    /// The 7 ahead of the items makes the message start the list anew; the later pages leave it out
    /// and so add to what is there.
    /// </summary>
    private static Action<ByteWriter> WholeList(int count, Action<ByteWriter> items) =>
        to => items(Head(to, counter: 1).U24(50).U24(count).U24(0).U24(count + 1).I32(0).U8(7));

    private void TakeThree()
    {
        Receive(List, WholeList(3, static to => Item(Item(Item(to, 1), 2), 3)));
        _heard.Clear();
    }

    private void Receive(int id, Action<ByteWriter> body) => Sync.recvMessage(id, ReaderOf(body));
}
