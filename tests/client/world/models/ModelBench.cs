/*
 * Gives model tests a download server filled with the content packages, the lists that describe
 * them, and a frame loop. Begin starts a model, Load also waits until it is ready, and Run repeats
 * the frame: downloads first, then the server's answers, then Drive for the models. Each model
 * begun is kept in _models, which Drive moves and Dispose destroys. Scene, shelf and instance
 * manager are static, so they are reset before and after every test.
 */
using Engine;
using Scenes.World;
using util;
using yxMobile;
using zq3d;
using Texture = Engine.Texture;

namespace ClientTests;

/// <summary>A server with the built packages and their lists, and models that are driven in the order of the game's frame.</summary>
public class ModelBench : DownloadBench
{
    protected const int Man = 50000, Sword = 2000, Staff = 2001, Hat = 2100, Boar = 1001;
    protected const double FrameSeconds = 1 / 30.0;

    /// <summary>Half a frame of a clip.</summary>
    private const int FrameUnits = 32768;

    /// <summary>
    /// The constructor announces these lists with their hash and length, and the model ids are
    /// looked up through them.
    /// </summary>
    private static readonly string[] s_lists = ["FL000001", "FL000003", "FL000004", "FL000005"];

    private readonly List<Model> _models = [];

    protected ModelBench()
    {
        Scene.Clear();
        ModelShelf.Clear();
        Manager.setRequestBlockSize(1 << 20);
        foreach (string file in Directory.GetFiles(Path.Combine(App.ContentFolder, "packages"))
            .Where(static f => Path.GetFileName(f)[..2] is "FL" or "MI" or "TX"))
        {
            Server.Files[Path.GetFileName(file)] = File.ReadAllBytes(file);
        }
        var lists = new DownloadModelInfoManager2();
        InstanceManager.getInstance().setInstance(lists, INSTANCEID.DOWNLOADMODELINFO_MANAGER);
        lists.startLoad(0, [.. s_lists.Select(id => new ResourceIdDataSet(id, Util.makeHash(Server.Files[id]), Server.Files[id].Length))]);
        Settle();
        // Forgets the requests for the lists, so that a test finds only its own in Asked.
        Server.Asked.Clear();
    }

    /// <summary>While false, requests stay unanswered.</summary>
    protected bool ServerAnswers { get; set; } = true;

    public override void Dispose()
    {
        // Models go while scene and shelf still exist, and the base class is disposed last because
        // it owns the server they were loaded from.
        _models.ForEach(static model => model.destroy());
        Scene.Clear();
        ModelShelf.Clear();
        InstanceManager.getInstance().setInstance(null, INSTANCEID.DOWNLOADMODELINFO_MANAGER);
        base.Dispose();
    }

    /// <summary>
    /// Looks only at the first material of the slot, and throws when the model has no link model
    /// yet.
    /// </summary>
    protected static Texture? Shown(MdlBase model, int slot) => model.findLinkModel()!.materials[slot]![0].MainTexture;

    /// <summary>
    /// One renderer that is switched on is enough.
    /// </summary>
    protected static bool IsSeen(MdlBase model) => model.findLinkModel()!.renderers.Exists(static renderer => renderer.IsOn);

    /// <param name="body">Carries it, and then draws it.</param>
    protected Model Begin(int id, Model? body = null)
    {
        // Only starts the loading, so the model is not usable until Run has been called often
        // enough.
        var model = new Model();
        model.createFromFileAsync(body, id == Man ? "pc01_m" : $"m{id}", id, MdlBase.HEADFLAG_SHOW, forceFirst: false, delayMode: false,
            enableStompSmoke: false, enableShaderGlow: false, default, default, "test", null, 0);
        _models.Add(model);
        return model;
    }

    protected Model Load(int id, Model? body = null)
    {
        Model model = Begin(id, body);
        RunUntil(model.isModelCreated);
        // One frame more, so that the finished model has also been updated and drawn once.
        Run();
        return model;
    }

    protected void RunUntil(Func<bool> done) => Until(done, () => Run());

    protected void Run(int frames = 1)
    {
        for (int i = 0; i < frames; i++)
        {
            Frame();
            if (ServerAnswers)
            {
                // Comes before Drive, so what a model asks for in this frame is answered in the
                // next one at the earliest.
                Server.Answer(Manager);
            }
            Drive();
        }
    }

    /// <summary>A frame of the models alone.</summary>
    protected void Drive()
    {
        // Three passes keep the order: all models proceed, then the registry updates, then they
        // draw. With FrameUnits at half a frame, two calls move a clip by one.
        foreach (Model model in _models)
        {
            model.proceed(FrameUnits, 1, long.MaxValue, 0, loadModel: true, atHairId: -1, noWait: false, attachParts: false, attachPartsId: -1);
        }
        EngineLink.getCommon().updateAll();
        foreach (Model model in _models)
        {
            // A model carried by a body is drawn by that body and would otherwise be drawn twice.
            // One without a link model yet is drawn here too.
            if (model.findLinkModel()?.bodyModel is null)
            {
                model.draw();
            }
        }
        FrameLoop.Run(FrameSeconds);
    }
}
