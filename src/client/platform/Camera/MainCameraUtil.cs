namespace yxMobile;

/// <summary>The game's cameras: one for the sky, one for the world and one for what the interface puts into the world. All hang on one rig.</summary>
/// <remarks>Everything is looked up in the scene when it is asked for. A missing camera makes an operation do nothing. Main thread.</remarks>
public static partial class MainCameraUtil
{
    private const string RigTag = "MainCameraSwitch";
    private const string RigName = "Main Camera";
    private const string WorldCameraName = "CameraMain";
    private const string SkyCameraName = "Sky Camera";
    internal const string Ui3dCameraName = "LUMO3D Camera";
    private const string HeadsetCameraName = "CameraOVR";

    private static readonly List<Camera> m_tempList = [];

    public static Node? getMainCameraObject() => Scene.FindTag(RigTag) ?? Scene.Find(RigName);

    public static MainCameraSwitch? getMainCameraSwitch() => getMainCameraObject()?.Get<MainCameraSwitch>();

    /// <summary>The camera that draws the world.</summary>
    public static Node? getNormalCameraObject() =>
        getMainCameraSwitch()?.normalCameraObj is { } camera && camera.Live() ? camera : Scene.Find($"{RigName}/{WorldCameraName}");

    public static Node? getSkyCameraObject() => Scene.Find($"{RigName}/{SkyCameraName}");

    public static Node? getUi3dCameraObject() => Scene.Find($"{RigName}/{Ui3dCameraName}");

    /// <summary>All cameras of the rig but those of the sky and of a headset.</summary>
    public static Camera[] getMainCameraList()
    {
        m_tempList.Clear();
        getMainCameraObject()?.CollectBelow(m_tempList, inactiveToo: true);
        m_tempList.RemoveAll(static c => c.Name is SkyCameraName or HeadsetCameraName);
        return [.. m_tempList];
    }

    public static Vector3 getMainCameraPosition() => getMainCameraObject()!.Position;

    [Spare]
    public static void setMainCameraPosition(Vector3 pos) => getMainCameraObject()!.Position = pos;

    public static Vector3 getMainCameraEulerAngles() => getMainCameraObject()!.Euler;

    public static Vector3 getMainCameraForward() => getMainCameraObject()!.Forward;

    public static void lookAtMainCamera(Vector3 pos, Vector3 target)
    {
        Node rig = getMainCameraObject()!;
        rig.Position = pos;
        rig.LookAt(target);
    }
}
