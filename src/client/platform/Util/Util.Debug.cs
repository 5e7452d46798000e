namespace util;

/// <summary>Switches for developers and testers.</summary>
public static partial class Util
{
    public static int DEBUG_EMU_UID;
    public static string DEBUG_EMU_CHARACTER = "10";

    /// <summary>Emulated user ids count from here.</summary>
    public static int DEBUG_TEST_SERVER_UID = 123456000;

    public static bool GLOBAL_FONT_SYSTEM;
    public static bool DEBUG_MENU;
    public static bool DEBUG_TOUCHAREA_DISP = true;
    public static bool DEBUG_TOUCHAREA_DISP_ALL;

    /// <summary>Makes the transports fail, each in its own way.</summary>
    public static bool DEBUG_SOCKETERROR;
    public static bool DEBUG_SENDERROR;
    public static bool DEBUG_HTTPCHANGE_TIME;

    private static bool m_debgMessage = true;

    public static bool dbgMessageMode
    {
        get => m_debgMessage;
        set => m_debgMessage = value;
    }
}
