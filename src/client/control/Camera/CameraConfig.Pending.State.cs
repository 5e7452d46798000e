namespace yxMobile;

public partial class CameraConfig
{
    public float m_defaultDistance;
    public int m_forceFastComplement;
    public bool m_needInit;

    public void setDefaultDistanceCfg(float distance) => m_defaultDistance = distance;
}
