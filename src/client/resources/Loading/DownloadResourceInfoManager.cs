namespace yxMobile;

/// <summary>Knows every resource that is loaded or being loaded.</summary>
public sealed partial class DownloadResourceInfoManager
{
    private static DownloadResourceInfoManager? s_instance;

    public static DownloadResourceInfoManager getInstance() => s_instance ??= new();

    public void proceed(float oneFrameSpeed) => NotBuilt.Yet();

    /// <summary>Releases everything at once.</summary>
    public void fastAllReleaseDownloadResourceInfo() => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();
}
