/*
 * Shows a lesson and decides when it goes away. After init has picked the type and the mode,
 * ShowLesson puts the lesson on the own card or opens another guide below this node. Frame then
 * runs a guard of one second, and after it, in help mode, compares the player with _start to see
 * whether the control was tried. Taps, the back key and a fulfilled lesson meet in Leave, which
 * destroys the node. m_maskCollider holds more than the touch state: the focus checks read it too.
 */
using System.Runtime.CompilerServices;
using Lesson = yxMobile.SwitchMoveNaviControl.Type;

namespace yxMobile;

/// <summary>
/// A hint over the field that shows one control for one device. In help mode it closes itself when the player has tried that control;
/// in guidance mode the navigator removes it.
/// </summary>
public sealed partial class EasyMoveNaviControl : BaseFrameBehaviour
{
    public const string Path = GuideOverlays.Folder + "EasyMoveNavi";

    /// <summary>Seconds after its start in which nothing closes it.</summary>
    private const float INVINCIBLE_TIME = 1;

    private readonly Widget m_mask;
    private readonly TouchArea m_maskCollider;
    private readonly GuideCard _card;
    private readonly Button _questButton;
    private readonly FocusScope _questFocus;
    /// <summary>
    /// The first is set when another guide shows the lesson, and the own card is then hidden; the
    /// hand belongs to the own card.
    /// </summary>
    private Node? m_extNaviInstanceObj, _finger;

    /// <summary>Lies over the button at which the hand points, and opens the quests, which may still be locked for a new player.</summary>
    private Widget? _pointedAt;

    /// <summary>
    /// Taken in Created and not renewed by init, so movement during the guard counts as well.
    /// </summary>
    private GuideStart _start;
    private float m_invincibleTime;
    private bool m_isHelpMode;

    private EasyMoveNaviControl(Node root)
    {
        m_mask = GuideOverlays.Mask(root, TapMask);
        m_maskCollider = m_mask.Node.Get<TouchArea>()!;
        _card = GuideCard.AtBottom(root);
        _questButton = _card.Paper.Button("Quest", Texts.GUIDE_GOT_IT, ButtonKind.Yes, height: Sizes.TouchLeast).Aligned(Pivot.Right).Cancels();
        _questButton.PadBadge(DisplayKeyCode.KEY_SELECT); // while the navigator reads the keys, no focus shows that they press it
        // The mode is looked up at the click, because init sets it only after the button has been
        // built. TapQuest closes at once, while TapMask waits for the guard.
        _questButton.OnClick.Add(() => (m_isHelpMode ? TapQuest : (Action)TapMask)());
        _questFocus = root.Add(new FocusScope { First = _questButton.Node });
    }

    public Type m_type { get; private set; }

    /// <summary>A tap is meant for the button at which the hand points.</summary>
    public bool TapsPointedAt => _pointedAt.Live() && EventCamera.Hovered == _pointedAt.Node;

    public void init(Type type, string msg, bool helpmode)
    {
        // A second init would otherwise leave the parts of the former lesson beside the new ones,
        // and a stale _finger or _pointedAt would still be used.
        Scene.DestroyNow(m_extNaviInstanceObj);
        Scene.DestroyNow(_finger);
        Scene.DestroyNow(_pointedAt?.Node);
        (m_extNaviInstanceObj, _finger, _pointedAt) = (null, null, null);
        // Type and mode must be set before ShowLesson, which reads both.
        m_type = type;
        m_isHelpMode = helpmode;
        m_invincibleTime = INVINCIBLE_TIME;
        ShowLesson(msg);
        m_mask.Node.Active = true;
        // During the guard the mask takes touches for a quest and in help mode; in guidance the
        // other lessons let them through from the start.
        m_maskCollider.Enabled = type == Type.Quest || helpmode;
        _questButton.SetShown(type == Type.Quest);
        // Must follow the line that sets the collider, since the check reads it.
        _questFocus.Enabled = CheckFocusForQuest();
        if (type == Type.Quest)
        {
            Game.m_gameMenu.m_easyMoveNaviPlaying = true;
        }
        else if (helpmode)
        {
            COperationNaviWindow.CloseIfOpen();
        }
    }

    /// <summary>
    /// Gives the focus up together with the touches: a watched move lesson in help mode has it for
    /// the guard's second only.
    /// </summary>
    public override bool CheckFocus() => m_maskCollider.Enabled;

