namespace yxMobile;

/// <summary>What the server tells of a zone that a player has made: its map, its things and where they stand.</summary>
public sealed class ZoneInNotifyDataSet
{
    /// <summary>Each entry of a list is a block, which begins with its size.</summary>
    private const int LeastEntrySize = 4;

    /// <summary>The zone is a player's land.</summary>
    public bool m_landPublicAppDataType;

    public string m_landTokenId = "", m_mapResourceId = "", m_mapResourceName = "", m_miniMapImageId = "", m_mapBinResourceId = "", m_bgmResourceId = "";
    public byte[] m_mapResourceHash = [], m_miniMapImageHash = [], m_mapBinHash = [], m_bgmResourceHash = [];
    public LandObjectContainer m_landObjectContainer = new();
    public LandLayoutList m_landLayoutList = new();

    private string? m_cachedMapResourceName, m_cachedMapBinName, m_cachedMinimapName;

    /// <summary>The name to download the map by; empty when the land has none of its own.</summary>
    public string dlMapResourceName => m_cachedMapResourceName ??= DownloadName("MP_UGC_LAND_MAP_", m_mapResourceName);

    public string dlMapBinName => m_cachedMapBinName ??= DownloadName("MW_UGC_LAND_MAPBIN_", m_mapBinResourceId);

    public string dlMinimapName => m_cachedMinimapName ??= DownloadName("MM_UGC_LAND_MINIMAP_", m_miniMapImageId);

    /// <returns>An empty record for no data and for data that cannot be read.</returns>
    public static ZoneInNotifyDataSet Parse(byte[]? data)
    {
        ZoneInNotifyDataSet land = new();
        if (data is null or [])
        {
            return land;
        }
        try
        {
            BinaryAdapter body = new(data, 0, data.Length);
            InBlock(body, land.ReadNames);
            InBlock(body, land.ReadHashes);
            InBlock(body, list => ForEach(list, land.ReadObject));
            InBlock(body, list => ForEach(list, entry => InBlock(entry, land.ReadLayout)));
            return land;
        }
        catch (Exception e)
        {
            Log.Warning($"The data of a player's land cannot be read: {e.Message}");
            return new();
        }
    }

    /// <summary>Lets go of the models of the land's things.</summary>
    public void Dispose() => m_landObjectContainer.Dispose();

    private static string DownloadName(string prefix, string name) => name.Length == 0 ? "" : prefix + name;

    /// <summary>What a newer server appends inside a block is skipped.</summary>
    private static void InBlock(BinaryAdapter body, Action<BinaryAdapter> read)
    {
        BinaryAdapter.ChunkBlock block = body.chunkBlockStart();
        read(body);
        block.end();
    }

    private static void ForEach(BinaryAdapter body, Action<BinaryAdapter> read)
    {
        for (int left = body.readCount(LeastEntrySize); left > 0; left--)
        {
            read(body);
        }
    }

    private static Dictionary<string, string> ReadProperties(BinaryAdapter body)
    {
        Dictionary<string, string> properties = [];
        ForEach(body, entry => InBlock(entry, pair => properties[pair.readSz2()] = pair.readSz2()));
        return properties;
    }

    private static Vector3 ReadVector(BinaryAdapter body) => new(body.readInt32(), body.readInt32(), body.readInt32());

    private void ReadNames(BinaryAdapter body)
    {
        m_landPublicAppDataType = body.readUByte() == 1;
        m_landTokenId = body.readSz2();
        m_mapResourceId = body.readSz2();
        m_mapResourceName = body.readSz2();
        m_miniMapImageId = body.readSz2();
        m_mapBinResourceId = body.readSz2();
        m_bgmResourceId = body.readSz2();
    }

    private void ReadHashes(BinaryAdapter body)
    {
        m_mapResourceHash = body.readMD5();
        m_miniMapImageHash = body.readMD5();
        m_mapBinHash = body.readMD5();
        m_bgmResourceHash = body.readMD5();
    }

    private void ReadObject(BinaryAdapter body)
    {
        BinaryAdapter.ChunkBlock head = body.chunkBlockStart();
        string approvedType = body.readSz2();
        string id = body.readSz2();
        string name = body.readSz2();
        ReadProperties(body);
        head.end();
        InBlock(body, hash => m_landObjectContainer.AddLandObject(new(approvedType, id, name, hash.readMD5())));
    }

    private void ReadLayout(BinaryAdapter body)
    {
        string layoutId = body.readSz2();
        string resourceId = body.readSz2();
        Vector3 at = ReadVector(body) / 1000;
        Quaternion turn = Angles.ToRotation(ReadVector(body) / 10000);
        float scale = body.readInt32() / 10000f;
        m_landLayoutList.Add(new(layoutId, resourceId, at.X, at.Y, at.Z, turn.X, turn.Y, turn.Z, turn.W, scale, ReadProperties(body)));
    }
}
