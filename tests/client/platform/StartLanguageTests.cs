using Engine;
using Widgets;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class StartLanguageTests : IDisposable
{
    private readonly OwnDataFolder _data = new();
    private readonly string _language = Device.Language;
    private readonly Node _boot;

    public StartLanguageTests()
    {
        UiRoot.Open();
        _boot = new("boot");
    }

    public void Dispose()
    {
        Scene.Clear();
        Device.Language = _language;
        LocalizeSettings.SetRegionConfig(null);
        LocalizeAssetResources.Initialize();
        _data.Dispose();
    }

    [Theory]
    [InlineData("zh-CN", "zh-tw")]
    [InlineData("ko", "en")]
    [InlineData("ja", "ja")]
    public void The_first_start_takes_the_device_s_language_and_later_ones_the_stored_one(string device, string expected)
    {
        Device.Language = device;
        Finish(LocalizeAssetsDownload.Mode.SelectLanguage);
        Assert.Equal((expected, expected), (LocalizeSettings.GetSelectedLanguage(), LocalizeAssetResources.GetLanguage()));
        LocalizeAssetsDownload.Destroy();
        FrameLoop.Run(0.03);
        Device.Language = "fr";
        Finish(LocalizeAssetsDownload.Mode.SelectLanguage);
        Assert.Equal(expected, LocalizeAssetResources.GetLanguage());
    }

    [Fact]
    public void A_region_is_asked_once_and_confirmed()
    {
        LocalizeSettings.SetRegionConfig([new() { region_id = "r-global" }, new() { region_id = "japan-1" }]);
        Assert.Equal([2, 0], LocalizeSettings.GetRegionIdList());
        LocalizeAssetsDownload.Initialize(_boot, LocalizeAssetsDownload.Mode.SelectRegion);
        Frames(4);
        LocalizeAssetsDownload window = _boot.GetBelow<LocalizeAssetsDownload>()!;
        Assert.Equal([true, false, true], window.m_regionButtons.Select(static b => b.Node.Active));
        window.OnSelectRegion(window.m_regionButtons[0]);
        Frames(3);
        window.OnSelectedRegionCancel();
        Frames(3);
        Assert.Equal((true, "", false), (window.m_regionWindow.Active, LocalizeSettings.GetSelectedRegion(), LocalizeAssetsDownload.IsDone()));
        window.OnSelectRegion(window.m_regionButtons[2]);
        Frames(3);
        window.OnSelectedRegionOK();
        Frames(3);
        Assert.Equal(("global", true), (LocalizeSettings.GetSelectedRegion(), LocalizeAssetsDownload.IsDone()));
        Directory.CreateDirectory(Path.Combine(App.DataFolder, "Localize/old"));
        Finish(LocalizeAssetsDownload.Mode.DownloadAssets);
        Assert.False(Directory.Exists(Path.Combine(App.DataFolder, "Localize")));
    }

    private void Finish(LocalizeAssetsDownload.Mode mode)
    {
        LocalizeAssetsDownload.Initialize(_boot, mode);
        Frames(6);
        Assert.True(LocalizeAssetsDownload.IsDone());
    }

    private static void Frames(int count)
    {
        for (int i = 0; i < count; i++)
        {
            FrameLoop.Run(0.03);
        }
    }
}
