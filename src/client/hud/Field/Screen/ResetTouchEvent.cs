namespace yxMobile;

/// <summary>On a touch area of the field display: a click there does not also move the character.</summary>
public sealed class ResetTouchEvent : Behaviour, ITouched
{
    private bool m_enableClick = true;

    public static void reset() => GameMenu.resetCharacterControllerEvent();

    public void OnClick()
    {
        if (m_enableClick)
        {
            reset();
        }
    }
}
