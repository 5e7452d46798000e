/*
 * Turns one finger, or the left stick, into steering values for the character and the camera. A
 * floating pad starts in TryStartFloatingPad, which ReadPush calls once a push counts as a swipe;
 * a fixed pad is grabbed inside updateVirtualPad. Both record the finger in m_virtualPadTouchID,
 * and from then on updateVirtualPad measures that finger against m_virtualPadPos to get the
 * deflection. FollowFingers drops the id when no current touch carries it, which ends the hold.
 */
namespace yxMobile;

/// <summary>The stick under the player's finger: it floats to where the finger comes down, or has a fixed place.</summary>
public sealed partial class PlayerControlData
{
    /// <summary>Units of the virtual screen.</summary>
    private const float m_virtualPadRadius = 60;

    /// <summary>Seconds.</summary>
    private const float LongPushTime = 0.2f, LongPushTime2 = 0.5f;


    private static readonly Vector2 m_vixedVirtualPadPosLandscape = new(95, 87), m_vixedVirtualPadPosPortrait = new(95, 240);

    /// <summary>
    /// preTouchCheck clears the first flag only when it runs to its end, so a frame in which the
    /// interface has the touch leaves it set.
    /// </summary>
    public bool m_oneFrameDisableVirtualPadTouch, m_battleModeDisableVirtualPadTouch;

    /// <summary>The current push has started the floating pad.</summary>
    private bool m_longPushed;

    private bool m_hitRectVirtualPad;
    private Vector2 m_virtualPadPos, m_virtualPad;
    private int m_virtualPadTouchID = InputPoller.InvalidTouchID;

    /// <summary>Pixels.</summary>
    public static float virtualPadRadius => m_virtualPadRadius * LayoutObject.AdjustBaseScale;

    /// <summary>
    /// With 60 units to the rim this is 90, so a finger landing just outside the rim still grabs
    /// the fixed pad, at full deflection.
    /// </summary>
    public static float virtualPadStickRadius => 1.5f * virtualPadRadius;

    public static Vector2 fixedVirtualPadPos =>
        (IsPortrait ? m_vixedVirtualPadPosPortrait : m_vixedVirtualPadPosLandscape) * LayoutObject.AdjustBaseScale;

    public static bool isDragCameraButton => IsEasyPadMode && Game.m_MainUI.IsCameraDrag;

    public static bool isDragZoomButton => IsEasyPadMode && Game.m_MainUI.IsZoomDrag;

    public Vector2 virtualPadPos => IsFixedPadMode ? fixedVirtualPadPos : m_virtualPadPos;

    /// <summary>The deflection: 1 at the rim.</summary>
    public Vector2 virtualPad => m_virtualPad;

    public int virtualPadTouchID => m_virtualPadTouchID;

    /// <summary>
    /// True in fixed mode even with no finger down; isVirtualPadTouching adds the test for a
    /// finger.
    /// </summary>
    public bool enableVirtualPad => (m_longPushed && m_hitRectVirtualPad && HasPadFinger) || IsFixedPadMode;

    public bool isEnableVirtualPadTouchCheck => !m_oneFrameDisableVirtualPadTouch && !m_battleModeDisableVirtualPadTouch;

    public bool isVirtualPadTouching => HasPadFinger && enableVirtualPad && m_bEnabled && isEnableVirtualPadTouchCheck;

    private static bool IsDragButtonHeld => isDragCameraButton || isDragZoomButton;

    private static Vector2 LeftStick => new(InputPoller.getAnalogLX(), InputPoller.getAnalogLY());

    private static Vector2 RightStick => new(InputPoller.getAnalogRX(), InputPoller.getAnalogRY());

    private bool HasPadFinger => m_virtualPadTouchID != InputPoller.InvalidTouchID;

