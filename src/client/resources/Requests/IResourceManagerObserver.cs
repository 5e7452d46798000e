namespace yxMobile;

/// <summary>Asked for resources.</summary>
public interface IResourceManagerObserver
{
    /// <summary>All are settled; null where one failed.</summary>
    void resourcesReady(long id, ResourceIdDataSet[] idList, IDownloadResource?[] datas);

    void requestDeleted(long id, ResourceIdDataSet[] idList);
}
