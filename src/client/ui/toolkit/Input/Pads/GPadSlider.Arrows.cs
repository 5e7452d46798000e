namespace yxMobile;

public partial class GPadSlider
{
    // Seconds of real time from the press to the second step, and from there on.
    private const float REPEAT_PHASE1_TIME = 0.5f, REPEAT_PHASE2_TIME = 0.125f;

    private static readonly KeyCode[] s_letters = [KeyCode.W, KeyCode.A, KeyCode.S, KeyCode.D];

    private double m_nextEventTime;
    private bool m_keyPressed;

    /// <returns>What the axis says in the frames in which a held arrow counts; 0 in those between.</returns>
    public float GetArrowKey(string axisName)
    {
        // Not smoothed: a key that was let go must not step once more. The axes also follow the letters that make the player's figure walk.
        bool isMeant = !TextInput.IsWriting && !Array.Exists(s_letters, RawInput.Key)
            && (!m_checkArrowKeyHoverObj.Live() || EventCamera.Hovered == m_checkArrowKeyHoverObj);
        float push = isMeant ? InputPoller.EvGetAxisRow(axisName) : 0;
        if (Math.Abs(push) < GPadScroll.DeadZone)
        {
            m_keyPressed = false;
            return 0;
        }
        if (m_nextEventTime >= FrameTime.RealNow)
        {
            return 0;
        }
        m_nextEventTime = FrameTime.RealNow + (m_keyPressed ? REPEAT_PHASE2_TIME : REPEAT_PHASE1_TIME);
        m_keyPressed = true;
        return push;
    }
}
