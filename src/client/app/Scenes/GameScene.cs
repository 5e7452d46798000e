/*
 * Builds the node tree of the game scene in code: interface, roots for world objects, cameras and
 * the node that carries GameLoop. GameScenes registers Build under GameLoop.SceneName, so loading
 * that scene, as Reboot does, leads here. Names and tags matter beyond this class: GameLoop finds
 * itself through ObjectName. The interface root comes first, because the status bar, the version
 * label and the touch effect are made from it.
 */
using debugTools;

namespace yxMobile;

/// <summary>The scene in which everything after the boot happens. It holds what others find by name.</summary>
internal static class GameScene
{
    private const uint AllLayers = uint.MaxValue;
    /// <summary>
    /// Layer shared by the 3D interface root and the video board.
    /// </summary>
    internal const int InterfaceInWorld = 17;

    public static void Build()
    {
        UiRoot ui = UiRoot.Open();
        ui.Node.Add<ZQUIRootScaleExpand>();
        ui.Node.Add<UILowerBlackMask>();
        // SafeArea must already exist once UiRoot.Open returns; the status bar and version label
        // rely on it too.
        ui.Node.Child("SafeArea")!.Add<SafeAreaManager>();
        new Node(nameof(ToolkitFallThough)).Add<ToolkitFallThough>();
        ui.Node.Add(nameof(NpcScreenFade)).Add<NpcScreenFade>();
        ui.Node.Add(nameof(ZozavurScreenMask)).Add<ZozavurScreenMask>();
        var interfaceInWorld = new Node("UI Root 3D") { Layer = InterfaceInWorld };
        interfaceInWorld.Add(nameof(CharacterNameBBList)).Add<CharacterNameBBList>();
        interfaceInWorld.Add(nameof(CharacterNumberEffectList)).Add<CharacterNumberEffectList>();
        interfaceInWorld.Add(nameof(NextMapNameBBList)).Add<NextMapNameBBList>();
        // The initialiser runs before Add, so the tag is in place when the component arrives.
        new Node(nameof(EffectBulletList)) { Tag = EngineUtil.Tag.categoryRoot }.Add<EffectBulletList>();
        // These roots get a name and a tag only; nothing is put below them here.
        foreach (string name in (string[])["BeamCursorRoot", "LinkCharacters", "WeatherEffects"])
        {
            _ = new Node(name) { Tag = EngineUtil.Tag.categoryRoot };
        }
        new Node(nameof(VideoBoardUIRoot)) { Tag = EngineUtil.Tag.categoryRoot, Layer = InterfaceInWorld }.Add<VideoBoardUIRoot>();
        // The chained assignment below names the portrait pair in swapped order: landscape becomes
        // 1280 by 720, portrait 720 by 1280.
        ZQResolutionSettings.Config sizes = new Node("ZQResolutionSettings").Add<ZQResolutionSettings>().m_config;
        // so that its scale is pixels for each unit
        (sizes.m_landscapeResoWidth, sizes.m_landscapeResoHeight) = (sizes.m_portaiteResoHeight, sizes.m_portaiteResoWidth) = (1280, 720);
        Cameras();
        StatusBar(ui);
        JoyConInformation.Create(ui.Node.Child("SafeArea")!);
        Version(ui);
        Node root = new(GameLoop.ObjectName);
        // The touch effect is set before Add, so GameLoop has it from its first callback. The
        // start background and mouse cursor are not set here, and Start and TakeOver cope with
        // null.
        root.Add(new GameLoop { m_touchEffect = TouchEffectController.Create(ui) });
        if (Util.DEBUG_MENU)
        {
            root.Add<DebugOverlay>();
        }
        root.Add<BrowserControllerSW>();
        root.Add<HttpRequestToConnectAPI>();
    }

    /// <summary>
    /// The three cameras below the rig start enabled. The model and display cameras get no parent
    /// and start disabled.
    /// </summary>
    private static void Cameras()
    {
        var rig = new Node("Main Camera") { Tag = "MainCameraSwitch" };
        Node world = Eye("CameraMain", rig, true);
        world.Get<Camera>()!.IsMain = true;
        world.Tag = "BeamCursor";
        world.Add<MainCameraBehaviour>();
        world.Add(new BeamCursorControl { m_cursorPrefab = Template.Find(BeamCursorLook.Path) });
        Eye("Sky Camera", rig, true);
        Node eye = Eye("LUMO3D Camera", rig, true);
        eye.Add<UiPainter>();
        eye.Add<EventCamera>(); // for the buttons that stand in the world
        rig.Add(new MainCameraSwitch { m_normalCamera = world });
        Eye("Model2D Camera", null, false); // draws single models into pictures, when it is asked to
        Node display = Eye("Display Camera", null, false);
        display.Add<GuiManager>();
        ClipPlayer clips = display.Add<ClipPlayer>();
        clips.Add(GuiManager.MakeStatusUpClip(), GuiManager.StatusUpClip);
        GuiManager.AddJourneyClips(clips);
    }

    /// <summary>
    /// Returns the node, not the camera, so that callers can add more components; the camera is
    /// reached through Get.
    /// </summary>
    private static Node Eye(string name, Node? parent, bool on)
    {
        var node = new Node(name, parent);
        node.Add(new Camera { Mask = AllLayers, Enabled = on });
        return node;
    }

    /// <summary>Which build this is, on the start screens.</summary>
    private static void Version(UiRoot ui)
    {
        Node area = ui.Node.Child("SafeArea")!;
        Node place = area.Add("Version");
        place.Panel(10);
        // The text starts empty; BuildVersionInfoControl receives the label below.
        Label label = place.Text("Label", "", TextStyle.Small, Tones.OnInk.Main, 0, 0, Pivot.BottomLeft).Outlined();
        // Both distances are measured from the safe area, not from the whole screen.
        label.Left = new(area, 0, Sizes.ScreenEdgeField);
        label.Bottom = new(area, 0, Sizes.Base);
        label.Node.Add(new BuildVersionInfoControl { m_label = label });
    }

    /// <summary>Battery and clock.</summary>
    private static void StatusBar(UiRoot ui) => PhoneInfoUI.Create(ui.Node.Child("SafeArea")!);
}
