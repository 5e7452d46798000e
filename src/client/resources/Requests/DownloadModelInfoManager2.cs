namespace yxMobile;

/// <summary>What the server has to offer.</summary>
public sealed partial class DownloadModelInfoManager2
{
    public ResourceIdDataSet[] getSoundResouceIdDataSet() => NotBuilt.Yet<ResourceIdDataSet[]>();

    /// <returns>Null when the server has no such sound.</returns>
    public DownloadDataInfo? getDownloadSoundInfo(string soundName) => NotBuilt.Yet<DownloadDataInfo?>();

    public void cleanup() => NotBuilt.Yet();
}
