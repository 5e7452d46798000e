namespace gameMainParts;

/// <summary>The part of the game that shows the zone: it draws the stage and runs the small map, its fog and the world map's places.</summary>
public sealed partial class StageAdapter : IModeGameMainObserver
{
    private const int DrawStage = 0, DrawMinimap = 1, DrawMinimapLate = 2;

    /// <summary>The kinds of a mission's variables.</summary>
    private const int NumberVariable = 1, TextVariable = 2;

    public void cleanup()
    {
        unuse();
        OpenMinimap();
        Game.m_MainUI.Enable(true);
        m_worldMapFlag = false;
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
            StageMap.draw();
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
        Game.m_MainUI.Enable(false);
        ForgetWorldMap();
        CloseWarpPanel();
        Scene.Destroy(Window?.Node);
        m_minimapNewControl = null;
    }

    /// <summary>Names the floor of a tower on the main screen.</summary>
    private void missionProceed()
    {
        if (MainScreen.Instance is not null && Game.isChallengeMapZoneType_BA()
            && Game.isMissionActiveVariableData_Int(NumberVariable, 0))
        {
            string floor = Game.isMissionActiveVariableData_Str(TextVariable, 0) ? Game.getMissionActiveVariableData_Str(TextVariable, 0) : "";
            MainScreen.Instance.SetFloorInfoText(floor.Length > 0, floor);
        }
    }
}
