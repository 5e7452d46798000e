namespace yxMobile;

/// <summary>On the jump button: the character jumps on the press, not on the release.</summary>
public sealed class JumpButtonController : Behaviour, ITouched
{
    public void OnPress(bool pressed)
    {
        if (pressed)
        {
            Walker.setJumpButtonPress();
        }
    }
}
