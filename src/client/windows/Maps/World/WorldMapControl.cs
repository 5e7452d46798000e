/*
 * Runs the map as a state machine in m_task. Started checks the stage's data, creates the rig,
 * loads the player's area and fills it with buttons; Frame then steps to Main, where input is
 * read. A change of area goes through ChangeArea under a curtain and refills the buttons with
 * InitMapdata. Warping, closing and failed loading lead to End, which sets m_isClose, lets the
 * field be drawn again and frees the places and the rig. selectedPlaceItem and m_currentIndex
 * always change together.
 */
namespace yxMobile;

/// <summary>The screen of the world map: one area as a model, with its places as buttons over it. The stage adapter has the places.</summary>
public sealed partial class WorldMapControl : BaseFrameBehaviour, IMapView
{
    private const int NoPlace = -1, TutorialPlaceId = 200101;
    /// <summary>
    /// Limits of the camera's rate: heights of 122 and 395 in the rig.
    /// </summary>
    private const float NearestRate = 0.2f, FarthestRate = 1.25f;
    private const float ZoomInSeconds = 0.3f, CurtainSeconds = 0.5f, GrowSeconds = 0.2f, ShrinkSeconds = 0.1f;

    public bool m_isClose;

    /// <summary>The buttons of the shown area, by warp id.</summary>
    private readonly Dictionary<int, WorldMapPlaceItem> m_placeDic = [];

    private WorldMap3DObjectControl? _rig;
    private CameraEffectUtil.CameraEffectStore? m_cameraStore;
    /// <summary>
    /// m_currentAreaIndex is a position in the stage's list of areas, while m_nextArea is an area's
    /// id.
    /// </summary>
    private int m_currentIndex = NoPlace, m_currentAreaIndex, m_nextArea = 1;
    private float m_bgScale = 1, m_defaultBgScale = FarthestRate;
    private Task m_taskOld;
    private ChangeStep m_ctask;

    /// <summary>
    /// The order matters: Frame counts up from Init over Introduction to Main.
    /// </summary>
    public enum Task
    {
        Init, Introduction, Main, ChangeArea, HelpDialog, Error, ModalMessage, Closing
    }

    private enum ChangeStep
    {
        Cover, Load, Uncover
    }

    public Task m_task { get; private set; }

    /// <summary>Of a warp, when the view started.</summary>
    public long m_cost { get; private set; }

    public WorldMapPlaceItem? selectedPlaceItem { get; private set; }

    public bool IsClose => m_isClose;

    /// <summary>
    /// Money is read anew at each call, the cost stays as it was at the start.
    /// </summary>
    public bool CanAfford => Money >= m_cost;

    private long Money => Game.m_myStatus?.GetMoney() ?? 0;

    /// <summary>
    /// The place buttons and the shortcut ask this before they act, so taps do nothing during help,
    /// a change of area or closing.
    /// </summary>
    public override bool CheckFocus() => m_task == Task.Main && _help.IsClose;

    public WorldMapPlaceItem? GetPlaceData(int id) => m_placeDic.GetValueOrDefault(id);

    /// <summary>
    /// Selects a place. An id not shown in this area leaves the selection alone, and the place
    /// where the player stands gets no warp button.
    /// </summary>
    public void TapPlaceItem(int id)
    {
        MoveCameraForPlaceItem(id);
        if (GetPlaceData(id) is not { } item)
        {
            return;
        }
        if (item != selectedPlaceItem)
        {
            Deselect();
        }
        if (!item.isSame)
        {
            // As a child of the place's scale node the button follows and grows with it. It starts
            // with no width and unfolds sideways.
            Show(_warpButton.Node, item.m_transScale, s_warpButtonPlace, scale: new(0, 1, 1));
            ScaleTween.Begin(_warpButton.Node, GrowSeconds, Vector3.One);
        }
        ScaleTween.Begin(item.m_transScale, GrowSeconds, new(WorldMapPlaceItem.SelectedScale));
        item.HighlightLabel(true);
        (selectedPlaceItem, m_currentIndex) = (item, id);
    }

    public void TapWindowFrame()
    {
        if (selectedPlaceItem is not null)
        {
            Deselect();
            Stage.TapWindowFrameInworldMap();
        }
    }

    public void MoveCameraForPlaceItem(int id)
    {
        // Ends the current press, or its release would count as a tap on the ground and undo the
        // selection.
        m_isSwipe = m_isScroll = m_isPinched = false;
        if (GetPlaceData(id) is { } item)
        {
            _rig?.MoveCameraPos(item.m_placePosition);
        }
    }

    /// <summary>
    /// With nothing selected the lookup gives null, which the next method ignores.
    /// </summary>
    public void TapWarpButton() => TapShortcutWarpButton(GetPlaceData(m_currentIndex)?.m_areaData);

