namespace yxMobile;

/// <summary>Where the camera stands in this frame and what it shows. Game coordinates.</summary>
public sealed class CameraParam
{
    public const int AUTOHIDEME_MODE_NONE = 0, AUTOHIDEME_MODE_TIMER = 1, AUTOHIDEME_MODE_COLLISION = 2;

    public readonly Vector3D m_cameraFocusPos = new(), m_cameraPos = new();
    public readonly Matrix m_localView = new(), m_currentView = new();
    public bool m_isDrawMe = true, m_isDrawOtherPc = true, m_isDrawNpc = true;
    public bool m_isDrawForceTarget, m_isTargetNameOnly;

    private int m_autoHideMe;

    /// <summary>Seconds left.</summary>
    private float m_autoHideTimer;

    [Spare]
    public void cleanup() => reset();

    public void reset()
    {
        m_localView.setIdentity();
        m_currentView.setIdentity();
        m_cameraFocusPos.set(0, 0, 1);
        m_cameraPos.set(0, 0, 0);
        m_isDrawMe = m_isDrawOtherPc = m_isDrawNpc = true;
        m_isDrawForceTarget = m_isTargetNameOnly = false;
        cancelAutoHideMe();
    }

    /// <summary>Hides the own character whenever the camera comes close to it: for a time, or until it is cancelled.</summary>
    /// <param name="time">Seconds.</param>
    public void startAutoHideMe(int mode, float time) => (m_autoHideMe, m_autoHideTimer) = (mode, time);

    /// <param name="feet">Of a person.</param>
    /// <param name="hat">How far it reaches toward the camera: by default the widest, from any side.</param>
    public bool StandsInHatOf(Vector3D feet, float hat = 45)
    {
        const float Head = 50;
        return Vector3.DistanceSquared(m_cameraPos.m_value, feet.m_value.Raised(Head)) < hat * hat;
    }

    public bool isAutoHideMe() => m_autoHideMe != AUTOHIDEME_MODE_NONE;

    public void cancelAutoHideMe() => startAutoHideMe(AUTOHIDEME_MODE_NONE, 0);

    /// <returns>True while the hiding is still in force.</returns>
    public bool proceedAutoHideMe(float frameTime)
    {
        if (m_autoHideMe == AUTOHIDEME_MODE_TIMER && (m_autoHideTimer <= 0 || (m_autoHideTimer -= frameTime) < 0))
        {
            cancelAutoHideMe();
        }
        return isAutoHideMe();
    }
}
