/*
 * Checks the choice of language and region when the client starts. LocalizeAssetsDownload is
 * opened in a mode below a boot node and then driven by frames, by calling its button handlers or
 * by injected keys; the results are read from LocalizeSettings and LocalizeAssetResources. Device
 * language, region config, input and scene are shared state, which the constructor and Dispose
 * reset.
 */
using Engine;
using Widgets;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class StartLanguageTests : IDisposable
{
    private readonly OwnDataFolder _data = new();
    /// <summary>
    /// Read before a test sets its own language, so that Dispose can restore it.
    /// </summary>
    private readonly string _language = Device.Language;
    private readonly Node _boot;

    public StartLanguageTests()
    {
        RawInput.Reset();
        UiRoot.Open();
        _boot = new("boot");
    }

    public void Dispose()
    {
        Scene.Clear();
        RawInput.Reset();
        InputPoller.ClearKeyEvent();
        new MultiKeyInput().cleanup();
        Device.Language = _language;
        LocalizeSettings.SetRegionConfig(null);
        // Runs after the language and the region config are put back, and before the data folder
        // goes.
        LocalizeAssetResources.Initialize();
        _data.Dispose();
    }

    /// <summary>
    /// A regional Chinese code is mapped to zh-tw, and a language that is not offered, such as ko,
    /// falls back to en.
    /// </summary>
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
        // A different device language must no longer matter, as the first choice is stored.
        Device.Language = "fr";
        Finish(LocalizeAssetsDownload.Mode.SelectLanguage);
        Assert.Equal(expected, LocalizeAssetResources.GetLanguage());
    }

    [Fact]
    public void A_region_is_asked_once_and_confirmed()
    {
        // The null entry and the entry without an id are skipped. "r-global" is recognised as 2
        // and "japan-1" as 0, in the order of the config; the same numbers index the buttons
        // below.
        LocalizeSettings.SetRegionConfig([new() { region_id = "r-global" }, null!, new() { region_id = null! }, new() { region_id = "japan-1" }]);
        Assert.Equal([2, 0], LocalizeSettings.GetRegionIdList());
        LocalizeAssetsDownload.Initialize(_boot, LocalizeAssetsDownload.Mode.SelectRegion);
        Frames(4);
        LocalizeAssetsDownload window = _boot.GetBelow<LocalizeAssetsDownload>()!;
        Assert.Equal([true, false, true], window.m_regionButtons.Select(static b => b.Node.Active));
        Assert.Equal(76, window.m_regionButtons[0].Node.LocalPosition.Y - window.m_regionButtons[2].Node.LocalPosition.Y); // no hole between them
        window.OnSelectRegion(window.m_regionButtons[0]);
        Frames(3);
        window.OnSelectedRegionCancel();
        Frames(3);
        // Cancelling goes back to the list with nothing stored and the window still open.
        Assert.Equal((true, "", false), (window.m_regionWindow.Active, LocalizeSettings.GetSelectedRegion(), LocalizeAssetsDownload.IsDone()));
        window.OnSelectRegion(window.m_regionButtons[2]);
        Frames(3);
        window.OnSelectedRegionOK();
        Frames(3);
        Assert.Equal(("global", true), (LocalizeSettings.GetSelectedRegion(), LocalizeAssetsDownload.IsDone()));
        // A leftover folder from earlier downloads; opening in DownloadAssets mode has to remove
        // it.
        Directory.CreateDirectory(Path.Combine(App.DataFolder, "Localize/old"));
        Finish(LocalizeAssetsDownload.Mode.DownloadAssets);
        Assert.False(Directory.Exists(Path.Combine(App.DataFolder, "Localize")));
    }

    [Theory]
    [InlineData(KeyCode.Backspace)]
    [InlineData(KeyCode.Escape)]
    public void The_back_key_leaves_the_confirmation_and_no_key_is_left_over_for_the_game(KeyCode key)
    {
        LocalizeSettings.SetRegionConfig([new() { region_id = "global" }, new() { region_id = "japan" }]);
        LocalizeAssetsDownload.Initialize(_boot, LocalizeAssetsDownload.Mode.SelectRegion);
        Frames(4);
        LocalizeAssetsDownload window = _boot.GetBelow<LocalizeAssetsDownload>()!;
        RawInput.InjectPress(key); // too early: it must not answer the next question
        // These frames let the early key be used up before the confirmation opens.
        Frames(4);
        window.OnSelectRegion(window.m_regionButtons[0]);
        Frames(4);
        Assert.True(window.m_regionSelectWindow.Active);
        RawInput.InjectPress(key);
        Frames(5);
        // The key acts like cancel: the list is back and no region is stored.
        Assert.Equal((true, false, ""), (window.m_regionWindow.Active, window.m_regionSelectWindow.Active, LocalizeSettings.GetSelectedRegion()));
        // The window swallows both presses; one left in the queue would reach the game.
        Assert.Empty(InputPoller.EventQueue);
    }

    /// <summary>
    /// Six frames are enough for modes that need no answer from the player.
    /// </summary>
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
