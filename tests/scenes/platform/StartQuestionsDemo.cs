/*
 * Shows the region choice, its confirmation and the question before a link opens, each as a step
 * over a plain background. The steps share the one open UiRoot and find the region view below it,
 * so they only work in this order.
 */
using Kit;
using yxMobile;

namespace Scenes.Platform;

/// <summary>What the game may ask before it starts, and before a page opens in the browser.</summary>
public sealed class StartQuestionsDemo : Demo
{
    public override void Build()
    {
        Skin.Wear("ja");
        UiRoot root = UiRoot.Open();
        Node page = root.Node.Child("SafeArea")!;
        page.Add("Back").Panel(-10).Node.Add("Ground").Add(new Box { Colour = Tones.Info, Depth = -20 }).Fill();
        LocalizeSettings.ResetSelectedRegion();
        // The second entry is singapore, and the confirm step picks the button at index 1. The
        // check on the stored region therefore depends on this order.
        LocalizeSettings.SetRegionConfig([new() { region_id = "japan" }, new() { region_id = "singapore" }, new() { region_id = "global" }]);
        Step("region", () =>
        {
            LocalizeAssetsDownload.Initialize(page, LocalizeAssetsDownload.Mode.SelectRegion);
        });
        Step("confirm", static () =>
        {
            LocalizeAssetsDownload view = UiRoot.Current!.Node.GetBelow<LocalizeAssetsDownload>()!;
            view.OnSelectRegion(view.m_regionButtons[1]);
        });
        Step("done", static () => UiRoot.Current!.Node.GetBelow<LocalizeAssetsDownload>()!.OnSelectedRegionOK());
        Check("the region is stored", static () => LocalizeAssetsDownload.IsDone() && LocalizeSettings.GetSelectedRegion() == "singapore");
        Step("browser", static () =>
        {
            // The region view goes away only after the check has asked IsDone, and before the
            // browser question takes its place.
            LocalizeAssetsDownload.Destroy();
            JumpBrowserConfirmWindow.Create("https://example.com/help?page=12&from=game", false, true, 0, 0, null);
        });
    }
}
