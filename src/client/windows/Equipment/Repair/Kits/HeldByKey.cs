namespace yxMobile;

/// <summary>Beside a <see cref="PressButton"/>: a pad's button holds it down, and its sign stands on the corner.</summary>
internal sealed class HeldByKey(PressButton button, GPadBtnBadge badge, BaseFrameBehaviour window) : Behaviour
{
    private static readonly MultiKeyInput s_keys = new();

    protected override void Frame()
    {
        bool isHeld = s_keys.checkKey(badge.m_iconKeyCode) && window.CheckFocus();
        if (isHeld && !button.pressed)
        {
            button.OnPress(press: true);
        }
        else if (!isHeld && button.pressed && EventCamera.Hovered != Node)
        {
            button.reset();
        }
    }
}
