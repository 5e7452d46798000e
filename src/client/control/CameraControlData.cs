namespace yxMobile;

/// <summary>How the follow camera stands.</summary>
public sealed partial class CameraControlData
{
    public float m_portraitDistance;
    public float m_portraitRotX;
    public float m_landscapeDistance;
    public float m_landscapeRotX;
}
