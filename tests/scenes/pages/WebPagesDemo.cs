using Kit;
using Scenes.Frontend;
using orv;
using wrap;
using yxMobile;

namespace Scenes.Pages;

/// <summary>Pages of the portal inside the game: a link, a picture, the way back, a page that does not come, and the page's own way out.</summary>
public sealed class WebPagesDemo : Demo
{
    private OwnWorld _own = null!;
    private MirelWebView _view = null!;

    public override void Leave() => _own.Leave();

    public override void Build()
    {
        _own = new OwnWorld(Sample.Language);
        Until("a portal page", () =>
        {
            Sample.Open();
            _view = ZQUITools.OpenPrefab(null, Template.Find(MirelWebView.Path))!.Get<MirelWebView>()!;
            _view.Url = $"http://{_own.World.Address}/site_location?lang={Sample.Language}&connect_app_id=1&page=nftlp";
        }, static () => Links.Count == 2);
        Until("its news", static () => Click(Links[0]), static () => Scene.Find("Picture")?.Get<Picture>()?.Texture is not null);
        Step("back by key", static () =>
            new MultiKeyInput().keyEvent(DisplayEventType.Pressed, DisplayKeyCode.KEY_CLEAR, JavaSystem.currentTimeMillisStatic()));
        Until("gone", () =>
        {
            Task.Run(async () => await _own.World.DisposeAsync()).Wait();
            Click(Links[0]);
        }, static () => Links.Count == 1);
        Step("back again", static () => Click(Scene.Find("PageBack")!));
        Step("the page's way out", static () => Click(Links[1]));
        Check("closed", () => !_view.Live());
    }

    private static List<Node> Links => [.. Scene.Find("WebViewObject")?.GetBelow<ScrollColumn>()?.Content.Node.Children.Where(static line => line.Name == "Link") ?? []];

    private static void Click(Node? control) => control!.Get<Button>()!.OnClick.Run();
}
