/*
 * Shows a dialog in place of an ad and turns its buttons into calls on the StandInAd. Register
 * makes the template known; Open builds the view from it, ties it to the ad and reports the
 * opening; End reports the outcome and removes the dialog. The click button alone leaves the
 * dialog open.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>What the player sees of an ad of <see cref="StandInAdNetwork"/>: that it is none, and how it may end.</summary>
internal sealed class StandInAdView : WindowView
{
    public const string Path = "Ads/StandIn";

    private const int Depth = 6000, Width = 640;

    private static StandInAdView? s_open;

    private readonly Button _watch, _close;
    private StandInAd? _ad;

    private StandInAdView(Node root) : base(root.Panel(Depth).Node.Dialog("glyph_information", ButtonKind.Plain, Width))
    {
        Window.Header.Text("Title", Texts.AD_STAND_IN_TITLE, TextStyle.Title);
        Window.Body.Paragraph("Text", Texts.AD_STAND_IN_TEXT);
        Button click = Window.Body.Button("Click", Texts.AD_STAND_IN_CLICK, ButtonKind.Paper, height: Sizes.SmallButton).Aligned(Pivot.Centre);
        Button fail = Window.Footer.Button("Fail", Texts.AD_STAND_IN_FAIL, ButtonKind.Paper);
        _close = Window.Footer.Button("Close", "", ButtonKind.Paper).Cancels();
        _watch = Window.Footer.Button("Watch", Texts.AD_STAND_IN_WATCH, ButtonKind.Yes);
        click.OnClick.Add(() => _ad?.TellClicked());
        fail.OnClick.Add(() => End(static ad => ad.TellFailed()));
        _close.OnClick.Add(() => End(static ad => ad.TellClosed(isWatched: false)));
        _watch.OnClick.Add(() => End(static ad => ad.TellClosed(isWatched: true)));
    }

    public static bool IsOpen => s_open.Live();

    public static void Open(StandInAd ad, AdKind kind)
    {
        if (ZQUITools.OpenPrefab(ZQUITools.FindUIRoot(false), Template.Find(Path), relayDepth: false)?.Get<StandInAdView>() is not { } view)
        {
            // Without a view no button could end the ad, so its listeners are told of a failure
            // instead of being left waiting.
            ad.TellFailed();
            return;
        }
        s_open = view;
        view._ad = ad;
        view._watch.SetShown(kind == AdKind.Rewarded);
        view._close.SetText(kind == AdKind.Rewarded ? Texts.AD_STAND_IN_BREAK_OFF : Texts.AD_STAND_IN_CLOSE);
        view.Window.Focus.First = (kind == AdKind.Rewarded ? view._watch : view._close).Node;
        // Comes last, when the view is ready. The network keeps the order of the calls, so
        // listeners hear of the opening before any click or ending.
        ad.TellOpened();
    }

    /// <summary>
    /// Runs when the module is loaded, so the template is there before Open looks for it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new StandInAdView(root)));

    private void End(Action<StandInAd> tell)
    {
        if (_ad is { } ad)
        {
            // Cleared before telling, so a second press finds no ad and the listeners get one
            // ending at most.
            _ad = null;
            tell(ad);
        }
        Scene.Destroy(Node);
    }
}
