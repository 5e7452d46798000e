namespace yxMobile;

/// <summary>The box around what is drawn.</summary>
public sealed partial class DispBBox
{
    public Vector3D m_center = new();
}