    /// <summary>
    /// Takes the place itself, so it need not belong to the shown area. After the first call
    /// m_isClose is set and a second tap cannot warp again.
    /// </summary>
    public void TapShortcutWarpButton(WorldMapAreaData? place)
    {
        if (place is not null && !m_isClose)
        {
            Stage.TapWarpButtonInWorldMap(place);
            ScaleTween.Begin(Node, GrowSeconds, Vector3.Zero);
            End();
        }
    }

    public void TapChangeAreaButton()
    {
        if (m_task != Task.Main)
        {
            return;
        }
        // Wraps around: with three areas, index 2 leads to index 0.
        m_nextArea = Stage.WorldMapAreaList[(m_currentAreaIndex + 1) % Stage.WorldMapAreaList.Count].m_areaId;
        (_curtain.Node.Active, _curtain.Alpha) = (true, 0);
        FadeTween.Begin(_curtain.Node, CurtainSeconds, 1);
        (m_task, m_ctask) = (Task.ChangeArea, ChangeStep.Cover);
    }

    public void TapHelpButton()
    {
        if (m_task == Task.Main)
        {
            (m_taskOld, m_task) = (m_task, Task.HelpDialog);
            _help.OpenWarpHelp(Times.Moves ? CommonHelpWindowControl.Transition.VScale : CommonHelpWindowControl.Transition.None, TapHelpBackButton);
        }
    }

    public void TapHelpBackButton()
    {
        if (m_task == Task.HelpDialog)
        {
            // Focus goes back to the selected place, or else to where the player stands.
            _focus.First = (selectedPlaceItem ?? m_placeDic.Values.FirstOrDefault(static item => item.isSame))?.keyNavigation.Node;
            m_task = m_taskOld;
        }
    }

    public void TapCloseButton()
    {
        // Vanishes at once, whereas a warp lets the view shrink.
        Node.Get<Panel>()!.Alpha = 0;
        End();
    }

    public void Close()
    {
        ClearPlaces();
        Scene.Destroy(_rig?.Node);
        _rig = null;
        Stage.isTutorial = false;
    }

    /// <summary>
    /// May run twice, from End and from Destroyed: the store is dropped after the first time. The
    /// Closing task also stops input, and makes Started end the view if it has not run yet.
    /// </summary>
    public void RestoreCameraMask()
    {
        m_cameraStore?.Resume();
        m_cameraStore = null;
        m_task = Task.Closing;
    }

    protected override void Started()
    {
        // Without the player's position or any area there is nothing to show, so the view closes
        // itself.
        if (m_task == Task.Closing
            || Stage is not { WolrdMapPlayerInfo: { } here }
            || Stage.WorldMapAreaList.Count == 0)
        {
            End();
            return;
        }
        m_cost = Stage.WarpCost;
        _rig = WorldMap3DObjectControl.Create();
        if (!_rig.StartLoadMapObject(here.m_worldAreaId))
        {
            TapCloseButton();
            return;
        }
        // Suspended only once the model is there; if loading fails, the field has not been hidden.
        m_cameraStore = CameraEffectUtil.CreateCameraEffectStore();
        m_cameraStore.Suspend();
        InitMapdata(here.m_worldAreaId);
        _changeAreaButton.SetShown(Stage.WorldMapAreaList.Count > 1);
        m_multiKeyInput.cleanup();
    }

    protected override void Frame()
    {
        // True before Started and after Close.
        if (_rig is null)
        {
            return;
        }
        // Set in each frame, so turning the screen takes effect. A square screen counts as
        // upright.
        _rig.Camera.Fov = Screen.Width > Screen.Height ? 60 : 90;
        _topMenu.Widget.Alpha = m_isScroll ? AlphaWhileScrolling : 1;
        switch (m_task)
        {
            case Task.Init or Task.Introduction:
                m_task++;
                break;
            case Task.Main:
                ReadStick();
                ReadPinch();
                break;
            case Task.ChangeArea:
                ChangeArea();
                break;
        }
    }

    /// <summary>Also when the interface is taken down under it, the field must be drawn again.</summary>
    protected override void Destroyed()
    {
        RestoreCameraMask();
        Scene.Destroy(_rig?.Node);
    }

    /// <summary>
    /// The pose is local, so it has to be set after the new parent.
    /// </summary>
    private static void Show(Node marker, Node parent, Vector3 place, Vector3 scale)
    {
        marker.SetParent(parent);
        marker.SetLocalPose(place, Quaternion.Identity, scale);
        marker.Active = true;
    }

    /// <summary>
    /// The Closing task is set before Close drops the rig, because input in Main relies on the rig
    /// being there.
    /// </summary>
    private void End()
    {
        m_isClose = true;
        RestoreCameraMask(); // now, or one frame would show neither map nor field
        Close();
    }

