using static yxMobile.CharaViewRender;

namespace yxMobile;

/// <summary>What all previews of a character share: the model on show, its turn, and the limits of zoom, tilt and shift.</summary>
/// <remarks>An attached model stays its owner's, who advances it. One from <see cref="CreateModel"/> belongs to the preview.</remarks>
public abstract class CharaViewRenderBase : Behaviour
{
    /// <summary>Pixels of the smallest texture.</summary>
    public const int LeastSide = 256;

    private const float FullTurn = 360, NoRange = 0.00001f, LeastCameraScale = 0.1f;

    /// <summary>Limits of the tilt, in degrees.</summary>
    public Vector2 m_clampRotateX = new(-30, 15);

    public Vector3 m_cameraAxisOffset = new(0, 25, 0);
    public Vector2 m_clampDistance = new(40, 110);
    public Vector2 m_clampPosCameraMin = new(-15, -15), m_clampPosCameraMax = new(15, 10);
    public float m_defaultDistance = 75, m_distance = 75;

    /// <summary>Where the preview stands in the world: far from every zone.</summary>
    public Vector3 m_offset = new(-10000, -10000, 0);

    /// <summary>Of the model: from the offset, and in degrees.</summary>
    public Vector3 m_posModel, m_rotModel;

    public ModelBehaviour.AmbientMode m_ambientMode = ModelBehaviour.AmbientMode.White;
    public Colour m_fixedColor = Tones.AsDrawn;
    public Node? m_cameraAxis;

    /// <summary>The next frame applies the distance again.</summary>
    public bool m_updateCamera;

    public ChangeCharaMotionDelegate? onChangeCharaMotion;

    private protected ORVPlayerCharacter? m_viewModel;
    private protected bool m_created;
    private protected Vector3 m_posCamera;

    /// <summary>The body's node, once it has been drawn.</summary>
    private protected Node? m_renderTarget;

    private readonly CharaChangeMotion m_charaChangeMotion = new();
    private ZQResolutionSettings? m_zqResoSettings;
    private ScreenMode m_screenMode;
    private float m_baseW, m_baseH, m_resoScale;

    public delegate void ChangeCharaMotionDelegate();

    public int m_texW { get; private set; }

    public int m_texH => m_texW;

    /// <summary>The part of the texture that the widget shows.</summary>
    public RectF m_uvRect { get; private protected set; } = new(0, 0, 1, 1);

    /// <summary>The share of the texture's height that the widget fills.</summary>
    public float m_cameraScale { get; private set; } = 1;

    public float distance => m_distance;

    public float clampDistanceMin => m_clampDistance.X;

    public float clampDistanceMax => m_clampDistance.Y;

    private protected virtual int LargestSide => 2048;

    /// <summary>After the owner has advanced the model.</summary>
    protected override int StepOrder => 10;

    /// <returns>The same angle between -180 and 180.</returns>
    public static float AdjustAngle180(float deg) => Wrap(deg, FullTurn / 2);

    /// <summary>Starts the particles below a model that stand still.</summary>
    public static void StartParticles(Node model)
    {
        foreach (Particles particles in Below<Particles>.Of(model))
        {
            if (particles.Stopped)
            {
                particles.Play();
            }
        }
    }

    /// <summary>Fits the preview to a widget of this size in units. Costs nothing while nothing has changed.</summary>
    public void Init(float baseW, float baseH, ScreenMode screenMode, bool force)
    {
        float scale = m_zqResoSettings.Live() ? m_zqResoSettings.m_resoScale : UiRoot.PixelsPerUnit;
        if (!force && (baseW, baseH, scale, screenMode) == (m_baseW, m_baseH, m_resoScale, m_screenMode))
        {
            return;
        }
        (m_baseW, m_baseH, m_resoScale, m_screenMode) = (baseW, baseH, scale, screenMode);

        float width = MathF.Ceiling(scale * baseW), height = MathF.Ceiling(scale * baseH);
        float needed = Math.Max(width, height);
        if (width >= baseW || height >= baseH)
        {
            needed = Math.Max(needed, Math.Max(baseW, baseH));
        }
        m_texW = LeastSide;
        while (m_texW < LargestSide && m_texW < needed)
        {
            m_texW *= 2;
        }
        m_cameraScale = Math.Max(height / m_texH, LeastCameraScale);
        Rebuild(width / m_texW, height / m_texH);
        UpdateCameraMatrix();
    }

    public ORVPlayerCharacter? getViewModel() => m_viewModel;

    public virtual bool AttachModel(ORVPlayerCharacter? viewModel)
    {
        DetachModel();
        DeleteModel();
        m_viewModel = viewModel;
        return viewModel is not null;
    }

    /// <returns>Null for the preview's own model, which stays.</returns>
    public virtual ORVPlayerCharacter? DetachModel()
    {
        if (m_created)
        {
            return null;
        }
        ORVPlayerCharacter? model = m_viewModel;
        (m_viewModel, m_renderTarget) = (null, null);
        return model;
    }

