/*
 * Drives the equipment window through a decision to put on a coat and controls when and whether
 * the server answers. The constructor grants the coat, waits until the client has it and opens the
 * window, so each test starts from an open window. Decide clicks through the choice, and
 * DecideInSilence first makes the server mute so that a test can deliver answers by hand through
 * the window's receive methods. IsWaiting and Message read the outcome from the dialog.
 */
using Engine;
using Scenes.Play;
using Server;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>The equipment window of the real client, while answers come late, in any order, or not at all.</summary>
public sealed class EquipmentWindowTests : IDisposable
{
    /// <summary>
    /// Chest is the slot and MeadowCoat the item kind. The others are the command and result codes
    /// that the tests hand to recvItemCommandResult.
    /// </summary>
    private const int Chest = 4, MeadowCoat = 205, EquipForClass = 9, PutOn = 1, Casting = -6;

    private readonly Playthrough _play = new(inStep: true) { Draws = false };

    public EquipmentWindowTests()
    {
        _play.OnServer(static me => me.Belongings.Grant(Goods.Of(Catalogue.Find(MeadowCoat))));
        // The grant happens on the server, so the window is opened after the coat has reached the
        // client's own list.
        _play.Until(() => Coat is not null);
        _play.Game.openEquipWindow();
    }

    private CEquipWindow Window => _play.Game.m_EquipWindow;

    /// <summary>
    /// The list can hold empty places, and the coat is looked up afresh on each call, so a replaced
    /// list does no harm.
    /// </summary>
    private ItemDataSet? Coat => _play.Game.m_itemList!.FirstOrDefault(static item => item?.nItemSrcId == MeadowCoat);

    private bool IsWaiting => Window.View!.dialogWindow.Waiting.Active;

    private string Message => Window.View!.dialogWindow.Paper.Message.Text;

    public void Dispose() => _play.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AResultShowsWhenTheItemsHaveComeTooInEitherOrder(bool itemsFirst)
    {
        DecideInSilence();
        Action[] answers = [() => Window.recvItemCommandResult(EquipForClass, PutOn), () => Window.syncItemListNotify()];
        foreach (Action answer in itemsFirst ? answers.Reverse() : answers)
        {
            // This is asserted before each answer, so the first one alone, whichever it is, must
            // not end the wait.
            Assert.True(IsWaiting);
            answer();
            _play.Run();
        }
        Assert.False(IsWaiting);
        Assert.Contains("Meadow Coat", Message, StringComparison.Ordinal);
    }

    [Fact]
    public void ARefusalEndsTheWaitAtOnceAndTheNextDecisionWorks()
    {
        DecideInSilence();
        Window.recvItemCommandResult(EquipForClass, Casting);
        _play.Run();
        Assert.Equal((false, "You can't change while you cast."), (IsWaiting, Message));
        // The refusal's message has to be dismissed before the window can take another decision.
        _play.Press(KeyCode.Return);
        _play.Run(0.5);

        // From here the server answers by itself, and the result is read from its own bag, not
        // from the client.
        _play.World.Faults.Silent = false;
        Decide();
        _play.Until(() => !IsWaiting, seconds: 10);
        Assert.True(_play.OnServer(static me => me.Bag.OnBody.Any(static item => item.Kind.Id == MeadowCoat)));
    }

    [Fact]
    public void WithoutAnAnswerItGivesUpAfterHalfAMinuteAndMayBeClosedBefore()
    {
        DecideInSilence();
        // 29 seconds are still within the wait and 31 are past it, which brackets the limit of
        // half a minute.
        _play.Run(29);
        Assert.True(IsWaiting);
        _play.Run(2);
        Assert.Equal((false, "There was a network error."), (IsWaiting, Message));
        _play.Press(KeyCode.Return);
        _play.Run(0.5);

        Decide();
        // The server is still silent, so this closes the window in the middle of a wait. Both late
        // answers must then leave it closed.
        Window.closeLayer();
        Window.recvItemCommandResult(EquipForClass, PutOn);
        Window.syncItemListNotify();
        _play.Run();
        Assert.False(Window.isOpenLayer());
    }

    [Fact]
    public void EquipmentStaysNewUntilTheWindowInWhichItWasLookedAtCloses()
    {
        _play.Run(2); // the times of items count in seconds
        Coat!.nTimestamp = wrap.JavaSystem.wallTimeMillis() / 1000;
        int[] slots = _play.Game.getItemEquipSlotTable(isDressup: false, dispSetup: false, dispSetupAppearanceOff: false);
        // OnClickItem takes a position in the slot table, not a slot number, so Chest is
        // translated first.
        Window.View!.m_equipTopControl.OnClickItem(Array.IndexOf(slots, Chest));
        Assert.True(_play.Game.IsNewArms(Coat, isDressup: false));
        Window.closeLayer();
        Assert.False(_play.Game.IsNewArms(Coat, isDressup: false));
    }

    private void DecideInSilence()
    {
        // Silence has to come first, or a real answer could end the wait before the test delivers
        // its own.
        _play.World.Faults.Silent = true;
        Decide();
        Assert.True(IsWaiting);
    }

    private void Decide()
    {
        EquipWindowControl view = Window.View!;
        view.OnClickTop(Chest, item: null);
        view.OnClickSelect(Chest, baseItem: null, Coat);
        view.OnClickItemDecide();
    }
}
