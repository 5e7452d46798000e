namespace yxMobile;

public sealed partial class ZoneResourceList
{
    /// <summary>What one zone of a game server needed.</summary>
    public sealed partial class ZoneData(int gsId, int zoneId)
    {
        public int m_gsId = gsId;
        public int m_zoneId = zoneId;
        public ResourceIdDataSet[]? m_resourceSet;

        /// <returns>What is not in memory; null when all is.</returns>
        public ResourceIdDataSet[]? loadCache(ZoneResourceList zrl) => NotBuilt.Yet<ResourceIdDataSet[]?>();

        public bool checkSameList(int toZoneId, ResourceIdDataSet[] ids) => NotBuilt.Yet<bool>();

        /// <summary>Drops what has changed since, and tells its names.</summary>
        public void removeDifferenceCache(ZoneResourceList zrl, ResourceIdDataSet[] ids, List<string> removedIds) => NotBuilt.Yet();

        public void putResourceIdDataSet(ResourceIdDataSet[] resIdList, ResourceIdDataSet[] excludeIdList) => NotBuilt.Yet();
    }
}
