namespace mainMode;

/// <summary>The player is in the world. The mode runs the parts of the game, gives them the keys, and draws them in their order.</summary>
public sealed partial class ModeGameMain : IMainMode
{
    private const int DRAWPRIORITY_MAX = 10;

    private readonly MultiKeyInput m_multiKeyInput = new();
    private readonly TrackingArrowManager m_trackingArrowManager = new();

    private readonly List<IModeGameMainObserver> m_gameObserver = [];
    private readonly List<DrawOrder>[] m_drawOrderObserver = new List<DrawOrder>[DRAWPRIORITY_MAX];

    /// <summary>From this bucket on everything lies over the player's character.</summary>
    public int m_after2DPriority = DRAWPRIORITY_MAX - 1;

    // From the registry, fetched at each entry; null for what is not registered.
    private GameDataSet? m_iGDS;
    private DrawObjectManager? m_dom;
    private MusicManager? m_mm;
    private SendMessage? m_sendMessage;
    private InputController? m_inputController;
    private IORV3DEngine? m_iORV3DEngine;
    private IORV3DStageMap? m_iORV3DStageMap;
    private CNpcManager? m_npcman;
    private DelayProcessManager? m_dpm;
    private TargetSelect? m_ts;
    private AttackKeepAndEffect? m_akae;
    private GameOptionDataSet? m_iGOP;
    private CharaPosManager? m_charaPosMan;
    private MyCharacterController? m_mcc;
    private ResourceManager? m_rm;
    private CNumberEffect? m_ne;
    private CInstructionUI? m_instUI;
    private CutsceneManager? m_cutscene;
    private CSEManager? m_seman;

    public ModeGameMain()
    {
        for (int i = 0; i < DRAWPRIORITY_MAX; i++)
        {
            m_drawOrderObserver[i] = [];
        }
        loadGestureBaseData();
    }

    /// <summary>The part lives in every frame, after those that were added before. A second time does nothing.</summary>
    public void addObserver(IModeGameMainObserver? obs)
    {
        if (obs is not null && !m_gameObserver.Contains(obs))
        {
            m_gameObserver.Add(obs);
        }
    }

    /// <summary>The part draws in every frame, once for each time that it is added.</summary>
    /// <param name="drawType">The part gets it back when it has to draw.</param>
    /// <param name="drawPriority">0 to 9; the highest lies above all.</param>
    public void addDrawObserver(IModeGameMainObserver obs, int drawType, int drawPriority)
    {
        if (drawPriority is >= 0 and < DRAWPRIORITY_MAX)
        {
            m_drawOrderObserver[drawPriority].Add(new(drawType, obs));
        }
    }

    public void setAfter2DPriority(int drawPriority) => m_after2DPriority = drawPriority;

    public void start()
    {
    }

    public void resumeEventProceed() => m_iGDS?.resetInputMyCharacterControl();

    public void exitDraw(GameDataSet.GAMEMODE nextGameMode)
    {
    }

    public void rotateSetting() => m_inputController?.Rotated(ResolutionSetting.sNowOrientation);

    private void FetchReferences()
    {
        m_iGDS = Services.Get<GameDataSet>(INSTANCEID.GAMEDATASET); // first: it takes down what goes wrong here
        m_dom = Services.Find<DrawObjectManager>(INSTANCEID.DRAWOBJECT_MANAGER);
        m_dom?.cleanUp();
        m_mm = Services.Find<MusicManager>(INSTANCEID.MUSIC_MANAGER);
        m_sendMessage = Services.Get<SendMessage>(INSTANCEID.SENDMESSAGE);
        m_inputController = Services.Find<InputController>(INSTANCEID.GAMEMODE_GAMEMAIN_INPUTCONTROLLER);
        m_iORV3DEngine = Services.Find<IORV3DEngine>(INSTANCEID.ORV3DENGINE);
        m_iORV3DStageMap = Services.Find<IORV3DStageMap>(INSTANCEID.STAGEMAP_MANAGER);
        m_npcman = Services.Find<CNpcManager>(INSTANCEID.NPC_MANAGER);
        m_dpm = Services.Find<DelayProcessManager>(INSTANCEID.DELAYPROCESS_MANAGER);
        m_ts = Services.Find<TargetSelect>(INSTANCEID.GAMEMODE_GAMEMAIN_TARGETSELECT);
        m_akae = Services.Find<AttackKeepAndEffect>(INSTANCEID.GAMEMODE_GAMEMAIN_ATTACKKEEPANDEFFECT);
        m_iGOP = Services.Find<GameOptionDataSet>(INSTANCEID.GAMEOPTIONDATASET);
        m_charaPosMan = Services.Find<CharaPosManager>(INSTANCEID.GAMEMODE_GAMEMAIN_CHARAPOSMANAGER);
        m_mcc = Services.Find<MyCharacterController>(INSTANCEID.GAMEMODE_GAMEMAIN_MYCHARACTERMOVE);
        m_rm = Services.Find<ResourceManager>(INSTANCEID.RESOURCE_MANAGER);
        m_ne = Services.Find<CNumberEffect>(INSTANCEID.NUMBER_EFFECT);
        m_instUI = Services.Find<CInstructionUI>(INSTANCEID.INSTANCEID_GAMEMODE_GAMEMAIN_INSTRUCTION_UI);
        m_cutscene = Services.Find<CutsceneManager>(INSTANCEID.CUTSCENEMANAGER);
        m_seman = Services.Find<CSEManager>(INSTANCEID.SE_MANAGER);
    }

    private readonly record struct DrawOrder(int drawType, IModeGameMainObserver observer);
}
