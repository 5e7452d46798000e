/*
 * Opens the small map's window, moves it between its forms and decides whether it shows.
 * OpenMinimap runs when the stage is entered, fetches the picture from the stage map and picks the
 * first form through ChangeMiniMap. After that, taps and the pad change the form, while draw asks
 * ShowsMinimap anew and passes the answer to the window. Access goes through Window, which is null
 * once the control is gone.
 */
namespace gameMainParts;

/// <summary>The window of the small map: when it shows, and in which form.</summary>
public sealed partial class StageAdapter
{
    public const int MINIMAP_ICON_SHOP = 1, MINIMAP_ICON_WEAPON = 2, MINIMAP_ICON_ARMOUR = 3, MINIMAP_ICON_ITEM = 4, MINIMAP_ICON_ARSENAL = 5;
    public const int MINIMAP_ICON_EVENT = 6, MINIMAP_ICON_JOBCHANGE = 7, MINIMAP_ICON_TELEPORT = 8, MINIMAP_ICON_GENERAL = 9;
    public const int MINIMAP_ICON_PROTECTED = 10, MINIMAP_ICON_BOSS = 11, MINIMAP_ICON_BASE = 12, MINIMAP_ICON_INN = 13, MINIMAP_ICON_FOOD = 14;
    public const int MINIMAP_ICON_POSTAL = 15, MINIMAP_ICON_BANK = 16, MINIMAP_ICON_REPAIR = 17, MINIMAP_ICON_DRAGON_TOWER = 18;
    public const int MINIMAP_ICON_QUEST = 19;

    /// <summary>The tutorial's note has another text in this zone.</summary>
    public const int FirstTownZoneId = 1003;

    /// <summary>Null in a tutorial zone and outside the world.</summary>
    public MiniMapNewControl? m_minimapNewControl;

    public bool m_tutorialFlag;

    private ImageHolder? m_gifMapS;
    private MiniMapType m_miniMapType;
    private bool m_enableMiniMap;

    /// <summary>The tutorial's note lies on the small map.</summary>
    public bool isTutorial
    {
        get => m_tutorialFlag;
        set
        {
            // The flag is kept even without a window; the note is then just not drawn.
            m_tutorialFlag = value;
            Window?.setTutorial(value, Game.m_zoneId == FirstTownZoneId ? Texts.MAP_TRY_WARP_HINT : Texts.MAP_WARP_HINT);
        }
    }

    /// <summary>
    /// The control's node can be destroyed while the field still points to it, so use this and not
    /// the field.
    /// </summary>
    private MiniMapNewControl? Window => m_minimapNewControl.Live() ? m_minimapNewControl : null;

    public void ChangeMiniMap(MiniMapType mtype)
    {
        // Worked out when the form changes and handed to the window with it, unlike ShowsMinimap,
        // which is asked while drawing.
        m_enableMiniMap = Game is { m_controlMode: GameDataSet.CTRLMODE_NORMAL or GameDataSet.CTRLMODE_MENU_NAVI }
            && Game.isShowMiniMap() && !Game.isMenuLimit(GameMenu.MID_MINIMAP);
        m_miniMapType = mtype;
        Window?.SetType(mtype, m_enableMiniMap);
    }

    /// <summary>One form larger; after the large map comes the map of the world.</summary>
    public void ChangeMiniMap()
    {
        // None leads to MiniMap and MiniMap to BigMap. From BigMap the world map opens, if the
        // window allows it, and the form falls back to MiniMap.
        if (m_miniMapType < MiniMapType.BigMap)
        {
            ChangeMiniMap(m_miniMapType + 1);
            return;
        }
        if (Window is { m_isEnabledWorldMap: true })
        {
            Game.openWorldMapWindow();
        }
        ChangeMiniMap(MiniMapType.MiniMap);
    }

    public void SetMiniMapType(MiniMapType tp)
    {
        // Without a window the stored form stays as it is, whereas ChangeMiniMap would overwrite
        // it.
        if (Window is not null)
        {
            ChangeMiniMap(tp);
        }
    }

    /// <summary>The large form shows.</summary>
    public bool isMinimapOpened() => Window?.m_mapType == MiniMapType.BigMap;

    public void SetMiniMapNewControlScale(Vector3 scale, Vector3 normalScale) => Window?.SetUIScale(scale, normalScale);

    /// <returns>Whether the pad's map button was pressed and used.</returns>
    public bool CheckMinimapKey(MultiKeyInput mkeyInp)
    {
        // The press of the map button is tested last, after the mode, the focus, the world map and
        // the window. Holding PAD_L1 rules it out, which leaves that combination to others.
        if (Game is not { m_controlMode: GameDataSet.CTRLMODE_NORMAL, m_MainUI.m_mainScreenHUDFocus: false }
            || isWorldMapOpened() || Window is not { } window
            || mkeyInp.checkKey(DisplayKeyCode.PAD_L1) || !mkeyInp.oneCheckKey(DisplayKeyCode.PAD_WEST))
        {
            return false;
        }
        Sounds.PlaySEJoyCon(CSEManager.JoyConSE.Select);
        window.TapMiniMapFrame();
        return true;
    }

    private void OpenMinimap()
    {
        // The stage map must have been initialized by now, as its picture is taken here.
        m_gifMapS = StageMap.getMinimapRes();
        isTutorial = false;
        if (!Game.isTutorialZone() && Scene.Find("UI Root/SafeArea") is { } area)
        {
            m_minimapNewControl = MiniMapNewControl.Open(area);
        }
        // No window means no picture either, so the form below becomes None in a tutorial zone or
        // when the SafeArea node is not found.
        Texture? picture = Window is null ? null : m_gifMapS?.m_image?.texture;
        if (picture is not null)
        {
            Window!.SetMiniMapTexture(picture);
        }
        ChangeMiniMap(picture is null ? MiniMapType.None : MiniMapType.MiniMap);
    }

    private bool ShowsMinimap(int dcFlags)
    {
        if (Game is not { m_controlMode: GameDataSet.CTRLMODE_NORMAL or GameDataSet.CTRLMODE_MINIMAP or GameDataSet.CTRLMODE_MENU_NAVI })
        {
            return false;
        }
        MenuNavi guide = Game.m_gameMenu.m_menuNavi;
        // In battle the player's option decides. A running guide hides the map unless it is in
        // GachaJewel mode or its run order is Always. The last test looks at a single bit of the
        // flags.
        return (!Game.isBattleMode() || Options.isMiniMapOnInBattle())
            && Game.isShowMiniMap()
            && (!guide.enable || guide.m_mode == MenuNavi.Mode.GachaJewel || guide.getRunOrder() == MenuNavi.RunOrder.Always)
            && !Game.isWindowBusy()
            && (dcFlags & IModeGameMainObserverDCF.DCF_UI_HIDE) == 0;
    }
}
