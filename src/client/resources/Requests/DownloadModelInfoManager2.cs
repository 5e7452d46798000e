namespace yxMobile;

/// <summary>What the server has to offer.</summary>
public sealed partial class DownloadModelInfoManager2
{
    public ResourceIdDataSet[] getSoundResouceIdDataSet() => NotBuilt.Yet<ResourceIdDataSet[]>();

    public void cleanup() => NotBuilt.Yet();
}
