/*
 * Checks what the client answers about the player's items: counts, groups, limits on use, new and
 * broken equipment, and repair prices. A test fills the shared Game through setItemList, its
 * fields or server messages built byte by byte, then asks it and compares the answer. Steps inside
 * a test depend on their order, since time stamps, break notices and repair tables carry over from
 * one call to the next.
 */
using Wire;
using Xunit;
using yxMobile;
using static ClientTests.HandWritten;
using static yxMobile.GameDataSet;

namespace ClientTests;

/// <summary>What the game state answers about the own items.</summary>
public sealed class OwnItemTests : ProtocolBench
{
    [Fact]
    public void Pieces_and_stacks_of_a_kind_add_up()
    {
        // The null leaves a gap that is not counted as a valid item but keeps its place, so item 9
        // is found at index 3.
        Game.setItemList([new() { nItemSrcId = 5 }, null, new() { nItemSrcId = 5 },
            new() { lItemId = 9, nItemSrcId = 5, nMaxStackCnt = 99, nStackCnt = 7 }], 9, 3);
        // The two entries without a stack limit count one each and the stack adds its 7, which
        // makes 9 for kind 5. Asked by item id 9, the answer is the stack's 7 alone.
        Assert.Equal((9, 7, 3), (Game.getHaveItemNum(5), Game.GetHaveItemNum(9L), Game.countItemListValidNum()));
        Assert.Equal((3, -1), (Game.indexOfItemDataSet(9), Game.indexOfItemDataSet(0)));
    }

    /// <summary>
    /// Dress-up is decided before the point flag: equipment with both is group 2, with the point
    /// flag alone group 4. The forge kit bit moves a usable item from group 0 to 4.
    /// </summary>
    [Theory]
    [InlineData(ITEM_CATEGORY_USE, 0, 0, 0, 0)]
    [InlineData(ITEM_CATEGORY_NORMAL, 0, 0, 0, 1)]
    [InlineData(ITEM_CATEGORY_EQUIP, ITEM_FLAG_POINT, 1, 0, 2)]
    [InlineData(ITEM_CATEGORY_USE, ITEM_FLAG_POINT, 0, 0, 3)]
    [InlineData(ITEM_CATEGORY_EQUIP, ITEM_FLAG_POINT, 0, 0, 4)]
    [InlineData(ITEM_CATEGORY_USE, 0, 0, ITEM_USE_FLAG_BIT_FORGE_KIT, 4)]
    public void An_item_falls_into_one_group(int category, int flags, int dressUp, int uses, int group)
    {
        var item = new ItemDataSet { nItemSrcId = 1, nCategory = category, nFlag = flags, nDressUpFlag = dressUp, nUseFlagBit = uses, nSrcEquipPointBit = 1 << 3 };
        Assert.Equal((group, 5), (Game.getItemCategory(item), Game.getItemCategoryFromShortcut(item)));
        // Slot bit 3 is set on the item, so 0x103 finds it when it is equipment, while 0x104 finds
        // it in none of the rows.
        Assert.Equal((category == ITEM_CATEGORY_EQUIP, false), (Game.searchItemCategory(0x103, item), Game.searchItemCategory(0x104, item)));
    }

    [Theory]
    [InlineData(1, 10, 0, 1, true)]
    [InlineData(2, 10, 0, 1, false)]
    [InlineData(1, 11, 0, 1, false)]
    [InlineData(1, 11, ITEM_FLAG_LE_LEVEL_LIMIT, 1, true)]
    [InlineData(1, 9, ITEM_FLAG_LE_LEVEL_LIMIT, 1, false)]
    [InlineData(1, 10, 0, 2, false)]
    public void An_item_is_used_within_its_limits_and_one_at_a_time(int classes, int level, int flags, int sexes, bool allowed)
    {
        (Game.m_myStatus.m_nClass, Game.m_myStatus.m_nLevel) = (0, 10);
        // Class 0 answers to bit 1 << 0, so a mask of 1 admits the player and 2 does not. A level
        // limit of 11 refuses level 10, but with ITEM_FLAG_LE_LEVEL_LIMIT it becomes an upper
        // bound: 11 passes and 9 fails.
        var item = new ItemDataSet { nUseLimitClassBit = classes, nUseLimitLevel = level, nFlag = flags, nUseLimitSexBit = sexes };
        Assert.Equal(allowed, Game.checkUseItemLimit(item, messageFlag: false));
        // Once a use is noted, even the item that was allowed a moment ago is refused.
        Game.noticeUseItem(clientTime: 1);
        Assert.False(Game.checkUseItemLimit(item, messageFlag: false));
    }

    [Theory]
    [InlineData(4, 0, 1, 3)]  // its group is full, which counts before the account
    [InlineData(5, 7, 9, 2)]  // an unknown group goes by the line
    [InlineData(5, 8, 1, 1)]
    [InlineData(5, 8, 2, 0)]
    [InlineData(5, 0, 1, 0)]  // it has neither
    public void A_point_item_is_checked_against_the_active_buffs(int group, int line, int accountLimit, int objection)
    {
        Game.m_skillGroupDataList.addData(new() { m_id = 4, m_coverCountMax = 1 });
        Game.m_myStatus.m_buff_detail = [new() { m_coverSkillGroupId = 4, m_buffLine = 7, m_flags = PlayerDataSet.BUFF_DETAIL_FLAG_ACCOUNT }];
        Game.PARAM_ACCOUNT_BUFF_LIMIT_SIZE = accountLimit;
        Assert.Equal(objection, Game.checkUseAccountItem(new() { nFlag = ITEM_FLAG_POINT, nUseCoverSkillGroupId = group, nUseBuffLine = line }));
    }

