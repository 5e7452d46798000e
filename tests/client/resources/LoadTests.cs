/*
 * Checks how long loaded data lives, from DownloadResourceInfoManager, which shares loads by id,
 * to ResPool and TextureArray, which share the things inside them. Holds are taken and dropped
 * under a holder's name, and what nobody holds goes only after a delay. Frames moves time on in
 * steps of 0.1 seconds and calls one proceed method, so only the part under test ages. Register
 * takes a package through the whole path, from bytes to a load to a container in a pool.
 */
using Engine;
using EngineTests.Assets;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>Loads, and those who keep what came out of them.</summary>
public sealed class LoadTests : ResourceBench
{
    private readonly DownloadResourceInfoManager _registry = DownloadResourceInfoManager.getInstance();

    [Fact]
    public void A_load_is_shared_and_goes_a_second_after_its_last_hold()
    {
        IDownloadResource load = Create("ZD000010", "one");
        // The id alone decides: another hash still gives the same load, with "b" as a second
        // holder.
        Assert.Same(load, _registry.findDownloadResourceInfo("ZD000010", "another hash", "b"));
        // A name that holds nothing changes nothing. Of "a" and "b" one is left after the next
        // line, hence the count of 1.
        load.decRefCounter("nobody");
        load.decRefCounter("a");
        Frames(2);
        Assert.Equal((1, 1), (load.refCounter, _registry.NumInfo));
        load.decRefCounter("b");
        Frames(0.7);
        // At 0.7 seconds the load is still there, and a new hold stops its removal, so it survives
        // the 2 seconds that follow.
        load.incRefCounter("c"); // just in time
        Frames(2);
        Assert.Equal(1, _registry.NumInfo);
        load.decRefCounter("c");
        // The hint shortens the wait: 0.2 seconds are enough, where 0.7 were not before.
        load.fastReleaseHintFlag = true;
        Frames(0.2);
        Assert.Equal(0, _registry.NumInfo);
    }

    [Fact]
    public void A_load_whose_id_has_a_folder_goes_too()
    {
        Store("ad/words.csv", "a,b");
        IDownloadResource load = _registry.findDownloadResourceInfo("ad/words.csv", "", "a")!;
        Finish(load);
        load.decRefCounter("a");
        Frames(2);
        Assert.Equal(0, _registry.NumInfo);
    }

    [Fact]
    public void An_old_version_is_set_aside_and_leaves_the_new_one_alone()
    {
        IDownloadResource old = Create("ZD000010", "old");
        // A load that is held cannot be released fast. Setting it aside instead frees its id for a
        // new load, while "a" keeps the old one.
        Assert.False(_registry.fastReleaseDownloadResourceInfo("ZD000010"));
        Assert.True(_registry.setIgnoreDownloadResourceInfo("ZD000010"));
        IDownloadResource newer = Create("ZD000010", "new");
        Assert.NotSame(old, newer);
        old.decRefCounter("a");
        Frames(2);
        // The old load has gone by its own count, and a search by id finds the newer one.
        Assert.Same(newer, _registry.findDownloadResourceInfo("ZD000010", "", "b"));
        Assert.Equal(1, _registry.NumInfo);
    }

    [Theory]
    [InlineData("TX000010")] // opened in the background
    [InlineData("LO000010")] // opened when it is asked for
    public void A_package_out_of_the_cache_gives_its_things(string id)
    {
        CacheLib.caching(Package(), "", id, true);
        IDownloadResource load = _registry.findDownloadResourceInfo(id, "", "a")!;
        Finish(load);
        Assert.NotNull(load.assetBundle!.Load<TextAsset>("words"));
        // The start of a package followed by zeros, which cannot be opened. The first load has to
        // be released before the next search, or that would return the good package from memory.
        CacheLib.caching([.. "GAMEPAK"u8, 1, .. new byte[99]], "", id, true);
        load.decRefCounter("a");
        _registry.fastReleaseDownloadResourceInfo(id);
        var broken = (DownloadResourceInfo)_registry.findDownloadResourceInfo(id, "", "a")!;
        Finish(broken);
        // A broken package must end as a missing bundle and a failed check, not as an exception.
        Assert.Equal((null, false), (broken.assetBundle, broken.DownloadAssetBundleCheck("test")));
    }

