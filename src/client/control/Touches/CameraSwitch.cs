using System.Globalization;

namespace yxMobile;

/// <summary>Two buttons of the easy control: one steps through five distances of the camera, the other turns it behind the character.</summary>
public sealed class CameraSwitch : Behaviour, ITouchCheckMessage
{
    /// <summary>Seconds that the number of the step stays before it fades.</summary>
    public const float ZOOM_DISPLAY_TIME = 1;

    private const float FadeSeconds = 1, Pitch = 30;
    private const int FramesWithoutTouches = 2;

    /// <summary>From far to near, in world units.</summary>
    private static readonly float[] zoomList = [600, 1316f / 3, 358, 237, 116];

    private int m_zoomRate, m_waitTouchCheck;
    private bool m_isFirst = true;
    private float m_zoomDisplayTime;
    private PlayerControlData? m_pcd;

    /// <summary>Shows the number of the step. The node above it fades.</summary>
    public required Sprite m_transZoomRate { get; init; }

    /// <summary>The press of a button must not reach the character or the camera.</summary>
    public bool touchCheck() => this.Live() && m_waitTouchCheck > 0;

    public void TapSwitch()
    {
        if (!CheckInit())
        {
            return;
        }
        AdjustZoomRate(fixedRate: true);
        m_zoomRate = (m_zoomRate + 1) % zoomList.Length;
        float distance = zoomList[m_zoomRate];
        m_pcd!.FollowCamera.SetRotateXCamera(Pitch, direct: false);
        Game.m_myCameraCfgBack.setDefaultDistanceCfg(distance);
        m_pcd.onZoomImmediate(distance);
        m_waitTouchCheck = FramesWithoutTouches;
        UpdateZoomRate();
    }

    public void TapResetCamera()
    {
        if (CheckInit())
        {
            m_pcd!.ResetCameraSwitch();
            m_waitTouchCheck = FramesWithoutTouches;
            Log(UserActionLog.ActionType.EASY_CAMERA_BTN, 0, "reset");
        }
    }

    public void AdjustZoomRate() => AdjustZoomRate(fixedRate: false);

    /// <summary>Finds the step that is nearest to how far the camera is.</summary>
    /// <param name="fixedRate">To how far the player has set it, whatever holds it back now.</param>
    public void AdjustZoomRate(bool fixedRate) =>
        m_zoomRate = NearestStep(fixedRate ? Game.m_myCameraCfgBack.m_defaultDistance : m_pcd!.FollowCamera.m_distance);

    public void UpdateZoomRate()
    {
        if (m_transZoomRate.Live())
        {
            m_transZoomRate.SpriteName = (m_zoomRate + 1).ToString(CultureInfo.InvariantCulture);
            FadeTween.Begin(m_transZoomRate.Node.Parent!, 0, 1);
            m_zoomDisplayTime = ZOOM_DISPLAY_TIME;
        }
        Log(UserActionLog.ActionType.EASY_LOUPE_BTN, m_zoomRate, "loupe zoom");
    }

    /// <returns>False while there is no game.</returns>
    public bool CheckInit()
    {
        if (m_pcd is not null)
        {
            return true;
        }
        m_pcd = Walker.controlData;
        if (m_pcd is null)
        {
            return false;
        }
        m_pcd.addTouchCheckMessage(this);
        return true;
    }

    /// <returns>Of two that are equally near the farther one.</returns>
    public static int NearestStep(float distance)
    {
        int best = 0;
        for (int i = 1; i < zoomList.Length; i++)
        {
            best = Math.Abs(zoomList[i] - distance) < Math.Abs(zoomList[best] - distance) ? i : best;
        }
        return best;
    }

    protected override void Started()
    {
        CheckInit();
        (m_waitTouchCheck, m_zoomDisplayTime) = (0, ZOOM_DISPLAY_TIME);
    }

    protected override void Frame()
    {
        if (m_isFirst && CheckInit())
        {
            AdjustZoomRate();
            UpdateZoomRate();
            m_isFirst = false;
        }
        m_waitTouchCheck = Math.Max(m_waitTouchCheck - 1, 0);
        if (m_zoomDisplayTime > 0 && (m_zoomDisplayTime -= FrameTime.Delta) <= 0)
        {
            m_zoomDisplayTime = 0;
            FadeTween.Begin(m_transZoomRate.Node.Parent!, FadeSeconds, 0);
        }
    }

    private void Log(UserActionLog.ActionType type, int value, string memo) => Game.m_userActionLog.addUserActionLog(type, value, 0, 0, memo);
}
