using static orv3DEngine.ORVPlayerCharacter;

namespace yxMobile;

/// <summary>The own character beside the chart. It can be turned, and answers each point with a gesture.</summary>
public sealed class StatAllocationCharaViewControl : CharaViewControlBase
{
    public const int TYPE_ACTION_NONE = 0, TYPE_ACTION_TAP = 1, TYPE_ACTION_SUBMIT = 2, TYPE_ACTION_ADD_STR = 3, TYPE_ACTION_ADD_VID = 4;
    public const int TYPE_ACTION_ADD_MND = 5, TYPE_ACTION_ADD_INT = 6, TYPE_ACTION_ADD_AGI = 7, TYPE_ACTION_ADD_DEX = 8, TYPE_ACTION_OSUSUME = 9;

    private const int X = -456, Width = 350, Height = 560, Depth = 2;

    /// <summary>Milliseconds in which the same gesture does not begin again.</summary>
    private const int Pause = 300;

    private readonly CharaViewRender _render;
    private readonly Picture _picture;

    private ORVPlayerCharacter? m_chara;

    /// <summary>A model that a test scene has put below the view; the own character is not loaded then.</summary>
    private Node? m_objChara;

    /// <summary>The gesture that plays, 0 for none; and the one before it.</summary>
    private int m_motionId, m_lastMotionId = -1;
    private long m_motionGlobalEndTime;
    private BaseFrameBehaviour? m_focusCheck;

    private StatAllocationCharaViewControl(Node node)
    {
        _picture = node.Picture(null, Depth).At(X, 0, Width, Height);
        _render = node.Add("Render").Add(new CharaViewRender
        {
            m_cameraAxisOffset = new(0, 22, 0),
            m_defaultDistance = 75, // the middle of its reach, to which a tap returns
            m_clampRotateX = new(-4, -4), // it only turns round
            RestPitch = -4,
        });
        (m_enablePinchZoom, m_slideScale) = (false, 1);
    }

    /// <summary>Without a check it always has the focus.</summary>
    public bool isFocus => m_focusCheck?.CheckFocus() != false;

    private protected override CharaViewRenderBase? Driven => _render;

    public static StatAllocationCharaViewControl Create(Node parent)
    {
        Node node = parent.Add("CharaView");
        return node.Add(new StatAllocationCharaViewControl(node));
    }

    public void SetFocusCheckFrame(BaseFrameBehaviour frame) => m_focusCheck = frame;

    /// <summary>It turns to the front, and shows a motion of its weapon.</summary>
    public override void OnTap()
    {
        ResetPosition();
        m_swipeRotateSpeed = 0;
        StartExtraAction(TYPE_ACTION_TAP);
    }

    public void StartExtraAction(int action)
    {
        if (action == TYPE_ACTION_TAP)
        {
            _render.ChangeCharaMotion(0);
        }
        int motion = action switch
        {
            TYPE_ACTION_SUBMIT => MOTION_EMOTE_CHEER,
            TYPE_ACTION_ADD_STR => MOTION_CASTFIRE,
            TYPE_ACTION_ADD_VID => MOTION_EMOTE_BOAST,
            TYPE_ACTION_ADD_MND => MOTION_EMOTE_SALUTE,
            TYPE_ACTION_ADD_INT => MOTION_EMOTE_KNIGHT,
            TYPE_ACTION_ADD_AGI => MOTION_EMOTE_SPIN,
            TYPE_ACTION_ADD_DEX => MOTION_EMOTE_OPEN,
            _ => 0,
        };
        if (motion != 0)
        {
            ChangeAnimation(motion);
        }
    }

    /// <returns>False for the gesture that plays, or has played just now.</returns>
    public bool ChangeAnimation(int motion)
    {
        if (m_chara is not { } model || motion == m_motionId
            || (motion == m_lastMotionId && JavaSystem.currentTimeMillisStatic() - m_motionGlobalEndTime <= Pause))
        {
            return false;
        }
        m_motionId = motion;
        model.changeCutsceneMotion(motion, repeat: false, force: true);
        return true;
    }

    /// <summary>For developers: shows the model that stands below the view, without a character.</summary>
    [Spare]
    public void InitDev() => m_objChara = Node.Children.FirstOrDefault(child => child != _render.Node);

    /// <summary>A fresh copy, so that the world's own character stays as it is.</summary>
    public void LoadCharacter()
    {
        m_chara = Game.createMyCharacter2();
        _render.AttachModel(m_chara);
    }

    protected override void Frame()
    {
        if (m_objChara.Live())
        {
            AutoRotate();
            m_objChara.LocalEuler = _render.m_rotModel;
            return;
        }
        if (m_chara is { } model)
        {
            UpdateCharaAnimation(model);
            model.proceed(Game.m_oneFlameSpeed, CCharacterView.MODEL_PROCEED_LIMIT_TIME_MS,
                JavaSystem.currentTimeMillisStatic(), loadModel: true);
        }
        else
        {
            LoadCharacter();
        }
        _render.Init(_picture.Width, _picture.Height, CharaViewRender.ScreenMode.AUTO, force: false);
        (_picture.Texture, _picture.UvRect) = (_render.renderTexture, _render.m_uvRect);
        if (isFocus)
        {
            TurnByStick(new(InputPoller.getAnalogRX(), InputPoller.getAnalogRY()));
        }
        AutoRotate();
    }

    protected override void Destroyed()
    {
        _picture.Texture = null;
        _render.DetachModel();
        m_chara?.destroy(fromCreate: false);
        m_chara = null;
    }

    private void UpdateCharaAnimation(ORVPlayerCharacter model)
    {
        if (m_motionId > 0 && model.isActionEnd())
        {
            (m_lastMotionId, m_motionId) = (m_motionId, 0);
            m_motionGlobalEndTime = JavaSystem.currentTimeMillisStatic();
        }
        if (m_motionId == 0)
        {
            CharaChangeMotion.TakeStance(model);
        }
    }
}
