/*
 * Orders music through MusicManager while the packages come from the test's server, to show that
 * changes run in turn and that failed or needless ones are skipped. The test's own Settle
 * alternates music.proceed with the bench's Settle, so an order that has begun can be downloaded
 * before the next step.
 */
using dozUtil;
using Engine;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>The server orders other music.</summary>
public sealed class MusicChangeTests : DownloadBench
{
    private readonly MusicManager _music = new();
    private readonly List<string> _told = [];

    public MusicChangeTests()
    {
        Scene.Clear();
        // The packages are real files; the bench's blocks of 4 bytes would need far too many
        // rounds.
        Manager.setRequestBlockSize(100_000);
        foreach (string id in (string[])["SJ000010", "SJ000020"])
        {
            Server.Files[id] = File.ReadAllBytes(Path.Combine(App.ContentFolder, "packages", id));
        }
        _music.initialize();
        InstanceManager.getInstance().setInstance(_music, INSTANCEID.MUSIC_MANAGER);
    }

    public override void Dispose()
    {
        SoundManager.Instance.destroy();
        InstanceManager.getInstance().setInstance(null, INSTANCEID.MUSIC_MANAGER);
        Scene.Clear();
        base.Dispose();
    }

    [Fact]
    public void Changes_are_fetched_one_after_the_other_and_what_fails_is_left_out()
    {
        _music.changeNormalBGM("SJ000010", () => _told.Add("field"));
        _music.changeExBattleBGM("SJ000010", () => _told.Add("battle"));
        _music.changeNormalBGM("SN999999", () => _told.Add("unknown"));
        _music.changeNormalBGM("SJ000010", () => _told.Add("the same"));
        _music.changeNormalBGM("SJ000020", () => _told.Add("next"));
        Settle();
        // SN999999 is not on the server, and SJ000010 is already the normal music, so neither
        // callback runs.
        Assert.Equal(["field", "battle", "next"], _told);
        Assert.Equal(("SJ000020", "SJ000010"), (_music.getPlayingResID(0), _music.getPlayingResID(6)));
        _music.changeNormalBGM("", null);
        Settle();
        Assert.Equal("", _music.getPlayingResID(0));
        // The battle music still uses SJ000010, so ending the normal music must not unload it.
        Assert.True(SoundManager.Instance.containsResource("SJ000010") && CacheLib.isExist("SJ000010", ""));
    }

    private new void Settle()
    {
        // Five orders are waiting at most, so seven rounds leave some to spare.
        for (int i = 0; i < 7; i++)
        {
            _music.proceed();
            base.Settle();
        }
    }
}