    [Fact]
    public void Equipment_is_new_until_the_player_has_looked_at_its_slot()
    {
        Game.UpdateArmsTimeStamp(equipPoint: -1, isDressup: false);
        Game.UpdateArmsTimeStamp();
        // The stamp is now five seconds old, so item 3, acquired at now - 5, falls exactly on it
        // and is not new; items 1 and 2 came later.
        Bench.Clock.Pass(5);
        long now = Bench.Clock.GetUtcNow().ToUnixTimeSeconds();
        ItemDataSet Arms(int id, int point, long acquired) => new() { lItemId = id, nCategory = 1, nSrcEquipPointBit = 1 << point, nTimestamp = acquired };
        Game.setItemList([Arms(1, 1, now), Arms(2, 3, now), Arms(3, 3, now - 5)], 9, 3);
        Assert.Equal([1, 2], Game.GetNewArmsList(equipPoint: -1, isDressup: false));

        // The flag marks slot 1 as looked at, and the update after it moves that slot's stamp to
        // now. Item 2 in slot 3 stays new.
        Game.SetUpdateArmsTimeStampFlag(equipPoint: 1, isDressup: false);
        Game.UpdateArmsTimeStamp();
        Assert.Equal([2], Game.GetNewArmsList(equipPoint: -1, isDressup: false));
    }

    [Fact]
    public void Each_new_break_is_shown_once()
    {
        Game.setItemList([.. Enumerable.Range(1, 3)
            .Select(static id => new ItemDataSet { lItemId = id, nCategory = 1, nEquipPoint = id, nDurability = 5, nDurabilityMax = 5 })], 9, 3);
        void Notify(int flags, int id, int durability, int type = 0)
        {
            // The count says two records, but the second ends after its id. The first must still
            // be applied and item 3 left whole, as the final list shows.
            byte[] bytes = BytesOf(to => to.U8(flags).U16(2).I64(id).I32(durability).U8(type).I64(3)); // the second record is cut
            Game.recvItemDurabilityFromByte(bytes, bytes.Length);
        }
        Assert.False(Game.isRepairEnableItemExist());
        Notify(flags: 1, id: 1, durability: 0);
        Assert.True(Game.isEquipItemBroken() && Game.equipBreakCheck(EQUIP_BREAK_ON) && Game.isRepairEnableItemExist());
        // This takes note of the break: item 1 stays broken, yet isEquipItemBroken answers false
        // until another item breaks.
        Game.checkRepairOpen();
        Notify(flags: 0, id: 2, durability: 4);
        Assert.False(Game.isEquipItemBroken());
        // A type 1 break shows in the DU answer and leaves the ordinary one false.
        Notify(flags: 2, id: 2, durability: 0, type: 1);
        Assert.Equal((false, true), (Game.isEquipItemBroken(), Game.isEquipItemBrokenDU()));
        // The flags are 0 here, so the break follows from the durability reaching 0.
        Notify(flags: 0, id: 2, durability: 0);
        Assert.True(Game.isEquipItemBroken());
        Assert.Equal([1, 2], Game.makeBrokenEquipItemList().Select(static item => item.lItemId));
    }

    [Fact]
    public void Repair_tables_are_replaced_whole_or_not_at_all()
    {
        static void Costs(ByteWriter to, int korb) => to.U16(1).Counted(cost => cost.U16(7).I32(korb).I32(30).U8(9));
        Game.recvRepairItemCostData(ReaderOf(static to => Costs(to, 1000)));
        // Neither a table with a count of 0 nor one that announces two records and holds one may
        // replace the first, so kind 7 still costs 1000 or 30.
        Game.recvRepairItemCostData(ReaderOf(static to => to.U16(0).U16(0).U16(0)));
        Game.recvRepairItemCostData(ReaderOf(static to => to.U16(2).Counted(static cost => cost.U16(8).I64(0))));
        Assert.Equal((1000, 30, 0), (Game.getRepairCostData2(7, 1, 0, false), Game.getRepairCostData2(7, 1, 0, true), Game.getRepairCostData2(8, 1, 0, false)));

        byte[] kits = BytesOf(static to => to.U16(1).I32(463).Text8("Kit").U8(1).U16(2).U8(1).U8(2).U8(3).U8(-1));
        Game.recvRepairItemCostRatePointFromByte(kits, kits.Length);
        // One byte short, the last pair is incomplete. The table read before stays, including its
        // -1, which is read as a signed byte.
        Game.recvRepairItemCostRatePointFromByte(kits, kits.Length - 1);
        Assert.Equal([new(1, 2), new(3, -1)], Game.getRepairCostRateTable(463)!);
    }
}
