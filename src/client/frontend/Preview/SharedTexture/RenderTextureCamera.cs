/*
 * Looks up the scene's camera by name once, when constructed, and sets it to draw into the given
 * texture. LookAtModel places it and thereby sets the goals, a point, a distance and a rotation,
 * to which Animate brings it back. Setting Position or Rotation changes a goal as well.
 */
namespace yxMobile;

/// <summary>The camera that draws a model into a texture. In a scene without that camera it does nothing.</summary>
public sealed class RenderTextureCamera
{
    public const string CameraName = "Model2D Camera";

    private readonly Camera? m_camera = Scene.Find(CameraName)?.Get<Camera>();
    private Vector3 m_reference, m_rotation;
    /// <summary>
    /// The distance to return to, while Distance measures the present one.
    /// </summary>
    private float m_distance;

    public RenderTextureCamera(Texture texture)
    {
        if (m_camera is not { } camera)
        {
            return;
        }
        (camera.Background, camera.Clear, camera.Target) = (Colour.Clear, ClearMode.Colour, texture);
        (camera.Aspect, camera.Near, camera.Far) = (1, 1, 1000);
        UpdateFov();
    }

    /// <summary>The share of the way to its goal that <see cref="Animate"/> goes.</summary>
    public float PanScale { get; set; } = 1;

    public float ZoomScale { get; set; } = 1;

    public float Distance => Vector3.Distance(Position, m_reference);

    public bool Enable
    {
        get => m_camera.Live() && m_camera.Enabled;
        set
        {
            if (m_camera.Live())
            {
                m_camera.Enabled = value;
            }
        }
    }

    public Vector3 Position
    {
        get => m_camera?.Node.Position ?? default;
        set
        {
            m_camera?.Node.Position = value;
            m_distance = Distance;
        }
    }

    /// <summary>Degrees.</summary>
    public Vector3 Rotation
    {
        get => m_camera?.Node.Euler ?? default;
        set
        {
            m_rotation = value;
            m_camera?.Node.Euler = value;
        }
    }

    public void UpdateFov() => m_camera?.Fov = CharaViewCameraRender.UsualFov;

    [Spare]
    public void LookAtModel(Vector3 ref_pos, Vector3 camera_pos)
    {
        // Must come before Position, whose setter measures the goal distance from this point.
        m_reference = ref_pos;
        Position = camera_pos;
        m_camera?.Node.LookAt(ref_pos);
        // Reads back the angles that LookAt produced, as the goal for Animate.
        m_rotation = Rotation;
    }

    [Spare]
    public void Animate(float delta_time)
    {
        if (m_camera?.Node is not { } eye)
        {
            return;
        }
        // Turned first, because the next line places the camera along its new forward direction.
        eye.Euler = eye.Euler with { Y = float.Lerp(eye.Euler.Y, m_rotation.Y, PanScale) };
        // With distance 100, goal 60 and ZoomScale 0.25 the camera stands at 90; a scale of 1
        // reaches the goal at once.
        eye.Position = m_reference - float.Lerp(Distance, m_distance, ZoomScale) * eye.Forward;
    }
}
