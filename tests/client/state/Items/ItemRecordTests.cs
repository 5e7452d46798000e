/*
 * Checks how one item is read from the bytes of a shop record, and the values that ItemDataSet and
 * SkillDataSet derive from their fields. Record writes the part that all items share and Equipment
 * the block for things that are worn; HandWritten turns both into bytes or a reader. Nested byte
 * counts let the reader pass over what it does not know. The derived values are tested on objects
 * filled in directly, without any bytes.
 */
using util;
using Wire;
using Xunit;
using yxMobile;
using static ClientTests.HandWritten;

namespace ClientTests;

/// <summary>One item: as shops send it, and what it works out by itself.</summary>
public sealed class ItemRecordTests
{
    [Fact]
    public void Equipment_is_read_whole_and_what_newer_servers_add_is_skipped()
    {
        // Three things are unknown to the reader: the 64 bits added to the equipment, the text
        // "newer" at the end of the record and the spare values within the inner blocks. The 77
        // stands behind the record, so reading it next proves that the reader has moved to the
        // record's end and not merely to the last field it knows.
        BinaryAdapter body = ReaderOf(static to => Record(to, category: 1, static equipment => Equipment(equipment).I64(0)).I32(77));
        var item = new ItemDataSet();
        Assert.True(ItemDataSetUtil.readItemSrcDataSetBase(item, body, isUnbreakableEquipItem: false));

        Assert.Equal(77, body.readInt32());
        Assert.Equal((101, "Sword", "Sharp", 2, 1L << 33, 20L, 99),
            (item.nItemSrcId, item.stName, item.stComment, item.nFlag, item.nBuyPrice, item.nSellPrice, item.nMaxStackCnt));
        // The category shown here is the 4 from the end of the record. The category byte 1 near
        // its start decides how the counted block is read.
        Assert.Equal((25, "arms", "Arms", 4),
            (item.nUseBuffIcon, item.stDispCategory, item.stDispCategoryName, item.nCategory));
        Assert.Equal((1, 0x11, 300, 3, 13),
            (item.getSrcEquipPoint(), item.nEquipLimitClassBit, item.nEquipLimitLevel, item.nEquipLimitSexBit, item.nWeaponType));
        // The record holds a single 80, which fills both the durability left and its maximum.
        Assert.Equal((5, 6, 7, 80, 80, -1),
            (item.nEquipWeaponDmg, item.nEquipWeaponDelay, item.nEquipArmorDef, item.nDurability, item.nDurabilityMax, item.getForgeLevel()));
        Assert.Equal(("Burns", 2000, 3, -1, 40000),
            (item.stEquipEffectStr, item.nEquipDispModelId, item.nEquipDispTextureId, item.nAttachId, item.nEquipGuard));
        Assert.Equal([8, 9], item.m_dispSkillId);
        // The block holds the numbers 1 to 10, so each value names its place in the order; the 10
        // is surplus and is passed over.
        Assert.Equal([1, 2, 3, 4, 5, 6, 7, 8, 9],
            [item.nEquipMagicAtk, item.nEquipMaxHp, item.nEquipMaxMp, item.nEquipSTR, item.nEquipVIT, item.nEquipAGI, item.nEquipINT,
            item.nEquipMND, item.nEquipDEX]);
        Assert.Equal((55, "Keen", "Cuts", 75, 31),
            (item.nPotentialSkillId, item.stPotentialInfo, item.stPotentialExposition, item.m_dispPotentialParam[0].m_statusId,
            item.m_potentialIcon));
        Assert.Equal((2, 2000000, 30, 5000, 10, 8),
            (item.nDressUpFlag, item.nRareId, item.nReinforceLvMax, item.nDressUpRank, item.nDressUpReinforceLvMax, item.nDurabilityDecFlag));
        Assert.Null(item.m_equipSetupDispInfo); // it has no parts
    }

    /// <summary>
    /// Both cases carry the same block. With category 2 its level 12 is read, with category 0 the
    /// block is skipped by its byte count, and the icon 25 that follows is found either way.
    /// </summary>
    [Theory]
    [InlineData(2, 12)]
    [InlineData(0, 0)]
    public void Only_a_usable_item_has_limits_of_use(int category, int level)
    {
        var item = new ItemDataSet();
        BinaryAdapter body = ReaderOf(to => Record(to, category, static use => use.I32(1).U16(12).U8(3).I32(4).U8(9)));
        Assert.True(ItemDataSetUtil.readItemSrcDataSetBase(item, body, isUnbreakableEquipItem: false));
        Assert.Equal((level, level > 0, 0, 25), (item.nUseLimitLevel, item.isRepairKit(), item.nForgeExpProgress, item.nUseBuffIcon));
    }

