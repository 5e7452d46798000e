using yxMobile;
using zq3d;

namespace Scenes.World;

/// <summary>Packages of the built content in the resource pool, as if a server had sent them. Models then load without one.</summary>
public static class ModelShelf
{
    private const string Holder = nameof(ModelShelf);

    /// <summary>Puts the packages of these models there.</summary>
    public static void Stock(params IEnumerable<int> models)
    {
        foreach (int model in models)
        {
            Stock(MdlBase.getModelFilename(model, null));
        }
    }

    public static void Stock(string id)
    {
        ResPool pool = ResPool.getCommonPool();
        if (pool.isExistsResourceContiner(id))
        {
            return;
        }
        var load = new DownloadResourceInfo(File.ReadAllBytes(Path.Combine(App.ContentFolder, "packages", id)), id);
        while (load.state == DownloadState.Loading)
        {
            DownloadResourceInfoManager.getInstance().proceed(0);
            Thread.Sleep(1);
        }
        pool.registResourceContainer(id, load, ResPool.PoolType.NORMAL, Holder);
    }

    /// <summary>Nothing of the models is left for whoever comes next.</summary>
    public static void Clear()
    {
        EngineLink.getCommon().clear();
        ObjPool.getCommonPool().destroy();
        TextureArray.getCommon().destroyAll();
        ResPool.getCommonPool().cleanup();
    }
}
