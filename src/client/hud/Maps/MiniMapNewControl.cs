/*
 * Shows the zone's picture with the own character's arrow, in a small and a large form that share
 * one scroll node, which SetType hangs under one root or the other. Taps do not switch the form
 * here: they ask Stage.ChangeMiniMap and start a short countdown that IsCloseLargeMap reports.
 * Refresh runs that countdown and the tutorial hint even while the view is hidden; then, if it is
 * shown, it moves the arrows and either scrolls the small map or rewrites the large one's
 * information panel. EnableMiniMap works out visibility from the picture and zone at the time of
 * its call.
 */
namespace yxMobile;

/// <summary>The map of the zone on the main screen: small in the corner, or large in the middle. The stage adapter owns it and chooses the form.</summary>
public sealed partial class MiniMapNewControl : FieldView
{
    public const float MANUAL_HEIGHT = 720, CLOSE_LARGEMAP_RELEASE_TIME = 0.3f, SWAP_INTERVAL = 1;

    private const int HintEndsAtJobLevel = 6;
    private const float HintSeconds = 20;

    /// <summary>The picture of the large map is dimmed while the character moves.</summary>
    private const float WalkingAlpha = 0.7f, MovedFrom = 1e-10f;

    public MiniMapType m_mapType = MiniMapType.None;
    public bool m_isEnabledWorldMap = true;
    private bool m_isCloseLargeMap;

    private float m_closeLargeMapTime, m_tutorialMessageTimer, m_swapCycle = SWAP_INTERVAL;
    /// <summary>
    /// A position at or above zero gives cells from 1, so -1 matches none and the first
    /// RefreshLocation writes the label.
    /// </summary>
    private int m_lastLocX = -1, m_lastLocZ = -1;
    private string? m_locMessage;

    /// <summary>The own position in the last frame.</summary>
    private Vector3 m_tmpPos;

    /// <summary>What the information panel was last written from.</summary>
    private (string Place, string Server, int X, int Z, int Left, int Total) _info;

    /// <summary>A zone without a picture never shows the view.</summary>
    private bool HasPicture => _picture.Texture is not null;

    /// <summary>A tap has just changed the form, and must not also move the character.</summary>
    public bool IsCloseLargeMap => m_isCloseLargeMap;

    public bool IsEnableMiniMap => m_uiTop.Active;

    private static bool AreShortcutsBusy => Game.m_gameMenu is { } menu && (menu.m_GuiShortCutControlProc_Mode != 0 || menu.m_GuiShortCutCtlWiedView);

    private static bool IsZoneWithoutMap => (Game.isRaidBossZone() || Game.isChallengeMapZoneType_BA());

    public static MiniMapNewControl? Open(Node parent) => Template.Find(Path)?.Open(parent).Get<MiniMapNewControl>();

    public void SetMiniMapTexture(Texture tex)
    {
        _picture.Texture = tex;
        FitTo(MapWindow.Around(StageMap.getAstarMap()));
    }

    public void SetType(MiniMapType type, bool enable)
    {
        // None leaves parents, frames and icon as they were and only hides the view, through the
        // last line of the method.
        if (type is MiniMapType.MiniMap or MiniMapType.BigMap)
        {
            bool big = type == MiniMapType.BigMap;
            m_infoObj.Active = _bigFrame.Active = m_iconArrow.Active = big;
            m_miniMapFrame.Active = m_iconArrowStatic.Active = _tapArea.Node.Get<TouchArea>()!.Enabled = !big;
            m_scrollMap.SetParent(big ? m_bigmapRootSprite : _scrollView);
            // The large map is centred here, on the middle cell of the window turned into world
            // units. The small one starts at zero because Refresh places it in each shown frame.
            m_scrollMap.SetLocalPose(big ? -MapPosition(_window.Middle * cellsize) : Vector3.Zero, Quaternion.Identity, Vector3.One);
            _switchButton.SetIcon(big ? "minimap_close" : "minimap_zoom");
            if (big)
            {
                RefreshInfo(Game);
            }
        }
        m_mapType = type;
        EnableMiniMap(enable && type != MiniMapType.None);
    }

    public void EnableMiniMap(bool f) => m_uiTop.Active = m_bigmapRoot.Active = f && HasPicture && !IsZoneWithoutMap;

    public void SetUIScale(Vector3 scale, Vector3 normalScale) => (m_uiTop.LocalScale, m_bigmapRoot.LocalScale) = (scale, normalScale);

    public void setTutorial(bool enable, string msg)
    {
        m_tutorialObj.Active = enable && m_isEnabledWorldMap;
        m_tutorialMessageTimer = 0;
        m_tutorialMessage.Text = msg;
        _hintFrame.Active = msg.Length > 0;
    }

    public void TapMiniMapFrame()
    {
        if (!IsEnableMiniMap)
        {
            return;
        }
        // Shrinking is allowed while the shortcut menu is spread out or moving; enlarging is not.
        if (m_mapType == MiniMapType.BigMap)
        {
            Shrink();
        }
        else if (!AreShortcutsBusy)
        {
            ControlSounds.Play(CSEManager.JoyConSE.Cursor);
            Stage.ChangeMiniMap();
            SetCloseLargeMap();
        }
    }

    public void TapCloseBigMap()
    {
        if (IsEnableMiniMap)
        {
            ControlSounds.Play(CSEManager.JoyConSE.Cursor);
            Shrink();
        }
    }

    public void OnClickClose()
    {
        // Runs even when the view is hidden, so the press is kept from the character's control
        // whether or not a map closes.
        GameMenu.resetCharacterControllerEvent();
        TapCloseBigMap();
    }