    [Fact]
    public void The_pool_shares_things_by_name_and_frees_them_after_five_seconds()
    {
        var pool = new ResPool();
        Register(pool, "TX000010", ResPool.PoolType.NORMAL);
        Register(pool, "CM000002", ResPool.PoolType.ALWAYS); // a common package without its pictures
        // Only the last piece of the path counts, so this finds leaf.png of the package and adds
        // "b" as a holder beside "a".
        var picture = (Texture)pool.getResource("some/folder/leaf", "b")!;
        Assert.Equal((true, false, true), (pool.isExistsResource("body_mtxt"), pool.isExistsResource("words"), pool.isExistsResource("leaf")));
        // With "b" gone "a" still holds the package, so even 6 seconds do not destroy the picture.
        pool.releaseResource("leaf", "b");
        Frames(6, pool.proceed);
        Assert.False(picture.IsDestroyed);
        pool.releaseResource("leaf", "a");
        // Four seconds after the last release are too few; two more pass the limit of five, and
        // picture and container go together.
        Frames(4, pool.proceed);
        Assert.False(picture.IsDestroyed);
        Frames(2, pool.proceed);
        Assert.Equal((true, false), (picture.IsDestroyed, pool.isExistsResourceContiner("TX000010")));
        pool.fastRelease("CM000002"); // somebody holds it
        Assert.True(pool.isExistsResourceContiner("CM000002"));
        // With true the release goes through although "a" still holds the container.
        pool.fastAllRelease(ResPool.PoolType.ALWAYS, true);
        Assert.False(pool.isExistsResourceContiner("CM000002") || pool.isExistsResource("body_mtxt"));
    }

    [Fact]
    public void A_package_that_is_still_loaded_gives_its_things_again_after_the_pool_destroyed_them()
    {
        var pool = new ResPool();
        var first = (Texture)Register(pool, "TX000010", ResPool.PoolType.NORMAL).findObject("leaf", "test")!;
        // The pool destroys the texture, but the registry is not moved on here, so the load stays
        // and the second Register meets it again. It must then make a new texture and not hand out
        // the destroyed one.
        pool.cleanup(); // the player travels
        var second = (Texture?)Register(pool, "TX000010", ResPool.PoolType.NORMAL).findObject("leaf", "test");
        Assert.Equal((false, true, 1), (first.Live(), second.Live(), _registry.NumInfo));
    }

    [Fact]
    public void Common_resources_stay_until_they_are_let_go()
    {
        var common = new CommonResourceManager();
        ResourceIdDataSet[] ids = [new("CM000091", null, 0)];
        IDownloadResource load = _registry.createDownloadResourceInfo(ids[0].m_id, Package(), "", "test");
        Finish(load);
        common.registerCommonResource(load);
        load.decRefCounter("test");
        // Six seconds exceed the pool's limit of five, so the resource stays because it was
        // registered as common and not because time was short.
        Frames(6, ResPool.getCommonPool().proceed);
        Assert.True(common.isLoadedCommonResources(ids, "test") && ResPool.getCommonPool().isExistsResourceContiner(ids[0].m_id));
        // Only one of the two ids was registered, so the count of removed resources is 1.
        Assert.Equal(1, common.removeCommonResources([.. ids, new("CM000092", null, 0)], "test"));
        Assert.Equal((false, 0), (ResPool.getCommonPool().isExistsResourceContiner(ids[0].m_id), _registry.NumInfo));
    }

