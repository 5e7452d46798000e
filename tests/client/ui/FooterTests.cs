/*
 * Feeds JSON messages to the footer and looks at the control it builds under the UI root. Show
 * passes a message, makes the footer visible and runs 30 steps of 0.02 seconds, each a frame
 * followed by proceed, so that motion is over before a check. Expected badges are read as the
 * names of the active children.
 */
using Engine;
using Kit;
using Widgets;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class FooterTests : IDisposable
{
    private readonly AppFooter _footer = new();

    public FooterTests()
    {
        Skin.Wear("ja");
        UiRoot.Open();
    }

    public void Dispose() => Scene.Clear();

    [Theory]
    [InlineData("9", "Number1")]
    [InlineData("10", "Number2")]
    [InlineData("event", "FOOTER_EVENT")]
    [InlineData("-3", "")]
    [InlineData(null, "")]
    public void An_icon_has_at_most_one_badge(string? badge, string shown)
    {
        Show($$"""{"items":[{"badge":"new"}]}""");
        Show($$"""{"items":[null,{"badge":{{(badge is null ? "null" : $"\"{badge}\"")}}}]}""");
        Node badges = Bar.m_grid[1]!.Node.Children[0].Get<FooterIconControl>()!.m_badges!;
        Assert.Equal(shown, string.Join(',', badges.Children.Where(static b => b.Active).Select(static b => b.Name)));
    }

    [Fact]
    public void It_slides_in_and_out_and_comes_back_in_the_next_scene()
    {
        Show("""{"items":[{"text":"a"}]}""");
        Assert.Equal(0, Bar.m_base[1]!.Node.LocalPosition.X);
        _footer.setView(false);
        Run();
        Assert.Equal(82, Bar.m_base[1]!.Node.LocalPosition.X);
        // The control goes with the scene but the footer object stays, and with no new message it
        // must build the bar again from what it has kept.
        Scene.Clear();
        UiRoot.Open();
        _footer.setView(true);
        Run();
        Assert.Equal(0, Bar.m_base[1]!.Node.LocalPosition.X);
    }

    private static FooterControl Bar => Scene.Find("UI Root/SafeArea/AppFooter")!.Get<FooterControl>()!;

    private void Show(string data)
    {
        _footer.recvMessage(data);
        _footer.setView(true);
        Run();
    }

    private void Run()
    {
        for (int i = 0; i < 30; i++)
        {
            FrameLoop.Run(0.02);
            _footer.proceed();
        }
    }
}
