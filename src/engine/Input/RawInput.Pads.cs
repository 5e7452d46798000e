/*
 * Keeps the connected pads and applies their queued changes to them. A button change goes to the
 * GamePad first and, if it is news, also to the numbered joystick keys through SetKey, so that key
 * queries see pads too. Axis changes set sticks and triggers, and triggers pass through the button
 * path as well. Along the way Pad and UsesPad follow the device last used.
 */
namespace Engine;

public static partial class RawInput
{
    /// <summary>A trigger counts as pressed from half its way.</summary>
    private const float TriggerPressed = 0.5f;

    /// <summary>
    /// The position decides the joystick number: index 0 is joystick 1.
    /// </summary>
    private static readonly List<GamePad> s_pads = [];

    /// <summary>The pad that was used last, or null.</summary>
    public static GamePad? Pad { get; private set; }

    public static IReadOnlyList<GamePad> Pads => s_pads;

    /// <summary>The player's hands are on a pad: it was used, or came, after the last key, click or touch.</summary>
    public static bool UsesPad { get; private set; }

    /// <summary>
    /// Registers the pad at once, without the queue. The pad reads s_frame through a delegate, so
    /// its answers about "this frame" follow the current frame.
    /// </summary>
    internal static GamePad AddPad(string name, GamePadKind kind, Action<float, float, float>? rumble)
    {
        var pad = new GamePad(name, kind, static () => s_frame, rumble);
        s_pads.Add(pad);
        Pad = pad;
        UsesPad = true;
        Log.Info($"Game pad \"{name}\" is there ({kind}).");
        return pad;
    }

    private static void RemovePad(GamePad pad)
    {
        // Buttons are released one by one while the pad is still listed, because ApplyPadButton
        // needs its index to release the joystick keys. Were pad.LetGo called first, Set would
        // report no change and those keys would stay held.
        foreach (GamePadButton button in Enum.GetValues<GamePadButton>())
        {
            ApplyPadButton(new(InputKind.PadButton, (int)button, Pad: pad));
        }
        pad.LetGo(s_frame);
        pad.Connected = false;
        s_pads.Remove(pad);
        if (Pad == pad)
        {
            // The pad added last among the rest takes over, but UsesPad stays false until a pad is
            // used or added.
            Pad = s_pads.Count > 0 ? s_pads[^1] : null;
            UsesPad = false;
        }
        Log.Info($"Game pad \"{pad.Name}\" is gone.");
    }

    private static void ApplyPadButton(in InputEvent e)
    {
        GamePad pad = e.Pad!;
        // Stops repeats, such as a trigger moving while already past half its way.
        if (!pad.Set((GamePadButton)e.Code, e.Down, s_frame))
        {
            return;
        }
        // Letting go does not make a pad the current one.
        if (e.Down)
        {
            Pad = pad;
            UsesPad = true;
        }
        int button = JoystickNumber((GamePadButton)e.Code), joystick = s_pads.IndexOf(pad);
        if (button >= 0)
        {
            // Each press sets a key shared by all pads and, for the first eight, one of its own.
            // East on the second pad sets 249 + 1 = 250 and 269 + 20 + 1 = 290.
            SetKey((int)KeyCode.JoystickButton0 + button, e.Down);
            if (joystick is >= 0 and < 8)
            {
                SetKey((int)KeyCode.Joystick1Button0 + joystick * 20 + button, e.Down);
            }
        }
    }

    private static void ApplyPadAxis(in InputEvent e)
    {
        GamePad pad = e.Pad!;
        // The value comes in X for each axis, also for y. A stick's two coordinates arrive as
        // separate events, so one is replaced and the other kept.
        switch ((PadAxis)e.Code)
        {
            case PadAxis.LeftX:
                pad.RawLeft = pad.RawLeft with { X = e.X };
                break;
            case PadAxis.LeftY:
                pad.RawLeft = pad.RawLeft with { Y = e.X };
                break;
            case PadAxis.RightX:
                pad.RawRight = pad.RawRight with { X = e.X };
                break;
            case PadAxis.RightY:
                pad.RawRight = pad.RawRight with { Y = e.X };
                break;
            case PadAxis.LeftTrigger:
                pad.LeftTrigger = e.X;
                // The trigger is also a button: 0.5 presses it, 0.49 releases it.
                ApplyPadButton(new(InputKind.PadButton, (int)GamePadButton.LeftTrigger, e.X >= TriggerPressed, Pad: pad));
                break;
            case PadAxis.RightTrigger:
                pad.RightTrigger = e.X;
                ApplyPadButton(new(InputKind.PadButton, (int)GamePadButton.RightTrigger, e.X >= TriggerPressed, Pad: pad));
                break;
        }
        // LeftStick and RightStick are 0 near the middle, so a slightly drifting stick does not
        // take over from the keyboard or another pad.
        if (pad.LeftStick != Vector2.Zero || pad.RightStick != Vector2.Zero)
        {
            Pad = pad;
            UsesPad = true;
        }
    }

    /// <summary>The number that the button has for those who know joysticks only by numbers; -1 for none.</summary>
    private static int JoystickNumber(GamePadButton button) => button switch
    {
        GamePadButton.South => 0,
        GamePadButton.East => 1,
        GamePadButton.West => 2,
        GamePadButton.North => 3,
        GamePadButton.LeftShoulder => 4,
        GamePadButton.RightShoulder => 5,
        GamePadButton.Select => 6,
        GamePadButton.Start => 7,
        GamePadButton.LeftStick => 8,
        GamePadButton.RightStick => 9,
        GamePadButton.LeftTrigger => 10,
        GamePadButton.RightTrigger => 11,
        GamePadButton.Guide => 12,
        GamePadButton.TouchPad => 13,
        GamePadButton.Right => 16,
        GamePadButton.Left => 17,
        GamePadButton.Down => 18,
        GamePadButton.Up => 19,
        _ => -1,
    };
}
