namespace yxMobile;

/// <summary>
/// The journey to a zone. A warp and the choice of a character tell where it leads before it begins (<see cref="TravelTo"/>); other
/// journeys begin without a word, and the loading screen learns their end with the arrival.
/// </summary>
public sealed partial class GameDataSet
{
    /// <summary>The server has told where the next journey leads.</summary>
    private bool _isDestinationTold;

    /// <summary>Of the journey, and afterwards of the zone that it led to. Null while nobody knows.</summary>
    public Destination? m_destination { get; private set; }

    public int m_toZoneId => m_destination?.Zone ?? -1;

    public int m_toZoneImageId => m_destination?.Image ?? 0;

    /// <summary>The zone that the player goes to, as it is shown; empty while nobody travels.</summary>
    public string m_zoneChangeName { get; private set; } = "";

    /// <summary>The warp through which the character came.</summary>
    public int m_areaWarpId { get; private set; }

    /// <summary>The picture of this zone.</summary>
    public int m_zoneImageId { get; private set; }

    public void TravelTo(Destination destination) => (m_destination, _isDestinationTold) = (destination, true);

    /// <summary>The player leaves for another zone.</summary>
    /// <param name="areaWarpId">0 for a journey without a warp.</param>
    public void BeginJourney(int areaWarpId)
    {
        m_areaWarpId = areaWarpId;
        _questWarp.End();
        if (!_isDestinationTold)
        {
            (m_destination, m_zoneChangeName) = (null, "");
        }
        else if (m_destination is { Name.Length: > 0 })
        {
            m_zoneChangeName = m_destination.Name;
        }
    }

    /// <summary>The server has named the zone, its map and its files. The world is built from them next.</summary>
    public void EnterZone(int zoneId, ResourceIdDataSet[]? files, int areaWarpId, string name, int mapTypeFlags)
    {
        (m_zoneId, m_resourceIdDataSet, m_areaWarpId) = (zoneId, files, areaWarpId);
        setMapName(name);
        setMapTypeFlags(mapTypeFlags);
    }

    /// <summary>After <see cref="EnterZone"/>: a loading screen that did not know the zone shows it now.</summary>
    /// <param name="imageId">0 for the zone's own number.</param>
    public void EndJourney(int imageId)
    {
        (m_zoneImageId, _isDestinationTold) = (imageId, false);
        if (m_toZoneId != m_zoneId)
        {
            m_destination = new(m_zoneId, m_mapName, imageId != 0 ? imageId : m_zoneId);
            if (m_autoGreeting.isStarted())
            {
                m_autoGreeting.settingBG();
            }
        }
    }

    /// <summary>The journey that was told of does not begin.</summary>
    private void StayHere() => (m_zoneChangeName, _isDestinationTold) = ("", false);

    /// <summary>The character is on its map.</summary>
    public void ForgetZoneChange() => m_zoneChangeName = "";

    /// <summary>Where the character was last, before it enters the world.</summary>
    public void setLastPlace(int zoneId, string name, int imageId) => (m_zoneId, m_zoneChangeName, m_zoneImageId) = (zoneId, name, imageId);
}
