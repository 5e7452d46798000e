/*
 * Checks ads that are described by a JSON text: how it is parsed, how its films are downloaded and
 * deleted again, and how the ad is shown and closed. Load and RunUntil drive the frame loop while
 * a local server answers, until the callback has brought an ad or an error. The constructor points
 * App.DataFolder to a temporary folder before it initializes the cache, and Dispose puts the old
 * folder back and deletes the temporary one.
 */
using Engine;
using MirelAds;
using Widgets;
using Xunit;
using yxMobile;
using static MirelAds.MirelAdSrcData;

namespace ClientTests;

/// <summary>Ads of the house, from their description to the panel.</summary>
public sealed class HouseAdTests : IDisposable
{
    /// <summary>
    /// Field initializers run before the constructor body, so the old folder is noted before it is
    /// replaced.
    /// </summary>
    private readonly string _folderBefore = App.DataFolder, _folder = Directory.CreateTempSubdirectory("ads").FullName;

    public HouseAdTests()
    {
        App.DataFolder = _folder;
        ResourceBench.Finish(CacheLib.initialize());
        Device.FixedReachability = Reachability.LocalNetwork;
        // The language shows up in the results below: as "_en_" in resource ids and in place of
        // "[lang]" in addresses.
        BootOption.setAppliLanguage("en", "en");
    }

