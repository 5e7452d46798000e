namespace yxMobile;

/// <summary>The way into a zone.</summary>
public sealed partial class GameDataSet
{
    /// <summary>Where the last warp leads, as the server answered; empty for nowhere.</summary>
    public string m_toMapName = "";

    /// <summary>The map that the player is on, as it is shown.</summary>
    public string m_mapName = "";

    /// <summary>Pictures of the loading screen: of this zone and of the next.</summary>
    public int m_zoneImageId, m_toZoneImageId;

    /// <summary>What every zone needs, as the login told.</summary>
    public ResourceIdDataSet[]? m_loginResourceIdDataSet;

    /// <summary>That list was asked for.</summary>
    public bool m_loadingLoginResourceList;

    public void setCreateCharaChangeZone(bool value) => m_createCharaChangeZone = value;

    /// <summary>The weather of the zone.</summary>
    public void setZoneEffectId(int id) => m_zoneEffectId = m_changeZoneEffectId = id;

    /// <summary>The zone's name, which the loading screen also shows when it knows no other.</summary>
    public void setMapName(string name)
    {
        m_mapName = name;
        if (m_zoneChangeName.Length == 0 && name.Length > 0)
        {
            m_zoneChangeName = name;
            m_progBar.setLabel(Texts.WORLD_ON_THE_WAY.Replace("<MAP_NAME>", name));
        }
    }

    /// <summary>The server puts the player into a zone.</summary>
    public void recvZoneInNotify2(BinaryAdapter body)
    {
        clearZoneInNotifyDataSet();
        m_zoneId = body.readInt32();
        m_resourceIdDataSet = RecvMessageAll.analyzeResourceIdList2(body);
        BinaryAdapter.ChunkBlock chunk = body.chunkBlockStart();
        m_areaWarpId = body.readInt32();
        setMapName(body.readSz2());
        m_oldMapTypeFlags = m_mapTypeFlags;
        m_mapTypeFlags = body.readInt32();
        setZoneEffectId(body.readInt32());
        m_zoneImageId = body.readInt32();
        chunk.end();
        m_zoneInNotifyDataSet = ZoneInNotifyDataSet.Parse(body.readBin32());
        m_createCharaChangeZone = m_tutorialCoreTimeFlag = false;
        setGameMode(GAMEMODE.ZONEINITIALIZE, nameof(recvZoneInNotify2));
    }
}
