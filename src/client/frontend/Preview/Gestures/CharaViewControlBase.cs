namespace yxMobile;

/// <summary>On the widget of a preview: turns gestures and a zoom slider into calls on the renderer, and spins the model.</summary>
/// <remarks>It adds the <see cref="ZQTouchEvent"/> that tells it the gestures by name.</remarks>
public abstract class CharaViewControlBase : Behaviour
{
    private const float StickTurn = 20;
    internal const float DeadZone = 0.1f;

    /// <summary>Speeds "a frame" are meant for this rate, and scaled to the real one.</summary>
    private const float FramesASecond = 30;

    /// <summary>Makes a full push of the stick a turn in two seconds.</summary>
    private const float StickGear = 0.3f;

    public CharaViewRender.ScreenMode m_screenMode = CharaViewRender.ScreenMode.AUTO;

    /// <summary>Degrees a frame.</summary>
    public float m_clampAutoRotateSpeed = 50, m_swipeRotateSpeed;

    public float m_pinchScale = 0.1f, m_slideScale = 1, m_dragScale = 0.1f;

    /// <summary>What a swipe loses of its speed in a second.</summary>
    public float m_reduceSpeed = 20;

    /// <summary>Degrees a second while no swipe runs.</summary>
    public float m_autoRotateSpeed;

    public bool m_enablePinchZoom = true, m_enableDragX, m_enableDragY;

    public Callbacks m_onTouchNotify { get; } = new();

    public Callbacks m_onSwipeNotify { get; } = new();

    public Callbacks m_onPressedNotify { get; } = new();

    public Callbacks m_onZoomValueChangedNotify { get; } = new();

    /// <summary>Zooms the view, and follows pinches.</summary>
    public Slider? m_zoomSlider
    {
        get;
        set
        {
            field = value;
            value?.OnChange.Add(this, () => OnZoomValueChanged(value));
        }
    }

    public bool isViewModelLoading => Driven?.getViewModel()?.isModelAndTextureCreated() == false;

    private protected abstract CharaViewRenderBase? Driven { get; }

    private protected Widget m_uiWidget => field ??= Node.Get<Widget>()!;

    /// <summary>Brings pixels to those of the screen for which the gestures were tuned.</summary>
    public static float InverseFinalDpiRate() => 1 / LayoutObject.ScreenDpiRate;

    public virtual void OnTouchPress(bool pressed)
    {
        if (pressed)
        {
            m_onPressedNotify.Run();
        }
    }

    public virtual void OnTap()
    {
        Driven?.ChangeCharaMotion(0);
        m_swipeRotateSpeed = 0;
        m_onTouchNotify.Run();
    }

    public void OnSlide(Vector2 delta)
    {
        if (delta == Vector2.Zero)
        {
            return;
        }
        Turn(delta);
        m_onTouchNotify.Run();
    }

    public void OnSwipe(Vector2 delta)
    {
        m_swipeRotateSpeed = Math.Clamp(InverseFinalDpiRate() * delta.X * m_slideScale, -m_clampAutoRotateSpeed, m_clampAutoRotateSpeed);
        m_onSwipeNotify.Run();
        m_onTouchNotify.Run();
    }

    public void OnPinch(float delta)
    {
        if (m_enablePinchZoom && delta != 0)
        {
            OnZoom(delta);
        }
    }

    /// <param name="delta">Above 0 comes nearer.</param>
    public void OnZoom(float delta)
    {
        if (Driven is { } renderer)
        {
            renderer.ZoomCamera(InverseFinalDpiRate() * m_pinchScale * -delta);
            m_zoomSlider?.Value = renderer.getZoomValue();
        }
        m_onTouchNotify.Run();
    }

    public void OnDoubleFingerDrag(Vector2 delta)
    {
        Vector2 shift = InverseFinalDpiRate() * m_dragScale * new Vector2(m_enableDragX ? delta.X : 0, m_enableDragY ? -delta.Y : 0);
        if (shift != Vector2.Zero)
        {
            Driven?.DragCamera(shift);
        }
        m_onTouchNotify.Run();
    }

    [Spare]
    public void OnZoomValueChanged(Slider slider)
    {
        Driven?.ZoomCameraForSlider(slider.Value);
        m_onZoomValueChangedNotify.Run();
    }

    public void RotateModel(float delta) => Driven?.RotateModel(delta);

    public void SetAutoRotateSpeed(float speed) => m_autoRotateSpeed = speed;

    [Spare]
    public float getZoomValue() => Driven?.getZoomValue() ?? 0.5f;

    public void AutoRotate()
    {
        float seconds = FrameTime.RealDelta;
        if (m_swipeRotateSpeed != 0)
        {
            RotateModel(m_swipeRotateSpeed * seconds * FramesASecond);
            m_swipeRotateSpeed = MathF.CopySign(Math.Max(Math.Abs(m_swipeRotateSpeed) - m_reduceSpeed * seconds, 0), m_swipeRotateSpeed);
        }
        else if (m_autoRotateSpeed != 0)
        {
            RotateModel(m_autoRotateSpeed * seconds);
        }
    }

    public void ResetPosition(float zoomValue = 0.5f)
    {
        if (Driven is not { } renderer)
        {
            return;
        }
        renderer.ZoomCameraForSlider(zoomValue);
        m_zoomSlider?.Value = zoomValue;
        renderer.m_rotModel.Y = renderer.m_posModel.X = renderer.m_posModel.Y = 0;
        renderer.ResetDragCamera();
    }

    protected override void Created()
    {
        m_uiWidget.Touch();
        Node.GetOrAdd<ZQTouchEvent>().receiveObject = Node;
    }

    /// <param name="tilt">Degrees a frame at a full push.</param>
    /// <returns>False while the stick rests.</returns>
    private protected bool TurnByStick(Vector2 stick, float tilt = StickTurn)
    {
        if (stick.Length() < DeadZone)
        {
            return false;
        }
        Turn(stick * new Vector2(StickTurn, tilt) * (StickGear * FramesASecond * FrameTime.RealDelta));
        return true;
    }

    private void Turn(Vector2 way)
    {
        way *= InverseFinalDpiRate() * m_slideScale;
        RotateModel(way.X);
        Driven?.RotateCamera(way.Y, 0);
    }
}
