namespace gameMainParts;

/// <summary>Places the camera.</summary>
public sealed partial class CameraController : IModeGameMainObserver
{
    public void firstCameraReset() => NotBuilt.Yet();

    /// <summary>To its usual place, at once.</summary>
    public void cameraReset() => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void proceed(float flameTime) => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl) => NotBuilt.Yet();

    public void draw(Graphics g, int drawType, int dcFlags) => NotBuilt.Yet();
}
