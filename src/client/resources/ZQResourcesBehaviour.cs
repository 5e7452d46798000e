using System.Collections;

namespace yxMobile;

/// <summary>Opens packages of the program's own folder in the background.</summary>
[Spare]
public sealed class ZQResourcesBehaviour : Behaviour
{
    /// <summary>What runs, by path.</summary>
    private readonly Dictionary<string, Routine> m_corTable = [];

    /// <param name="callback">Gets null when it cannot be opened.</param>
    public void LoadSteamingAssetsAssetBundleAsync(string path, Action<AssetPackage?> callback)
    {
        if (!m_corTable.ContainsKey(path))
        {
            m_corTable[path] = Run(Open(path, callback));
        }
    }

    private IEnumerator Open(string path, Action<AssetPackage?> callback)
    {
        yield return null;
        PackageRequest opening = AssetPackage.OpenFile(Path.Join(App.ContentFolder, path));
        while (!opening.IsDone)
        {
            yield return null;
        }
        m_corTable.Remove(path);
        callback(opening.Package);
    }
}
