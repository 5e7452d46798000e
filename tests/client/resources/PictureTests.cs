/*
 * Checks the three ways in which the client gets pictures: gesture icons and item thumbnails by
 * their number, draw pictures by file name, and pictures by path through GetContentManager. The
 * server side is a table of files, Server.Files, and the tests read Server.Asked to see what was
 * really requested. Nothing moves by itself: Settle and Frame drive the downloads, proceed drives
 * the picture caches, and Clock.Pass makes time go by. A test therefore asks, drives, and only
 * then looks at the result.
 */
using Engine;
using Xunit;
using yxMobile;
using static Wire.ProtocolIds;

namespace ClientTests;

/// <summary>Pictures that the server hands out, by their different ways.</summary>
public sealed class PictureTests : DownloadBench
{
    /// <summary>
    /// Three by two pixels at four bytes each make the 24 bytes; the width of 3 is what a test
    /// later reads back from the decoded picture.
    /// </summary>
    private static readonly byte[] s_png = PngFile.ToBytes(3, 2, new byte[24]);

    public PictureTests() => InstanceManager.getInstance().setInstance(new GameDataSet(), INSTANCEID.GAMEDATASET);

    public override void Dispose()
    {
        // The data set goes before the base class clears the downloads and deletes the folders, so
        // no later test finds it.
        InstanceManager.getInstance().setInstance(null, INSTANCEID.GAMEDATASET);
        base.Dispose();
    }

    [Fact]
    public void Pictures_of_gestures_come_one_by_one_and_stay_on_the_device_for_an_hour()
    {
        var icons = new EmoteIconImage();
        Manager.setRequestBlockSize(4096);
        foreach (int id in (int[])[5, 3, 9])
        {
            Server.Files[$"emoteIcon/emote_icon_{id}.png"] = s_png;
            // Asking twice for the same icon succeeds both times but must not lead to a second
            // request, as the lists below show.
            Assert.True(icons.downloadRequest(id) && icons.downloadRequest(id));
        }
        // Three icons are wanted, yet just the first has been asked for; the others follow during
        // Settle, in the order in which they were wanted.
        Assert.Equal(["emoteIcon/emote_icon_5.png 0"], Server.Asked);
        Settle();
        Assert.Equal(["emoteIcon/emote_icon_5.png 0", "emoteIcon/emote_icon_3.png 0", "emoteIcon/emote_icon_9.png 0"], Server.Asked);
        Assert.Equal(3, icons.getImageData(9)!.getWidth());
        Server.Asked.Clear();
        // The value is the total of requests since the clearing above. In the first pass no time
        // has gone by, so the stored file serves and the total stays 0; after 3600 seconds the
        // second pass has to ask once.
        foreach (int asked in (int[])[0, 1])
        {
            // Deleting the icons and restarting leaves only the files on the device, so a picture
            // without a request must come from there.
            icons.delete();
            KillAndStart();
            Frame();
            Assert.True(icons.downloadRequest(5));
            Settle();
            Assert.Equal((true, asked), (icons.isImageData(5), Server.Asked.Count));
            Clock.Pass(3600);
        }
    }

    /// <summary>
    /// With limit 0 the number in the middle is sex less one: 2 gives 7_1 and 1 gives 7_0. With
    /// limit 1 it is 0 even for sex 2. A made item puts UGC and its own name in place of the item
    /// number, so 9 does not appear.
    /// </summary>
    [Theory]
    [InlineData(7, 2, 0, "", "thumbnail/large/7_1_thumbnail_l.png")]
    [InlineData(7, 1, 0, "", "thumbnail/large/7_0_thumbnail_l.png")]
    [InlineData(7, 2, 1, "", "thumbnail/large/7_0_thumbnail_l.png")]
    [InlineData(7, 1, 2, "", "thumbnail/large/7_0_thumbnail_l.png")]
    [InlineData(9, 2, 0, "a_b", "thumbnail/large/UGCa_b_1_thumbnail_l.png")]
    public void Items_have_a_picture_for_each_kind_of_body(int item, int sex, int limit, string made, string resource)
    {
        var pictures = new ThumbnailImage();
        Server.Files[resource] = s_png;
        Manager.setRequestBlockSize(4096);
        Assert.True(pictures.downloadRequest(item, sex, limit, made));
        Assert.Equal([resource + " 0"], Server.Asked);
        Settle();
        Assert.True(pictures.getImageData(item, sex, limit)!.isTexture);
    }

