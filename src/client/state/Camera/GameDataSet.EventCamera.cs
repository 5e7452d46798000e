/*
 * Lends the camera to an event and gives it back afterwards. startEventCamera keeps the player's
 * view mode in m_prevViewMode, switches to VIEWMODE_EVENT and records the type and the id of the
 * event; cancelEventCamera puts the kept mode back and clears both. m_prevViewMode also marks a
 * running event, so a cancel without a start changes nothing. While the event lasts,
 * cameraRoundControl moves the distance and the yaw in m_myCameraCfgEvent and leaves the other
 * camera configurations as they are.
 */
namespace yxMobile;

/// <summary>The camera that a talk or a window takes over.</summary>
public sealed partial class GameDataSet
{
    public const int EVENTCAMERA_TYPE_APPROACH1 = 1, EVENTCAMERA_TYPE_APPROACH2 = 2, EVENTCAMERA_TYPE_ZOOM = 3, EVENTCAMERA_TYPE_AROUND_ME = 4;
    public const int EVENTCAMERA_TYPE_APPROACH3 = 5, EVENTCAMERA_TYPE_EQUIP = 6, EVENTCAMERA_TYPE_TUTORIAL_MONSTER = 7;

    // Who has taken it.
    public const int EVENTCAMERA_FORCE_CLEAR = -1, EVENTCAMERA_ID_NONE = 0, EVENTCAMERA_ID_NONE_FROM_TARGETCHANGED = 1, EVENTCAMERA_ID_NPC_TALK = 2;
    public const int EVENTCAMERA_ID_PC_LOOK_STATUS = 3, EVENTCAMERA_ID_PC_LOOK = 4, EVENTCAMERA_ID_PC_LOOK_PRESENT = 5;
    public const int EVENTCAMERA_ID_MY_EQUIP = 6, EVENTCAMERA_ID_AUTO_EQUIP = 7, EVENTCAMERA_ID_TREASURE_BOX = 8;

    private const int ZoomStep = 10, NearestZoom = 116, FarthestZoom = 600, FastReturnFrames = 4;

    /// <summary>Degrees a second, and at most in one step.</summary>
    private const float EventCameraTurn = 100;

    /// <summary>Before an event took the camera; -1 for none.</summary>
    private int m_prevViewMode = -1;
    public int m_eventCameraId { get; private set; }
    private int m_eventCameraType;

    private bool ShowsOwnEquipment => m_eventCameraId is EVENTCAMERA_ID_MY_EQUIP or EVENTCAMERA_ID_AUTO_EQUIP;

    public int getEventCameraType() => m_eventCameraType;

    public int getEventCameraId() => m_eventCameraId;

    /// <summary>All types but those that show the own character need somebody selected.</summary>
    public void startEventCamera(int eventCameraType, int eventCameraId)
    {
        DrawObjectManagerObject? selected = Objects.getSelect();
        if (selected is null && eventCameraType is not (EVENTCAMERA_TYPE_AROUND_ME or EVENTCAMERA_TYPE_EQUIP))
        {
            return;
        }
        // A new event may start while another still holds the camera. The mode is kept only the
        // first time; otherwise VIEWMODE_EVENT itself would be kept and the cancel would return to
        // it.
        if (m_prevViewMode == -1)
        {
            m_prevViewMode = m_viewMode;
        }
        m_viewMode = VIEWMODE_EVENT;
        (m_eventCameraType, m_eventCameraId) = (eventCameraType, eventCameraId);
        m_myCameraCfgEvent.m_needInit = true;
        selected?.m_fastCreateMode = true;
        selected?.setGlowLight(false);
        // The camera is already switched here. What follows only gets the target's object ready,
        // which needs both an id and a group.
        if (m_nowTargetId <= 0 || m_nowTargetGroup == 0)
        {
            return;
        }
        if (Objects.getChara(m_nowTargetGroup, m_nowTargetId) is { } target)
        {
            target.m_fastCreateMode = true;
        }
        else
        {
            Objects.forceCreateStageObject(m_nowTargetGroup, m_nowTargetId);
        }
    }

