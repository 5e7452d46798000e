using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The shore behind a previewed character. Its camera follows the preview's, so the character stands on the stone at any zoom and tilt.</summary>
public sealed class CharaSelectBGControl : Behaviour
{
    public const string Path = "CharaSel/CharaSelectBG";

    /// <summary>Shadows fall only near the stone, in units of the world.</summary>
    private const float ShadowRange = 60;

    private CharaViewCameraRender? _preview;
    private Node? _land;
    private Camera? _camera;

    /// <summary>From the shore's origin to the top of the stone.</summary>
    private Vector3 _stone;

    public required LoadingBackground Background { get; init; }

    public void Follow(CharaViewCameraRender preview) => _preview = preview;

    public void SetMode(bool challengeMap) => SceneLook.Mood = challengeMap ? LightMood.Dusk : LightMood.Day;

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        root.Panel();
        root.Add(new CharaSelectBGControl { Background = root.Add(new LoadingBackground { Landscape = "select" }) });
    });

    protected override void LateFrame()
    {
        if (_land != Background.Land)
        {
            Adopt(Background.Land);
        }
        if (_land is null || _camera is null || _preview?.m_camera is not { } eye)
        {
            return;
        }
        _land.Position = _preview.Feet - _stone;
        _camera.Node.Position = eye.Node.Position;
        _camera.Node.Rotation = eye.Node.Rotation;

        // Of a texture only the middle is on the screen.
        float shown = _preview is CharaViewRender ? _preview.m_cameraScale : 1;
        _camera.Fov = 2 * float.RadiansToDegrees(MathF.Atan(MathF.Tan(float.DegreesToRadians(eye.Fov / 2)) * shown));
    }

    protected override void TurnedOff() => (SceneLook.ShadowFocus, SceneLook.ShadowRange) = (null, SceneLook.UsualShadowRange);

    private void Adopt(Node? land)
    {
        _land = land;
        if (land?.FindBelow("stage") is not { } stage)
        {
            return;
        }

        // Previews look along the z axis the other way.
        land.LocalEuler = new(0, 180, 0);
        _stone = stage.Position - land.Position;
        CharaViewRenderPanel.SetModelLayerRecursive(land, CharaViewCameraRender.BackgroundLayer);
        _camera = land.GetBelow<Camera>();
        _camera?.Mask = 1u << CharaViewCameraRender.BackgroundLayer;
        new Node("The CharaViewRenderBG Light", land) { Euler = CharaViewCameraRender.LightEuler }
            .Add(new LightSource { ShadowStrength = LightMood.Day.ShadowStrength });
        (SceneLook.ShadowFocus, SceneLook.ShadowRange) = (stage, ShadowRange);
    }
}
