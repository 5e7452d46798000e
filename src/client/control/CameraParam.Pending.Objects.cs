/*
 * Starts with a new position object and with forced-target drawing off.
 */
namespace yxMobile;

public sealed partial class CameraParam
{
    public Vector3D m_cameraPos = new();

    public bool m_isDrawOtherPc = true, m_isDrawNpc = true, m_isDrawForceTarget;
}