    [Fact]
    public void Pictures_of_draws_live_as_long_as_somebody_shows_them()
    {
        var pictures = new GachaImageCache();
        Server.Files["a.png"] = Server.Files["b.png"] = s_png;
        // The last argument is the difference between the two: a.png becomes a texture, while
        // b.png is only brought to the device and ends as NOT_FOUND here.
        Assert.True(pictures.loadImage("a.png", TextureFilter.Bilinear, false, false) && pictures.loadImage("b.png", TextureFilter.Bilinear, false, true));
        Assert.False(pictures.loadImage("", TextureFilter.Bilinear, false, false));
        for (int i = 0; i < 3; i++)
        {
            Settle();
            pictures.proceed();
        }
        Assert.Equal((GachaImageCache.LoadState.TEXTURED, GachaImageCache.LoadState.NOT_FOUND),
            (pictures.getLoadState("a.png"), pictures.getLoadState("b.png")));
        Server.Asked.Clear();
        Server.Waiting.Clear();
        // Forgets the finished downloads, so that b.png can only come from the device.
        DownloadResourceInfoManager.getInstance().cleanup();
        Frame();
        pictures.loadImage("b.png", TextureFilter.Bilinear, false, false);
        Settle();
        Assert.Equal(GachaImageCache.LoadState.TEXTURED, pictures.getLoadState("b.png")); // it was brought to the device before
        Assert.Empty(Server.Asked);
        // Taken before the cancelling, because afterwards the cache is no longer the place to ask
        // for it. One load was made for a.png, so one cancel lets it go.
        Texture shown = pictures.findTexture("a.png")!;
        pictures.cancelImage("a.png");
        pictures.proceed();
        Assert.True(shown.IsDestroyed);
    }

    /// <summary>
    /// A picture needs result 0, kind 3 and data together: kind 2 fails although the data is there,
    /// and result 5 fails without any. Result -1 means that no answer is delivered at all.
    /// </summary>
    [Theory]
    [InlineData(0, 3, 1, DownloadImageCache.LoadState.TEXTURED)]
    [InlineData(0, 2, 1, DownloadImageCache.LoadState.ERROR)]
    [InlineData(5, 3, 0, DownloadImageCache.LoadState.ERROR)]
    [InlineData(-1, 0, 0, DownloadImageCache.LoadState.ERROR)]
    public void A_picture_by_its_path_comes_or_fails(int result, int kind, int data, DownloadImageCache.LoadState state)
    {
        var contents = new GetContentManager();
        contents.initialize();
        InstanceManager.getInstance().setInstance(contents, INSTANCEID.GETCONTENT_MANAGER);
        var pictures = new DownloadImageCache();
        Assert.True(pictures.loadImage("/x.png", TextureFilter.Point, false) && pictures.loadImage("/x.png", TextureFilter.Point, false));
        // Two loads of one path leave a single request waiting.
        Assert.Equal([[CL_GETCONTENT_REQUEST, "/x.png", 1, 0, 0]], Server.Waiting);
        Assert.Equal(DownloadImageCache.LoadState.LOADING, pictures.getLoadState("/x.png"));
        if (result >= 0)
        {
            FileServer.Deliver(contents, CL_GETCONTENT_REQUEST + 1, to =>
            {
                // The path in the answer is the one that was asked for. Length and bytes follow
                // only if there is data; otherwise the message ends after the kind.
                to.I32(1).I32(result).Text32("/x.png").I32(0).I32(0).I32(0).I32(kind);
                if (data > 0)
                {
                    to.I32(s_png.Length).Bytes(s_png);
                }
            });
        }
        // Without an answer, these 30 seconds turn LOADING into ERROR. A picture that has arrived
        // is not harmed by them.
        Clock.Pass(30);
        pictures.proceed();
        Assert.Equal(state, pictures.getLoadState("/x.png"));
        InstanceManager.getInstance().setInstance(null, INSTANCEID.GETCONTENT_MANAGER);
    }
}
