/*
 * Builds the game's object graph and starts it. Objects are registered under INSTANCEID keys in
 * the InstanceManager, and later steps and other classes find them there by key, so an object has
 * to be registered before the first step that looks it up. firstInitialize registers the options,
 * which MakeManagers does not make again. initialize then makes the managers, texts, connection,
 * engine and modes, starts them, applies options and memory limits, opens the connection's
 * buffers, makes the world and enters the first mode.
 */
namespace yxMobile;

/// <summary>Makes everything that the game consists of, in the one order in which all find each other.</summary>
public sealed partial class GameMain
{
    /// <summary>
    /// 10 * 1024 * 1024. The connection and m_recvMessage both get this number, here and again in
    /// connectionTypeSet, so a change reaches both ends of the receiving path.
    /// </summary>
    private const int RECVBUFF_SIZE_MAX_TCP = 10485760;
    private const int SENDBUFF_SIZE = 20480;
    private const int TMPRESPONSE_SIZE_MAX = 10485760;
    private const int RESOURCE_QUEUE_MAX = 50;

    /// <summary>
    /// Static, so that a new GameMain object does not load the options again.
    /// </summary>
    private static bool m_firstInit = true;

    /// <summary>
    /// ChooseMemory overwrites this on every initialize: false on a machine with poor memory, true
    /// on others.
    /// </summary>
    private bool m_optLimitedGC = true;

    /// <summary>Loads the options, once in the program's life: a restart keeps them.</summary>
    public static void firstInitialize()
    {
        if (!m_firstInit)
        {
            return;
        }
        // Cleared before the work begins, so a later call returns at once even if loading threw an
        // exception.
        m_firstInit = false;
        GameOptionDataSet options = new();
        // Registered before load, so code that runs during loading can already find the options by
        // key.
        InstanceManager.getInstance().setInstance(options, INSTANCEID.GAMEOPTIONDATASET);
        options.load();
        options.getScreenSetting();
        options.save(true);
    }

    /// <summary>Makes and connects all objects, and enters the first mode.</summary>
    public void initialize()
    {
        Log.Debug("GameMain Initialize");
        MakeManagers();
        // Fetched only now, because MakeManagers has just registered the GameDataSet.
        GameDataSet game = Game;
        game.MakeOpening();
        LoadMessages();
        // The connection object exists from here on, but gets its buffers only further down, after
        // the options and resource limits are set.
        IRMQ rmq = MakeConnection(game);
        // The value is dropped; the access to Instance is what counts.
        _ = TbxMainThreadDispatcher.Instance;
        MakeEngine();
        // Has to come before StartManagers, which looks up two of the modes by key, and before
        // FinishStart, which enters one.
        MakeModes();
        AutoSignIn.cleanup();
        ORV_url.loadUrlList();
        StartManagers();
        TakeOptions(game);
        // The cache limit is used on the next line; the two counts are carried on to MakeWorld.
        int cache = ChooseMemory(out int models, out int effects);
        Resources.initialize(RESOURCE_QUEUE_MAX, cache);
        Resources.setRequestBlockSizeMax(ResourceManager.REQUEST_BLOCK_SIZE_MAX_TCP);
        Resources.setRequestBlockSize(ResourceManager.REQUEST_BLOCK_SIZE_MAX_TCP);
        Resources.setRequestSomeFileModeDefault(true);
        Resources.setRequestSomeFileMode(true);
        TakeLaunchParameters();
        rmq.initialize(RECVBUFF_SIZE_MAX_TCP, SENDBUFF_SIZE, TMPRESPONSE_SIZE_MAX);
        m_recvMessage.initialize();
        Requests.initialize();
        // Follows m_recvMessage.initialize, in the same order as in connectionTypeSet.
        m_recvMessage.setTempRecvDataSize(RECVBUFF_SIZE_MAX_TCP);
        MakeWorld(game, models, effects);
        FinishStart(game);
        // Set last: an exception that leaves any step above also leaves this line undone.
        InstanceManager.Instance.IsComplete = true;
    }

    /// <summary>
    /// Accepts null, which LoadMessages uses to register that no message table could be read.
    /// </summary>
    private static void Set(object? made, string key) => InstanceManager.getInstance().setInstance(made, key);

