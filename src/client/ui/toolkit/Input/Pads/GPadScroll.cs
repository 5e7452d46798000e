namespace yxMobile;

/// <summary>The right stick scrolls a view, and the arrows if they may.</summary>
public class GPadScroll : Behaviour
{
    internal const float DeadZone = 0.2f;

    public ScrollView? m_scrollView;

    /// <summary>Turns of the wheel's whole axis a second for a stick that is fully pushed.</summary>
    public float m_scrollSpeed = 1;

    public bool m_enableArrowKey = true;

    /// <summary>Only while this view has the focus.</summary>
    public BaseFrameBehaviour? m_focusCheck;

    private readonly PadCamera _camera = new();

    public EventCamera? currentUICamera => _camera.Find();

    protected override void Started() => m_scrollView ??= Node.Get<ScrollView>();

    protected override void Frame()
    {
        if (!m_scrollView.Live() || (m_focusCheck.Live() && !m_focusCheck.CheckFocus()) || currentUICamera is not { } camera)
        {
            return;
        }
        float push = (m_enableArrowKey ? EventCamera.Axis(camera.VerticalAxis) : 0) + InputPoller.getAnalogRY();
        if (Math.Abs(push) > DeadZone)
        {
            m_scrollView.Scroll(push * m_scrollSpeed * FrameTime.Delta);
        }
    }
}
