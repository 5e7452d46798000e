/*
 * Fetches the list files and turns them into the dictionaries that the rest of the class answers
 * from. startLoad compares the server's hashes with those of the lists in use and asks Resources
 * for what differs; the outcome comes through resourcesReady, which hands each file to Take. Take
 * picks a reader by the list's type, and ReadAll drives that reader entry by entry. m_state is
 * LOADING from Request on, then COMPLETE or ERROR. Common resources and films are only noted by id
 * here and stored.
 */
using System.Globalization;

namespace yxMobile;

/// <summary>Gets the lists, and reads them.</summary>
public sealed partial class DownloadModelInfoManager2
{
    /// <param name="requestBlockSize">Not used.</param>
    /// <param name="resourceIdDataSetList">What the server told at the login. Without it only lists that are on the device count.</param>
    /// <returns>False when they must be fetched and may not.</returns>
    public bool startLoad(int requestBlockSize, ResourceIdDataSet?[]? resourceIdDataSetList)
    {
        if (resourceIdDataSetList is null or [])
        {
            loadStorageCommonResourceIdList();
            loadStorageMovieResourceIdList();
            // Size 0 means unknown. The hashes are what an earlier call with a server list left in
            // m_hash, or the 16 zero bytes that each list starts with.
            ResourceIdDataSet[] known = Array.ConvertAll(m_listResourceData, static l => new ResourceIdDataSet(l.m_resourceId, l.m_hash, 0));
            // Request answers true even when it is refused, so the result rests on the count
            // alone. With a count above 0 nothing is asked for and m_state stays as it was.
            return Resources.countNeedDownloadResource(known) == 0 && Request(known, ResourceManager.ADL_FLAG_CACHE_POSITIVE);
        }
        // Both are rebuilt from the server's answer, so ids that it no longer names vanish, from
        // the stored records too.
        m_commonResIdDataSetList.Clear();
        m_movieResIdDataSetList.Clear();
        List<ResourceIdDataSet> wanted = [];
        foreach (ResourceIdDataSet id in resourceIdDataSetList.OfType<ResourceIdDataSet>())
        {
            if (ListOf(id.m_id) is { } list)
            {
                bool isRead = m_state == STATE.ERROR || HasData(list.m_type); // a damaged one may have nothing in it
                // A list is left alone only when the file in use and the file last asked for both
                // have the server's hash, and it was read.
                if (!list.IsSame(id.m_hash) || !Util.compareHash(list.m_hash, id.m_hash) || !isRead)
                {
                    list.m_hash = id.m_hash is [] ? new byte[16] : id.m_hash;
                    wanted.Add(new(id.m_id, id.m_hash, id.getSize()));
                }
            }
            else if (id.m_id.StartsWith(CommonKind, StringComparison.Ordinal))
            {
                m_commonResIdDataSetList.Add(id);
            }
            else if (id.m_id.StartsWith(CacheLib.FilmKind, StringComparison.Ordinal))
            {
                m_movieResIdDataSetList.Add(id);
            }
        }
        saveStorageCommonResourceIdList();
        saveStorageMovieResourceIdList();
        if (wanted.Count > 0)
        {
            CommonResourceManager.getInstance().removeCommonResources([.. wanted], "DownloadModelInfoManager2.startLoad");
            Request([.. wanted], ResourceManager.ADL_FLAG_NONE);
        }
        else if (m_state == STATE.ERROR)
        {
            m_state = STATE.COMPLETE; // a list was damaged on the server, and still is: the game can do with the rest
        }
        return true;
    }

    [Spare]
    public void cencelLoad() => Resources.cancelDLFromObserver(this, -1);

    public void resourcesReady(long id, ResourceIdDataSet[]? idList, IDownloadResource?[]? datas)
    {
        if (id != DLREQID_MODEL_INFO)
        {
            return;
        }
        bool all = idList is not null && datas is not null;
        for (int i = 0; i < (datas is null ? 0 : idList?.Length); i++)
        {
            // The &= evaluates its right side even when all is already false, so a failed file
            // does not keep later ones from being read. A null file leaves the old entries of its
            // list in place; an id that is no list counts as good.
            all &= datas![i] is { } file && (ListOf(idList![i].m_id) is not { } list || Take(list, file)); // the others are read all the same
        }
        m_state = all ? STATE.COMPLETE : STATE.ERROR;
    }

    /// <summary>
    /// Nothing is kept per request, so there is nothing to let go of.
    /// </summary>
    public void requestDeleted(long id, ResourceIdDataSet[] idList)
    {
    }

    private ListResourceData? ListOf(string resourceId) => Array.Find(m_listResourceData, l => l.m_resourceId == resourceId);

