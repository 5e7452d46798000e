/*
 * Asks the server for a gacha and the list of the others, and takes what comes back into the data
 * set and load state of its GachaType. loadStart moves the kind to LOAD_WAITING, and
 * recvInfoNotify moves it on to LOADED, or to MAINTENANCE or ERROR when the code is not 0.
 * recvListNotify fills in the other gachas without touching the load state. The two notices may
 * come in either order: the list makes a data set if there is none, and the info takes over the
 * list it finds. Banners go through m_imageCache.
 */
namespace yxMobile;

/// <summary>Loads a gacha and the list of the others.</summary>
public sealed partial class ItemGachaManager
{
    /// <param name="openGachaId">Empty for the present one of the kind.</param>
    /// <param name="reload">Also when it is there or on its way.</param>
    /// <param name="useDebug">With samples in place of the server.</param>
    public void loadStart(GachaType type, string openGachaId, bool reload, bool useDebug)
    {
        // Compared before it is overwritten. The flag is shared by all kinds, and playStart reads
        // it too.
        bool changesMode = m_useDebug != useDebug;
        m_useDebug = useDebug;
        // The same gacha is not asked for twice while it is loaded or on its way. Another id,
        // reload or a switch to or from samples gets through, and so does the same id after an
        // error.
        if (getStateData(type) is not { } state
            || !changesMode && !reload && state.m_openGachaId == openGachaId && state.m_loadState is LoadState.LOAD_WAITING or LoadState.LOADED)
        {
            return;
        }
        // Samples need no request. When a request is refused, the id and the load state stay as
        // they were.
        if (useDebug || requestList(type, openGachaId))
        {
            state.m_openGachaId = openGachaId;
            changeLoadState(type, LoadState.LOAD_WAITING);
        }
    }

    /// <returns>False when the connection takes no request now.</returns>
    public bool requestList(GachaType type, string openGachaId)
    {
        if (type is GachaType.DRESSUP or GachaType.SPECIAL)
        {
            AskForPoints();
        }
        // The lottery has no list of its own here and asks for the one of DRESSUP.
        GachaType listed = type == GachaType.LOTTERY ? GachaType.DRESSUP : type;
        // The list is asked for only once the first request has been taken, and false means that
        // one of the two was refused.
        return Requests.clientGachaInfoRequest(0, (int)type, openGachaId, 0) && Requests.clientGachaListRequest(0, (int)listed, 0);
    }

    /// <summary>Takes a use of a banner, and loads it if need be.</summary>
    public bool requestImage(string imagePath, TextureFilter filterMode, bool reload) =>
        m_imageCache.loadImage(imagePath, filterMode, reload, preload: false);

    public void cancelImage(string imagePath) => m_imageCache.cancelImage(imagePath);

    /// <returns>Null until it has come.</returns>
    public Texture? getImage(string imagePath) =>
        getImageLoadState(imagePath) == GachaImageCache.LoadState.TEXTURED ? m_imageCache.findTexture(imagePath) : null;

    public GachaImageCache.LoadState getImageLoadState(string imagePath) => m_imageCache.getLoadState(imagePath);

    /// <summary>The server writes "@n" for a new line.</summary>
    public static string convertLabelLineBreaks(string? text) => text?.Replace("@n", "\n", StringComparison.Ordinal) ?? "";

    private void AskForPoints()
    {
        Requests.clientGachaPointRequest();
        Requests.clientAccountPointRequest();
    }

    private void recvInfoAnswer(BinaryAdapter body)
    {
        // Only a failure matters here. With code 0 the load goes on waiting for recvInfoNotify.
        if (ReadHeader(body) is { Code: not 0 } failed)
        {
            changeLoadState(failed.Type, failed.Code == UnderMaintenance ? LoadState.MAINTENANCE : LoadState.ERROR);
        }
    }

    private void recvInfoNotify(BinaryAdapter body)
    {
        if (ReadHeader(body) is not { } header)
        {
            return;
        }
        if (header.Code != 0)
        {
            changeLoadState(header.Type, header.Code == UnderMaintenance ? LoadState.MAINTENANCE : LoadState.ERROR);
            return;
        }
        // A new data set has no list of others yet, so its expiry is now, unless an earlier one
        // hands on its own date below.
        var dataSet = new ItemGachaDataSet { m_otherGachaInfoCacheExpireDate = Now };
        // A number stands before each of the two blocks, and the block is read only if it is above
        // zero. The reads must keep this order, since each one starts where the last ended.
        if (body.readInt32() > 0)
        {
            recvInfoCommon(dataSet, body);
        }
        if (body.readInt32() > 0)
        {
            dataSet.m_userData = ReadUser(body);
        }
        // The notice replaces the whole data set but carries no list of others, so the list and
        // its expiry are taken over from the one before.
        if (getItemGachaDataSet(header.Type) is { } before)
        {
            dataSet.m_otherGachaInfoList = before.m_otherGachaInfoList;
            dataSet.m_otherGachaInfoCacheExpireDate = before.m_otherGachaInfoCacheExpireDate;
        }
        updateItemGachaDataSet(header.Type, dataSet);
        // A notice that comes in any other state renews the data and leaves the state alone.
        if (getLoadState(header.Type) == LoadState.LOAD_WAITING)
        {
            changeLoadState(header.Type, LoadState.LOADED);
        }
    }

    private void recvListNotify(BinaryAdapter body)
    {
        // A failed or empty list is dropped, and what was there before stays.
        if (ReadHeader(body, hasSession: false) is not { Code: 0 } header || body.readInt32() <= 0)
        {
            return;
        }
        ItemGachaDataSet? dataSet = getItemGachaDataSet(header.Type);
        if (dataSet is null)
        {
            updateItemGachaDataSet(header.Type, dataSet = new());
        }
        body.skipInt16();
        dataSet.m_otherGachaInfoCacheExpireDate = ReadTime(body);
        // When no list can be read the old one is kept, though its expiry is already the new one.
        if (ReadShortList(body, ReadOther) is { } others)
        {
            dataSet.m_otherGachaInfoList = others;
        }
    }

    private void recvPreloadImages(BinaryAdapter body)
    {
        for (int left = body.readCount(least: 2); left > 0; left--)
        {
            m_imageCache.loadImage(body.readString16S(), TextureFilter.Bilinear, reload: false, preload: true);
        }
    }

    /// <summary>Throws away the pictures on the device that are not the server's any more.</summary>
    private static void recvGachaImageHashResult(BinaryAdapter body)
    {
        for (int left = body.readCount(least: 18); left > 0; left--)
        {
            // All three fields are read before anything is decided, so the next entry starts at
            // the right place.
            string picture = body.readString8S(), held = body.readString8S();
            byte[] digest = body.readMD5();
            // A body that is cut short, or an entry without a digest, proves nothing about the
            // picture, so nothing is deleted for it.
            if (!body.IsCut && digest.Length > 0 && held != Util.MD5ToString(digest))
            {
                CacheLib.deleteExpireCache(picture, nameof(recvGachaImageHashResult));
            }
        }
    }
}
