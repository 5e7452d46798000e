/*
 * Checks how DownloadModelInfoManager2 fetches, reads, stores and compares the server's lists, and
 * how CommonResourceManager loads the packages named by them. The constructor puts small handmade
 * lists into Server.Files, and Told describes whatever lies there at the moment of the call, with
 * fitting hash and size. Load passes that to startLoad and exchanges messages until the lists are
 * done. A test that damages a file must do so before it calls Told, so that the damage shows up in
 * reading and not as a wrong hash.
 */
using EngineTests.Assets;
using Wire;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>The server's lists of models, textures and sounds.</summary>
public sealed class ResourceListTests : DownloadBench
{
    private readonly DownloadModelInfoManager2 _lists = new();

    public ResourceListTests()
    {
        // After the count, an entry is a number, a name, the length of the hash, the hash and one
        // closing byte.
        Server.Files["FL000001"] = List(2,
            static to => to.I32(5).Text8("tree").U8(16).Bytes(new byte[16]).U8(0).I32(5).Text8("other").U8(16).Bytes(new byte[16]).U8(1));
        Server.Files["FL000003"] = List(1, static to => to.I32(10).Text8("BA000010").U8(16).Bytes([.. Enumerable.Range(1, 16).Select(static i => (byte)i)]));
        // Here an entry begins with its own length, which counts itself: 4 + 4 + 5 + 1 + 16 + 1 =
        // 31 for leaf. The one for bark has a spare byte at its end and so 32; leaf is found only
        // by going on by that length.
        Server.Files["FL000004"] = List(2,
            static to => to.I32(32).I32(1).Text8("bark").U8(16).Bytes(new byte[16]).U8(0).Bytes(new byte[1]).I32(31).I32(2).Text8("leaf")
            .U8(16).Bytes(new byte[16]).U8(0));
        // Handed out as it is, so a length of 3 in the tests below tells that this file has
        // arrived.
        Server.Files["FL000005"] = [1, 2, 3];
        Manager.setRequestBlockSize(1024);
    }

    [Fact]
    public void The_lists_are_fetched_once_and_known_at_the_next_start()
    {
        // Without a list from the login there is nothing to start.
        Assert.False(_lists.startLoad(0, null));
        Load(_lists, Told());
        Assert.Equal(("tree", "leaf", "BA000010", 3), (_lists.getDownloadModelInfo(5, "")!.getDataName(),
            _lists.getDownloadTextureInfo("leaf", "", 0)!.getDataName(), _lists.getSoundResouceIdDataSet().Single().m_id, _lists.getStartDressupData()!.Length));
        // Number 7 is in no list, yet with a name given an entry with a valid hash comes back.
        Assert.True(_lists.getDownloadModelInfo(7, "hat of a player")!.m_isValidHash);
        Server.Asked.Clear();
        // Neither this second load nor the one after the restart may ask the server; the count at
        // the end covers both.
        Load(_lists, Told());
        KillAndStart();
        var next = new DownloadModelInfoManager2();
        Load(next, Told());
        Assert.Equal(("tree", 0), (next.getDownloadModelInfo(5, null)!.getDataName(), Server.Asked.Count));
    }

    [Fact]
    public void What_a_later_login_tells_is_compared()
    {
        ResourceIdDataSet common = new("CM000001", new byte[16], 1), film = new("MV000001", new byte[16], 1);
        Load(_lists, [.. Told(), common, film]);
        // The film may be missing from a later login, but a new package, an unknown kind or
        // another hash for a known list makes the comparison fail.
        Assert.True(_lists.checkResourceList([.. Told(), common]));
        Assert.False(_lists.checkResourceList([.. Told(), new("CM000002", new byte[16], 1)]));
        Assert.False(_lists.checkResourceList([.. Told(), new("XX000002", new byte[16], 1)]));
        Assert.False(_lists.checkResourceList([new("FL000001", new byte[16], 1)]));
        // A fresh manager in the same folder knows nothing but what the first has stored, so this
        // reads the two lists back from the device.
        var next = new DownloadModelInfoManager2();
        next.loadStorageCommonResourceIdList();
        next.loadStorageMovieResourceIdList();
        Assert.Equal(("CM000001", "MV000001", 16),
            (next.getCommonResouceIdDataSet().Single().m_id, next.getMovieResouceIdDataSet().Single().m_id,
            next.getMovieResouceIdDataSet()[0].m_hash.Length));
    }