    public void cancelEventCamera(int eventCameraId, bool forceFastComplement = true)
    {
        // The id says who asks. A forced clear ends whatever runs, a changed target spares the two
        // equipment views, and NONE spares the type AROUND_ME. Other ids end just their own event:
        // a cancel with NPC_TALK (2) leaves one that TREASURE_BOX (8) started running.
        bool applies = eventCameraId switch
        {
            EVENTCAMERA_FORCE_CLEAR => true,
            EVENTCAMERA_ID_NONE_FROM_TARGETCHANGED => !ShowsOwnEquipment,
            EVENTCAMERA_ID_NONE => m_eventCameraType != EVENTCAMERA_TYPE_AROUND_ME,
            _ => eventCameraId == m_eventCameraId,
        };
        if (!applies || m_prevViewMode == -1)
        {
            return;
        }
        // Must be asked before m_eventCameraId is reset below, because the answer depends on it.
        if (ShowsOwnEquipment)
        {
            m_myCameraCfgBack.m_complement = m_myCameraCfgFree.m_complement = m_myCameraCfgLock.m_complement = false;
        }
        else if (forceFastComplement)
        {
            m_myCameraCfgBack.m_forceFastComplement = FastReturnFrames;
            m_myCameraCfgFree.m_forceFastComplement = FastReturnFrames;
            m_myCameraCfgLock.m_forceFastComplement = FastReturnFrames;
        }
        (m_viewMode, m_prevViewMode) = (m_prevViewMode, -1);
        (m_eventCameraType, m_eventCameraId) = (0, EVENTCAMERA_ID_NONE);
        m_myCamera.startAutoHideMe(1, 1);
        m_lastTalkNpcEndTime = JavaSystem.currentTimeMillisStatic();
        // m_viewMode already holds the restored mode here, not VIEWMODE_EVENT.
        if (m_viewMode == VIEWMODE_BEHIND)
        {
            Objects.resetUserSelect();
        }
    }

    public void onCanceledNpcEvent() => Controls.onCanceledNpcEvent();

    /// <summary>Lets the player zoom and turn it.</summary>
    /// <returns>True when one of its keys is down.</returns>
    public bool cameraRoundControl(MultiKeyInput keys)
    {
        bool farther = keys.checkKey(DisplayKeyCode.KEY_9), nearer = keys.checkKey(DisplayKeyCode.KEY_3);
        bool right = keys.checkKey(DisplayKeyCode.KEY_RIGHT), left = keys.checkKey(DisplayKeyCode.KEY_LEFT);
        if (farther)
        {
            // The last step is cut short at the limit: from 595 it goes to 600, not 605, and on
            // the way in from 120 to 116, not 110.
            m_myCameraCfgEvent.setDefaultDistanceCfg(Math.Min(m_myCameraCfgEvent.m_defaultDistance + ZoomStep, FarthestZoom));
        }
        if (nearer)
        {
            m_myCameraCfgEvent.setDefaultDistanceCfg(Math.Max(m_myCameraCfgEvent.m_defaultDistance - ZoomStep, NearestZoom));
        }
        // Both keys together cancel out, yet the method still returns true for them.
        if (right != left)
        {
            cameraRoundControl_Rotate(m_oneFlameSpeed * EventCameraTurn, right ? 1 : -1);
        }
        return farther || nearer || right || left;
    }

    /// <param name="speed">Degrees.</param>
    public void cameraRoundControl_Rotate(float speed, int dir)
    {
        // The cap keeps a long frame from turning the camera more than 100 degrees at once. A yaw
        // between -180 and 180 therefore needs one wrap at most: 170 + 100 = 270 becomes -90.
        float yaw = m_myCameraCfgEvent.m_ang[1] + Math.Min(speed, EventCameraTurn) * dir;
        m_myCameraCfgEvent.m_ang[1] = yaw > 180 ? yaw - 360 : yaw < -180 ? yaw + 360 : yaw;
    }
}