    public void DeleteModel()
    {
        if (m_created)
        {
            m_viewModel?.destroy(fromCreate: false);
        }
        (m_viewModel, m_renderTarget, m_created) = (null, null, false);
    }

    /// <summary>Destroys the held model, whoever made it, and loads a bare body.</summary>
    [Spare]
    public bool CreateModel(int modelType, string label)
    {
        m_viewModel?.destroy(fromCreate: false);
        m_viewModel = new() { m_async = true, m_enableStompSmoke = false, m_enableShaderGlow = false };
        m_viewModel.create();
        GameDataSet.createHumanModel(m_viewModel, modelType, null, label, startAlpha: 1, goalAlpha: 1);
        (m_created, m_renderTarget) = (true, null);
        return true;
    }

    public void RotateModel(float delta) => m_rotModel.Y = Wrap(m_rotModel.Y + delta, FullTurn);

    public void ChangeCharaMotion(int dir)
    {
        m_charaChangeMotion.changeCharaMotion(m_viewModel, dir);
        onChangeCharaMotion?.Invoke();
    }

    public void ZoomCamera(float zoom) => ZoomCamera(m_distance, zoom);

    /// <param name="offset">Above 0 the model gets smaller.</param>
    public virtual void ZoomCamera(float distance, float offset) => SetDistance(Math.Clamp(distance + offset, clampDistanceMin, clampDistanceMax));

    /// <param name="value">0 for the nearest view, 1 for the farthest.</param>
    public virtual void ZoomCameraForSlider(float value) => SetDistance(float.Lerp(clampDistanceMin, clampDistanceMax, value));

    public virtual float getZoomValue()
    {
        float range = clampDistanceMax - clampDistanceMin;
        return range > NoRange ? Math.Min((m_distance - clampDistanceMin) / range, 1) : 0.5f;
    }

    public void DragCamera(Vector2 delta)
    {
        m_posCamera = new(Vector2.Clamp(m_posCamera.AsVector2() + delta, m_clampPosCameraMin, m_clampPosCameraMax), 0);
        ApplyDrag();
    }

    public virtual void ResetDragCamera()
    {
        m_posCamera = Vector3.Zero;
        ApplyDrag();
    }

    /// <summary>The distance shows only with the next <see cref="UpdateCameraMatrix"/>.</summary>
    public virtual void ResetCamera()
    {
        m_distance = m_defaultDistance;
        m_cameraAxis?.LocalRotation = Quaternion.Identity;
        m_rotModel = Vector3.Zero;
    }

    [Spare]
    public void ChangeOffset(Vector3 offset)
    {
        if (Vector3.DistanceSquared(offset, m_offset) >= Vector3D.SamePlace)
        {
            m_offset = offset;
            m_cameraAxis?.Position = m_cameraAxisOffset + offset;
        }
    }

    /// <summary>Tilts and turns the view, in degrees. Does nothing before the model has been drawn.</summary>
    public abstract void RotateCamera(float x, float y);

    public abstract void UpdateCameraMatrix();

    public abstract void Draw();

    protected override void Created()
    {
        m_zqResoSettings = ZQUITools.FindResolutionSettings();
        m_distance = m_defaultDistance;
    }

    protected override void Frame()
    {
        if (m_created && m_viewModel is { } own)
        {
            CharaChangeMotion.TakeStance(own);
            own.proceed(FrameTime.RealDelta, CCharacterView.MODEL_PROCEED_LIMIT_TIME_MS, JavaSystem.currentTimeMillisStatic(), loadModel: true);
        }
        if (m_updateCamera)
        {
            m_updateCamera = false;
            UpdateCameraMatrix();
        }
        Draw();
    }

    protected override void TurnedOff() => m_viewModel?.setActiveEngine(false);

    /// <summary>The widget has another size; it fills these shares of the texture.</summary>
    private protected abstract void Rebuild(float uw, float vh);

    private protected virtual void ApplyDrag() => m_cameraAxis?.Position = m_cameraAxisOffset + m_offset + m_posCamera;

    /// <summary>Makes a loaded model visible, in the preview's own light.</summary>
    private protected void Reveal(ORVPlayerCharacter model)
    {
        if (!model.isVisible())
        {
            model.setVisible(true);
        }
        if (!model.isActiveEngine())
        {
            model.setActiveEngine(true);
        }
        if (model.getEngineObject() is not { } body)
        {
            return;
        }
        if (m_renderTarget != body)
        {
            m_renderTarget = body;
            StartParticles(body);
        }
        if (body.Get<ModelBehaviour>()?.GetParam<CharacterParam>() is { } param)
        {
            (param.ambientMode, param.fixedColor) = (m_ambientMode, m_fixedColor);
        }
    }

    private static float Wrap(float degrees, float limit)
    {
        while (Math.Abs(degrees) > limit && float.IsFinite(degrees))
        {
            degrees -= MathF.CopySign(FullTurn, degrees);
        }
        return degrees;
    }

    private void SetDistance(float value)
    {
        m_distance = value;
        UpdateCameraMatrix();
    }
}