    private void ChangeArea()
    {
        // One step a frame at most: wait until the curtain is opaque, swap the model, fill in the
        // places in the next frame, then wait until the curtain is clear again.
        switch (m_ctask)
        {
            case ChangeStep.Cover when _curtain.Alpha >= 1:
                m_ctask = ChangeStep.Load;
                if (!_rig!.StartLoadMapObject(m_nextArea))
                {
                    // Sets the task to Closing, so the Load step that was just chosen is not
                    // reached.
                    TapCloseButton();
                }
                break;
            case ChangeStep.Load:
                InitMapdata(m_nextArea);
                FadeTween.Begin(_curtain.Node, CurtainSeconds, 0);
                m_ctask = ChangeStep.Uncover;
                break;
            case ChangeStep.Uncover when _curtain.Alpha <= 0:
                _curtain.Node.Active = false;
                (m_task, m_ctask) = (Task.Main, ChangeStep.Cover);
                break;
        }
    }

    /// <summary>
    /// Fills the view for an area whose model is already loaded; the fog set through the zoom below
    /// goes to that model's materials.
    /// </summary>
    private void InitMapdata(int area)
    {
        m_bottomInfo.Text = WarpLook.Priced(Texts.MAP_WARP_PRICE, m_cost, Money);
        _warpButton.SetText(WarpLook.Priced(Texts.MAP_WARP_FOR, m_cost));
        ClearPlaces();
        // An id missing from the list gives -1, which becomes 0: the title is then that of the
        // first area.
        m_currentAreaIndex = Math.Max(Stage.WorldMapAreaList.ToList().FindIndex(one => one.m_areaId == area), 0);
        _title.Text = Stage.WorldMapAreaList[m_currentAreaIndex].m_areaName;

        int tutorialId = Game.m_zoneId == StageAdapter.FirstTownZoneId && Stage.m_tutorialFlag ? TutorialPlaceId : NoPlace;
        foreach (WorldMapAreaData place in Stage.WorldMapAreaDataList)
        {
            // Shown are the player's own place, enabled ones and those with a stone. Of entries
            // with the same id the first one counts.
            if (place.m_worldAreaId == area && (place.m_samePlace || place.m_enable || place.m_hasTransStone) && !m_placeDic.ContainsKey(place.m_id))
            {
                m_placeDic[place.m_id] = AddPlace(place, isTutorial: place.m_id == tutorialId);
            }
        }
        WorldMapPlaceItem? tutorial = GetPlaceData(tutorialId), here = m_placeDic.Values.LastOrDefault(static item => item.isSame);
        // The tutorial's place comes first, then the player's, then the middle of the map.
        _rig!.SetCameraPos((tutorial ?? here)?.m_placePosition ?? Vector3.Zero);
        // m_bgScale already holds the goal while the tween runs from 0, so zoom input counts from
        // there.
        m_bgScale = m_defaultBgScale = tutorial is null ? FarthestRate : NearestRate;
        _rig.SetTweenCameraZ(0, m_defaultBgScale, ZoomInSeconds);
    }

    private WorldMapPlaceItem AddPlace(WorldMapAreaData place, bool isTutorial)
    {
        Node node = _placeRoot.Add($"item_{place.m_id}");
        WorldMapPlaceItem item = node.Add(new WorldMapPlaceItem(node));
        // The player's own place counts as opened whatever the data says, so its name is shown.
        bool same = place.m_samePlace, opened = same || place.m_opened;
        Colour colour = same ? Tones.Map.Here : CanAfford ? Tones.Map.Place : Tones.Map.Unreachable;
        item.SetParam(this, place, _rig!.Camera, _rig.m_transMap, colour, CanAfford, same, opened, isTutorial);
        item.SetKeyNavigationEnabled(same || (place.m_enable && opened));
        if (same)
        {
            Show(_hereMarker, item.m_transScale, place.m_hasTransStone ? s_besideStone : s_withoutStone, Vector3.One);
            item.EnableIcon(place.m_hasTransStone);
            _focus.First = item.keyNavigation.Node;
        }
        if (Game.m_myStatus?.GetTrackingMenuAreaWarpId() == place.m_id)
        {
            Show(_questMarker, item.IconTransform, Vector3.Zero, new(2));
        }
        return item;
    }

    /// <summary>
    /// Also works with nothing selected. The warp button is just hidden here and stays on its place
    /// until it is shown elsewhere or ClearPlaces fetches it.
    /// </summary>
    private void Deselect()
    {
        _warpButton.Node.Active = false;
        if (selectedPlaceItem is { } item)
        {
            ScaleTween.Begin(item.m_transScale, ShrinkSeconds, Vector3.One);
            item.HighlightLabel(false);
        }
        (selectedPlaceItem, m_currentIndex) = (null, NoPlace);
    }

    private void ClearPlaces()
    {
        Deselect();
        // The shared nodes have to leave the places first, or they would be destroyed along with
        // them.
        foreach (Node marker in (Node[])[_warpButton.Node, _hereMarker, _questMarker])
        {
            marker.Active = false;
            marker.SetParent(_placeRoot);
        }
        foreach (WorldMapPlaceItem item in m_placeDic.Values)
        {
            Scene.Destroy(item.Node);
        }
        m_placeDic.Clear();
    }
}
