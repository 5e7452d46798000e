/*
 * Turns a look into a still picture, so that no model has to stay in the scene for it. Show clears
 * the old state, and Frame then waits for the packages, makes the figure, lets it settle and calls
 * Draw. An empty View.Texture is the sign that a picture is still owed.
 */
using static yxMobile.CharacterListManager;

namespace yxMobile;

/// <summary>Draws a character's face once into a picture.</summary>
public sealed class Portrait : Behaviour
{
    /// <summary>Frames until the body stands as it should.</summary>
    private const int Settles = 2;

    /// <summary>Far below the landscape, where no other eye looks. Portraits stand beside each other.</summary>
    private const float Depth = -4000, Apart = 120;

    private const float HeadHeight = 30.5f, Away = 64, FieldOfView = 24, Reach = 150;
    private const int Scale = 2;

    /// <summary>
    /// Shared by the portraits, so that figures made at the same time stand apart.
    /// </summary>
    private static int s_places;

    private Node? _figure;
    private Texture? _texture;
    private CharaSelOne? _look;
    private int _frames;

    public required Picture View { get; init; }

    public void Show(CharaSelOne? look)
    {
        // Asking for the same look again keeps the finished picture.
        if (_look == look)
        {
            return;
        }
        _look = look;
        Scene.Destroy(_figure);
        (_figure, _frames, View.Texture) = (null, 0, null);
    }

    protected override void Frame()
    {
        if (_look is null || View.Texture is not null || !Figure.IsReady(_look))
        {
            return;
        }
        if (_figure is null)
        {
            // When this gives null, the next frame tries again.
            _figure = Figure.Make(_look, "stand");
            if (_figure is not null)
            {
                // Places repeat after sixteen figures: the first stands at 120, the fifteenth at
                // 1800, the sixteenth at 0.
                _figure.Position = new(++s_places % 16 * Apart, Depth, 0);
                _figure.Euler = new(0, 180, 0);
            }
        }
        else if (++_frames > Settles)
        {
            // Reached in the third frame after the one that made the figure.
            Draw(_figure);
        }
    }

    protected override void Destroyed()
    {
        Scene.Destroy(_figure);
        Scene.Destroy(_texture);
    }

    private void Draw(Node figure)
    {
        // Made once and drawn over for later looks; Destroyed gives it up.
        _texture ??= Texture.NewTarget(View.Width * Scale, View.Height * Scale);
        var eye = new Node("portrait") { Position = figure.Position + new Vector3(0, HeadHeight, -Away) };
        Camera camera = eye.Add(new Camera { Enabled = false, Target = _texture, Fov = FieldOfView, Near = 1, Far = Reach, Background = Colour.Clear, Mood = LightMood.Day });
        camera.Draw();
        Scene.Destroy(eye);
        Scene.Destroy(figure);
        (_figure, View.Texture) = (null, _texture);
    }
}
