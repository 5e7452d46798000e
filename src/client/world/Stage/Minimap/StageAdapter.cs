namespace gameMainParts;

/// <summary>The part of the game that shows the zone: it draws the stage and runs the small map, its fog and the world map's places.</summary>
public sealed partial class StageAdapter : IModeGameMainObserver
{
    private const int DrawStage = 0, DrawMinimap = 1, DrawMinimapLate = 2;

    /// <summary>The kinds of a mission's variables.</summary>
    private const int NumberVariable = 1, TextVariable = 2;

    private GameDataSet? m_iGDS;
    private GameOptionDataSet? m_GODS;
    private SendMessage? m_sendMessage;
    private CSEManager? m_seMan;
    private IORV3DStageMap? m_iStageMap;

    public void cleanup()
    {
        m_iGDS = Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET);
        m_iStageMap = Services.Find<IORV3DStageMap>(INSTANCEID.STAGEMAP_MANAGER);
        m_GODS = Services.Find<GameOptionDataSet>(INSTANCEID.GAMEOPTIONDATASET);
        m_sendMessage = Services.Find<SendMessage>(INSTANCEID.SENDMESSAGE);
        m_seMan = Services.Find<CSEManager>(INSTANCEID.SE_MANAGER);
        unuse();
        OpenMinimap();
        m_iGDS?.m_MainUI.Enable(true);
        m_worldMapFlag = false;
        m_worldMapCost = UnknownCost;
        m_mmMaskAnimInfoMap.Clear();
    }

    public void proceed(float flameTime)
    {
        missionProceed();
        proceedMiniMapMask(flameTime);
        trackingWorldMapProceed(flameTime);
    }

    public void draw(Graphics g, int drawType, int dcFlags)
    {
        if (drawType == DrawStage)
        {
            m_iStageMap?.draw();
        }
        else if (drawType is DrawMinimap or DrawMinimapLate)
        {
            Window?.EnableMiniMap(ShowsMinimap(dcFlags));
        }
    }

    public void exit() => unuse();

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl)
    {
    }

    /// <summary>The small map follows its anchors by itself.</summary>
    public void rotateSetting()
    {
    }

    private void unuse()
    {
        m_gifMapS = null;
        m_enableMiniMap = false;
        m_iGDS?.m_MainUI.Enable(false);
        ForgetWorldMap();
        CloseWarpPanel();
        Scene.Destroy(Window?.Node);
        m_minimapNewControl = null;
    }

    /// <summary>Names the floor of a tower on the main screen.</summary>
    private void missionProceed()
    {
        if (MainScreen.Instance is not null && m_iGDS is { } game && game.isChallengeMapZoneType_BA()
            && game.isMissionActiveVariableData_Int(NumberVariable, 0))
        {
            string floor = game.isMissionActiveVariableData_Str(TextVariable, 0) ? game.getMissionActiveVariableData_Str(TextVariable, 0) : "";
            MainScreen.Instance.SetFloorInfoText(floor.Length > 0, floor);
        }
    }
}