    private bool Request(ResourceIdDataSet[] ids, int flags)
    {
        // Set before the call, so that an answer given during the call is not overwritten.
        m_state = STATE.LOADING;
        if (!Resources.autoDLGetBytesFromResourceIds(ids, DLREQID_MODEL_INFO, "", flags, false, this))
        {
            m_state = STATE.ERROR;
        }
        return true;
    }

    /// <returns>False when the list is damaged.</returns>
    private bool Take(ListResourceData list, IDownloadResource file)
    {
        byte[] bytes = file.getbyte ?? [];
        if (file is not CacheResourceInfo)
        {
            CacheLib.caching(bytes, file.getHashString(), list.m_resourceId, true);
        }
        // Recorded before the list is read, thus for a damaged one too: in state ERROR startLoad
        // then finds the same hash and does not fetch the same bytes again.
        list.m_realHash = file.bytehash ?? new byte[16];
        var body = new BinaryAdapter(bytes, 0, bytes.Length);
        bool whole = list.m_type switch
        {
            DATA_TYPE.MODEL => ReadAll(body, m_dataListModel, ReadModel),
            DATA_TYPE.TEXTURE => ReadAll(body, m_dataListTexture, ReadTexture),
            DATA_TYPE.SOUND => ReadAll(body, m_dataListSound, ReadSound),
            _ => true
        };
        if (list.m_type == DATA_TYPE.START_DRESSUP)
        {
            m_dataListStartDressup[START_DRESSUP_KEY] = bytes;
        }
        file.fastReleaseHintFlag = true;
        return whole;
    }

    /// <param name="read">False ends the list there; null when it is cut off.</param>
    /// <returns>False when it is shorter than it says.</returns>
    private static bool ReadAll(BinaryAdapter body, Dictionary<string, DownloadDataInfo> list, Func<BinaryAdapter, bool?> read)
    {
        list.Clear();
        bool? more = true;
        // The count comes first. If it says 3 and the bytes end after 2 entries, the third pass
        // yields null and the result is false, but the 2 entries stay in the list.
        for (int left = body.readInt32(); left > 0 && more == true; left--)
        {
            more = body.leftSize() > 0 ? read(body) : null;
        }
        return more is not null && body.leftSize() >= 0;
    }

    private bool? ReadModel(BinaryAdapter body)
    {
        if (ReadEntry(body) is not { } model)
        {
            return null;
        }
        bool head = body.readInt8() != 0;
        // The key is written as getDownloadModelInfo writes it. Of two entries with one id the
        // first stays.
        m_dataListModel.TryAdd(model.m_dataId.ToString(CultureInfo.InvariantCulture), model);
        ORVPlayerCharacter.addItemModelHash(model.m_dataId, model.getDataName(), head ? MdlBase.HEADFLAG_HIDE : MdlBase.HEADFLAG_SHOW);
        return true;
    }

    private bool? ReadTexture(BinaryAdapter body)
    {
        // The offset is taken before the length is read, so the length counts its own bytes as
        // well.
        int start = body.getReadOffset(), length = body.readInt32();
        DownloadDataInfo? texture = ReadEntry(body);
        int state = body.readInt8();
        // With start 100, length 40 and the known fields ending at 130, 10 bytes are left to skip;
        // with length 20 it is -10 and the entry is wrong. As a long, the sum cannot overflow on a
        // wild length.
        long more = (long)start + length - body.getReadOffset(); // fields that this client does not know
        if (texture is null || more < 0)
        {
            deleteStorageCommonResourceIdList(); // the next start fetches everything anew
            return texture is null ? null : false; // the game can do with the textures before a wrong one
        }
        body.skipData((int)Math.Min(more, int.MaxValue));
        m_dataListTexture.TryAdd(texture.getDataName(), texture);
        if (state != 0)
        {
            ORVPlayerCharacter.addInvalidSkirtList(texture.m_dataId, state);
        }
        return true;
    }

    private bool? ReadSound(BinaryAdapter body)
    {
        if (ReadEntry(body) is not { } sound)
        {
            return null;
        }
        m_dataListSound.TryAdd(sound.getDataName(), sound);
        return true;
    }

    /// <returns>Null when it is not all there.</returns>
    private static DownloadDataInfo? ReadEntry(BinaryAdapter body)
    {
        int id = body.readInt32();
        string name = body.readString8S();
        // The size is checked once, after all three reads; below zero means that they ran past the
        // end.
        return body.readBin8() is { } hash && body.leftSize() >= 0 ? new(id, name, hash, 0) : null;
    }
}
