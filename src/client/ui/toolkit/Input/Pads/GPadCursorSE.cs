namespace yxMobile;

/// <summary>Sounds for the keys' way through a window: one for a step, one for an edge.</summary>
public class GPadCursorSE : Behaviour
{
    /// <summary>Only while this view has the focus.</summary>
    public BaseFrameBehaviour? m_focusCheck;

    public bool m_isEnable = true;

    protected virtual bool PlaysSteps => m_isEnable;

    protected static void Play(CSEManager.JoyConSE sound) => ControlSounds.Play(sound);

    protected void OnNavigateMoveKey(bool moveOk)
    {
        if (PlaysSteps && (!m_focusCheck.Live() || m_focusCheck.CheckFocus()))
        {
            Play(moveOk ? CSEManager.JoyConSE.Cursor : CSEManager.JoyConSE.CursorNG);
        }
    }
}
