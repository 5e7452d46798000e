using System.Collections;

namespace orv3DEngine;

/// <summary>Holds models in the resource pool: some built-in ones for the whole run, and those of the zone while the player is in it.</summary>
public sealed class ZQ3DResource_Adapter
{
    private const string REF_NAME = "ZQ3DResource_Adapter";

    /// <summary>A name that ends with a slash is a folder; a list of the same name tells its files.</summary>
    private static readonly string[] s_builtIn =
    [
        "itemmodel_mtxt", "item/sys_target_chr_ad/",
        "effect/eff_map/eff_arrow_001a/", "effect/eff_map/eff_arrow_002a/", "effect/eff_map/eff_arrow_003a/",
    ];

    private static readonly string[] s_touchedKinds = ["mtxt.bytes", ".bmp", ".png", ".prefab", ".fbx"];

    private readonly ResPool m_resPool = ResPool.getCommonPool();
    private readonly List<ResPool.ResourceContainer> m_modelList = [], m_loadedItems = [];

    /// <summary><see cref="load"/> has run to its end.</summary>
    public bool initialized { get; private set; }

    [Spare]
    public bool exit() => unloadModelResource();

    /// <summary>Registers the built-in models, one in each frame.</summary>
    public IEnumerator load()
    {
        foreach (string name in s_builtIn)
        {
            if (!name.EndsWith('/'))
            {
                Keep(name);
                yield return null;
            }
            else if (ListedFiles(name) is { } files)
            {
                yield return null;
                foreach (string file in files)
                {
                    Keep(file);
                    yield return null;
                }
            }
        }
        initialized = true;
    }

    /// <summary>Registers the packages of a zone, up to the first that is missing.</summary>
    public bool loadModelResource(IDownloadResource?[] modelDataList, IProgressObserver? obs)
    {
        try
        {
            foreach (IDownloadResource? data in modelDataList.TakeWhile(static data => data is not null))
            {
                if (PoolLookup.Register(data!, ResPool.PoolType.GAME_MAIN, REF_NAME) is { } container)
                {
                    m_modelList.Add(container);
                }
                obs?.poll();
            }
        }
        catch (Exception e) // the zone can be entered without them
        {
            Log.Exception("The models of the zone", e);
        }
        return true;
    }

    public bool unloadModelResource() => Drop(m_modelList);

    public bool unload() => Drop(m_loadedItems);

    /// <summary>Lets each file of a listed folder pass through the pool, which keeps it for a while.</summary>
    [Spare]
    public void loadResourceFromFileTree(string path)
    {
        foreach (string file in ListedFiles(path) ?? [])
        {
            Touch(file);
        }
    }

    /// <summary>The same for a folder that lies beside the program as plain files.</summary>
    [Spare]
    public void loadResourcePackage(string folderName)
    {
        List<string> files = [];
        GetAllFiles(Path.Join(BuiltIn.Folder, folderName.TrimEnd('/')), "*", files);
        foreach (string file in files.Where(static file => !file.Contains(".meta") && s_touchedKinds.Any(file.Contains)))
        {
            Touch(Path.GetRelativePath(BuiltIn.Folder, file).Replace('\\', '/'));
        }
    }

    /// <summary>Adds the files below a folder, but for those in hidden folders.</summary>
    [Spare]
    public static void GetAllFiles(string folder, string searchPattern, List<string> files)
    {
        if (!Directory.Exists(folder))
        {
            return;
        }
        files.AddRange(Directory.GetFiles(folder, searchPattern));
        foreach (DirectoryInfo below in new DirectoryInfo(folder).GetDirectories())
        {
            if (!below.Attributes.HasFlag(FileAttributes.Hidden))
            {
                GetAllFiles(below.FullName, searchPattern, files);
            }
        }
    }

    private static string[]? ListedFiles(string folder) =>
        PoolLookup.Peek<TextAsset>(folder.TrimEnd('/'), REF_NAME) is { } list ? new EngineUtil.FileTreeReader(list.Text).Info.GetFiles() : null;

    private static void Touch(string file) => PoolLookup.Peek<EngineObject>(Path.ChangeExtension(file, null), REF_NAME);

    private void Keep(string file)
    {
        if (m_resPool.registResourceContainer(Path.ChangeExtension(file, null), ResPool.PoolType.ALWAYS, REF_NAME) is { } container)
        {
            m_loadedItems.Add(container);
        }
    }

    private bool Drop(List<ResPool.ResourceContainer> containers)
    {
        foreach (ResPool.ResourceContainer container in containers)
        {
            container.decRefCounter(REF_NAME);
            m_resPool.fastRelease(container.name);
        }
        containers.Clear();
        return true;
    }
}
