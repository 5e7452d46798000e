namespace yxMobile;

/// <summary>Keeps its node the same size on the screen between two distances from the camera.</summary>
public sealed class AutoScalerByCameraDistance : Behaviour
{
    public Camera? m_camera;

    /// <summary>For a wide screen: the distance of scale 1, and the two limits.</summary>
    public float m_evenDistance1 = 300, m_clampMin1 = 200, m_clampMax1 = 500;

    /// <summary>The same for an upright screen.</summary>
    public float m_evenDistance2 = 500, m_clampMin2 = 300, m_clampMax2 = 500;

    public Camera? MainCamera
    {
        get => m_camera;
        set => m_camera = value;
    }

    protected override void Frame()
    {
        if (!m_camera.Live())
        {
            return;
        }
        (float even, float near, float far) = ResolutionSetting.RotateScreenNormal()
            ? (m_evenDistance2, m_clampMin2, m_clampMax2)
            : (m_evenDistance1, m_clampMin1, m_clampMax1);
        float distance = Vector3.Distance(m_camera.Node.Position, Node.Position);
        float scale = Math.Min(Math.Max(distance, near), far) * MathF.Tan(float.DegreesToRadians(m_camera.Fov)) / even;
        Node.LocalScale = new(distance < near ? scale * distance / near : scale);
    }
}
