namespace yxMobile;

/// <summary>Stands on the camera rig, which is found by its tag.</summary>
public sealed class MainCameraSwitch : Behaviour
{
    public Node? m_mainCamera;
    public Node? m_normalCamera;

    public Node? mainCameraObj => m_mainCamera;

    public Node? normalCameraObj => m_normalCamera;

    public bool setupVREnabled { get; set; }

    public void Setup()
    {
        MainCameraUtil.setupOculusRigtVR(false);
        if (m_normalCamera.Live())
        {
            m_normalCamera.Active = true;
        }
    }

    protected override void Started()
    {
        setupVREnabled = false;
        Setup();
    }
}
