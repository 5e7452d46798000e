using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>A living landscape behind the start screens. While it is shown the world's own cameras rest.</summary>
public sealed class LoadingBackground : Behaviour
{
    public const string Path = "prefabs/orvLUMO/_Common/Loading/LoadingBackground";

    private const string Title = "title";

    private readonly List<Camera> _resting = [];
    private Node? _landscape;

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

    protected override void TurnedOff()
    {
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
