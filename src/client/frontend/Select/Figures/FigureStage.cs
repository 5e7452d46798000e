using static yxMobile.CharacterListManager;

namespace yxMobile;

/// <summary>Shows one character on the stone of the shore. Dragging beside the windows turns it, and so does the right stick.</summary>
public sealed class FigureStage : Behaviour
{
    private const string Place = "stage", Stand = "stand";

    /// <summary>Shadows fall only near the stone, in units of the world.</summary>
    private const float ShadowRange = 60;

    /// <summary>Degrees for a unit of the screen.</summary>
    private const float TurnSpeed = 0.5f;

    /// <summary>Units of the screen in a second, with the pad's stick at its end.</summary>
    private const float StickSpeed = 300;

    private CharaSelOne? _wanted;
    private string _motion = Stand;
    private Node? _figure;
    private float _turn;

    /// <summary>Shows another character, or none. The old one stays until the new one is there.</summary>
    /// <param name="motion">One of the body's motions.</param>
    public void Show(CharaSelOne? look, string motion = Stand)
    {
        (_wanted, _motion) = (look, motion);
        if (look is null)
        {
            Scene.Destroy(_figure);
            _figure = null;
        }
    }

    public void Turn(float units)
    {
        _turn -= units * TurnSpeed;
        if (_figure.Live())
        {
            _figure.Euler = new(0, Home + _turn, 0);
        }
    }

    protected override void Frame()
    {
        if (RawInput.Pad?.RightStick.X is { } push and not 0)
        {
            Turn(push * StickSpeed * FrameTime.RealDelta);
        }
        if (_wanted is not { } look || Scene.Find(Place) is not { } stone || !Figure.IsReady(look))
        {
            return;
        }
        _wanted = null;
        if (Figure.Make(look, _motion) is not { } figure)
        {
            return;
        }
        Scene.Destroy(_figure);
        _figure = figure;
        _figure.Name = "chosen character";
        _figure.Position = stone.Position;
        _figure.Euler = new(0, stone.Euler.Y + _turn, 0);
        (SceneLook.ShadowFocus, SceneLook.ShadowRange) = (stone, ShadowRange);
    }

    protected override void Destroyed()
    {
        Scene.Destroy(_figure);
        (SceneLook.ShadowFocus, SceneLook.ShadowRange) = (null, SceneLook.UsualShadowRange);
    }

    private static float Home => Scene.Find(Place)?.Euler.Y ?? 0;
}
