namespace yxMobile;

/// <summary>The steering keys of this frame, as the main game mode has recorded them.</summary>
internal static class SteeringKeys
{
    public static bool Up => IsSet(0);

    public static bool Down => IsSet(1);

    public static bool Left => IsSet(2);

    public static bool Right => IsSet(3);

    public static bool SelectPressed => IsSet(16);

    public static bool AutoRunPressed => IsSet(17);

    public static bool TargetClearPressed => IsSet(18);

    public static bool MoveLeft => IsSet(27);

    public static bool MoveRight => IsSet(28);

    public static bool MoveForward => IsSet(29);

    public static bool MoveBackward => IsSet(30);

    public static bool TurnRight => IsSet(31);

    public static bool TurnLeft => IsSet(32);

    public static bool ForwardDoubleClicked => IsSet(33);

    /// <returns>1, -1, or 0 when both or neither are held.</returns>
    public static int Axis(bool less, bool more) => (more ? 1 : 0) - (less ? 1 : 0);

    private static bool IsSet(int index) => GameDataSet.m_inputMyCharacterControl[index] != 0;
}
