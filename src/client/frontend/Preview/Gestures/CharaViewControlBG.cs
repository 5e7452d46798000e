/*
 * Adds two things to the shared gesture handling: the right stick is read in each frame, and a
 * press stops the spin.
 */
namespace yxMobile;

/// <summary>Drives a <see cref="CharaViewRenderBG"/>. The right stick always turns the model.</summary>
public sealed class CharaViewControlBG : CharaViewControlBase
{
    /// <summary>
    /// A fifth of the base's 20 for turning, so the view tilts more slowly.
    /// </summary>
    private const float StickTilt = 4;

    public CharaViewRenderBG? m_charaViewRenderBG;

    private protected override CharaViewRenderBase? Driven => m_charaViewRenderBG;

    public override void OnTouchPress(bool pressed)
    {
        if (pressed)
        {
            // Otherwise the last swipe would keep turning the model under a resting finger.
            m_swipeRotateSpeed = 0;
        }
        base.OnTouchPress(pressed);
    }

    public void SwitchAnalogStick() => TurnByStick(new(InputPoller.getAnalogRX(), InputPoller.getAnalogRY()), StickTilt);

    protected override void Started() => m_charaViewRenderBG?.Init(m_uiWidget.Width, m_uiWidget.Height, m_screenMode, force: false);

    protected override void Frame()
    {
        SwitchAnalogStick();
        AutoRotate();
    }
}
