/*
 * Sorts the device into memory classes and answers fixed questions about platform and screen.
 * Phones and consoles are measured against the limits below, while a desktop is never low or poor
 * on memory, so only its graphics memory can make it a low-resolution one. The low-memory and
 * low-resolution verdicts are worked out on the first call and then kept in nullable fields.
 */
namespace util;

/// <summary>What the game runs on, and whether it is short of memory.</summary>
public static partial class Util
{
    public const int ITEMDIALOG_SIZE_X = 380;
    public const int ITEMDIALOG_SIZE_Y = 520;

    // Megabytes.
    private const int LowMemory = 1536;
    private const int PoorMemory = 768;
    private const int LowGraphicsMemory = 256;
    private const int PoorGraphicsMemory = 100;

    /// <summary>
    /// Compared with the result of getTotalMemorySize, not with the megabyte figures above.
    /// </summary>
    private const long PoorRuntimeMemory = 5 * 1024 * 1024;

    private static long? m_totalMemorySize;
    private static bool? m_isLowMemoryTerminal;
    private static bool? m_isLowResoTextureTerminal;

    /// <summary>A phone or a console, not a desktop.</summary>
    public static bool isNativeDevicePlayer() => Device.IsPhone || Device.IsConsole;

    public static bool isConnectSmartPhonePlatform() => true;

    public static bool isIPhone() => Device.Platform == Platform.IPhone;

    /// <summary>A very small screen.</summary>
    [Spare]
    public static bool isIPhone3GS() => Screen.Width <= 320 || Screen.Height <= 320;

    public static bool isHDRMode => false;

    public static string getOpenGLVer() => "00000001";

    public static bool isNetworkEnable() => isNativeDevicePlayer() ? JavaNativeInterface.isNetworkEnable() : NetState.isReachable;

    /// <summary>
    /// The limit itself is not low: 1536 gives false, 1535 true.
    /// </summary>
    public static bool isLowMemoryTerminal() => m_isLowMemoryTerminal ??= isNativeDevicePlayer() && Device.SystemMemory < LowMemory;

    /// <summary>Small textures are the better choice here.</summary>
    [Spare]
    public static bool isLowResoTextureTerminal() =>
        m_isLowResoTextureTerminal ??= isPoorMemoryTerminal() || isLowMemoryTerminal() || Device.GraphicsMemory < LowGraphicsMemory;

    /// <summary>
    /// The native call comes last, so it is made only on a phone or console that passes both other
    /// tests, and only once.
    /// </summary>
    public static bool isPoorMemoryTerminal() => isNativeDevicePlayer()
        && (Device.SystemMemory < PoorMemory || Device.GraphicsMemory < PoorGraphicsMemory
            || (m_totalMemorySize ??= JavaNativeInterface.getTotalMemorySize()) < PoorRuntimeMemory);

    public static void ApplicationQuit(bool editorEnd) => App.Quit();
}
