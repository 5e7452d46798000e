namespace yxMobile;

/// <summary>The zone and the ways out of it. Times are milliseconds of the client's clock.</summary>
public sealed partial class GameDataSet
{
    /// <summary>-1 for none.</summary>
    public int m_zoneId = -1, m_toZoneId = -1;

    /// <summary>The zone that the player goes to, as it is shown.</summary>
    public string m_zoneChangeName = "";
    public int m_areaWarpId;
    public int m_mapTypeFlags, m_oldMapTypeFlags;
    public int m_zoneEffectId, m_changeZoneEffectId;
    public CWeatherManager? m_weather;

    /// <summary>What the zone needs.</summary>
    public ResourceIdDataSet[]? m_resourceIdDataSet;
    public ZoneInNotifyDataSet? m_zoneInNotifyDataSet;

    /// <summary>How often the zone's resources had to be fetched again.</summary>
    public int m_zoneInitializeCacheRetry;

    /// <summary>Milliseconds that the last zone took to build.</summary>
    public static long m_mapLoadTime;

    public bool m_onMapRequestSended, m_onMapBlockEnd;

    /// <summary>The next request asks for everybody near again.</summary>
    public bool m_renewResetFlag = true;
    public bool m_createCharaChangeZone;
    public bool m_tutorialCoreTimeFlag;
    public bool m_challengeMapMode;
    public int m_challengeMapZoneType;
    public long m_startTimer;

    // Who greets the player on the loading screen; -1 for nobody.
    public int m_greetingCharaId = -1;
    public bool m_greetingPeople, m_skipInitAutoGreeing;

    public object[]? m_areaWarpDataList, m_GM_areaWarpDataList;
    public Dictionary<int, object>? m_GM_zoneNameDataList;
    public long m_areaWarpStartTime;
    public int m_areaWarpRequestAreaWarpId, m_lastCheckAreaWarpIndex = -1;

    /// <summary>Path finders for the way to a quest.</summary>
    public readonly AStar m_astar = new();
    public readonly AStarMapWall m_astarMapWall = new();

    public bool isTutorialZone() => NotBuilt.Yet<bool>();

    public bool isRaidBossZone() => NotBuilt.Yet<bool>();

    /// <summary>The place in it is not remembered.</summary>
    public bool isNoZoneSave() => NotBuilt.Yet<bool>();

    public bool isWorldEventZone() => NotBuilt.Yet<bool>();

    public bool isChallengeMapZoneType_LW() => NotBuilt.Yet<bool>();

    public bool isChallengeMapZoneType_BA() => NotBuilt.Yet<bool>();

    public bool isNoAutoPartyZone() => NotBuilt.Yet<bool>();

    public bool isNoAutoPartyDialgZone() => NotBuilt.Yet<bool>();

    public int getZoneEffectId() => m_zoneEffectId;

    public void checkChangeZoneEffectId() => NotBuilt.Yet();

    public bool recvZoneDataFromByte(byte[] data) => NotBuilt.Yet<bool>();

    public void clearZoneInNotifyDataSet() => NotBuilt.Yet();

    public void cleanUpAreaWarpData() => NotBuilt.Yet();

    public void checkAreaWarpRequestTimeout() => NotBuilt.Yet();

    public void ClearNaviPathPosList() => NotBuilt.Yet();

    public int getGMAreaWarpListNum() => m_GM_areaWarpDataList?.Length ?? 0;
}
