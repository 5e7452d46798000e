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

    private readonly Vector3D _place = new(s_nextPlace++ % Places * Apart, Depth, 0);
    private ORVPlayerCharacter? _model;
    private Look _look;
    private bool _isDue;
    private int _frames;

    public required Picture View { get; init; }

    /// <summary>May be called in every frame. In other clothes the same character stays in sight until the new picture is there.</summary>
    public void Show(CharaSelOne? who, int width, int height)
    {
        Look look = who is null ? default : new(who, who.m_equip, who.m_classId, who.m_sex, who.m_face, who.m_hairType, who.m_hairColor, who.m_skinBaseColor);
        if (_look == look && View.Height == height)
        {
            return;
        }
        ForgetModel();
        if (_look.Who != who || View.Height != height)
        {
            ForgetPicture();
        }
        (_look, _isDue) = (look, who is not null);
        View.SetSize(width, height);
    }

    protected override void Frame()
    {
        if (!_isDue)
        {
            return;
        }
        _model ??= PreviewModels.Of(_look.Who!);
        _model.ShowsStandIn = false;
        _model.setPos(_place);
        _model.proceed(FrameTime.RealDelta, LoadBudget, JavaSystem.currentTimeMillisStatic(), loadModel: true);
        _model.draw();
        _model.getEngineObject()?.Get<ClipPlayer>()?.AlwaysRun = true;
    }

    protected override void LateFrame()
    {
        if (_model is not { } model || !model.isDrawn() || !(model.isModelCreatedAll() || model.isError()) || ++_frames <= Settles || !FrameLoop.Draws)
        {
            return;
        }
        Texture texture = Texture.NewTarget(View.Width * Sharpness, View.Height * Sharpness);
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
        ForgetModel();
        ForgetPicture();
        (View.Texture, _isDue) = (texture, false);
    }

    protected override void Destroyed()
    {
        ForgetModel();
        ForgetPicture();
    }

    private void ForgetModel()
    {
        _model?.destroy(fromCreate: false);
        (_model, _frames) = (null, 0);
    }

    private void ForgetPicture()
    {
        Scene.Destroy(View.Texture);
        View.Texture = null;
    }

    /// <summary>What the picture depends on. The running game changes the record of its own character.</summary>
    private readonly record struct Look(CharaSelOne? Who, EquipOne[]? Clothes, int Class, int Sex, int Face, int Hair, int HairColour, Colour Skin);
}
