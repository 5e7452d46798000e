/*
 * Values index GamePad's arrays of 34 entries, so the triggers at 32 and 33 fill the last places.
 */
namespace Engine;

/// <summary>Buttons by their place.</summary>
public enum GamePadButton
{
    Up, Down, Left, Right, North, East, South, West, LeftStick, RightStick, LeftShoulder, RightShoulder, Start, Select,
    Guide, TouchPad, Share, RightPaddle1, LeftPaddle1, RightPaddle2, LeftPaddle2,
    LeftTrigger = 32, RightTrigger = 33,
}
