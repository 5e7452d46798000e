namespace yxMobile;

/// <summary>One resource that is loaded.</summary>
public interface IDownloadResource
{
    byte[]? getbyte { get; }

    AssetPackage? assetBundle { get; }

    /// <summary>The id of the resource.</summary>
    string downloadID { get; }

    /// <summary>MD5 of the bytes.</summary>
    string getHashString();

    void incRefCounter(string owner);

    void decRefCounter(string owner);
}