    /// <summary>A finger that comes down here can start the floating pad.</summary>
    public static bool IsTouchVirtualPadArea(Vector2 screenPos)
    {
        Vector2 leftHalf = new(Screen.Width / 2, Screen.Height);
        // The first-person view is tested first, so it keeps the left half in portrait too.
        // Otherwise a portrait screen 2000 pixels high takes touches up to 800 from the bottom.
        Vector2 area = IsFpvMode ? leftHalf
            : IsEasyPadMode ? new(Screen.Width, Screen.Height)
            : IsPortrait ? new(Screen.Width, 0.4f * Screen.Height)
            : leftHalf;
        return !IsFixedPadMode && screenPos is { X: >= 0, Y: >= 0 } && screenPos.X <= area.X && screenPos.Y <= area.Y;
    }

    public static bool hitCheckVirtualPad(Vector2 screenPos) => Vector2.Distance(screenPos, fixedVirtualPadPos) <= virtualPadStickRadius;

    public void updateVirtualPad()
    {
        const float Decay = 0.25f;
        // Without a finger the floating pad fades 1, 0.25, 0.0625 by calls, not by elapsed time;
        // the fixed pad drops to zero at once.
        m_virtualPad *= Decay;
        if (IsFixedPadMode)
        {
            TryGrabFixedPad();
            if (!isVirtualPadTouching)
            {
                m_virtualPad = Vector2.Zero;
                return;
            }
        }
        else if (!enableVirtualPad || IsDragButtonHeld)
        {
            return;
        }
        foreach (PointInfo point in Touches)
        {
            if (point.id == m_virtualPadTouchID)
            {
                Vector2 offset = point.position - m_virtualPadPos;
                // With a radius of 60, an offset of 30 gives 0.5 and one of 90 gives 1, so the
                // length never exceeds 1.
                m_virtualPad = offset / Math.Max(offset.Length(), virtualPadRadius);
                if (!IsFixedPadMode)
                {
                    m_virtualPadPos = point.position - m_virtualPad * virtualPadRadius; // beyond the rim the finger drags the centre along
                }
            }
        }
    }

    /// <summary>The left stick asks for forward or backward, and turns the camera after the character.</summary>
    /// <param name="valid_key_range">The dead zone.</param>
    public void updateCameraRotByVirtualPad(float valid_key_range, float delta_time, ref SteeringInput input)
    {
        if (!m_bEnabled)
        {
            return;
        }
        Vector2 stick = LeftStick;
        input.on_up |= stick.Y > valid_key_range;
        input.on_down |= stick.Y < -valid_key_range;
        if (Math.Abs(stick.X) > valid_key_range)
        {
            // Taking off the dead zone lets the turn grow from zero: at a zone of 0.2, a stick at
            // 0.5 counts as 0.3.
            input.camRot -= (stick.X - MathF.CopySign(valid_key_range, stick.X)) * delta_time;
            input.camRot *= Options.isCameraSetting() ? 1 : -1;
        }
    }

    private void TryStartFloatingPad(in PointInfo touch)
    {
        // Compared with a squared distance: on a screen twice the virtual width it is 20, so the
        // finger must have moved about 4.5 pixels.
        float leastMoveSquared = 10f * Screen.Width / LayoutObject.VirtualScrWidth;
        if (m_longPushed || Vector2.DistanceSquared(touch.position, touch.prevPosition) <= leastMoveSquared)
        {
            return;
        }
        m_hitRectVirtualPad = true;
        // While a drag button is held m_longPushed stays false, so a later call in the same push
        // can still start the pad.
        if (!IsDragButtonHeld)
        {
            m_longPushed = true;
            m_virtualPadPos = touch.position;
            m_virtualPadTouchID = touch.id;
        }
    }

    private void TryGrabFixedPad()
    {
        foreach (PointInfo point in Touches)
        {
            // Only a finger that comes down inside the circle grabs the pad, not one that slides
            // in, and the first one keeps it.
            if (!HasPadFinger && point.phase == TouchPhase.Began && hitCheckVirtualPad(point.position))
            {
                // updateVirtualPad measures from this field, not from the virtualPadPos property,
                // so it must hold the fixed centre.
                m_virtualPadPos = fixedVirtualPadPos;
                m_virtualPadTouchID = point.id;
            }
        }
    }
}
