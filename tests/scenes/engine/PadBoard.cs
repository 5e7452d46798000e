/*
 * Draws a dot for each listed button and two sticks when created, then repaints them each frame
 * from RawInput.Pad. The pad is read anew each time, so another pad, or none, shows up in the next
 * frame. Without a pad the buttons take their resting colour and the knobs go back to the middle.
 */
using Scenes.Widgets;

namespace Scenes.Devices;

/// <summary>The game pad that was used last. Pressing its Start button shakes it.</summary>
internal sealed class PadBoard : Behaviour
{
    /// <summary>
    /// Frame pairs this table with _buttons by index, so both must keep the same order and length.
    /// </summary>
    private static readonly (GamePadButton Button, int X, int Y)[] s_places =
    [
        (GamePadButton.Up, 60, -30), (GamePadButton.Down, 60, -94), (GamePadButton.Left, 28, -62), (GamePadButton.Right, 92, -62),
        (GamePadButton.North, 480, -30), (GamePadButton.South, 480, -94), (GamePadButton.West, 448, -62), (GamePadButton.East, 512, -62),
        (GamePadButton.Select, 230, -30), (GamePadButton.Guide, 270, -30), (GamePadButton.Start, 310, -30), (GamePadButton.TouchPad, 270, -62),
        (GamePadButton.LeftShoulder, 150, -30), (GamePadButton.RightShoulder, 390, -30), (GamePadButton.LeftTrigger, 150, 2),
        (GamePadButton.RightTrigger, 390, 2),
    ];

    private readonly List<Sprite> _buttons = [];
    private Sprite _left = null!, _right = null!;
    private Label _name = null!;

    protected override void Created()
    {
        foreach ((GamePadButton button, int x, int y) in s_places)
        {
            _buttons.Add(Node.Add(button.ToString()).Sprite("dot", 1).At(x, y, 28, 28));
        }
        _left = Stick(170);
        _right = Stick(370);
        _name = Node.Add("name", 0, 24).Label(17, 1, "", Pivot.BottomLeft);
    }

    protected override void Frame()
    {
        GamePad? pad = RawInput.Pad;
        _name.Text = pad is null ? "No game pad" : $"{pad.Name}, {pad.Kind}";
        for (int i = 0; i < _buttons.Count; i++)
        {
            // Comparing with true turns the null of a missing pad into "not pressed".
            _buttons[i].Colour = pad?.Button(s_places[i].Button) == true ? SampleLook.Gold : SampleLook.OnInk;
        }
        // The knob is a child of its ring, so this is an offset from the ring's middle: a stick at
        // 0.5 to the right moves it by 11.
        _left.Node.LocalPosition = new((pad?.LeftStick ?? Vector2.Zero) * 22, 0);
        _right.Node.LocalPosition = new((pad?.RightStick ?? Vector2.Zero) * 22, 0);
        if (pad?.ButtonDown(GamePadButton.Start) == true)
        {
            pad.Rumble(1, 1, 0.3f);
        }
    }

    private Sprite Stick(int x)
    {
        Node ring = Node.Add("stick", x, -100);
        ring.Sprite("dot").At(x, -100, 76, 76).Colour = SampleLook.Ink;
        return ring.Add("knob").Sprite("dot", 1).At(0, 0, 36, 36);
    }
}
