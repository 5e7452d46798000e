namespace yxMobile;

/// <summary>Turns the touches, keys and sticks of one frame into the own character's step and the follow camera's orbit. Main thread.</summary>
/// <remarks>
/// The character's controller calls one of the updateMode operations in each frame. Screen places are pixels from the lower left
/// corner.
/// </remarks>
public sealed partial class PlayerControlData
{
    private const int FixedPad = 1, EasyPad = 2;

    /// <summary>The pending tap; the character's controller runs and clears it.</summary>
    public RaycastEvent? OnTouch;

    /// <summary>Frames left in which the approach ignores the player's input.</summary>
    public int m_cancelMoveFrame;

    /// <summary>The character moved in this frame.</summary>
    public bool m_playerRunAnime;

    private bool m_bEnabled;
    private Quaternion m_rotation = Quaternion.Identity;

    public delegate void RaycastEvent();

    public static bool IsFixedPadMode => OperationType == FixedPad;

    public static bool IsEasyPadMode => OperationType == EasyPad;

    public static bool IsFpvMode => Game.m_viewMode == GameDataSet.VIEWMODE_FPV;

    public CameraControlData FollowCamera { get; private set; } = new();

    /// <summary>Of the character, in game coordinates.</summary>
    public Vector3 position { get; set; }

    /// <summary>Degrees, each from 0 to 360.</summary>
    public Vector3 rotationEuler
    {
        get => Angles.ToEuler(m_rotation);
        set => m_rotation = Angles.ToRotation(value);
    }

    public Vector3 front => Vector3.Transform(Vector3.UnitZ, m_rotation);

    public Vector3 cameraFront => Vector3.UnitZ.Turned(FollowCamera.GetRotateYCamera());

    public bool isMoved => m_playerRunAnime;

    public bool enableSliding { get; set; }

    public bool IsCancelMove => m_cancelMoveFrame > 0;

    private static bool IsPortrait => ResolutionSetting.RotateScreenNormal();

    private static int OperationType => IsPortrait ? Options.isOperationTallType() : Options.isOperationWideType();

    /// <summary>At each entry into the world. Position and heading stay.</summary>
    public void initialize()
    {
        FollowCamera = new();
        FollowCamera.initialize();
        setClampCamRotX(-PitchLimit, PitchLimit);
        m_bEnabled = true;
        enableSliding = true;
        m_virtualPadTouchID = InputPoller.InvalidTouchID;
        m_nTargetType = 0;
        m_touchCheckMessageList.Clear(); // the display is built anew with each zone
        ClearMotion();
    }

    public void CancelMove(int frame) => m_cancelMoveFrame = frame;

    /// <summary>Forgets everything that the player is holding; fingers count again when they come down anew.</summary>
    public void ResetControl(bool bResetTarget)
    {
        ClearMotion();
        if (bResetTarget)
        {
            m_nTargetType = 0;
        }
        InputPoller.DisableTouchOnce();
        Game.resetInputMyCharacterControl();
        CancelTouch();
    }

    private void ClearMotion()
    {
        m_bPushed = m_longPushed = false;
        m_checkDist = m_pushedTime = 0;
        m_nHoldMove = m_overflowCamRotY = 0;
        OnTouch = null;
        HideMarker();
    }
}
