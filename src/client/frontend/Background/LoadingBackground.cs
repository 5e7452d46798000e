using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>A living landscape behind the start screens. While it is shown the world's own cameras rest.</summary>
public sealed class LoadingBackground : Behaviour
{
    public const string Path = "prefabs/orvLUMO/_Common/Loading/LoadingBackground";

    private const string Title = "title";

    /// <summary>Width by height. A wider screen would see beyond the landscape's ends, so it gets a lower view.</summary>
    private const float Widest = 2.4f;

    private readonly List<Camera> _resting = [];
    private Node? _landscape;
    private Camera? _eye;

    /// <summary>Of the camera on usual screens, in degrees.</summary>
    private float _fov;

    public required string Landscape { get; init; }

    /// <summary>The landscape in the scene, while it is shown.</summary>
    public Node? Land => _landscape;

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        root.Panel();
        root.Add(new LoadingBackground { Landscape = Title });
    });

    /// <summary>Reads the landscape, on any thread.</summary>
    public static Node? Load() => BuiltIn.Load<Node>(Title);

    protected override void TurnedOn()
    {
        _landscape = BuiltIn.Load<Node>(Landscape)?.Copy();
        _eye = _landscape?.GetBelow<Camera>();
        _fov = _eye?.Fov ?? 0;
        foreach (Node? eye in (Node?[])[MainCameraUtil.getNormalCameraObject(), MainCameraUtil.getSkyCameraObject(), MainCameraUtil.getUi3dCameraObject()])
        {
            if (eye?.Get<Camera>() is { Enabled: true } camera)
            {
                camera.Enabled = false;
                _resting.Add(camera);
            }
        }
        SceneLook.Fog = true;
        SceneLook.Mood = LightMood.Day;
    }

    protected override void Frame()
    {
        float tooWide = Math.Max((float)Screen.Width / Screen.Height / Widest, 1);
        _eye?.Fov = 2 * float.RadiansToDegrees(MathF.Atan(MathF.Tan(float.DegreesToRadians(_fov / 2)) / tooWide));
    }

    protected override void TurnedOff()
    {
        _landscape?.Active = false; // it goes only with the end of the frame, and the cameras that come back must not see it
        Scene.Destroy(_landscape);
        foreach (Camera camera in _resting)
        {
            if (camera.Live())
            {
                camera.Enabled = true;
            }
        }
        _resting.Clear();
    }
}
