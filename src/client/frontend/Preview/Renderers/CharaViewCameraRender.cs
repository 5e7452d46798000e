namespace yxMobile;

/// <summary>A preview with a camera of its own, which hangs on a pivot and looks back at it.</summary>
public abstract class CharaViewCameraRender : CharaViewRenderBase
{
    /// <summary>What stands behind the model lies on this layer; the model's camera leaves it out.</summary>
    public const int BackgroundLayer = 17;

    public const float UsualFov = 45;
    private const float NearPlane = 1, FarPlane = 1000;

    /// <summary>Of the light, which falls from the camera's side.</summary>
    public static readonly Vector3 LightEuler = new(30, -150, 0);

    /// <summary>A light that only this camera sees, so that the zone keeps its own sun.</summary>
    public static readonly LightMood OwnLight = LightMood.Day with { SunFrom = Vector3.Transform(-Vector3.UnitZ, Angles.ToRotation(LightEuler)) };

    public Colour m_bgColor = Colour.Clear;

    /// <summary>The tilt at the start and after a reset, in degrees. Below 0 the camera looks down.</summary>
    public float RestPitch;

    private readonly Matrix m_world = new();

    public Camera? m_camera { get; private set; }

    /// <summary>Null for a preview that draws straight to the screen.</summary>
    public Texture? renderTexture { get; set; }

    /// <summary>Whether the engine draws the camera by itself.</summary>
    public bool Enable
    {
        get => m_camera?.Enabled == true;
        set => m_camera?.Enabled = value;
    }

    /// <summary>Where the model stands, in the engine's space.</summary>
    public Vector3 Feet => m_offset + m_posModel;

    public override void RotateCamera(float x, float y)
    {
        if (m_renderTarget is null || m_cameraAxis is null)
        {
            return;
        }
        Vector3 now = m_cameraAxis.LocalEuler;
        m_cameraAxis.LocalEuler = new(Math.Clamp(AdjustAngle180(now.X + x), m_clampRotateX.X, m_clampRotateX.Y), AdjustAngle180(now.Y + y), 0);
    }

    public override void ResetCamera()
    {
        base.ResetCamera();
        m_cameraAxis?.LocalEuler = new(RestPitch, 0, 0);
    }

    /// <summary>A model that cannot be shown yet is drawn too: it puts up its silhouette when it fails or takes long.</summary>
    public override void Draw()
    {
        if (m_viewModel is not { } model)
        {
            return;
        }
        if (model.isModelCreated())
        {
            Reveal(model);
        }
        m_world.setIdentity();
        m_world.setRotationZXY(m_rotModel.X, m_rotModel.Y, m_rotModel.Z);
        m_world.setTranslation(-Feet.X, Feet.Y, Feet.Z); // the model layer's x axis runs against the engine's
        model.getTransform().copyFrom(m_world);
        model.draw();
    }

    public virtual void DestroyCamera()
    {
        m_cameraAxis?.Active = false;
        Scene.Destroy(m_cameraAxis);
        (m_cameraAxis, m_camera) = (null, null);
    }

    protected override void Destroyed()
    {
        DeleteModel();
        DestroyCamera();
    }

    private protected Camera MakeCamera(float uw, float vh)
    {
        m_cameraAxis = new("CameraAxis") { Position = m_cameraAxisOffset + m_offset, LocalEuler = new(RestPitch, 0, 0) };
        Node eye = new("CharaViewCamera", m_cameraAxis) { LocalPosition = new(0, 0, m_distance), LocalEuler = new(0, 180, 0) };
        m_uvRect = new((1 - uw) / 2, (1 - vh) / 2, uw, vh);
        return m_camera = eye.Add(new Camera
        {
            Enabled = false,
            Background = m_bgColor,
            Fov = UsualFov,
            Near = NearPlane,
            Far = FarPlane,
            Mask = ~(1u << BackgroundLayer | 1u << UiRoot.Layer),
            Mood = OwnLight,
        });
    }

    private protected override void ApplyDrag()
    {
        base.ApplyDrag();
        m_camera?.Node.LocalPosition = m_posCamera with { Z = m_camera.Node.LocalPosition.Z };
    }
}
