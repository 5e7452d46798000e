namespace yxMobile;

/// <summary>Keeps the characters and things around the player: makes them from the server's images, moves them and draws the nearest.</summary>
/// <remarks>One for the process. Main thread.</remarks>
public sealed partial class DrawObjectManager
{
    /// <summary>Images that a model may lie unused in a cache.</summary>
    internal const int CacheLifeLimit = 1800;

    /// <summary>Null outside the world.</summary>
    public DrawObjectManagerSelectObject? m_selectObject;

    private readonly List<DrawObjectManagerObjectGroup> m_group = [];
    private readonly List<IDrawObjectObserver> m_dobjObservers = [];

    /// <summary>All that were created and not deleted yet.</summary>
    private readonly SearchCharaList m_charaList = new();

    private ModelCache m_modelCache = null!, m_modelCachePC = null!;

    private bool m_optLimitedGC = true;

    /// <param name="optLimitedGC">False asks for a collection after characters were deleted.</param>
    /// <param name="cacheMax">Models of monsters that are kept for later.</param>
    /// <param name="cacheMaxPC">The same for all others.</param>
    public void initialize(bool optLimitedGC, int cacheMax, int cacheMaxPC)
    {
        m_selectObject = new();
        m_group.Clear();
        m_optLimitedGC = optLimitedGC;
        m_DCCM_FrameCounter = 0;
        m_charaCreateMax = m_dynamicCharaCreateMax = UsualCharaMax;
        m_dispEquipOther = m_dispSilhouette = true;
        m_showShadow = false;
        m_spriteProceedCounter = NoResume;

        bool poor = Util.isPoorMemoryTerminal();
        m_modelCache = new(cacheMax, CacheLifeLimit, true, poor);
        m_modelCachePC = new(cacheMaxPC, CacheLifeLimit, true, poor || Util.isLowMemoryTerminal());
    }

    /// <summary>The player enters the world.</summary>
    public void cleanUp()
    {
        m_selectObject = new();
        cleanUpObjectAll();
        deleteDelSpriteAll();
        m_renewObject.Clear();
        m_dorTransBuf = null;
        m_DCCM_Timer = 0;
        m_proceedTime = 0;
        m_enableProceedTime = false;
        m_spriteProceedCounter = NoResume;
        ms_modelProceedLimitBaseTimeMs = RunsFast ? MODEL_PROCEED_LIMIT_BASE_TIME_MS_60FPS : MODEL_PROCEED_LIMIT_BASE_TIME_MS;
        ms_modelProceedTotalLimitBaseTimeMs = RunsFast ? MODEL_PROCEED_TOTAL_LIMIT_BASE_TIME_MS_60FPS : MODEL_PROCEED_TOTAL_LIMIT_BASE_TIME_MS;
    }

    /// <summary>The player leaves the world.</summary>
    public void destroy()
    {
        cleanUpObjectAll();
        m_selectObject = null;
        m_renewObject.Clear();
    }

    public void cleanUpObjectAll()
    {
        foreach (DrawObjectManagerObjectGroup group in m_group)
        {
            for (int i = 0; i < group.m_list.Count; i++)
            {
                DrawObjectManagerObject dobj = group.m_list[i];
                if (dobj.m_characterId != 0)
                {
                    deleteNotify(dobj);
                }
                dobj.destroy();
                group.setFreeMark(i);
            }
            group.freeAll();
            group.clearfreeList();
        }
        clearDrawCharaList();
        m_modelCache.destroy();
        m_modelCachePC.destroy();
    }

    public void addGroup(int groupViewId, int oneSpriteInPalette) => m_group.Add(new(groupViewId, oneSpriteInPalette));

    [Spare]
    public void resizeModelCache(int cacheSize, int cacheSizePC)
    {
        m_modelCache.resize(cacheSize);
        m_modelCachePC.resize(cacheSizePC);
    }

    [Spare]
    public void shrinkModelCache()
    {
        m_modelCache.shrink(1);
        m_modelCachePC.shrink(1);
    }

    public void addObserver(IDrawObjectObserver? obs)
    {
        if (obs is not null && !m_dobjObservers.Contains(obs))
        {
            m_dobjObservers.Add(obs);
        }
    }

    public void createNotify(DrawObjectManagerObject dobj)
    {
        m_charaList.add(dobj);
        foreach (IDrawObjectObserver observer in m_dobjObservers)
        {
            observer.createNotify(dobj);
        }
    }

    public void updateNotify(DrawObjectManagerObject dobj)
    {
        foreach (IDrawObjectObserver observer in m_dobjObservers)
        {
            observer.updateNotify(dobj);
        }
    }

    public void deleteNotify(DrawObjectManagerObject dobj)
    {
        foreach (IDrawObjectObserver observer in m_dobjObservers)
        {
            observer.deleteNotify(dobj);
        }
        removeDrawChara(dobj.m_characterGroupId, dobj.m_characterId);
        m_charaList.remove(dobj.m_characterGroupId, dobj.m_characterId);
    }

    /// <summary>Takes a place between the game's space and the engine's, either way.</summary>
    public static Vector3 Mirrored(Vector3 place) => place with { X = -place.X };

    private ModelCache CacheOf(int groupId) => groupId == GameDataSet.OBJECT_GROUP_MONSTER ? m_modelCache : m_modelCachePC;
}
