/*
 * Renders a character's model into a texture for View. Show notes whom to draw and clears the old
 * picture, Frame then creates the model and advances it, and LateFrame takes the shot with a
 * camera made for that moment. Forget drops model, texture and frame count together, so each new
 * look starts from nothing.
 */
using static yxMobile.CharacterListManager;

namespace yxMobile;

/// <summary>Draws a character's head and chest once into a picture, and lets the model go again.</summary>
public sealed class Portrait : Behaviour
{
    /// <summary>Frames until the body stands as it should.</summary>
    private const int Settles = 3;

    /// <summary>Far below the landscape, where no other camera looks. Portraits stand beside each other.</summary>
    private const float Depth = -4000, Apart = 120;

    private const float HeadHeight = 32, Away = 64, FieldOfView = 24, Reach = 150;
    private const int Sharpness = 2, Places = 16, LoadBudget = 20;

    private static int s_nextPlace;

    /// <summary>
    /// Places run from x = 0 to 15 * 120 = 1800, and the seventeenth portrait starts again at 0.
    /// </summary>
    private readonly Vector3D _place = new(s_nextPlace++ % Places * Apart, Depth, 0);
    private ORVPlayerCharacter? _model;
    private CharaSelOne? _look;
    private int _frames;

    public required Picture View { get; init; }

    public void Show(CharaSelOne? look, int width, int height)
    {
        // A new height alone also draws again, as when the bars become crowded.
        if (_look == look && View.Height == height)
        {
            return;
        }
        Forget();
        _look = look;
        View.SetSize(width, height);
    }

    protected override void Frame()
    {
        if (_look is null || View.Texture is not null)
        {
            return;
        }
        _model ??= PreviewModels.Of(_look);
        _model.ShowsStandIn = false;
        _model.setPos(_place);
        _model.proceed(FrameTime.RealDelta, LoadBudget, JavaSystem.currentTimeMillisStatic(), loadModel: true);
        _model.draw();
        _model.getEngineObject()?.Get<ClipPlayer>()?.AlwaysRun = true;
    }

    protected override void LateFrame()
    {
        // The count stands last, so it rises only in frames where the model is ready: three
        // return, and the fourth draws. A model in error also passes, or the wait would not end.
        if (_model is not { } model || !model.isDrawn() || !(model.isModelCreatedAll() || model.isError()) || ++_frames <= Settles)
        {
            return;
        }
        Texture texture = Texture.NewTarget(View.Width * Sharpness, View.Height * Sharpness);
        // Stands at z = 64 and is turned half round, to look back at the model at z = 0.
        Node eye = new("portrait") { Position = new(-_place.getX(), Depth + HeadHeight, Away), Euler = new(0, 180, 0) };
        eye.Add(new Camera
        {
            Enabled = false,
            Target = texture,
            Fov = FieldOfView,
            Near = 1,
            Far = Reach,
            Background = Colour.Clear,
            Mood = CharaViewCameraRender.OwnLight,
        }).Draw();
        Scene.Destroy(eye);
        // Must precede the assignment, because Forget clears View.Texture. Once the texture is
        // set, Frame does nothing more.
        Forget();
        View.Texture = texture;
    }

    protected override void Destroyed() => Forget();

    private void Forget()
    {
        _model?.destroy(fromCreate: false);
        Scene.Destroy(View.Texture);
        (_model, _frames, View.Texture) = (null, 0, null);
    }
}
