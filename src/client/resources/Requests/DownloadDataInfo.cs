namespace yxMobile;

/// <summary>One entry of the server's lists.</summary>
public sealed partial class DownloadDataInfo
{
    /// <summary>MD5.</summary>
    public byte[] getHash() => NotBuilt.Yet<byte[]>();
}
