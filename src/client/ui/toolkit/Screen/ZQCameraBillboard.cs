namespace yxMobile;

/// <summary>Turns to the camera.</summary>
[Spare]
public sealed class ZQCameraBillboard : ZQBillboard
{
    private const float NoLength = 0.00001f;

    /// <summary>Stands right before the camera too.</summary>
    public bool m_positionInFrontOfCamera;

    /// <summary>Behind the nearest place that the camera sees.</summary>
    public float m_offset = 0.0001f;

    /// <summary>Stays upright when the camera rolls.</summary>
    public bool m_lockRollRotate = true;

    public void adjustTransform(Camera camera)
    {
        Node eye = camera.Node;
        if (m_positionInFrontOfCamera)
        {
            Vector3 forward = eye.Forward;
            float length = forward.Length();
            Node.Position = eye.Position + (length > NoLength ? forward / length : Vector3.Zero) * (camera.Near + m_offset);
        }
        Node.LookAt(Node.Position + eye.Forward, m_lockRollRotate ? Vector3.UnitY : eye.Up);
    }

    protected override void Adjust(Camera camera) => adjustTransform(camera);
}
