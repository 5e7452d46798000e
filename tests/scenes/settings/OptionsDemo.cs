using yxMobile;

namespace Scenes.Settings;

/// <summary>The settings window: every page in Japanese and English, changed by keys and mouse.</summary>
public sealed class OptionsDemo : Demo
{
    private readonly GameOptionDataSet _options = new();

    public override void Leave() => LocalizeSettings.SetRegionConfig(null);

    public override void Build()
    {
        LocalizeSettings.SetRegionConfig([new() { region_id = "japan" }, new() { region_id = "global" }]);
        foreach (string language in Sample.Languages[..2])
        {
            OptionsView view = null!;
            Step($"open, {language}", () =>
            {
                view = Sample.Show(OptionsView.Path, language).Get<OptionsView>()!;
                view.Changed += (option, value) => _options.Set(option, value);
                view.Show(_options);
            });
            for (int page = 1; page < 7; page++)
            {
                int chosen = page;
                Step($"page {page}, {language}", () => view.Tabs.Chosen = chosen);
            }
            Step($"another region, {language}", () => view.List.Node.FindBelow("Row1")!.GetBelow<Button>()!.OnClick.Run());
            Step($"the same region, {language}", () => Scene.Find("ResizableYesOrNo(Clone)")!.Get<ResizableYesOrNoDialog>()!.Close());
            Step($"keys, {language}", () =>
            {
                view.Tabs.Chosen = 0;
                RawInput.InjectPress(KeyCode.Down);
            });
        }
    }
}
