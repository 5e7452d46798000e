using Scenes.Widgets;

namespace Scenes.Toolkit;

/// <summary>Uses controls by one means alone. Keys and pads walk to them as the window leads, so a control that cannot be reached fails its scene.</summary>
public sealed class Player
{
    private const int LongestWalk = 24;

    private readonly GamePad? _pad;
    private Vector2 _finger;

    public Player(Means means)
    {
        Means = means;
        _pad = means == Means.Pad ? RawInput.InjectPad(GamePadKind.Xbox) : null;
        EventCamera.Scheme = means switch { Means.Mouse => Scheme.Mouse, Means.Touch => Scheme.Touch, _ => Scheme.Controller };
    }

    public Means Means { get; }

    /// <summary>Keyboard or pad.</summary>
    public bool Steers => Means >= Means.Keyboard;

    public void Use(Node control)
    {
        Hold(control);
        LetGo();
    }

    public void Hold(Node control)
    {
        _finger = Hand.On(control);
        if (Steers)
        {
            WalkTo(control);
        }
        else if (Means == Means.Mouse)
        {
            Hand.Point(_finger);
        }
        Submit(true);
    }

    public void LetGo() => Submit(false);

    /// <summary>A key, or the button that does the same on a pad.</summary>
    public void Press(KeyCode key, GamePadButton button)
    {
        Set(key, button, true);
        Set(key, button, false);
    }

    public void Set(KeyCode key, GamePadButton button, bool down)
    {
        if (_pad is null)
        {
            RawInput.InjectKey(key, down);
        }
        else
        {
            RawInput.InjectPadButton(_pad, button, down);
        }
        Frames();
    }

    /// <summary>One step by an arrow.</summary>
    public void Go(KeyCode arrow) => Press(arrow, Enum.Parse<GamePadButton>($"{arrow}"));

    /// <summary>Mouse and finger pull at a control, by units.</summary>
    public void Drag(Node control, float x, float y)
    {
        const int Bits = 6;
        Vector2 from = Hand.On(control), to = Hand.On(control, x, y);
        Hold(control);
        for (int i = 1; i <= Bits; i++)
        {
            _finger = Vector2.Lerp(from, to, i / (float)Bits);
            if (Means == Means.Mouse)
            {
                Hand.Point(_finger);
            }
            else
            {
                RawInput.InjectTouch(1, _finger.X, _finger.Y, TouchPhase.Moved);
            }
            Frames();
        }
        LetGo();
    }

    private static void Frames()
    {
        Host.Frame(1 / 30.0);
        Host.Frame(1 / 30.0);
    }

    private void Submit(bool down)
    {
        if (Means == Means.Touch)
        {
            RawInput.InjectTouch(1, _finger.X, _finger.Y, down ? TouchPhase.Began : TouchPhase.Ended);
            Frames();
        }
        else
        {
            Set(Means == Means.Mouse ? KeyCode.Mouse0 : KeyCode.Return, GamePadButton.South, down);
        }
    }

    /// <summary>Along the longer way first; where that was tried before, along the other.</summary>
    private void WalkTo(Node control)
    {
        HashSet<Node> tried = [];
        for (int i = 0; EventCamera.Hovered != control; i++)
        {
            if (i == LongestWalk || EventCamera.Hovered is not { } at)
            {
                throw new InvalidOperationException($"{Means} does not reach {control.Name}: the focus is on {EventCamera.Hovered?.Name ?? "nothing"}.");
            }
            Vector2 way = Hand.On(control) - Hand.On(at);
            bool across = Math.Abs(way.X) > Math.Abs(way.Y) == tried.Add(at);
            Go(across ? way.X > 0 ? KeyCode.Right : KeyCode.Left : way.Y > 0 ? KeyCode.Up : KeyCode.Down);
        }
    }
}
