namespace util;

/// <summary>Switches for developers and testers.</summary>
public static partial class Util
{
    public static int DEBUG_EMU_UID;

    /// <summary>Emulated user ids count from here.</summary>
    public static int DEBUG_TEST_SERVER_UID = 123456000;

    public static bool GLOBAL_FONT_SYSTEM;
    public static bool DEBUG_MENU;

    public static bool DEBUG_SENDERROR;
    public static bool DEBUG_HTTPCHANGE_TIME;
}
