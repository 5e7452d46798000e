/*
 * Shows one place as icon, plate and name, and keeps it over its point of the model. The
 * constructor builds the parts and SetParam fills them; until then LateFrame has no camera and
 * does nothing. Taps and controller focus both go through TapPlaceItem, which leaves selecting and
 * warping to WorldMapControl. That control answers through HighlightLabel, and the selected state
 * kept there decides whether the next tap warps.
 */
namespace yxMobile;

/// <summary>The button of one place on the world map. It follows its point of the model over the screen.</summary>
public sealed class WorldMapPlaceItem : Behaviour
{
    public const string TELEPO_ENABLE = "worldmap_telepo", TELEPO_DISABLE = "worldmap_telepo_lock";
    /// <summary>
    /// The plate lies one below its label, so a selected place at 107 and 108 covers its neighbours
    /// at 101 and 102.
    /// </summary>
    public const int LABEL_LOW_DEPTH = 102, LABEL_HIGH_DEPTH = 108;
    public const float SelectedScale = 1.25f;

    private const string UnknownName = "？？？";
    private const int PlateHeight = 38, IconSize = 44, IconY = 40;
    private const float LeastFacing = 0.45f, FadesFrom = 700, FadesOver = 200, WarningSeconds = 2;

    /// <summary>
    /// Size by distance: 1 at 400, 1.2 from about 333 inwards, 0.85 from 450 outwards.
    /// </summary>
    private readonly float m_minScale = 0.85f, m_maxScale = 1.2f, m_defaultDistance = 400, m_scaleRate = 0.003f;
    private readonly Widget _whole, _button;
    private readonly Sprite _icon, _plate;
    private readonly Label _name, _warning;
    private readonly Node _tutorial;
    private WorldMapControl? _screen;
    private Camera? _camera;
    private Node? _model;
    private bool m_isSelected;

    public WorldMapPlaceItem(Node root)
    {
        _whole = root.Widget(LABEL_LOW_DEPTH - 3);
        m_transScale = root.Add("Scale");
        _icon = m_transScale.Add("Icon").Sprite(TELEPO_ENABLE, LABEL_LOW_DEPTH - 2).At(0, IconY, IconSize, IconSize);
        _plate = m_transScale.Add("Plate").Sprite("plate", LABEL_LOW_DEPTH - 1);
        _button = m_transScale.Add("Button").Widget(LABEL_LOW_DEPTH).Click(TapPlaceItem);
        _name = m_transScale.Text("Name", "", TextStyle.Strong, Tones.Map.Place, depth: LABEL_LOW_DEPTH);
        _name.UseCodes = false;
        _warning = m_transScale.Text("Warning", Texts.MAP_ALREADY_HERE, TextStyle.Small, Tones.OnInk.Title, 0, -PlateHeight,
            depth: LABEL_HIGH_DEPTH).Outlined();
        _tutorial = m_transScale.Add("Tutorial").Sprite("minimap_target", LABEL_HIGH_DEPTH).At(0, 2 * IconY, 32, 32).Node;
        keyNavigation = _button.Node.Steered();
        keyNavigation.onFocusNavigate = OnFocusNavigate;
    }

    public WorldMapAreaData m_areaData { get; private set; } = null!;

    /// <summary>
    /// In the model's own space, and readable only after SetParam.
    /// </summary>
    public Vector3 m_placePosition => new(m_areaData.m_xpos, m_areaData.m_ypos, m_areaData.m_zpos);

    /// <summary>Grows while the place is selected.</summary>
    public Node m_transScale { get; }

    public Node IconTransform => _icon.Node;

    public ZQUIKeyNavigation keyNavigation { get; }

    /// <summary>The player stands there.</summary>
    public bool isSame { get; private set; }

