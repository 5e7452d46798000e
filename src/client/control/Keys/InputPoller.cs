namespace yxMobile;

/// <summary>Turns devices into logical keys.</summary>
public static partial class InputPoller
{
    public static int ms_wirelessControllerType;

    /// <summary>0: the circle button confirms. 1: the cross.</summary>
    public static int ms_gamePadButtonMode;

    /// <summary>What happened in this frame, in order.</summary>
    public static KeyEventData[] EventQueue => NotBuilt.Yet<KeyEventData[]>() ?? [];

    /// <summary>Every frame.</summary>
    public static void UpdateEvent() => NotBuilt.Yet();

    public static void RemoveKeyEvent(KeyEventData data) => NotBuilt.Yet();

    /// <summary>Forgets this frame's touches.</summary>
    public static void DisableTouchOnce() => NotBuilt.Yet();
}
