namespace yxMobile;

/// <summary>Drives a <see cref="CharaViewRender"/>, whose texture it shows on its own <see cref="Picture"/>, or a <see cref="CharaViewRenderPanel"/>.</summary>
public sealed class CharaViewControl : CharaViewControlBase
{
    /// <summary>When set, it takes every gesture.</summary>
    public CharaViewRenderPanel? m_charaViewRenderPanel;

    public CharaViewRender? m_charaViewRender;
    public bool m_enableAnalogStick, m_useLAnalogStick;

    /// <summary>The stick counts only while this view has the focus.</summary>
    public BaseFrameBehaviour? m_focusCheck;

    private readonly ViewFocus m_checkFocusParam = new();
    private Picture? m_uiTexture;

    /// <summary>The operation by which that view is asked; empty for its own test.</summary>
    public string focusCheckMethodName { get; set; } = "";

    public bool isFocus => m_checkFocusParam.Holds(m_focusCheck, focusCheckMethodName);

    private protected override CharaViewRenderBase? Driven => (CharaViewRenderBase?)m_charaViewRenderPanel ?? m_charaViewRender;

    public void SetFocusCheckFrame(BaseFrameBehaviour? view) => m_focusCheck = view;

    public void SwitchAnalogStickRotate()
    {
        Vector2 stick = m_useLAnalogStick
            ? new(InputPoller.getAnalogLX(), InputPoller.getAnalogLY())
            : new(InputPoller.getAnalogRX(), InputPoller.getAnalogRY());
        if (TurnByStick(stick))
        {
            m_onSwipeNotify.Run();
            m_onTouchNotify.Run();
        }
    }

    protected override void Started() => m_uiTexture = Node.Get<Picture>();

    protected override void Frame()
    {
        if (m_charaViewRenderPanel is null && m_charaViewRender is { } render)
        {
            render.Init(m_uiWidget.Width, m_uiWidget.Height, m_screenMode, force: false);
            m_uiTexture?.Texture = render.renderTexture;
            m_uiTexture?.UvRect = render.m_uvRect;
        }
        if (m_enableAnalogStick && isFocus)
        {
            SwitchAnalogStickRotate();
        }
        AutoRotate();
    }

    protected override void Destroyed() => m_uiTexture?.Texture = null;
}
