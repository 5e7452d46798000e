/*
 * Shows the keys of one control for the device its template was registered with. It works in two
 * ways: on its own, with a mask that Frame drops after a second or when the player has tried the
 * control, or inside EasyMoveNaviControl, where Frame only keeps the signs up to date. In both,
 * init must set the type before ShowLesson chooses text and pictures from type and device. The
 * card stays when the mask goes.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>One lesson for keyboard and mouse, or for a pad, with the pictures of its keys.</summary>
public sealed class SwitchMoveNaviControl : Behaviour
{
    /// <summary>Seconds for which the mask stays at most.</summary>
    private const float INVINCIBLE_TIME = 1;

    private readonly GuideDevice _device;
    private readonly Widget _mask;
    private Type m_type;
    private bool m_isHelpMode, m_fromEasyMoveNavi;
    private float m_invincibleTime;
    /// <summary>
    /// The value of RawInput.SignChanges for which the card was last drawn.
    /// </summary>
    private int _signChanges;
    private GuideStart _start;

    private SwitchMoveNaviControl(Node root, GuideDevice device)
    {
        _device = device;
        _mask = GuideOverlays.Mask(root, TapMask);
        Card = GuideCard.AtBottom(root);
    }

    public enum Type
    {
        Move, Camera, Zoom, Quest, Cursor, MenuGroup
    }

    public GuideCard Card { get; }

    /// <summary>
    /// Touch has no template of its own and shares the path of Mouse.
    /// </summary>
    public static string PathOf(GuideDevice device) => GuideOverlays.Folder + device switch
    {
        GuideDevice.NSwitch => "SwitchMoveNavi",
        GuideDevice.PS4 => "PS4MoveNavi",
        GuideDevice.Xbox => "XboxMoveNavi",
        _ => "MouseMoveNavi",
    };

    /// <param name="fromEasyMoveNavi">It stands inside that guide, which has the mask and the timing.</param>
    public void init(Type type, string msg, bool helpmode, bool fromEasyMoveNavi)
    {
        m_type = type;
        m_isHelpMode = helpmode;
        m_fromEasyMoveNavi = fromEasyMoveNavi;
        m_invincibleTime = INVINCIBLE_TIME;
        ShowLesson();
        // A message given for another lesson is dropped.
        Card.Task = type is Type.Move or Type.Camera ? msg : "";
        // Inside the other guide a second mask would lie over the first.
        _mask.Node.Active = !fromEasyMoveNavi;
        // Outside help mode the mask is there but lets touches through.
        _mask.Node.Get<TouchArea>()!.Enabled = helpmode;
        if (helpmode && type != Type.Quest)
        {
            COperationNaviWindow.CloseIfOpen();
        }
    }

    /// <summary>
    /// Needs help mode and a guard that has run out. Inside the other guide Frame does not count
    /// the guard down, so a call there closes nothing.
    /// </summary>
    public void TapMask()
    {
        if (m_isHelpMode && m_invincibleTime <= 0)
        {
            COperationNaviWindow.CloseIfOpen();
            Scene.Destroy(Node);
        }
    }

    [ModuleInitializer]
    internal static void Register()
    {
        // Touch is left out, as it would register the path of Mouse twice. Each lambda keeps the
        // device of its own round.
        foreach (GuideDevice device in (GuideDevice[])[GuideDevice.Mouse, GuideDevice.NSwitch, GuideDevice.PS4, GuideDevice.Xbox])
        {
            Template.Add(PathOf(device), root => root.Add(new SwitchMoveNaviControl(root, device)));
        }
    }

    protected override void Started() => _start = GuideStart.Now;

    protected override void Frame()
    {
        // Comes before the return below, so the pictures also follow a change while the other
        // guide holds this one.
        if (_signChanges != RawInput.SignChanges)
        {
            ShowLesson();
        }
        if (m_fromEasyMoveNavi)
        {
            return;
        }
        if (Game.m_serverErrorRetryOpen)
        {
            Node.Active = false;
        }
        // Lessons other than Move and Camera have no test here and wait for the time.
        bool tried = m_type == Type.Move && _start.HasMoved || m_type == Type.Camera && _start.HasTurned;
        // The subtraction stands first, so time is counted whether or not the player has tried.
        // With 0.01 left, a frame of 0.016 gives -0.006, which becomes 0 and drops the mask; from
        // then on the first test fails and the block is not entered again.
        if (m_invincibleTime > 0 && ((m_invincibleTime -= FrameTime.Delta) <= 0 || tried))
        {
            m_invincibleTime = 0;
            _mask.Node.Active = false;
        }
    }

    /// <summary>
    /// Builds picture names from a prefix for the device and the name of the key: Zoom on PS4 gives
    /// ps4_icon_L1 and ps4_icon_Stick_R, MenuGroup on NSwitch gives nicon_ZL. A name must exist as
    /// a picture in exactly this spelling.
    /// </summary>
    private void ShowLesson()
    {
        // Noted before drawing, so that Frame does not draw again until the signs change once
        // more.
        _signChanges = RawInput.SignChanges;
        (string pad, string shoulder, string trigger) = _device switch
        {
            GuideDevice.NSwitch => ("nicon_", "L", "ZL"),
            GuideDevice.PS4 => ("ps4_icon_", "L1", "L2"),
            _ => ("xbox_icon_", "LB", "LT"),
        };
        (string text, string[] keys) = (m_type, _device == GuideDevice.Mouse) switch
        {
            (Type.Move, true) => (Texts.GUIDE_MOVE_MOUSE, [.. Caps(KeyCode.W, KeyCode.A, KeyCode.S, KeyCode.D), "guide_click"]),
            (Type.Move, false) => (Texts.GUIDE_MOVE_PAD, [pad + "Stick_L"]),
            (Type.Camera, true) => (Texts.GUIDE_CAMERA_MOUSE, [.. Caps(KeyCode.Q, KeyCode.E), "guide_right_click"]),
            (Type.Camera, false) => (Texts.GUIDE_CAMERA_PAD, [pad + "Stick_R"]),
            (Type.Zoom, true) => (Texts.GUIDE_ZOOM_MOUSE, ["guide_wheel"]),
            (Type.Zoom, false) => (Texts.GUIDE_ZOOM_PAD, [pad + shoulder, pad + "Stick_R"]),
            (Type.Cursor, _) => (Texts.GUIDE_CURSOR_TEXT, [pad + "leftright"]),
            (Type.MenuGroup, true) => (Texts.GUIDE_MENU_GROUP_TEXT, ["keyboard_Tab"]),
            (Type.MenuGroup, false) => (Texts.GUIDE_MENU_GROUP_TEXT, [pad + trigger]),
            _ => (Texts.GUIDE_QUEST_TEXT, (string[])["sign_quests"]),
        };
        Card.Show(TitleOf(m_type), text, keys);
    }

    private static IEnumerable<string> Caps(params KeyCode[] places) => places.Select(KeyGlyphs.CapOf);

    /// <summary>
    /// EasyMoveNaviControl takes its titles from here too, so a lesson has the same title on both
    /// cards.
    /// </summary>
    public static string TitleOf(Type type) => type switch
    {
        Type.Move => Texts.GUIDE_MOVE,
        Type.Camera => Texts.GUIDE_CAMERA,
        Type.Zoom => Texts.GUIDE_ZOOM,
        Type.Cursor => Texts.GUIDE_CURSOR,
        Type.MenuGroup => Texts.GUIDE_MENU_GROUP,
        _ => Texts.GUIDE_QUEST,
    };
}
