namespace yxMobile;

/// <summary>The packages of people. They are opened on workers and stay open while players choose. Main thread.</summary>
public static class FigurePackages
{
    private static readonly Dictionary<string, Entry> s_open = [];

    /// <returns>Null while it is being opened, and when there is none.</returns>
    public static AssetPackage? Find(string id) => Ask(id).Opening?.Package;

    /// <summary>Begins to fetch it. One that is missing is done too.</summary>
    public static bool IsDone(string id) => Ask(id) is { HasFailed: true } or { Opening.IsDone: true };

    /// <summary>No figure may be left.</summary>
    public static void Release()
    {
        foreach (Entry entry in s_open.Values)
        {
            entry.Opening?.Package?.Unload(true);
        }
        s_open.Clear();
    }

    private static Entry Ask(string id) => s_open.TryGetValue(id, out Entry? known) ? known : s_open[id] = new(id);

    /// <summary>From beside the program when it brought them along, else from the device or the server.</summary>
    private sealed class Entry : IResourceManagerObserver
    {
        private const int RequestId = 0x30000;

        public Entry(string id)
        {
            string path = Path.Combine(App.ContentFolder, "packages", id);
            if (File.Exists(path))
            {
                Opening = AssetPackage.OpenFile(path);
                return;
            }
            HasFailed = Services.Find<ResourceManager>(INSTANCEID.RESOURCE_MANAGER)?.autoDLGetBytesFromResourceIds(
                [new(id, new byte[16], 0) { m_nocheckHash = true }], RequestId, "CharacterSelect", ResourceManager.ADL_FLAG_DL_SAVE, false, this) != true;
        }

        public PackageRequest? Opening { get; private set; }

        public bool HasFailed { get; private set; }

        public void resourcesReady(long id, ResourceIdDataSet[]? idList, IDownloadResource?[]? datas)
        {
            if (datas is [{ getbyte: { } bytes }, ..])
            {
                Opening = AssetPackage.Open(bytes);
            }
            else
            {
                HasFailed = true;
            }
        }

        public void requestDeleted(long id, ResourceIdDataSet[] idList) => HasFailed = Opening is null;
    }
}
