namespace yxMobile;

/// <summary>Compares what is known with what the server tells at a later login.</summary>
public sealed partial class DownloadModelInfoManager2
{
    /// <returns>False when something has changed, is missing, or is of no known kind.</returns>
    public bool checkResourceList(ResourceIdDataSet?[]? resourceIdDataSetList) => resourceIdDataSetList is null or [] || m_state != STATE.COMPLETE
        || resourceIdDataSetList.OfType<ResourceIdDataSet>().All(id => ListOf(id.m_id) is { } list ? list.IsSame(id.m_hash)
            : id.m_id.StartsWith(CommonKind, StringComparison.Ordinal) ? IsKnown(m_commonResIdDataSetList, id)
            : id.m_id.StartsWith(CacheLib.FilmKind, StringComparison.Ordinal) && IsKnown(m_movieResIdDataSetList, id));

    /// <summary>Deletes from the device what has changed.</summary>
    [Spare]
    public void deleteDifferentResourceCache(ResourceIdDataSet?[]? resourceIdDataSetList)
    {
        if (m_state != STATE.COMPLETE)
        {
            return;
        }
        foreach (ResourceIdDataSet id in (resourceIdDataSetList ?? []).OfType<ResourceIdDataSet>())
        {
            if (ListOf(id.m_id) is { } list && !list.IsSame(id.m_hash)
                || m_commonResIdDataSetList.Concat(m_movieResIdDataSetList).Any(known => known.m_id == id.m_id && !Util.compareHash(known.m_hash, id.m_hash)))
            {
                CacheLib.delete(id.m_id, "deleteDifferentResourceCache");
            }
        }
    }

    /// <summary>A file that was just fetched is newer than what the stored lists tell.</summary>
    [Spare]
    public void updateResourceHash(ResourceIdDataSet resourceIdDataSet)
    {
        if (Update(m_commonResIdDataSetList, resourceIdDataSet))
        {
            saveStorageCommonResourceIdList();
        }
        else if (Update(m_movieResIdDataSetList, resourceIdDataSet))
        {
            saveStorageMovieResourceIdList();
        }
    }

    /// <summary>Whether one of the lists or common resources is among them.</summary>
    [Spare]
    public bool isDownloadInfoResource(ResourceIdDataSet[] resourceIdDataSetList) =>
        Array.Exists(resourceIdDataSetList, id => ListOf(id.m_id) is not null || m_commonResIdDataSetList.Exists(known => known.m_id == id.m_id));

    /// <summary>Whether the films are on the device. One that ships with the program is copied there, and counts.</summary>
    /// <param name="existsOnly">Their sizes do not matter.</param>
    public bool isCachedMovieResources(ResourceIdDataSet[]? resourceIdDataSetList, bool existsOnly)
    {
        foreach (ResourceIdDataSet film in resourceIdDataSetList ?? [])
        {
            string hash = film.getHashString();
            if (!CacheLib.isExist(film.m_id, hash))
            {
                bool shipped = CacheLib.isExistResourcesCache(film.m_id, hash);
                if (shipped)
                {
                    CacheLib.saveResourceToCache(film.m_id);
                }
                return shipped;
            }
            if (!existsOnly && CacheLib.getFileSize(film.m_id, hash) != film.getSize())
            {
                return false;
            }
        }
        return true;
    }

    private static bool IsKnown(List<ResourceIdDataSet> list, ResourceIdDataSet id)
    {
        ResourceIdDataSet[] known = [.. list.Where(k => k.m_id == id.m_id)];
        return known.Length > 0 && Array.TrueForAll(known, k => Util.compareHash(k.m_hash, id.m_hash));
    }

    private static bool Update(List<ResourceIdDataSet> list, ResourceIdDataSet newer)
    {
        ResourceIdDataSet? known = list.Find(k => k.m_id == newer.m_id && (k.getSize() != newer.getSize() || !k.compareHash(newer.m_hash)));
        if (known is not null)
        {
            known.m_hash = [.. newer.m_hash];
        }
        return known is not null;
    }
}