    public void TapWorldMapIcon()
    {
        if (m_isEnabledWorldMap && !AreShortcutsBusy)
        {
            Shrink();
            Game.openWorldMapWindow();
        }
    }

    public void SetCloseLargeMap() => (m_isCloseLargeMap, m_closeLargeMapTime) = (true, CLOSE_LARGEMAP_RELEASE_TIME);

    /// <summary>Other players lie below people and monsters for a second, then above them.</summary>
    public void AddPlayerPriority()
    {
        // The swap comes on the call after the time has run out: with frames of 0.25 the cycle
        // goes 1, 0.75, 0.5, 0.25, 0, and the fifth call changes the priority.
        if (m_swapCycle > 0)
        {
            m_swapCycle -= FrameTime.Delta;
            return;
        }
        m_additional_pri_player = m_additional_pri_player == 0 ? PlayerRise : 0;
        m_swapCycle = SWAP_INTERVAL;
    }

    protected override void Started()
    {
        // Outside the tutorial, level 5 in the first town still counts as one and level 6 does
        // not. Without a status the comparison with null is false.
        Stage.isTutorial = Stage.m_tutorialFlag
            || (Game.m_zoneId == StageAdapter.FirstTownZoneId && Game.m_myStatus?.GetMaxJobLevel() < HintEndsAtJobLevel);
    }

    protected override void Refresh(GameDataSet game)
    {
        m_worldMapButton.Node.Active = m_isEnabledWorldMap;
        if (Stage.m_tutorialFlag && m_tutorialObj.Active)
        {
            m_tutorialMessageTimer += FrameTime.Delta;
            bool isCovered = m_mapType == MiniMapType.BigMap;
            // The 20 seconds run on while the large map covers the hint, so shrinking the map late
            // does not bring it back. setTutorial starts them anew.
            _hintFrame.Active = m_tutorialMessage.Text.Length > 0 && m_tutorialMessageTimer <= HintSeconds && !isCovered;
        }
        // The time falls only while the flag is set: from 0.3, two frames of 0.15 release the tap.
        // This stands before the return below, so the flag also clears while the view is hidden.
        if (m_isCloseLargeMap && (m_closeLargeMapTime -= FrameTime.Delta) <= 0)
        {
            m_isCloseLargeMap = false;
        }
        KeepCorner();
        if (!IsEnableMiniMap)
        {
            return;
        }

        bool big = m_mapType == MiniMapType.BigMap;
        Vector3 own = game.m_myPos.m_value;
        m_iconArrow.LocalPosition = m_iconArrowStatic.LocalPosition = MapPosition(own);
        _zoneName.Text = game.m_mapName;
        // The limit is for the squared distance, so it means a step of 0.00001 units. The
        // comparison must come before m_tmpPos takes the new position, or the distance would be
        // zero in each frame.
        _picture.Alpha = big && Vector3.DistanceSquared(own, m_tmpPos) >= MovedFrom ? WalkingAlpha : 1;
        m_tmpPos = own;
        m_frameLocation.SetShown(!big && Options.isDispMapPos());
        if (big)
        {
            RefreshInfo(game);
        }
        else
        {
            // Shifting the map by the negated arrow position keeps the character's spot at the
            // origin of the scroll view: an arrow at (40, 25) puts the map at (-40, -25).
            m_scrollMap.LocalPosition = -m_iconArrow.LocalPosition;
            RefreshLocation(own);
        }
        _fog.Follow(Stage);
        UpdateMarks(game);
        AddPlayerPriority();
    }

    /// <summary>Players count cells from 1.</summary>
    private static int CellOf(float units) => (int)units / GameDataSet.CellSize + 1;

    private static string WithCell(string text, int x, int z) => text.Replace("<POSX>", $"{x}").Replace("<POSY>", $"{z}");

    private void Shrink()
    {
        // Names the form instead of toggling, so a second call cannot enlarge the map again.
        Stage.ChangeMiniMap(MiniMapType.MiniMap);
        SetCloseLargeMap();
    }

    private void RefreshLocation(Vector3 own)
    {
        (int x, int z) = (CellOf(own.X), CellOf(own.Z));
        if ((x, z) != (m_lastLocX, m_lastLocZ))
        {
            (m_lastLocX, m_lastLocZ) = (x, z);
            m_frameLocation.Text = WithCell(m_locMessage ??= Texts.MAP_POSITION, x, z);
        }
    }

    private void RefreshInfo(GameDataSet game)
    {
        int total = game.isTutorialZone() ? 0 : game.m_myMapCollectMonsterNum;
        var info = (game.m_mapName, GameDataSet.m_GameServerName, CellOf(game.m_myPos.getX()), CellOf(game.m_myPos.getZ()),
            game.m_myMapLeftCollectMonsterNum, total);
        // Tuples compare by value, so the text is built again only when a part of it changes. The
        // initial value has no place name and cells of 0, which a real position at or above zero
        // does not give.
        if (info == _info)
        {
            return;
        }
        _info = info;
        string text = WithCell(Texts.MAP_PLACE, _info.X, _info.Z).Replace("<PLACE>", _info.Place).Replace("<SERVER>", _info.Server);
        if (total > 0)
        {
            // With 3 of 10 left the first text is used, with 0 left the second. A total of 0, as
            // in a tutorial zone, leaves the line out.
            text += "\n" + (_info.Left > 0 ? Texts.MAP_MONSTERS_LEFT : Texts.MAP_ALL_MONSTERS)
                .Replace("<NUM0>", $"{_info.Left}").Replace("<NUM1>", $"{total}");
        }
        m_infoLabel.Text = text;
    }
}
