namespace yxMobile;

/// <summary>Focus, pause, end and restart.</summary>
public sealed partial class GameLoop
{
    private static readonly Lock ms_quitedLock = new();
    private static bool ms_isQuited;

    /// <summary>The program ends. From any thread.</summary>
    public static bool isApplicationQuited
    {
        get
        {
            lock (ms_quitedLock)
            {
                return ms_isQuited;
            }
        }
    }

    public static void SaveGameOptionDataSet()
    {
        if (m_bInit)
        {
            Options.save(false);
        }
    }

    /// <summary>Begins anew with a new game. The options stay.</summary>
    /// <param name="isStartUp">From the boot scene on.</param>
    public void Reboot(bool isStartUp)
    {
        m_started = false;
        m_bInit = false;
        Launcher.SetFirst();
        try
        {
            releaseAllResources();
        }
        catch (Exception e)
        {
            Engine.Log.Exception("Letting go of the last game", e); // the next one begins all the same
        }
        Scene.Load(isStartUp ? StartDownload.SceneName : SceneName);
    }

    /// <summary>From the boot scene on, with a new login.</summary>
    public static void RebootGameLoop()
    {
        ModeCharaSel2.SetNeedLogin();
        Scene.Find(ObjectName)?.Get<GameLoop>()?.Reboot(true);
    }

    /// <summary>What is there of the game lets go of what it holds. The registry keeps its entries until the next game replaces them.</summary>
    public static void releaseAllResources()
    {
        InstanceManager im = InstanceManager.getInstance();
        im.getInstance<GameDataSet>(INSTANCEID.GAMEDATASET)?.onApplicationQuit();
        im.getInstance<AttackKeepAndEffect>(INSTANCEID.GAMEMODE_GAMEMAIN_ATTACKKEEPANDEFFECT)?.onApplicationQuit();
        im.getInstance<IRMQ>(INSTANCEID.RMQ)?.close();
        if (im.getInstance<MusicManager>(INSTANCEID.MUSIC_MANAGER) is { } music)
        {
            music.SetFlag(false);
            music.destroy();
        }
        im.getInstance<CSEManager>(INSTANCEID.SE_MANAGER)?.SetFlag(false);
        SoundManager.GetInstance().destroy();
        im.getInstance<ResourceManager>(INSTANCEID.RESOURCE_MANAGER)?.clearQueue();
        ObjPool.getCommonPool().destroy();
        im.getInstance<ZoneResourceList>(INSTANCEID.ZONE_RESOURCE_LIST)?.destroy();
        CommonResourceManager.getInstance().releaseCommonResources("ModeAppExit.start");
        if (im.getInstance<ZQ3DResource_Adapter>(INSTANCEID.ORV3DRESOURCE) is { } models)
        {
            models.unloadModelResource();
            models.unload();
        }
        TextureArray.getCommon().destroyAll(); // its pictures go with the pool
        ResPool pool = ResPool.getCommonPool();
        pool.fastAllRelease(ResPool.PoolType.NORMAL, true);
        pool.fastAllRelease(ResPool.PoolType.GAME_MAIN, true);
        pool.fastAllRelease(ResPool.PoolType.ALWAYS, true);
        DownloadResourceInfoManager.getInstance().cleanup();
    }

    private void OnFocus(bool focus)
    {
        m_isFocus = focus;
        if (!m_bInit)
        {
            return;
        }
        GameMain.onApplicationFocus(focus);
        if (!focus)
        {
            SaveGameOptionDataSet();
        }
    }

    private void OnPause(bool pause)
    {
        if (!m_bInit)
        {
            return;
        }
        GameMain.getInstance().onApplicationPause(pause);
        AppNotificationManager.OnNotificationApplicationPause(pause);
        if (!pause)
        {
            SaveGameOptionDataSet();
        }
    }

    private void OnQuit()
    {
        try
        {
            SaveGameOptionDataSet();
            releaseAllResources();
        }
        finally
        {
            lock (ms_quitedLock)
            {
                ms_isQuited = true;
            }
        }
    }
}
