namespace yxMobile;

/// <summary>What each zone needed last time, and what of it is still here.</summary>
public sealed partial class ZoneResourceList : IResourceManagerObserver
{
    public bool load() => NotBuilt.Yet<bool>();

    public bool save() => NotBuilt.Yet<bool>();

    public void destroy() => NotBuilt.Yet();

    public ZoneData? getResourceZoneData(int gsId) => NotBuilt.Yet<ZoneData?>();

    public bool setResourceZoneData(int gsId, ZoneData zd) => NotBuilt.Yet<bool>();

    public IDownloadResource? getResourceCache(ResourceIdDataSet rds) => NotBuilt.Yet<IDownloadResource?>();

    public bool setResourceCache(ResourceIdDataSet rds, IDownloadResource dr, bool force) => NotBuilt.Yet<bool>();

    public bool checkResourceHash(ResourceIdDataSet rds, ResourceIdDataSet[] resourceIdList, string from) => NotBuilt.Yet<bool>();

    public void useResourceCache(string id) => NotBuilt.Yet();

    public bool isLoadingResource(ResourceIdDataSet[]? idList, ResourceIdDataSet rds) => NotBuilt.Yet<bool>();

    public bool isRemovedCacheResource(List<string> removedIds, ResourceIdDataSet rds) => NotBuilt.Yet<bool>();

    public void removeResourceCacheFromType(string type) => NotBuilt.Yet();

    public void resourcesReady(long id, ResourceIdDataSet[] idList, IDownloadResource?[] datas) => NotBuilt.Yet();

    public void requestDeleted(long id, ResourceIdDataSet[] idList) => NotBuilt.Yet();
}
