namespace yxMobile;

/// <summary>The sound of a click, and those of <see cref="GPadCursorSE"/>.</summary>
public class GPadOnClickSE : GPadCursorSE
{
    /// <summary>The steps too.</summary>
    public bool m_cursorSE = true;

    public CSEManager.JoyConSE m_onClickSE = CSEManager.JoyConSE.Select;

    protected override bool PlaysSteps => m_isEnable && m_cursorSE;

    public void PlayClickSE()
    {
        if (m_isEnable && m_onClickSE != CSEManager.JoyConSE.None)
        {
            Play(m_onClickSE);
        }
    }

    protected void OnClick()
    {
        if (Enabled)
        {
            PlayClickSE();
        }
    }
}