    /// <param name="cost">The player can afford the warp.</param>
    public void SetParam(WorldMapControl mapControl, WorldMapAreaData area, Camera cam, Node mapTrans, Colour col, bool cost, bool same, bool opened,
        bool isTutorial)
    {
        _screen = mapControl;
        m_areaData = area;
        _camera = cam;
        _model = mapTrans;
        isSame = same;
        // The player's own place takes taps even without money, as they only bring up the warning.
        bool usable = same || (cost && area.m_enable);
        _icon.Colour = area.m_enable ? Tones.AsDrawn : Tones.Greyed;
        _name.Text = opened ? area.m_name : UnknownName;
        _name.Colour = same ? Tones.Map.Here : usable ? col : Tones.Map.Unreachable;
        // The width comes from the printed name, so the text must be set before this. The button
        // below takes its width from the plate and is 38 + 44 = 82 high, enough for plate and
        // icon.
        _plate.SetSize((int)_name.PrintedSize.X + 2 * Sizes.Wide, PlateHeight);
        _button.At(0, IconSize / 2, _plate.Width, PlateHeight + IconSize).Node.Get<TouchArea>()!.Enabled = usable;
        m_transScale.LocalScale = new(same ? SelectedScale : 1);
        _warning.Node.Active = false;
        _tutorial.Active = isTutorial;
    }

    public void EnableIcon(bool enable) => _icon.Node.Active = enable;

    public void SetKeyNavigationEnabled(bool enable) => keyNavigation.Enabled = enable;

    public void HighlightLabel(bool f)
    {
        m_isSelected = f;
        _name.Colour = f ? Tones.Map.Chosen : Tones.Map.Place;
        _name.Depth = f ? LABEL_HIGH_DEPTH : LABEL_LOW_DEPTH;
        _plate.Depth = _name.Depth - 1;
    }

    /// <summary>
    /// The first tap selects, the second one warps. At the player's own place a tap shows a fading
    /// warning instead, clears any selection and moves the camera there.
    /// </summary>
    public void TapPlaceItem()
    {
        if (_screen?.CheckFocus() != true)
        {
            return;
        }
        if (isSame)
        {
            (_warning.Node.Active, _warning.Alpha) = (true, 1);
            FadeTween.Begin(_warning.Node, WarningSeconds, 0).Curve = Times.EaseIn;
            _screen.TapWindowFrame();
            _screen.MoveCameraForPlaceItem(m_areaData.m_id);
        }
        else if (m_isSelected)
        {
            _screen.TapWarpButton();
        }
        else
        {
            _screen.TapPlaceItem(m_areaData.m_id);
        }
    }

    /// <summary>The focus selects, but never warps: that costs money.</summary>
    public void OnFocusNavigate(bool isFocus)
    {
        Log.Debug($"OnFocusNavigate[{isFocus}]{Name}");
        // Without the test for m_isSelected, focus returning to a selected place would count as
        // the second tap.
        if (isFocus && !m_isSelected && EventCamera.Scheme == Scheme.Controller)
        {
            TapPlaceItem();
        }
    }

    /// <summary>
    /// Runs after Frame, in which the rig moves the camera, so the button does not trail behind the
    /// model.
    /// </summary>
    protected override void LateFrame()
    {
        if (!_camera.Live())
        {
            return;
        }
        Vector3 point = _model!.Position + m_placePosition, way = point - _camera.Node.Position;
        // More than about 63° off the view's direction, which includes points behind the camera.
        // Scale 0 hides the button but leaves it active, so it can come back.
        if (Vector3.Dot(Vector3.Normalize(way), _camera.Node.Forward) < LeastFacing)
        {
            Node.LocalScale = Vector3.Zero;
            return;
        }
        Vector2 middle = new(Screen.SafeArea.X + Screen.SafeArea.Width / 2, Screen.SafeArea.Y + Screen.SafeArea.Height / 2);
        float distance = way.Length();
        // Pixels from the middle of the safe area, turned into units of the interface.
        Node.LocalPosition = new((_camera.WorldToScreen(point).AsVector2() - middle) / UiRoot.PixelsPerUnit, 0);
        Node.LocalScale = new(Math.Clamp((m_defaultDistance - distance) * m_scaleRate + 1, m_minScale, m_maxScale));
        // Opaque up to 700, half at 800, gone from 900; a selected place does not fade.
        _whole.Alpha = m_isSelected ? 1 : 1 - Math.Clamp((distance - FadesFrom) / FadesOver, 0, 1);
    }
}
