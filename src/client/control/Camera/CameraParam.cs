namespace yxMobile;

/// <summary>Where the camera stands and what it shows.</summary>
public sealed partial class CameraParam
{
    public Matrix m_currentView = new();
    public bool m_isDrawMe = true;

    public void reset() => NotBuilt.Yet();
}
