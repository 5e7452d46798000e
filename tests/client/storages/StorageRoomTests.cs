/*
 * Drives the purchase of storage and item box slots with hand-written server answers. A tap asks
 * for the price, the price leads to the question or straight to a result, and the purchase waits
 * for its own answer. The tests follow this through View.CurrentState, while Wait moves the clock
 * and lets time limits run out.
 */
using Engine;
using Kit;
using Widgets;
using Xunit;
using yxMobile;
using static Wire.ProtocolIds;
using static yxMobile.ExtendSlotWindowController;

namespace ClientTests;

/// <summary>Buying slots: nothing is bought without a question, and each answer ends its wait.</summary>
public sealed class StorageRoomTests : ProtocolBench, IDisposable
{
    private const int Processing = 2, Bought = 1, TooPoor = -2;

    public StorageRoomTests()
    {
        Scene.Clear();
        UiRoot.Open();
        Skin.Wear("ja");
        Receiver.registerRecvMessage();
        Game.setGameMode(GameDataSet.GAMEMODE.MAIN, "test");
        Assert.True(Layer.openLayer(0));
        Assert.False(Layer.openLayer(0));
    }

    /// <summary>
    /// Implemented again on this class so that xUnit calls it instead of the base version; the
    /// scene is cleared before the bench is taken down.
    /// </summary>
    void IDisposable.Dispose()
    {
        Scene.Clear();
        base.Dispose();
    }

    private CBuySharedStorageSlotWindow Layer => Game.m_buySharedStorageSlotWindow;

    private ExtendSlotWindowController View => Layer.m_extendController!;

    [Fact]
    public void At_the_limit_nothing_is_bought()
    {
        View.TapTopMenuStorage();
        TellPrice(slots: 10, most: 10);
        Assert.Equal(ExtendSlotState.Result, View.CurrentState);
        // An answer that comes after the result must not bring the question back.
        TellPrice(slots: 0, most: 10); // too late
        Assert.Equal(ExtendSlotState.Result, View.CurrentState);
    }

    [Theory]
    [InlineData(Bought, 20)]
    [InlineData(TooPoor, 10)]
    public void A_purchase_in_hand_may_take_its_time(int result, int slots)
    {
        View.TapTopMenuItemBox();
        Take(SV_BUY_ITEM_BOX_SLOT_DATA_RESULT, static to => to.U16(10).U16(50).I64(7).I64(0).U16(10));
        Assert.Equal(ExtendSlotState.Confirm, View.CurrentState);
        Game.UpdateItemSlotMax(10);
        View.ChangeState(ExtendSlotState.CommExtendSlot);
        Layer.StartBuySlot(StorageItemList.StorageOperationType.ItemBox);
        // This answer says that the purchase is under way and lifts the usual limit of 30 seconds,
        // so 40 seconds later the view is still waiting.
        Take(SV_BUY_ITEM_BOX_SLOT_COMMAND_RESULT, static to => to.I32(Processing));
        Wait(seconds: 40);
        Assert.Equal(ExtendSlotState.CommExtendSlot, View.CurrentState);
        Take(SV_BUY_ITEM_BOX_SLOT_COMMAND_RESULT, to => to.I32(result).I64(1).I64(2).I64(3).I64(4).U16(slots));
        // The money is the 7 from the price answer; the numbers 1 to 4 in the purchase answer do
        // not replace it.
        Assert.Equal((ExtendSlotState.Result, slots, 7L), (View.CurrentState, Game.getItemSlotMax(), Game.m_myStatus.GetMoney()));
    }

    [Fact]
    public void Without_an_answer_the_wait_ends()
    {
        View.TapTopMenuStorage();
        Wait(seconds: 29);
        Assert.Equal(ExtendSlotState.CommGetInfo, View.CurrentState);
        // The limit is reached at exactly 30 seconds, 29 + 1.
        Wait(seconds: 1);
        Assert.Equal(ExtendSlotState.Result, View.CurrentState);
    }

    private void TellPrice(int slots, int most) =>
        Take(SV_BUY_SHARED_STORAGE_SLOT_DATA_RESULT, to => to.U16(slots).U16(most).I64(0).I64(100).U16(10));

    /// <summary>
    /// Moving the clock ends nothing by itself: the waits have to be run, and then the layer gets
    /// its turn.
    /// </summary>
    private void Wait(int seconds)
    {
        Bench.Clock.Pass(seconds);
        AnswerWait.ProceedAll();
        Layer.keyEventProceed(new MultiKeyInput());
    }
}
