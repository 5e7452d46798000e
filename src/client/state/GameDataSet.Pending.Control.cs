/*
 * Holds control state that other code reads and writes directly, with no checks here.
 */
namespace yxMobile;

public sealed partial class GameDataSet
{
    public readonly Vector3D m_cameraMount = new();
    public float m_myMinimapRotate;
    public bool m_enableSPCommand1;
    public bool m_enableSPCommand2;
    public bool m_menu;
    public bool m_wallMeshEnable;
    public int m_targetClearMode;
}
