namespace yxMobile;

/// <summary>How the follow camera stands.</summary>
public sealed partial class CameraControlData
{
    /// <summary>Up and down, and around; degrees.</summary>
    public float m_rotX, m_rotY;
    public float m_portraitDistance;
    public float m_portraitRotX;
    public float m_landscapeDistance;
    public float m_landscapeRotX;
}
