namespace yxMobile;

/// <summary>Switches for developers.</summary>
public static partial class BootOption
{
    /// <summary>The loading bar shows what is being loaded, to privileged accounts.</summary>
    private static bool m_debugDispMemoryMode;

    private static bool m_debugCollisionMode;

    /// <summary>Log lines also appear as system messages in the game.</summary>
    private static bool m_debugDispViewMode;

    /// <summary>A system message tells how long each receive step took.</summary>
    private static bool m_debugDispRecvProceedTimeMode;

    private static bool m_debugHideMapObjMode;
    private static bool m_testMode;

    /// <summary>The server list counts at least one own character.</summary>
    public static bool m_charaNumDebug;

    public static void setDebugDispMemoryMode(bool value) => m_debugDispMemoryMode = value;

    public static bool getDebugDispMemoryMode() => m_debugDispMemoryMode;

    public static void setDebugCollisionMode(bool value) => m_debugCollisionMode = value;

    public static bool getDebugCollisionMode() => m_debugCollisionMode;

    public static void setDebugDispViewMode(bool value) => m_debugDispViewMode = value;

    public static bool getDebugDispViewMode() => m_debugDispViewMode;

    public static void setDispRecvProceedTimeMode(bool value) => m_debugDispRecvProceedTimeMode = value;

    public static bool getDispRecvProceedTimeMode() => m_debugDispRecvProceedTimeMode;

    public static void setDebugHideMapObjMode(bool value) => m_debugHideMapObjMode = value;

    public static bool getDebugHideMapObjMode() => m_debugHideMapObjMode;

    public static void setTestMode(bool value) => m_testMode = value;

    public static bool isTestMode() => m_testMode;
}
