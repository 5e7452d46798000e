using Wire;
using Xunit;
using yxMobile;
using static Wire.ProtocolIds;

namespace ClientTests;

/// <summary>A shop without a screen: what the layer makes of the server's lists and answers.</summary>
public sealed class VendorTests : ProtocolBench
{
    public VendorTests()
    {
        Receiver.registerRecvMessage();
        Game.setGameMode(GameDataSet.GAMEMODE.MAIN, "test");
    }

    private CVendorWindow Vendor => Game.m_vendorWindow;

    /// <summary>A vendor's goods are asked for only when they are not at hand: what is kept, and for how long.</summary>
    [Theory]
    [InlineData(7, 60, 59, true)]
    [InlineData(7, 60, 61, false)]
    [InlineData(7, 0, 0, false)]
    [InlineData(7, -1, 1000000, true)]
    [InlineData(0, 0, 1000000, true)] // for the vendor who is open, for ever
    public void Account_goods_are_kept_as_long_as_the_server_says(int vendor, int expires, int later, bool isKept)
    {
        Vendor.requestVendor(isPayVendor: true, 7, 0, 0, CVendorWindow.OPEN_PARAM_SILENT_LOAD, 0);
        Take(SV_VENDOR_PAYITEM_DATA_NOTIFY, to => PayItem(to.U8(1)).U8(0).I32(vendor).I32(expires));
        Bench.Clock.Pass(later);
        Vendor.requestVendor(isPayVendor: true, 7, 0, 0, CVendorWindow.OPEN_PARAM_VENDOR_WINDOW, 0);
        Assert.Equal(isKept, Vendor.isPayItemVendor());
    }

    [Theory]
    [InlineData(1, 0, 0, 2, 2)] // one slot for each
    [InlineData(1, 0, 0, 0, 0)]
    [InlineData(99, 0, 0, 1, 99)]
    [InlineData(99, 0, 0, 0, 0)]
    [InlineData(99, 9, 0, 0, 90)]
    [InlineData(99, 99, 0, 5, 0)]
    [InlineData(99, 9, 5, 0, 18)] // in lots of five
    public void No_more_is_bought_than_the_bag_takes(int stack, int held, int lot, int freeSlots, int most)
    {
        Game.setItemList(held > 0 ? [new() { lItemId = 1, nItemSrcId = 402, nMaxStackCnt = stack, nStackCnt = held }] : [], slotMax: 10, usedSlotNum: 10 - freeSlots);
        Assert.Equal(most, ShopBuyWindow.GetItemMaxCount(new() { nItemSrcId = 402, nMaxStackCnt = stack, nStackCnt = lot }));
    }

    [Fact]
    public void A_cut_list_is_no_list()
    {
        Vendor.requestVendor(isPayVendor: false, 1, 2, 0, CVendorWindow.OPEN_PARAM_FROM_NPC, 0);
        Assert.Equal(0, Vendor.renewVendorPayItemDataFromByte([5, 0, 0, 0], 4));
        Assert.Equal(0, Vendor.renewVendorDataFromByte([1, (byte)'a', 0, 100, 1], 5));
    }

    [Fact]
    public void A_cut_answer_leaves_the_purse_alone()
    {
        Game.m_myStatus.m_miniKorb = new(free: 500, paid: 20);
        Take(SV_VENDOR_COMMAND_RESULT2, static to => to.I32(1).I64(490));
        Assert.Equal((500, 20), (Game.m_myStatus.m_miniKorb.m_free, Game.m_myStatus.m_miniKorb.m_paid));
    }

    private static ByteWriter PayItem(ByteWriter to) => to.I32(1).I32(463).Text8("Kit").Text8("").I64(100).U16(99).U16(5).U8(0);
}