    public void Dispose()
    {
        Scenes.SharedState.Reset();
        Scene.Clear();
        App.DataFolder = _folderBefore;
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>
    /// Types must match by exact name: "Banner", "video" and "1" are dropped, and the other three
    /// keep their order. An id gets a prefix, the ad's id and the language, so "v" becomes
    /// "MV_mirel_ad_A1_en_v". The index counts within one type: Video 1 is "w", Video 2 is null. Of
    /// two options with the same key the last wins, and a title that is not given is "".
    /// </summary>
    [Fact]
    public void A_description_keeps_what_it_knows_in_its_order()
    {
        MirelAdSrcData ad = Parse("""
            {"ad_id":"A1","button_type":2,"close_sec":5,"resource_list":[{"id":"b","type":"Banner"},{"id":"v","type":"Video","url":"u"},
             {"id":"w","type":"Video"},{"id":"x","type":"video"},{"id":"1","type":"1"},
             {"id":"l","type":"OpenUrl","url":"http://a/[lang]","options":[{"key":"k","value":"1"},{"key":"k","value":"2"}]}]}
            """)!;
        Assert.Equal(["MV_mirel_ad_A1_en_v", "MV_mirel_ad_A1_en_w", "mirel_ad_A1_en_l"], ad.m_resourceList.Select(static r => r.m_id));
        Assert.Equal("MV_mirel_ad_A1_en_w", ad.GetResourceData(ResourceType.Video, 1)!.m_id);
        Assert.Null(ad.GetResourceData(ResourceType.Video, 2));
        ResourceData link = ad.GetResourceData(ResourceType.OpenUrl, 0)!;
        Assert.Equal(("http://a/en", "2", null), (link.m_downloadPath, link.GetOptionValue("k"), link.GetOptionValue("ad_url_type")));
        Assert.Equal((ButtonType.AllTouch, 5f, ""), (ad.m_buttonType, ad.m_closeSec, ad.m_titleText));
    }

    /// <summary>
    /// Empty text, a JSON null, a cut-off object and a number that is none end alike. The callback
    /// runs inside Load, as no frame passes before the check, and a null ad adds nothing to the
    /// text.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("{")]
    [InlineData("""{"close_sec":"soon"}""")]
    public void What_describes_no_ad_fails_at_once(string json)
    {
        string told = "";
        MirelInterstitialAd.Load("u", json, new(), (ad, error) => told = $"{ad}{error}");
        Assert.Equal("Parse error.", told);
    }

    [Fact]
    public void Its_files_leave_with_the_ad()
    {
        using var server = new LoopServer(static _ => (200, "film"));
        (MirelInterstitialAd? ad, _) = Load(server, 3);
        string[] films = Directory.GetFiles(CacheLib.pathWithoutSeparatorMovie);
        // All three answers are the same, so three files mean that each film has a name of its
        // own.
        Assert.Equal((3, true), (films.Length, File.Exists(ad!.VideoFilePath)));
        ad.Destroy();
        Assert.Empty(Directory.GetFiles(CacheLib.pathWithoutSeparatorMovie));
    }

    [Fact]
    public void No_more_than_two_files_are_fetched_at_once()
    {
        // Null leaves a request without an answer, so the first two downloads stay open and a
        // third could only start beside them. The second wait is meant to run out: its 20 frames
        // give that third request time to appear.
        using var server = new LoopServer(static _ => null);
        MirelInterstitialAd.Load("u", Describe(server, 3), new(), static (_, _) => { });
        RunUntil(() => server.All.Count == 2);
        RunUntil(() => server.All.Count > 2, mostFrames: 20);
        Assert.Equal(2, server.All.Count);
    }

    [Fact]
    public void One_missing_file_is_enough_to_fail()
    {
        // Film 0 gets a 404 and film 1 arrives. Both were asked for, and the one that arrived is
        // deleted as well.
        using var server = new LoopServer(static asked => (asked.Path.EndsWith('0') ? 404 : 200, "film"));
        (MirelInterstitialAd? ad, string error) = Load(server, 2);
        Assert.Equal((null, "Resource download failed.", 2), (ad, error, server.All.Count));
        Assert.Empty(Directory.GetFiles(CacheLib.pathWithoutSeparatorMovie));
    }

    [Fact]
    public void An_ad_without_a_film_shows_its_end_screen_and_can_be_closed()
    {
        UiRoot.Open();
        var manager = new MirelAdsManager();
        List<string> told = [];
        // With no resource list there is nothing to download, so the ad can be shown right after
        // this call, without a frame between.
        manager.LoadInterstitialAd("u", """{"ad_id":"A1","title_text":"Tea"}""", new(GameDataSet.RewardAdType.ONMAP_MIREL, "t"), loadedAction: null);
        manager.ShowInterstitialAd(new Closing(told));
        manager.ShowInterstitialAd(new Closing(told)); // it was shown
        FrameLoop.Run(0.03);
        Assert.True(manager.IsShowAd);
        UiRoot.Current!.Node.GetBelow<ZQAdController>()!.OnClickClose();
        FrameLoop.Run(0.03);
        Assert.False(manager.IsShowAd);
        Assert.Null(UiRoot.Current.Node.GetBelow<ZQAdController>());
        // One start, one close and one end, although two receivers asked for the ad.
        Assert.Equal(["test response id", "closed", "gone"], told);
    }

    /// <summary>
    /// The ids and the ends of the addresses are the numbers from 0, so two films are asked for as
    /// ".../0" and ".../1".
    /// </summary>
    private static string Describe(LoopServer server, int films)
    {
        string list = string.Join(',', Enumerable.Range(0, films).Select(i => $$"""{"id":"{{i}}","type":"Video","url":"{{server.Url}}{{i}}"}"""));
        return $$"""{"ad_id":"A1","resource_list":[{{list}}]}""";
    }

    private static (MirelInterstitialAd? Ad, string Error) Load(LoopServer server, int films)
    {
        (MirelInterstitialAd? Ad, string Error)? loaded = null;
        MirelInterstitialAd.Load("u", Describe(server, films), new(), (ad, error) => loaded = (ad, $"{error}"));
        RunUntil(() => loaded is not null);
        // If the callback never came, loaded is still null and Value throws, which fails the test.
        return loaded!.Value;
    }

    /// <summary>
    /// Pairs each frame with a short real sleep, because the server answers in real time. It
    /// returns without a word when the frames run out, after at least 5 seconds by default, so
    /// callers have to check the outcome themselves.
    /// </summary>
    private static void RunUntil(Func<bool> holds, int mostFrames = 1000)
    {
        for (; !holds() && mostFrames > 0; mostFrames--)
        {
            FrameLoop.Run(0.01);
            Thread.Sleep(5);
        }
    }

    private sealed class Closing(List<string> told) : RewardedAdDelegate(GameDataSet.RewardAdType.ONMAP_MIREL, "t")
    {
        public override void OnStartAd(string id, GameDataSet.RewardAdType type, string transaction) => told.Add(id);

        public override void OnClosed(string id, GameDataSet.RewardAdType type, string transaction) => told.Add("closed");

        public override void OnDestoryed() => told.Add("gone");
    }
}