    [Fact]
    public void Common_packages_are_fetched_once_and_kept()
    {
        Server.Files["CM000001"] = new PackageBytes().Add("words.txt", "hello").ToBytes();
        // Three bytes that are no package, though their hash and size are told correctly.
        Server.Files["CM000002"] = [1, 2, 3];
        ResourceIdDataSet[] common = [.. Told().Where(static id => id.m_id.StartsWith("CM", StringComparison.Ordinal))];
        CommonResourceManager manager = CommonResourceManager.getInstance();
        // The manager is shared by the whole program, which is why the test releases its packages
        // at the end.
        manager.Load(common);
        Until(() => !manager.IsLoading, () => Exchange());
        Assert.True(manager.isLoadedCommonResources(common[..1], ""));
        Assert.False(manager.isLoadedCommonResources(common, "")); // the damaged one is left out
        Server.Asked.Clear();
        manager.Load(common[..1]);
        // Checked without any exchange: a package that is already loaded starts no work.
        Assert.False(manager.IsLoading);
        manager.releaseCommonResources("");
    }

    [Theory]
    [InlineData("FL000001")]
    [InlineData("FL000003")]
    [InlineData("FL000004")]
    public void A_list_that_is_cut_off_anywhere_costs_no_other(string id)
    {
        // Takes one byte off the end in each pass, down to a single byte, so the cut falls once
        // into each field. The hash is made anew from the shortened bytes and fits.
        while (Server.Files[id].Length > 1)
        {
            Server.Files[id] = Server.Files[id][..^1];
            var lists = new DownloadModelInfoManager2();
            Load(lists, Told());
            // The damaged list must neither keep the loading going forever nor cost the three
            // bytes of FL000005.
            Assert.Equal((false, 3), (lists.isDownloadingInfo(), lists.getStartDressupData()!.Length));
            Load(lists, Told());
            Assert.False(lists.isDownloadInfoError()); // who tries again gets in without it
        }
    }

    [Fact]
    public void The_last_texture_may_claim_more_than_there_is()
    {
        // Skips the count (4) and bark (32) to the last byte of leaf's length, turning 31 into
        // 200. As the last entry, leaf is still read.
        Server.Files["FL000004"][4 + 32 + 3] = 200;
        Load(_lists, Told());
        Assert.Equal(2, _lists.getDownloadTextureInfo("leaf", "", 0)!.m_dataId);
    }

    [Fact]
    public void A_texture_with_a_wrong_length_ends_its_list_and_keeps_nobody_out()
    {
        // With 20 the entry would end inside its own hash, so leaf is dropped, while bark before
        // it stays.
        Server.Files["FL000004"][4 + 32 + 3] = 20; // the length of the second
        Load(_lists, [.. Told(), new("CM000001", new byte[16], 1)]);
        Assert.Equal((true, false),
            (_lists.getDownloadTextureInfo("bark", "", 0) is not null, _lists.getDownloadTextureInfo("leaf", "", 0) is not null));
        var next = new DownloadModelInfoManager2();
        next.loadStorageCommonResourceIdList();
        Assert.Empty(next.getCommonResouceIdDataSet()); // so that the next start fetches everything
    }

    /// <summary>
    /// The count is written as given and not compared with the entries, so the caller has to keep
    /// the two in step.
    /// </summary>
    private static byte[] List(int count, Action<ByteWriter> write)
    {
        var list = new ByteWriter();
        list.I32(count);
        write(list);
        return list.Written.ToArray();
    }

    /// <summary>What the server says at the login.</summary>
    private ResourceIdDataSet[] Told() => [.. Server.Files.Select(static f => new ResourceIdDataSet(f.Key, util.Util.makeHash(f.Value), f.Value.Length))];

    /// <summary>
    /// Returns once nothing is being fetched, with or without success, since damaged lists pass
    /// through here too; the caller checks what came of it.
    /// </summary>
    private void Load(DownloadModelInfoManager2 lists, ResourceIdDataSet[] told)
    {
        Assert.True(lists.startLoad(0, told));
        Until(() => !lists.isDownloadingInfo(), () => Exchange());
    }
}
