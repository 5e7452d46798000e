namespace yxMobile;

public sealed partial class ZoneResourceList
{
    /// <summary>What one zone of a game server needed.</summary>
    public sealed class ZoneData(int gsId, int zoneId)
    {
        public int m_gsId = gsId;
        public int m_zoneId = zoneId;

        /// <summary>Null when the zone had no list.</summary>
        public ResourceIdDataSet[]? m_resourceSet;

        /// <returns>What is not in memory; null when all is.</returns>
        public ResourceIdDataSet[]? loadCache(ZoneResourceList zrl) => NullWhenEmpty(m_resourceSet?.Where(own => zrl.getResourceCache(own) is null));

        [Spare]
        public void removeAllCache(ZoneResourceList zrl) => Array.ForEach(m_resourceSet ?? [], own => zrl.removeResourceCache(own.m_id));

        /// <summary>It is this zone, and all that it needed is still listed, unchanged. More may be listed.</summary>
        public bool checkSameList(int toZoneId, ResourceIdDataSet[]? resIdList) =>
            toZoneId == m_zoneId && m_resourceSet is not null && resIdList is not null && !Outdated(m_resourceSet, resIdList).Any();

        /// <summary>Drops from memory what has changed or is no longer listed.</summary>
        /// <param name="removedIds">Takes the ids that were in memory.</param>
        public void removeDifferenceCache(ZoneResourceList zrl, ResourceIdDataSet[]? resIdList, List<string>? removedIds)
        {
            if (m_resourceSet is null || resIdList is null)
            {
                return;
            }
            foreach (string id in Outdated(m_resourceSet, resIdList))
            {
                if (zrl.removeResourceCache(id))
                {
                    removedIds?.Add(id);
                }
            }
        }

        public void putResourceIdDataSet(ResourceIdDataSet[]? resIdList, ResourceIdDataSet[]? excludeIdList) => m_resourceSet =
            resIdList?.Where(id => Named(excludeIdList, id.m_id) is null).Select(static id => id.Copy()).ToArray() ?? m_resourceSet;

        /// <returns>What the zone did not need last time; null when there is nothing.</returns>
        [Spare]
        public ResourceIdDataSet[]? downloadResourceList(ResourceIdDataSet[]? resIdList) =>
            m_resourceSet is null ? resIdList : NullWhenEmpty(resIdList?.Where(id => Named(m_resourceSet, id.m_id) is null));

        /// <summary>Takes size and hash of what another zone needs too.</summary>
        public void adjustResourceIdDataSet(ResourceIdDataSet[]? resourceSet)
        {
            foreach (ResourceIdDataSet own in m_resourceSet ?? [])
            {
                if (Named(resourceSet, own.m_id) is { } newer && Differ(own, newer))
                {
                    own.m_hash = [.. newer.m_hash];
                    own.updateDataSize(newer.getSize());
                }
            }
        }

        private static bool Differ(ResourceIdDataSet own, ResourceIdDataSet other) => own.getSize() != other.getSize() || !own.compareHash(other.m_hash);

        /// <summary>The ids that have changed, then those that are gone.</summary>
        private static IEnumerable<string> Outdated(ResourceIdDataSet[] stored, ResourceIdDataSet[] listed) => listed
            .Where(id => Named(stored, id.m_id) is { } own && Differ(own, id))
            .Concat(stored.Where(own => Named(listed, own.m_id) is null))
            .Select(static id => id.m_id);

        private static ResourceIdDataSet[]? NullWhenEmpty(IEnumerable<ResourceIdDataSet>? ids) => ids?.ToArray() is { Length: > 0 } list ? list : null;
    }
}
