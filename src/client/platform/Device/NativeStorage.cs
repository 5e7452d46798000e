namespace util;

[Spare]
public static class NativeStorage
{
    /// <returns>Free bytes where the cache lies. Throws when the system does not tell.</returns>
    public static ulong GetAvailableStorage() => GetAvailableStorageByteForAndroid();

    public static ulong GetAvailableStorageByteForAndroid() => (ulong)new DriveInfo(Path.GetFullPath(App.CacheFolder)).AvailableFreeSpace;
}
