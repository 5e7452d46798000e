namespace yxMobile;

/// <summary>The steering keys of this frame, as the main game mode has recorded them.</summary>
internal static class SteeringKeys
{
    /// <summary>
    /// Places in the array. It begins with up, down, left and right: held, then pressed long, then that once for each press, then clicked twice.
    /// Keys that act once for each press follow, then those that act as long as they are held.
    /// </summary>
    public const int FirstPress = 16, TargetClear = FirstPress + 2, FirstHold = 27, RightTurn = FirstHold + 4, LeftTurn = FirstHold + 5, ForwardTwice = 33, Count = 34;

    public static bool Up => IsSet(0);

    public static bool Down => IsSet(1);

    public static bool Left => IsSet(2);

    public static bool Right => IsSet(3);

    public static bool SelectPressed => IsSet(FirstPress);

    public static bool AutoRunPressed => IsSet(FirstPress + 1);

    public static bool TargetClearPressed => IsSet(TargetClear);

    public static bool MoveLeft => IsSet(FirstHold);

    public static bool MoveRight => IsSet(FirstHold + 1);

    public static bool MoveForward => IsSet(FirstHold + 2);

    public static bool MoveBackward => IsSet(FirstHold + 3);

    public static bool TurnRight => IsSet(RightTurn);

    public static bool TurnLeft => IsSet(LeftTurn);

    public static bool ForwardDoubleClicked => IsSet(ForwardTwice);

    /// <returns>1, -1, or 0 when both or neither are held.</returns>
    public static int Axis(bool less, bool more) => (more ? 1 : 0) - (less ? 1 : 0);

    private static bool IsSet(int index) => GameDataSet.m_inputMyCharacterControl[index] != 0;
}
