/*
 * Shows the settings window without a server, after setting up the shared state it reads: regions,
 * session, account kind and options. That state is static or held by InstanceManager, so Leave has
 * to undo it for the scenes that follow. The first step creates the view, and all later steps work
 * on that same one.
 */
using yxMobile;

namespace Scenes.Settings;

/// <summary>The settings window: every page, changed by keys and mouse.</summary>
public sealed class OptionsDemo : Demo
{
    private readonly GameOptionDataSet _options = new();

    public override void Leave()
    {
        LocalizeSettings.SetRegionConfig(null);
        GameDataSet.setConnectSessionId("", "scene", false);
        GameDataSet.isGuestOnlyAccount = false;
        InstanceManager.Instance.setInstance(null, INSTANCEID.GAMEOPTIONDATASET);
    }

    public override void Build()
    {
        SharedState.MakeObjects();
        // Two regions are given so that there is another one to choose.
        LocalizeSettings.SetRegionConfig([new() { region_id = "japan" }, new() { region_id = "global" }]);
        InstanceManager.Instance.setInstance(_options, INSTANCEID.GAMEOPTIONDATASET);
        GameDataSet.setConnectSessionId("sample", "scene", false); // with an account there is a page for it
        GameDataSet.isGuestOnlyAccount = true;
        OptionsView view = null!;
        Step("open", () =>
        {
            view = Sample.Show(OptionsView.Path).Get<OptionsView>()!;
            // Changes are written back into _options, the same object that InstanceManager hands
            // out.
            view.Changed += (option, value) => _options.Set(option, value);
            view.Show();
        });
        for (int page = 1; page < 8; page++)
        {
            // The loop variable is shared by all its lambdas and would be 8 when they run, so each
            // step keeps a copy.
            int chosen = page;
            Step($"page {page}", () => view.Tabs.Chosen = chosen);
        }
        Step("another region", () =>
        {
            view.Tabs.Chosen = 6;
            view.List.Node.FindBelow("Row1")!.GetBelow<Button>()!.OnClick.Run();
        });
        // Closes the question without an answer, so the region stays.
        Step("the same region", () => Scene.Find("ResizableYesOrNo(Clone)")!.Get<ResizableYesOrNoDialog>()!.Close());
        Step("another language", () =>
        {
            view.List.Node.FindBelow("Row0")!.GetBelow<Button>()!.OnClick.Run();
            // Picks the language not in use, since the current one would ask nothing: "en" leads
            // to "ja".
            Scene.Find(BootOption.m_appliLanguage == "en" ? "ja" : "en")!.Get<Button>()!.OnClick.Run();
        });
        Step("the same language", () => Scene.Find("ResizableYesOrNo(Clone)")!.Get<ResizableYesOrNoDialog>()!.Close());
        Step("keys", () =>
        {
            view.Tabs.Chosen = 0;
            RawInput.InjectPress(KeyCode.Down);
        });
    }
}
