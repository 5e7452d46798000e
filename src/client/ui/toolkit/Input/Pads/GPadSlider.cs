namespace yxMobile;

/// <summary>A stick moves a slider or scroll bar step by step, ever faster, and the arrow keys if they may.</summary>
public partial class GPadSlider : Behaviour
{
    public Slider? m_slider;
    public Type m_type;
    public bool m_useLStick;
    public bool m_enableArrowKey;

    /// <summary>Arrows count only while keys or the mouse are on it.</summary>
    public Node? m_checkArrowKeyHoverObj;

    public float m_sliderStep = 0.1f;

    /// <summary>Each move is a whole step, however far the stick is pushed.</summary>
    public bool m_constraintStep = true;

    public float m_sliderMinValue;

    /// <summary>Turns the directions round: right and up make it more.</summary>
    public bool m_negative;

    public BaseFrameBehaviour? m_focusCheck;
    public string m_focusCheckMethodName = "";

    /// <summary>Shown beside the slider while it can be moved.</summary>
    public Node? m_gPadBtnBadge;

    public bool m_activeBadge;

    private readonly ViewFocus m_checkFocusParam = new();
    private readonly PadCamera _camera = new();
    private readonly RepeatPace _pace = new();
    private bool m_pressed;

    public float sliderStep
    {
        get => m_sliderStep;
        set => m_sliderStep = value;
    }

    public EventCamera? currentUICamera => _camera.Find();

    /// <returns>0 for an empty text, -1 for one without any line end.</returns>
    [Spare]
    public static int CountTextLine(string? text)
    {
        if (string.IsNullOrEmpty(text))
        {
            return 0;
        }
        foreach (string end in (string[])["\r\n", "\n", "\r"])
        {
            if (text.Contains(end, StringComparison.Ordinal))
            {
                return text.Split(end).Length;
            }
        }
        return -1;
    }

    public void Press(bool pressed)
    {
        m_pressed = pressed;
        _pace.Reset();
    }

    public void ActiveBadge(bool active) => ZQUITools.SetObjActive(m_gPadBtnBadge, m_activeBadge && active);

    /// <param name="axis">Its sign is the direction.</param>
    public void AddSlider(float axis)
    {
        float step = m_slider!.Steps > 1 ? 1f / (m_slider.Steps - 1) : m_sliderStep; // where only some values count, it goes to the next of them
        float delta = (m_constraintStep ? MathF.CopySign(step, axis) : step * axis) * (m_negative ? -1 : 1);
        float value = Math.Max(Math.Min(m_slider.Value + delta, 1), m_sliderMinValue);
        if (value != m_slider.Value)
        {
            m_slider.Value = value;
            AdjustKeyNavigationFocus(delta < 0 ? -1 : 1);
        }
    }

    protected void OnPopupListScrollbarInit(int itemCount) => m_sliderStep = itemCount > 0 ? 1f / itemCount : m_sliderStep;

    protected override void Started() => m_slider ??= Node.Get<Slider>();

    protected override void Frame()
    {
        if (m_slider is { Alpha: 0 })
        {
            LetGo();
            ActiveBadge(false);
            return;
        }
        if (m_slider.Live() && InputPoller.IsPadMode)
        {
            ActiveBadge(true);
        }
        if (m_slider.Live() && m_checkFocusParam.Holds(m_focusCheck, m_focusCheckMethodName) && currentUICamera is { } camera
            && ReadPush(camera) is var push && Math.Abs(push) > GPadScroll.DeadZone)
        {
            if (!m_pressed)
            {
                Press(true);
            }
            if (_pace.IsDue(FrameTime.Delta))
            {
                AddSlider(push);
            }
            return;
        }
        LetGo();
    }

    private void LetGo()
    {
        if (m_pressed)
        {
            Press(false);
        }
    }

    /// <summary>Up and right push towards the start.</summary>
    private float ReadPush(EventCamera camera)
    {
        bool vertical = m_type == Type.Vertical;
        float stick = vertical
            ? (m_useLStick ? InputPoller.getAnalogLY() : InputPoller.getAnalogRY())
            : m_useLStick ? InputPoller.getAnalogLX() : InputPoller.getAnalogRX();
        return -stick - (m_enableArrowKey ? GetArrowKey(vertical ? camera.VerticalAxis : camera.HorizontalAxis) : 0);
    }

    public enum Type
    {
        Horizontal, Vertical
    }
}
