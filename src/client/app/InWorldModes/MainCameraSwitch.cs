namespace yxMobile;

/// <summary>Stands on the camera rig, which is found by its tag.</summary>
public sealed class MainCameraSwitch : Behaviour
{
    public Node? m_normalCamera;

    public Node? normalCameraObj => m_normalCamera;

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
        Setup();
    }
}
