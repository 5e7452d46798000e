using Engine;
using orv;
using Widgets;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class GuideAndFocusTests : IDisposable
{
    public void Dispose()
    {
        Scene.Clear();
        RawInput.Reset();
        InputPoller.ClearKeyEvent();
        InputPoller.Reset();
    }

    /// <param name="tabs">u usable, x hidden, s the usable start tab.</param>
    [Theory]
    [InlineData("uuu", true, 1, new[] { 0, 1, 2, 0 })]
    [InlineData("uuu", false, 1, new[] { 0, 1, 2, -1, 0 })]
    [InlineData("xux", true, 1, new[] { 1, 1 })]
    [InlineData("usu", true, 1, new[] { 1, 2 })]
    [InlineData("usu", true, -1, new[] { 0, 2 })]
    [InlineData("uux", false, -1, new[] { 1, 0, -1 })]
    [InlineData("xx", true, 1, new[] { -1 })]
    public void TheFocusStepsThroughTheUsableRegions(string tabs, bool loop, int direction, int[] reached)
    {
        TabFocusControl strip = new Node().Add(new TabFocusControl { m_loop = loop });
        strip.m_items = [.. tabs.Select(tab => new Node("tab", strip.Node) { Active = tab != 'x' }.Add(new TabFocusItem { isStartSelected = tab == 's' }))];
        foreach (int index in reached)
        {
            Assert.Equal(index, direction > 0 ? strip.NextTab() : strip.PrevTab());
            Assert.Equal(index < 0 ? [] : [strip.m_items[index]], strip.m_items.Where(static item => item.isOn));
        }
    }

    [Fact]
    public void ARegionThatComesBackLeavesTheFocusToTheOpenWindow()
    {
        TabFocusItem region = new Node("region").Add<TabFocusItem>();
        region.m_onChangeEvent = region.OnChangeFocusRelayKeyNavigations;
        Node button = new("button", region.Node);
        button.Widget().At(0, 0, 50, 50).Touch();
        button.Add(new ZQUIKeyNavigation { startsSelected = true });
        region.isOn = true;
        FrameLoop.Run(0.033);
        Assert.Equal(button, EventCamera.Hovered);
        region.Node.Active = false; // a window opens
        FrameLoop.Run(0.033);
        region.Node.Active = true;
        for (int i = 0; i < 3; i++)
        {
            FrameLoop.Run(0.033);
        }
        Assert.Null(EventCamera.Hovered);
    }

    [Fact]
    public void AJoystickKnownByItsNamePostsItsButtonsAndChords()
    {
        GamePad pad = RawInput.InjectPad(GamePadKind.PlayStation4, "Wireless Controller");

        Assert.Equal([DisplayKeyCode.PAD_L1], Change(GamePadButton.LeftShoulder, DisplayEventType.Pressed));
        Assert.Equal([DisplayKeyCode.KEY_UP, DisplayKeyCode.KEY_CHAT_MODE_CHANGE_BACKWARD], Change(GamePadButton.Up, DisplayEventType.Pressed));
        Assert.Equal([DisplayKeyCode.KEY_UP, DisplayKeyCode.KEY_CHAT_MODE_CHANGE_BACKWARD], Change(GamePadButton.Up, DisplayEventType.Released));

        IEnumerable<DisplayKeyCode> Change(GamePadButton button, DisplayEventType type)
        {
            InputPoller.ClearKeyEvent();
            RawInput.InjectPadButton(pad, button, type == DisplayEventType.Pressed);
            FrameLoop.Run(0.033);
            InputPoller.checkGamePad();
            return InputPoller.EventQueue.Where(data => data.type == type).Select(static data => data.keyCode);
        }
    }
}
