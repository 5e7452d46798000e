using System.Collections;

namespace yxMobile;

/// <summary>The place for a headset's set-up. This client drives none, so its steps are empty.</summary>
[Spare]
public sealed class VRManager : Behaviour
{
    private static VRManager? _instance;

    public float renderScale = 1.4f;
    public bool showHmdViewOnMonitor = true;

    /// <summary>The first one that was made; it outlives scenes.</summary>
    public static VRManager? instance => _instance.Live() ? _instance : null;

    public static IEnumerator SetupVR()
    {
        yield return null;
    }

    public static IEnumerator ShutdownVR()
    {
        yield return null;
    }

    public void BeginVRSetup() => Run(SetupVR());

    public void BeginShutdownVR() => Run(ShutdownVR());

    public void SetupHMDDevice()
    {
    }

    public void ToggleHMDViewOnMonitor(bool? showOnMonitor = null)
    {
    }

    public void ChangeRenderScale(float scale)
    {
    }

    protected override void Created()
    {
        if (instance is not null)
        {
            Scene.Destroy(Node);
            return;
        }
        _instance = this;
        Scene.Keep(Node);
    }
}
