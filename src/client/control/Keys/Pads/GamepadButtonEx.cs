namespace yxMobile;

/// <summary>Buttons of a game pad. Up to 33 they have the engine's numbers.</summary>
public enum GamepadButtonEx
{
    DpadUp = 0,
    DpadDown = 1,
    DpadLeft = 2,
    DpadRight = 3,
    North = 4,
    East = 5,
    South = 6,
    West = 7,
    LeftStick = 8,
    RightStick = 9,
    LeftShoulder = 10,
    RightShoulder = 11,
    Start = 12,
    Select = 13,
    LeftTrigger = 32,
    RightTrigger = 33,

    /// <summary>Only some pads have it.</summary>
    DualShockTouchPadButton = 50,

    Unknown = 1000,

    // What makers print on them.
    Y = North,
    Triangle = North,
    B = East,
    Circle = East,
    A = South,
    Cross = South,
    X = West,
    Square = West,
}
