namespace yxMobile;

/// <summary>The packages of people that ship with the program. They are opened on workers and stay open while players choose. Main thread.</summary>
internal static class FigurePackages
{
    private static readonly Dictionary<string, PackageRequest> s_open = [];

    /// <returns>Null while it is being opened, and when there is none.</returns>
    public static AssetPackage? Find(string id) => Ask(id).Package;

    /// <summary>Begins to open it.</summary>
    public static bool IsDone(string id) => Ask(id).IsDone;

    /// <summary>No figure may be left.</summary>
    public static void Release()
    {
        foreach (PackageRequest request in s_open.Values)
        {
            request.Package?.Unload(true);
        }
        s_open.Clear();
    }

    private static PackageRequest Ask(string id) =>
        s_open.TryGetValue(id, out PackageRequest? known) ? known : s_open[id] = AssetPackage.OpenFile(Path.Combine(App.ContentFolder, "packages", id));
}