    /// <summary>Makes what needs nothing else to exist. Nothing of it has begun to work.</summary>
    public static void MakeManagers()
    {
        Set(new InputTextManager(), INSTANCEID.INPUT_TEXT_MANAGER);
        Set(new Graphics3D(), INSTANCEID.GRAPHICS);
        // initialize reads this one directly after MakeManagers, so it cannot move to a later
        // step.
        Set(new GameDataSet(), INSTANCEID.GAMEDATASET);
        Set(new SendMessage(), INSTANCEID.SENDMESSAGE);
        Set(new DrawObjectManager(), INSTANCEID.DRAWOBJECT_MANAGER);
        Set(new OneSecMessageKeeper(), INSTANCEID.ONESECMESSAGEKEEPER);
        Set(new ZQ3DResource_Adapter(), INSTANCEID.ORV3DRESOURCE);
        Set(new ResourceManager(), INSTANCEID.RESOURCE_MANAGER);
        Set(new GetContentManager(), INSTANCEID.GETCONTENT_MANAGER);
        Set(new UI_ResourceManager(), INSTANCEID.UI_RESOURCEMANAGER);
        Set(new CVibration(), INSTANCEID.VIBRATION_CTR);
        Set(new CSEManager(), INSTANCEID.SE_MANAGER);
        Set(new CNpcManager(), INSTANCEID.NPC_MANAGER);
        Set(new MapTrapManager(), INSTANCEID.MAPTRAP_MANAGER);
        Set(new ImplantFileMap(), INSTANCEID.IMPLANTFILEMAP);
        Set(new DelayProcessManager(), INSTANCEID.DELAYPROCESS_MANAGER);
        Set(new DownloadModelInfoManager2(), INSTANCEID.DOWNLOADMODELINFO_MANAGER);
        Set(new AutoConnect(), INSTANCEID.AUTO_CONNECT);
        Set(new CharacterListManager(), INSTANCEID.CHARACTER_LIST_MANAGER);
        Set(new ZoneResourceList(), INSTANCEID.ZONE_RESOURCE_LIST);
        Set(new GameStartBackgroundDraw(), INSTANCEID.GAMESTART_BACKGROUND_DRAW);
        Set(new ItemGachaManager(), INSTANCEID.ITEMGACHA_MANAGER);
        Set(new MusicManager(), INSTANCEID.MUSIC_MANAGER);
        // The remaining parts are made last, when all the managers above are already registered.
        MakeParts();
    }

    /// <summary>The texts of a language pack come before the built-in ones.</summary>
    private static void LoadMessages()
    {
        const string table = "messagedata_mes";
        var messages = new CGameMessageData();
        // && binds tighter than ||, so the pack counts only if a language is set, the file is
        // found and Setup accepts its bytes. If any of the three fails, the built-in table of the
        // same name is tried with the same messages object. For example, a pack that Setup refuses
        // still leads to the built-in texts.
        bool loaded = !LocalizeAssetResources.IsEmptyLanguage() && LocalizeAssetResources.LoadByFileName<TextAsset>(table) is { } pack
            && messages.Setup(pack.Bytes)
            || BuiltIn.Load<TextAsset>($"{GuiManager.getLocalDataPath()}/{table}") is { } builtIn && messages.Setup(builtIn.Bytes);
        // With neither table usable, null is registered instead of a half-filled object.
        Set(loaded ? messages : null, INSTANCEID.GAME_MESSAGE_DATA);
    }

    /// <summary>
    /// Registers the connection for lookup by key and also returns it, so that initialize can give
    /// it its buffers later.
    /// </summary>
    private static IRMQ MakeConnection(GameDataSet game)
    {
        // Must run before the switch, which reads the connection type that this sets.
        SetTcpDomain();
        IRMQ rmq = game.m_connectionType switch // SetTcpDomain has just chosen the WebSocket
        {
            GameDataSet.CONNECTION_TCP => new RMQTcp2(),
            GameDataSet.CONNECTION_HTTP => new RMQHttp(),
            _ => new RMQWebSocket(),
        };
        Set(rmq, INSTANCEID.RMQ);
        return rmq;
    }

    private static void MakeEngine()
    {
        Set(new ZQ3DMapManager_Adapter(), INSTANCEID.STAGEMAP_MANAGER);
        var engine = new ZQ3DEngine_adapter();
        // Registered before engine.initialize, so that what runs inside it can find the engine by
        // key.
        Set(engine, INSTANCEID.ORV3DENGINE);
        GameLoop.startCoroutine(HeldModels.load);
        engine.initialize(Canvas);
    }