    /// <summary>
    /// A cut record is reported by the return value false, not by an exception.
    /// </summary>
    [Fact]
    public void A_record_that_ends_within_a_byte_string_cannot_be_read()
    {
        byte[] bytes = BytesOf(static to => Record(to, category: 1, static equipment => Equipment(equipment)));
        Assert.False(ItemDataSetUtil.readItemSrcDataSetBase(new(), new(bytes, 0, size: 130), isUnbreakableEquipItem: true));
    }

    /// <summary>
    /// 5 of 10 left gives 50 percent, and a maximum of 0 gives 0 instead of a division by zero.
    /// Below zero the number left is a code, whatever the maximum: -1 and -2 mean unbreakable, -3
    /// invalid.
    /// </summary>
    [Theory]
    [InlineData(5, 10, 50)]
    [InlineData(5, 0, 0)]
    [InlineData(-1, -1, ItemDataSet.CDRS_UNBREAKABLE)]
    [InlineData(-2, 10, ItemDataSet.CDRS_UNBREAKABLE)]
    [InlineData(-3, 10, ItemDataSet.CDRS_INVALID)]
    public void Durability_is_a_percentage_or_a_code(int left, int max, int shown) =>
        Assert.Equal(shown, new ItemDataSet { nDurability2 = left, nDurabilityMax2 = max }.calcDurability(child: true));

    /// <summary>
    /// The point is the index of the one bit that is set, so 1 &lt;&lt; 3 gives 3. No bit and two
    /// bits both give 0, which is also the index of the lowest bit. A point may have a number but
    /// no icon, as 10 does.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(1, 0, 0)]
    [InlineData(0b110, 0, 0)]
    [InlineData(1 << 3, 3, 220004)]
    [InlineData(1 << 10, 10, 0)]
    public void Only_a_single_equip_point_has_a_number_and_an_icon(int mask, int point, int icon)
    {
        var item = new ItemDataSet { nSrcEquipPointBit = mask };
        Assert.Equal((point, icon), (item.getSrcEquipPoint(), item.GetPartIconImageID()));
    }

    /// <summary>
    /// The rate is in percent: 10 + 5% of 1000 is 60, and 10 + 0.5 becomes 11. A share of a maximum
    /// of 0 cannot be paid, hence the highest int, while without a share the maximum does not
    /// matter. In the last case 30,000,000 * 250 would overflow 32 bits; the cost comes out as the
    /// maximum itself.
    /// </summary>
    [Theory]
    [InlineData(10, 5, 1000, 60)]
    [InlineData(10, 5, 10, 11)]
    [InlineData(10, 0, 0, 10)]
    [InlineData(10, 5, 0, int.MaxValue)]
    [InlineData(0, 250, 30_000_000, 30_000_000)]
    public void A_skill_costs_its_fixed_part_and_a_share_of_the_maximum(int fixedCost, int rate, int max, int cost) =>
        Assert.Equal(cost, new SkillDataSet { m_needMana = fixedCost, m_needManaRate = rate }.getTotalNeedMana(max));

    private static ByteWriter Record(ByteWriter to, int category, Action<ByteWriter> ofCategory) => to.Counted(record => record
        .I32(101).Sz("Sword").Sz("Sharp").I32(2).U8(category).I64(1L << 33).I64(20).I32(99).U8(0)
        .Counted(ofCategory)
        .I32(25).Sz("arms").Sz("Arms").U8(3).I32(4).Sz("newer"));

    /// <summary>
    /// The order and width of the fields are the format itself, so a new field belongs at the end
    /// of a counted block, where older readers skip it.
    /// </summary>
    private static ByteWriter Equipment(ByteWriter to) => to
        .I32(2).I32(0x11).U16(300).U8(3).U16(13).I32(5).I32(6).I32(7).I32(80)
        .Sz("Burns").I32(2000).I32(3).U8(-1).U16(40000).U8(0)
        .U16(2).I32(8).I32(9)
        .Counted16(static bytes => bytes.Counted(static block => block.CountTo(10)))
        .Counted(static potential => potential.I32(55).Sz("Keen").Sz("Cuts")
            .Counted16(static lines => lines.U8(1).Counted(static line => line.I32(75).I32(1).Sz("Might").I32(2).I32(3).U8(9)).I32(31)).U8(9))
        .U8(2).I32(2000000).U16(30).I32(5000).U16(10)
        .Counted16(static setup => setup.U8(0).Counted(static head => head.Bytes(new byte[16])).U16(0))
        .I32(8);
}