    /// <summary>
    /// The id matters as well as the file: packages/FL000001 is Complete under ZD000093 but an
    /// Error under SJ000095. The BINARY type loads nothing here and stays at None.
    /// </summary>
    [Theory]
    [InlineData("ZD000091", "Sounds/soundlist", DownloadResourceInfo.Type.RESOURCES, DownloadState.Complete)]
    [InlineData("ZD000092", "Sounds/ME000010", DownloadResourceInfo.Type.RESOURCES, DownloadState.Error)]
    [InlineData("ZD000093", "packages/FL000001", DownloadResourceInfo.Type.STREAMING_ASSETS, DownloadState.Complete)]
    [InlineData("SJ000094", "packages/SJ000010", DownloadResourceInfo.Type.STREAMING_ASSETS, DownloadState.Complete)]
    [InlineData("SJ000095", "packages/FL000001", DownloadResourceInfo.Type.STREAMING_ASSETS, DownloadState.Error)]
    [InlineData("ZD000096", "", DownloadResourceInfo.Type.BINARY, DownloadState.None)]
    public void Files_of_the_program_itself_are_loaded_or_refused(string id, string path, DownloadResourceInfo.Type type, DownloadState state)
    {
        var load = new DownloadResourceInfo(id, path, type);
        Finish(load);
        Assert.Equal((state, state == DownloadState.Complete), (load.state, load.getbytesize > 0 || load.assetBundle is not null));
        // This load was made directly and not through the registry, so the test unloads it itself.
        load.Unload(true, "test");
    }

    [Fact]
    public void Textures_have_numbers_that_are_used_again_except_the_first()
    {
        var pool = new ResPool();
        var textures = new TextureArray();
        ResPool.ResourceContainer container = Register(pool, "TX000010", ResPool.PoolType.NORMAL);
        int Add(string name) => textures.create(name, null, 0, container, "a", "model");
        // Names are compared without their folder, so both barks share number 1 and stone gets 2.
        Assert.Equal([0, 1, 1, 2], [Add("leaf"), Add("a/bark"), Add("b/bark"), Add("stone")]);
        // The numbers 77 and -1 belong to no texture and fall back to 0, the leaf.
        TextureArray.TextureInfoArray model = textures.makeTextures([2, 0, 77, -1], "tree")!;
        Assert.Equal(["stone", "leaf", "leaf", "leaf"], Enumerable.Range(0, 4).Select(i => model[i]!.nameOnly));
        Assert.NotNull(model[1]!.texture);
        // Bark was created twice and is released once, so it stays. Stone is let go by its creator
        // and by the model, so number 2 becomes free for moss. Number 0 stays without holders,
        // until destroyAll.
        textures.releaseRefCounter(0, "model");
        textures.releaseRefCounter(1, "model");
        textures.releaseRefCounter(2, "model");
        model.release();
        Frames(4, textures.proceed);
        Assert.Equal(["leaf", "bark", ""], [textures.getName(0), textures.getName(1), textures.getName(2)]);
        Assert.Equal(2, Add("moss"));
        textures.destroyAll();
        Assert.Equal(0, Add("moss"));
    }

    private static byte[] Package() =>
        new PackageBytes().Add("leaf.png", PngFile.ToBytes(2, 2, new byte[16])).Add("body_mtxt.bytes", "1").Add("words.txt", "hello").ToBytes();

    private ResPool.ResourceContainer Register(ResPool pool, string id, ResPool.PoolType type)
    {
        IDownloadResource load = _registry.createDownloadResourceInfo(id, Package(), "", "test");
        Finish(load);
        ResPool.ResourceContainer container = pool.registResourceContainer(id, load, type, "a");
        // The pool has taken over by now; letting go earlier would leave the load without a holder
        // for a moment.
        load.decRefCounter("test");
        return container;
    }

    private IDownloadResource Create(string id, string text) => _registry.createDownloadResourceInfo(id, Bytes(text), Hash(Bytes(text)), "a");

    private void Frames(double seconds, Action<float>? pass = null)
    {
        for (double passed = 0; passed < seconds; passed += 0.1)
        {
            // Time comes from the frame loop, which is why the pass itself gets 0.
            FrameLoop.Run(0.1);
            (pass ?? _registry.proceed)(0);
        }
    }
}