    /// <summary>
    /// Only makes and registers the modes; none is entered here. FinishStart enters the first one
    /// through setGameMode.
    /// </summary>
    private static void MakeModes()
    {
        Set(new ModeGameMain(), INSTANCEID.GAMEMODE_GAMEMAIN);
        Set(new ModeOther(), INSTANCEID.GAMEMODE_OTHER);
        Set(new ModeGraphicTitle(), INSTANCEID.GAMEMODE_GRAPHICTITLE);
        Set(new ModeTitle(), INSTANCEID.GAMEMODE_TITLE);
        Set(new ModeZoneInitialize(), INSTANCEID.GAMEMODE_ZONEINITIALIZE);
        Set(new ModeZoneLogin(), INSTANCEID.GAMEMODE_ZONELOGIN);
        Set(new ModeNews(), INSTANCEID.GAMEMODE_NEWS);
        // StartManagers fetches this object as IModeConnectAccount, so a replacement has to
        // implement that interface.
        Set(new ModeConnectAccountMirel(), INSTANCEID.GAMEMODE_CONNECT_ACCOUNT);
        Set(new ModeCharaSel2(), INSTANCEID.GAMEMODE_CHARASEL2);
        Set(new ModeAppExit(), INSTANCEID.GAMEMODE_APP_EXIT);
        Set(new ModeStartRotate(), INSTANCEID.GAMEMODE_START_ROTATE);
        Set(new ModeUserPolicy(), INSTANCEID.GAMEMODE_USER_POLICY);
    }

    /// <summary>
    /// Starts what MakeManagers and MakeModes made. The sounds are initialized first, then cleared,
    /// then loaded; clearing after LoadAudioClip would come too late.
    /// </summary>
    private void StartManagers()
    {
        Vibration.cleanup();
        Sounds.initialize();
        Sounds.Clear();
        Sounds.LoadAudioClip();
        Contents.initialize();
        Services.Get<ModeNews>(INSTANCEID.GAMEMODE_NEWS).initialize();
        Services.Get<IModeConnectAccount>(INSTANCEID.GAMEMODE_CONNECT_ACCOUNT).initialize();
    }

    private void TakeOptions(GameDataSet game)
    {
        GameDataSet.m_GameServerURI = "/w1c1gs1/";
        // The game begins with the uid built from the null id; the uid of the last game is taken
        // from the options a few lines below.
        game.setGameUid("YXM?uid=" + GameDataSet.m_nullGWDocomoId, false);
        game.setNetConnectionType(Options.isConnectionType());
        // The screen mode is passed on only where the Java side is enabled.
        if (JavaNativeInterface.isEnable())
        {
            JavaNativeInterface.setScreenMode(Options.getScreenSetting());
        }
        game.updateLastGameUid(Options.getLastGameUid());
        Vibration.setEnable(false);
        game.ItemShortcutDataInit();
    }

    /// <summary>A machine with little memory keeps less.</summary>
    /// <returns>The limit of the resource manager's cache.</returns>
    private int ChooseMemory(out int models, out int effects)
    {
        // Poor memory gives 0 models, 4 effects and a cache limit of 307200 (300 * 1024);
        // otherwise it is 8, 16 and 819200 (800 * 1024).
        bool poor = Util.isPoorMemoryTerminal();
        m_optLimitedGC = !poor;
        (models, effects) = poor ? (0, 4) : (8, 16);
        return poor ? 307200 : 819200;
    }

    /// <summary>A web page may have opened the game and told something along.</summary>
    private static void TakeLaunchParameters()
    {
        // A parameter that is already there wins; only an empty one is filled from the stored
        // options.
        if (GameDataSet.m_FreeMyPageParam.Length == 0)
        {
            GameDataSet.setFreeMyPageParam(Options.getVupFreeMyPageParam());
        }
    }

    private void FinishStart(GameDataSet game)
    {
        GameDataSet.initStaticStrings();
        Options.optionUpdated();
        // m_opening is not null here, because initialize called MakeOpening near its beginning.
        game.m_opening!.initialize();
        game.m_displayedDressupNaviIds.initialize();
        game.m_snsFriend.cleanup();
        game.m_treasureInfo.init();
        game.m_temptaleNameList.initialize();
        // The game is passed as an argument, because a static lambda cannot capture the local
        // variable.
        Guard.Run(game, "The first mode", static g => g.setGameMode(GameDataSet.GAMEMODE.CONNECT_ACCOUNT, "GameMain.initialize()"));
        // Restarts the idle time that noControlCheck measures, so the time spent on starting does
        // not count as doing nothing.
        game.updateLastKeyTouch();
        GameDataSet.setSuspendIntervalCheckMSec(GameDataSet.SUSPEND_INTERVAL);
    }
}
