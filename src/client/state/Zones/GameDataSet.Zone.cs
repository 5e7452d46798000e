namespace yxMobile;

/// <summary>The zone that the character is in. Times are milliseconds of the client's clock.</summary>
public sealed partial class GameDataSet
{
    private const int BookStringSection = 0, VEffectDataSection = 1, VEffectIdSection = 2;

    /// <summary>-1 for none.</summary>
    public int m_zoneId = -1;

    /// <summary>The weather, and the one that it changes to at the end of the frame.</summary>
    private int m_zoneEffectId, m_changeZoneEffectId;
    public CWeatherManager? m_weather { get; private set; }

    /// <summary>What the zone needs.</summary>
    public ResourceIdDataSet[]? m_resourceIdDataSet;
    public ZoneInNotifyDataSet? m_zoneInNotifyDataSet { get; private set; }

    /// <summary>How often the zone's resources had to be fetched again.</summary>
    public int m_zoneInitializeCacheRetry;

    public bool m_onMapRequestSended;

    /// <summary>The next request asks for everybody near again.</summary>
    private bool m_renewResetFlag = true;
    public bool m_createCharaChangeZone { get; private set; }

    /// <summary>Path finders for the way to a quest.</summary>
    public readonly AStar m_astar = new();
    public readonly AStarMapWall m_astarMapWall = new();

    public bool getRenewResetFlag() => m_renewResetFlag;

    public void setRenewResetFlag(bool reset) => m_renewResetFlag = reset;

    public int getZoneEffectId() => m_zoneEffectId;

    public void setChangeZoneEffectId(int id) => m_changeZoneEffectId = id;

    /// <summary>Begins with the weather of the zone.</summary>
    public void StartWeather()
    {
        m_weather ??= new();
        m_weather.setWorldWeather(getZoneEffectId());
        m_weather.changeWeather();
    }

    public void ReleaseWeather()
    {
        m_weather?.release();
        m_weather = null;
    }

    /// <summary>The last step of each frame in the world.</summary>
    public void checkChangeZoneEffectId()
    {
        if (m_zoneEffectId != m_changeZoneEffectId)
        {
            m_zoneEffectId = m_changeZoneEffectId;
            m_weather?.m_worldWeather = m_zoneEffectId;
        }
    }

    public ResourceIdDataSet? findZoneResourceIdSet(string resourceId) => m_resourceIdDataSet?.FirstOrDefault(r => r.m_id == resourceId);

    public void clearZoneInNotifyDataSet()
    {
        m_zoneInNotifyDataSet?.Dispose();
        m_zoneInNotifyDataSet = null;
    }

    /// <summary>Hands each section of the zone's data to its reader.</summary>
    /// <returns>False without data and when a section cannot be read.</returns>
    public bool recvZoneDataFromByte(byte[]? data)
    {
        if (data is not { Length: > 0 })
        {
            return false;
        }
        var body = new BinaryAdapter(data, 0, data.Length);
        for (int left = body.readUByte(); left > 0; left--)
        {
            int type = body.readUByte();
            int size = body.readInt32();
            int offset = body.getReadOffset();
            bool read = size >= 0 && body.skipData(size) && type switch
            {
                BookStringSection => renewBookString(data, size, offset),
                VEffectDataSection => recvVEffectDataFromByte(data, size, offset),
                VEffectIdSection => recvVEffectIdFromByte(data, size, offset),
                _ => true,
            };
            if (!read)
            {
                return false;
            }
        }
        return true;
    }

    public bool recvVEffectDataFromByte(byte[] bytes, int size, int offset) => Attacks.recvVEffectDataFromByte(bytes, size, offset);

    public bool recvVEffectIdFromByte(byte[] bytes, int size, int offset) => Attacks.recvVEffectIdFromByte(bytes, size, offset);
}
