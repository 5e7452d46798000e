namespace Engine;

/// <summary>
/// What the player's hands did since the last frame. It changes only in the frame's input stage. Places are in pixels from the lower left
/// corner.
/// </summary>
public static partial class RawInput
{
    private static readonly List<InputEvent> s_queue = [];
    private static readonly List<InputEvent> s_later = [];

    // Explicit, so that the input stage is there as soon as anyone uses this class.
    static RawInput() => FrameLoop.On(FrameStage.Input, Advance);

    /// <summary>A keyboard can be there at any time; a phone tells of one only when it was used.</summary>
    public static bool HasKeyboard => !Device.IsPhone || s_keyboardSeen;

    public static bool HasMouse => !Device.IsPhone;

    public static bool HasTouchScreen => Device.IsPhone || s_touchSeen;

    /// <summary>Puts a change into the next snapshot. All input comes this way.</summary>
    internal static void Put(in InputEvent e) => s_queue.Add(e);

    /// <summary>Whatever is held counts as let go: the window no longer hears of it.</summary>
    internal static void LetGo() => Put(new(InputKind.LetGo));

    private static void Advance()
    {
        s_frame++;
        AgeTouches();
        MouseMove = Wheel = Vector2.Zero;
        s_typed.Clear();
        for (int i = 0; i < s_queue.Count; i++)
        {
            Apply(s_queue[i]);
        }
        s_queue.Clear();
        s_queue.AddRange(s_later);
        s_later.Clear();
        AdvanceAxes();
    }

    private static void Apply(in InputEvent e)
    {
        switch (e.Kind)
        {
            case InputKind.Key when Device.IsPhone && e.Code == (int)KeyCode.Mouse0:
                ApplyTouch(new(InputKind.Touch, MouseFinger, X: Mouse.X, Y: Mouse.Y, Phase: e.Down ? TouchPhase.Began : TouchPhase.Ended));
                break;
            case InputKind.Key:
                ApplyKey(e);
                break;
            case InputKind.MouseMove:
                Vector2 place = new(e.X, e.Y);
                MouseMove += place - Mouse;
                Mouse = place;
                if (Device.IsPhone)
                {
                    ApplyTouch(new(InputKind.Touch, MouseFinger, X: e.X, Y: e.Y, Phase: TouchPhase.Moved));
                }
                break;
            case InputKind.Wheel:
                Wheel += new Vector2(e.X, e.Y);
                break;
            case InputKind.Touch:
                s_touchSeen = true;
                UsesPad = false;
                ApplyTouch(e);
                break;
            case InputKind.PadButton:
                ApplyPadButton(e);
                break;
            case InputKind.PadAxis:
                ApplyPadAxis(e);
                break;
            case InputKind.PadGone:
                RemovePad(e.Pad!);
                break;
            case InputKind.Text:
                s_typed.Add(new(e.Text, KeyCode.None, KeyModifiers.None, false));
                break;
            case InputKind.Composing:
                (Composing, ComposingCursor, ComposingLength) = (e.Text, (int)e.X, (int)e.Y);
                break;
            case InputKind.Sign:
                ApplySign(e);
                break;
            case InputKind.LetGo:
                ApplyLetGo();
                break;
        }
    }

    private static void ApplyLetGo()
    {
        for (int key = 0; key < KeyLimit; key++)
        {
            SetKey(key, false);
        }
        for (int i = 0; i < s_touches.Count; i++)
        {
            ApplyTouch(new(InputKind.Touch, s_touches[i].Id, X: s_touches[i].Position.X, Y: s_touches[i].Position.Y, Phase: TouchPhase.Cancelled));
        }
        foreach (GamePad pad in s_pads)
        {
            pad.LetGo(s_frame);
        }
    }
}
