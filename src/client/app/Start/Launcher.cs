namespace yxMobile;

/// <summary>Starts the game, once for each game scene.</summary>
public sealed partial class Launcher : ISetting
{
    private static bool m_first = true;

    /// <summary>The next start is the first of the program, or the first after a restart.</summary>
    public static bool IsFirst() => m_first;

    public static void ClearFirst() => m_first = false;

    public static void SetFirst() => m_first = true;
}
