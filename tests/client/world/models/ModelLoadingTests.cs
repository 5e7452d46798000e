/*
 * Follows a model from its request through download, cache and resource pool to the drawn object,
 * and checks that each way out, be it success, error or destruction, leaves no request counted.
 * The tests steer the course through the server: they withhold answers, remove or replace its
 * files, or deliver the answer to a hash request by hand. After that they run frames until the
 * model is created or reports an error. Pool and loading count are static and shared by the
 * models, which is why the counts are compared with 0 at the end.
 */
using Engine;
using Wire;
using Xunit;
using yxMobile;
using zq3d;

namespace ClientTests;

/// <summary>From the server's packages to a model that is drawn, and what can go wrong on the way.</summary>
public sealed class ModelLoadingTests : ModelBench
{
    [Fact]
    public void A_kind_of_model_is_fetched_once_cached_and_let_go_with_its_last_user()
    {
        Model first = Load(Boar), second = Load(Boar);
        // Finishes the pending cache writes, without which isExist below could look too early.
        WriteAll();
        // Two boars loaded one after the other make a single request.
        Assert.Equal(["MI010010 0"], Server.Asked);
        Assert.True(IsSeen(first) && IsSeen(second) && CacheLib.isExist("MI010010", Hash(Server.Files["MI010010"])));
        Assert.Equal(0, MdlBase.getCurrentLoadingRequestNum());

        Node node = first.getEngineObject()!;
        first.destroy();
        Run();
        // A release asked for while the second boar still uses the package must have no effect.
        // The same call after its destruction empties the entry.
        ResPool.getCommonPool().fastRelease("MI010010");
        Assert.True(node.IsDestroyed && IsSeen(second) && second.getBoneIdFromName("head") >= 0);
        Assert.True(ResPool.getCommonPool().isExistsResourceContiner("MI010010"));
        second.destroy();
        ResPool.getCommonPool().fastRelease("MI010010");
        Assert.False(ResPool.getCommonPool().isExistsResourceContiner("MI010010"));
        Assert.DoesNotContain([first, second], EngineLink.getCommon().contains);
    }

    [Fact]
    public void A_model_that_goes_while_it_waits_takes_its_request_along()
    {
        ServerAnswers = false;
        Model model = Begin(Boar);
        // With no answers the request stays open however many frames pass, so the model is
        // destroyed in the middle of its download.
        Run(3);
        Assert.Equal((MdlBase.TASK_DOWNLOAD_DATA, 1), (model.getTask(), MdlBase.getCurrentLoadingRequestNum()));
        model.destroy();
        Assert.Equal((0, 0), (MdlBase.getCurrentLoadingRequestNum(), Manager.requestQueueSize()));
    }

    /// <summary>
    /// Only "known" loads. "unknown" says the model does not exist, "without size" names a file of
    /// length 0, and "no package" sends a correct hash for content that is not a package.
    /// </summary>
    [Theory]
    [InlineData("known", true)]
    [InlineData("unknown", false)]
    [InlineData("without size", false)]
    [InlineData("no package", false)]
    public void For_a_model_that_no_list_names_the_server_is_asked(string answer, bool loads)
    {
        const int Unlisted = 7777;
        byte[] file = Server.Files["MI077770"] = answer == "no package" ? Bytes("GAMEPAK and then nonsense") : Server.Files["MI010010"];
        Model model = Begin(Unlisted);
        // Starts again with another name: the package offered is the boar's, whose contents are
        // called m1001 and not m7777 as Begin assumes.
        model.cleanup();
        model.createFromFileAsync(null, "m1001", Unlisted, 0, forceFirst: true, false, false, false, default, default, "test", null, 0);
        Assert.Equal(MdlBase.TASK_LOAD_HASH, model.getTask());
        // "known" and "no package" share the last arm, so their answers are equally valid and only
        // the file differs.
        FileServer.Deliver(Manager, ProtocolIds.SV_MODELHASH_RESULT, body => _ = answer switch
        {
            "unknown" => body.I32(Unlisted).I32(0),
            "without size" => body.I32(Unlisted).I32(1).Text8("MI077770").I32(0),
            _ => body.I32(Unlisted).I32(1).Text8("MI077770").I32(file.Length).Bytes(util.Util.makeHash(file)),
        });
        RunUntil(() => model.isModelCreated() || model.isError());
        WriteAll();
        // The cache keeps the file only if the model could be made from it, and the loading count
        // returns to 0 in all four cases.
        Assert.Equal((loads, loads, 0), (model.isModelCreated(), CacheLib.isExist("MI077770", Hash(file)), MdlBase.getCurrentLoadingRequestNum()));
    }

