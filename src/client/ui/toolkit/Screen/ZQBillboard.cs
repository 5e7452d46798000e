namespace yxMobile;

/// <summary>Fits its node to the camera that looks at it, and to each other camera while that one draws.</summary>
public abstract class ZQBillboard : Behaviour
{
    /// <summary>Null for the camera of the interface in the world.</summary>
    public Camera? m_targetCamera;

    private Camera? m_lastCamera;

    protected override void Started()
    {
        if (Node.Get<MeshRenderer>() is null && Node.Get<SkinRenderer>() is null)
        {
            Node.Add<MeshRenderer>(); // cameras tell only what they draw
        }
        m_targetCamera ??= ZQUITools.FindUI3DCamera();
    }

    protected override void Frame()
    {
        m_lastCamera = m_targetCamera.Live() ? m_targetCamera : Camera.Main;
        if (m_lastCamera is not null)
        {
            Adjust(m_lastCamera);
        }
    }

    protected override void CameraWillDraw(Camera camera)
    {
        if (camera != m_lastCamera)
        {
            m_lastCamera = camera; // the usual one may draw after this one
            Adjust(camera);
        }
    }

    protected abstract void Adjust(Camera camera);

    /// <summary>How large one pixel is in the world, at the node; 0 when it cannot be seen.</summary>
    protected float UnitsPerPixel(Camera camera)
    {
        const float Span = 20;
        Vector3 place = Node.Position;
        float pixels = (camera.WorldToScreen(place + Span * camera.Node.Up).Y - camera.WorldToScreen(place).Y) / Span;
        return pixels == 0 ? 0 : 1 / pixels;
    }
}