    /// <summary>The quest button has the keys, unless the navigator reads them.</summary>
    public bool CheckFocusForQuest() => m_type == Type.Quest && m_maskCollider.Enabled && !Game.m_gameMenu.m_menuNavi.enable;

    /// <returns>False when it stays.</returns>
    public bool Close()
    {
        // Without a pad a move lesson stays, and walking ends it. In guidance only a quest can be
        // closed here, and nothing can before the guard is over.
        if (!InputPoller.IsPadMode && isMoveType || !CanBeTapped)
        {
            return false;
        }
        Play(CSEManager.JoyConSE.Cancel);
        TapMask();
        return true;
    }

    /// <summary>
    /// Ignored during the guard, and in guidance for anything but a quest.
    /// </summary>
    public void TapMask()
    {
        if (!CanBeTapped)
        {
            return;
        }
        // A move type leaves without the reset, also when Frame comes here because the player has
        // just walked.
        if (!isMoveType)
        {
            GameMenu.resetCharacterControllerEvent();
        }
        Leave();
    }

    /// <summary>
    /// Does not ask for the guard, so in help mode the quest can be answered within the first
    /// second; in guidance it does nothing.
    /// </summary>
    public void TapQuest()
    {
        if (m_isHelpMode)
        {
            Leave();
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new EasyMoveNaviControl(root)));

    protected override void Created() => _start = GuideStart.Now;

    /// <summary>
    /// Clears the flag that init sets for a quest; left set, it would report a guide that is gone.
    /// </summary>
    protected override void Destroyed() => Game.m_gameMenu.m_easyMoveNaviPlaying = false;

    protected override void Frame()
    {
        // Stands before the guard, so a window or a battle closes a watched help lesson even in
        // its first second.
        if (m_isHelpMode && isExcludeLayerOffMode && IsScreenTaken(Game))
        {
            Leave();
        }
        else if (Game.m_serverErrorRetryOpen)
        {
            Node.Active = false;
        }
        else if (m_invincibleTime > 0)
        {
            // The lesson is not judged in a frame that still counts down. A player who walked
            // during the guard and stands more than 0.1 from the start closes it in the next
            // frame.
            RunGuard();
        }
        else if (m_isHelpMode && (HasSteered || isZoomType && _start.HasZoomed || isMenuGroupType && Game.m_gameMenu.isTabFocus))
        {
            // The guard is known to be over here, so TapMask does not turn the call away.
            Play(CSEManager.JoyConSE.Select);
            TapMask();
        }
    }

    private bool CanBeTapped => (m_isHelpMode || m_type == Type.Quest) && m_invincibleTime <= 0;

    private bool HasSteered => isMoveType && _start.HasMoved || isCameraType && _start.HasTurned;

    private static void Play(CSEManager.JoyConSE sound) => Sounds.PlaySEJoyCon(sound);

    /// <summary>The layer that opened the guide still counts as the field: it gives the input back in the next frame.</summary>
    private static bool IsScreenTaken(GameDataSet game) =>
        game.m_controlMode is not (GameDataSet.CTRLMODE_NORMAL or GameDataSet.CTRLMODE_OPERATION_NAVI_WINDOW) || game.isBattleMode() || game.m_deadProc
        || Stage.isMinimapOpened();

    private void Leave()
    {
        COperationNaviWindow.CloseIfOpen();
        Scene.Destroy(Node);
    }

    /// <summary>
    /// Counts down and, once, sets what holds afterwards. In guidance steering ends the guard
    /// early: with 0.6 seconds left, a step brings it to 0 at once. In help mode the full second
    /// passes.
    /// </summary>
    private void RunGuard()
    {
        m_invincibleTime -= FrameTime.Delta;
        if (m_invincibleTime > 0 && (m_isHelpMode || !HasSteered))
        {
            return;
        }
        m_invincibleTime = 0;
        if (m_isHelpMode)
        {
            // Watched lessons now let touches reach the field, so that the control can be tried;
            // quest, cursor and the first four types keep the mask and wait for a tap.
            m_maskCollider.Enabled = !isExcludeLayerOffMode;
        }
        else if (m_type != Type.Quest)
        {
            // The card stays to be read until the navigator removes the guide.
            m_mask.Node.Active = false;
            _finger?.Active = false;
        }
    }