    [Fact]
    public void A_reload_keeps_its_distance_and_brings_the_model_back_as_it_was_wanted()
    {
        // Takes the package from the server but keeps it, so the first tries fail and a later one
        // can succeed.
        Server.Files.Remove("MI021000", out byte[]? package);
        Model hat = Begin(Hat);
        // Asked for before anything is loaded. The wish has to outlast two errors and two reloads,
        // as the final m2100_003 shows.
        hat.setTexture(0, 0, 3, null);
        RunUntil(hat.isError);
        // The first reload is accepted at once. The next is ignored after 4 and accepted after 4 +
        // 11 = 15, so the required distance lies between the two.
        hat.reload(hat);
        Assert.False(hat.isError());
        RunUntil(hat.isError);

        Server.Files["MI021000"] = package!;
        Clock.Pass(4);
        hat.reload(hat);
        Assert.True(hat.isError());
        Clock.Pass(11);
        hat.reload(hat);
        RunUntil(hat.isDrawn);
        Assert.Equal("m2100_003", Shown(hat, 0)!.Name);
    }

    [Fact]
    public void Motions_are_loaded_anew_when_their_package_was_thrown_away_below_an_old_model()
    {
        Load(Boar);
        // The first boar still lives and keeps its object, but the pool has lost the package that
        // both would share.
        ResPool.getCommonPool().cleanup();
        Model next = Load(Boar);
        // setAnimate succeeds only if the motions are there again, which a valid model alone would
        // not prove.
        Assert.True(next.isValid() && next.setAnimate(1, false, false));
    }

    [Fact]
    public void A_slot_shows_its_first_texture_while_another_is_fetched_and_then_the_last_one_asked_for()
    {
        Model hat = Load(Hat);
        ServerAnswers = false;
        // Four wishes for one slot. While 101 is on its way the slot shows texture 000, neither 5
        // nor 2, although both were asked for, and in the end only the last wish counts.
        hat.setTexture(0, 0, 5, null);
        hat.setTexture(0, 0, 100, null);
        hat.setTexture(0, 0, 2, null);
        hat.setTexture(0, 0, 101, null);
        Run(2);
        Assert.Equal(("m2100_000", false), (Shown(hat, 0)!.Name, hat.isTextureAppliedAll()));
        ServerAnswers = true;
        RunUntil(hat.isTextureAppliedAll);
        Run();
        Assert.Equal("m2100_101", Shown(hat, 0)!.Name);

        // A number without a texture falls back to the first one. It is no error and leaves no
        // request open.
        hat.setTexture(0, 0, 77, null); // nobody has it
        Run();
        Assert.Equal(("m2100_000", false, 0), (Shown(hat, 0)!.Name, hat.isError(), MdlBase.getCurrentLoadingRequestNum()));
    }

    [Fact]
    public void A_texture_that_does_not_come_is_an_error_of_the_model()
    {
        Model hat = Load(Hat);
        Server.Files.Remove("TX210000");
        hat.setTexture(0, 0, 100, null);
        RunUntil(hat.isError);
        // Holds after the failure too, so code that waits for the textures does not wait for ever.
        Assert.True(hat.isTextureAppliedAll());
    }

    [Fact]
    public void The_built_in_models_are_there_after_the_start_and_those_of_a_zone_until_it_is_left()
    {
        var adapter = new orv3DEngine.ZQ3DResource_Adapter();
        ResPool pool = ResPool.getCommonPool();
        Finish(adapter.load());
        Assert.True(adapter.initialized && pool.isExistsResource("eff_arrow_003a_prefab") && pool.isExistsResource("itemmodel_mtxt"));
        // Made directly from the built-in resources, so it is created without a single frame. It
        // has a target circle but does not count as valid.
        Model mark = Model.create(null, "sys_target_chr_ad_prefab", 60000, 0, false, false, default, default, "test", null);
        Assert.True(mark.isModelCreated() && !mark.isValid() && mark.findLinkModel()!.targetCircle is not null);

        IDownloadResource Package(string id)
        {
            var load = new DownloadResourceInfo(Server.Files[id], id);
            Finish(load);
            return load;
        }
        // The null ends the list: the package before it is taken in, the one after it is not.
        adapter.loadModelResource([Package("MI010010"), null, Package("MI010020")], null);
        Assert.Equal((true, false), (pool.isExistsResource("m1001_prefab"), pool.isExistsResource("m1002_prefab")));
        // Both calls are needed before the final check, which expects the zone's model and the
        // built-in ones to be gone.
        adapter.exit();
        adapter.unload();
        Assert.False(pool.isExistsResource("m1001_prefab") || pool.isExistsResource("eff_arrow_003a_prefab"));
    }
}
