namespace yxMobile;

/// <summary>The way into a zone.</summary>
public sealed partial class GameDataSet
{
    /// <summary>The map that the player is on, as it is shown.</summary>
    public string m_mapName { get; private set; } = "";

    /// <summary>What every zone needs, as the login told.</summary>
    public ResourceIdDataSet[]? m_loginResourceIdDataSet { get; private set; }

    /// <summary>That list was asked for.</summary>
    public bool m_loadingLoginResourceList { get; private set; }

    public void setLoginResourceIdDataSet(ResourceIdDataSet[]? files) => m_loginResourceIdDataSet = files;

    public void setLoadingLoginResourceList(bool loading) => m_loadingLoginResourceList = loading;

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
        int zone = body.readInt32();
        ResourceIdDataSet[]? files = RecvMessageAll.analyzeResourceIdList2(body);
        BinaryAdapter.ChunkBlock chunk = body.chunkBlockStart();
        int areaWarp = body.readInt32();
        string name = body.readSz2();
        EnterZone(zone, files, areaWarp, name, mapTypeFlags: body.readInt32());
        setZoneEffectId(body.readInt32());
        EndJourney(imageId: body.readInt32());
        chunk.end();
        m_zoneInNotifyDataSet = ZoneInNotifyDataSet.Parse(body.readBin32());
        m_createCharaChangeZone = m_tutorialCoreTimeFlag = false;
        setGameMode(GAMEMODE.ZONEINITIALIZE, nameof(recvZoneInNotify2));
    }
}
