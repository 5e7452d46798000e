/*
 * Ends a help window in six ways and checks that its layer counts one closing, reports the
 * expected return flag and opens again. The nested Help layer supplies the window through Open and
 * counts calls of Closed. Each case opens the layer, reaches the window through View, triggers the
 * ending and lets frames pass before reading the results. A separate case resets the shared state
 * and expects opening to be refused.
 */
using Engine;
using Kit;
using WidgetTests;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class WindowLayerTests : Ui
{
    [Theory]
    [InlineData("back", true)]
    [InlineData("escape with a way back", true)]
    [InlineData("escape", false)]
    [InlineData("close", false)]
    [InlineData("view destroyed", false)]
    [InlineData("world ends", false)]
    public void However_a_window_ends_it_is_told_once_and_opens_again(string way, bool returns)
    {
        using var bench = new GameBench();
        Skin.Wear("ja");
        var layer = new Help();
        Assert.True(layer.openLayer(0));
        HelpWindowControl view = layer.View!;
        Assert.False(layer.openLayer(0));
        // Both escape rows press the same key, so this flag alone decides whether the layer
        // reports a return.
        view.Window.HasBack = way != "escape";
        Frames(2);
        switch (way)
        {
            case "back" or "close":
                (way == "back" ? view.Window.BackButton : view.Window.CloseButton)!.OnClick.Run();
                break;
            case "view destroyed":
                Scene.Destroy(view.Node);
                break;
            case "world ends":
                layer.exitLayer();
                break;
            default:
                RawInput.InjectPress(KeyCode.Escape);
                Root.Add<Scenes.Toolkit.LogicalKeys>();
                break;
        }
        Frames(3);
        Assert.False(layer.proceed(0));
        // The window has already ended here, so the count of 1 below also shows that a late
        // closeLayer reports no second closing.
        layer.closeLayer();
        Assert.Equal((1, returns, false), (layer.Closings, layer.isReturnMenu(), view.Live()));
        Assert.True(layer.openLayer(0));
        // Reopening must clear the return flag that the back rows left true.
        Assert.Equal((1, false), (layer.Closings, layer.isReturnMenu()));
    }

    [Fact]
    public void No_window_opens_without_the_game_state()
    {
        Scenes.SharedState.Reset();
        Assert.False(new Help().openLayer(0));
    }

    private sealed class Help() : WindowLayer<HelpWindowControl>(GameDataSet.CTRLMODE_HELP_WINDOW, "Help")
    {
        public int Closings { get; private set; }

        protected override HelpWindowControl Open(int param) => OpenTemplate(HelpWindowControl.Path);

        protected override void Closed() => Closings++;
    }
}