    /// <summary>
    /// Takes one of three ways: Camera4 opens the guide for NSwitch with the lesson Camera,
    /// RudizuMove opens the one with the two halves, and Move3 fills the own card.
    /// </summary>
    private void ShowLesson(string message)
    {
        GuideDevice device = DeviceOf(m_type);
        if (device != GuideDevice.Touch)
        {
            OpenExtra<SwitchMoveNaviControl>(SwitchMoveNaviControl.PathOf(device)).init(LessonOf(m_type), message, m_isHelpMode, fromEasyMoveNavi: true);
        }
        else if (m_type is Type.RudizuMove or Type.RudizuCamera)
        {
            ShowRudizuNavi(m_type == Type.RudizuMove ? RudIzuNaviControl.DispMode.Chara : RudIzuNaviControl.DispMode.Camera, "");
        }
        else
        {
            ShowOwnLesson(LessonOf(m_type));
            // The other types on this card drop the message.
            _card.Task = m_type is Type.Move3 or Type.Camera3 ? message : "";
        }
        // Must come last, because OpenExtra sets the field that it tests.
        _card.Paper.SetShown(m_extNaviInstanceObj is null);
    }

    private void ShowRudizuNavi(RudIzuNaviControl.DispMode dispMode, string subTitle) =>
        OpenExtra<RudIzuNaviControl>(RudIzuNaviControl.Path).Show(dispMode, subTitle);

    /// <summary>
    /// Keeps the node so that the next init can destroy it. The template has to exist: a null node
    /// fails at the Get.
    /// </summary>
    private T OpenExtra<T>(string template) where T : Component
    {
        m_extNaviInstanceObj = ZQUITools.OpenPrefab(Node, Template.Find(template), once: false, addDepth: 1)!;
        return m_extNaviInstanceObj.Get<T>()!;
    }

    /// <summary>
    /// Reached for Touch only, so no cursor or menu group lesson arrives here, and the last case
    /// means a quest in guidance.
    /// </summary>
    private void ShowOwnLesson(Lesson lesson)
    {
        string title = SwitchMoveNaviControl.TitleOf(lesson);
        switch (lesson)
        {
            case Lesson.Move:
                _card.Show(title, Texts.GUIDE_MOVE_TOUCH);
                _finger = GuideOverlays.Hand(Node, new(-360, -60), new(-360, 60));
                break;
            case Lesson.Camera:
                _card.Show(title, Texts.GUIDE_CAMERA_TOUCH);
                _finger = GuideOverlays.Hand(Node, new(220, 20), new(420, 20));
                break;
            case Lesson.Zoom:
                _card.Show(title, Texts.GUIDE_ZOOM_TOUCH, "guide_pinch");
                break;
            case Lesson.Quest when m_isHelpMode:
                _card.Show(title, Texts.GUIDE_QUEST_TEXT, "sign_quests");
                PointAt(MainScreen.Instance?.QuestPlace.Node.FindBelow(nameof(ShortcutMenuIcon.ShortcutID.Quest))?.Get<Widget>());
                break;
            default: // guidance shows this when the mini map is unlocked
                _card.Show(Texts.GUIDE_WAY, RawInput.UsesPad ? Texts.GUIDE_WAY_TEXT_PAD : Texts.GUIDE_WAY_TEXT, "BT_CMN_MENUNOTE");
                break;
        }
    }

    /// <summary>From below, at a button of the field display.</summary>
    private void PointAt(Widget? button)
    {
        // Without the button the card stands alone, with no hand and no place to tap.
        if (button is null)
        {
            return;
        }
        Vector3[] corners = [.. button.Corners];
        // The middle between two opposite corners is the button's centre, brought from world space
        // into that of this node, where hand and touch area are placed.
        Vector2 tip = Vector3.Transform((corners[0] + corners[2]) / 2, Node.WorldToLocal).AsVector2();
        _finger = GuideOverlays.Hand(Node, tip, tip - new Vector2(0, Sizes.Wide));
        _pointedAt = Node.Add("PointedAt").Widget().At(tip.X, tip.Y, button.Width, button.Height).Touch();
        _pointedAt.Click(() =>
        {
            // Closes the guide before the quests open; the node is destroyed with Destroy, not
            // DestroyNow, while its own click still runs.
            TapQuest();
            GameMenu.resetCharacterControllerEvent();
            GameMenu.OpenQuests();
        });
    }
}
