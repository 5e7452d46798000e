namespace yxMobile;

/// <summary>One resource that is loaded.</summary>
public interface IDownloadResource
{
    byte[]? getbyte { get; }

    AssetPackage? assetBundle { get; }

    void incRefCounter(string owner);

    void decRefCounter(string owner);
}
