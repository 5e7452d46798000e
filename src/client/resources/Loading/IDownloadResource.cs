namespace yxMobile;

/// <summary>One resource while it is loaded and used: its bytes, a picture made of them, or a package. Whoever keeps it takes a hold. Main thread.</summary>
public interface IDownloadResource
{
    /// <summary>The resource id.</summary>
    string downloadID { get; }

    /// <summary>Asking moves the load on, once a frame.</summary>
    DownloadState state { get; }

    /// <summary>The id names a package and no plain file.</summary>
    bool isAssetBundle { get; }

    /// <summary>Null while it loads, and when the bytes are no package.</summary>
    AssetPackage? assetBundle { get; }

    /// <summary>A new picture at each call; it belongs to the caller.</summary>
    Texture? texture { get; }

    Texture? textureAtFullColor { get; }

    byte[]? getbyte { get; }

    int getbytesize { get; }

    /// <summary>MD5 of the bytes; null without bytes.</summary>
    byte[]? bytehash { get; }

    /// <summary>For whoever handed the load on, to remember it.</summary>
    bool loadCompleted { get; set; }

    /// <summary>Nobody will want it again soon: it goes with its last hold.</summary>
    bool fastReleaseHintFlag { get; set; }

    /// <summary>Number of holds.</summary>
    int refCounter { get; }

    /// <summary>Seconds since the last hold was given back.</summary>
    float delElapsedTime { get; }

    /// <summary>The name under which the registry keeps it.</summary>
    string deleteDownloadID { get; }

    /// <summary>Null when nobody counts its holds.</summary>
    DownloadResourceInfoManager? manager { get; set; }

    void proceed();

    bool compareHash(byte[]? hash);

    /// <returns>32 digits; empty without bytes.</returns>
    string getHashString();

    void incRefCounter(string owner);

    /// <summary>Gives back one hold of the same owner.</summary>
    void decRefCounter(string owner);

    void addDelElapsedTime(float t);

    void setDeleteDownloadID(string id);

    /// <summary>Ends the load. The bytes stay.</summary>
    /// <param name="unloadAllLoadedObjects">Destroys also what was taken out of the package.</param>
    /// <param name="from">Who calls.</param>
    void Unload(bool unloadAllLoadedObjects, string from);

    /// <summary>Lets go of what still runs.</summary>
    /// <param name="unloadAsset">False: a package that was handed out stays.</param>
    /// <param name="from">Who calls.</param>
    void dispose(bool unloadAsset, string from);
}
