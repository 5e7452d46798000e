/*
 * Asks Host about the device it runs on: language, network, clipboard, memory and screenshots.
 * Unlike the account questions, these do not test IsDevelopment, so a development build reaches
 * the host too.
 */
namespace wrap;

public static partial class JavaNativeInterface
{
    /// <summary>
    /// 12,582,912 bytes, given when the host answers null, as DesktopHost does. A host that throws
    /// gives 0 instead.
    /// </summary>
    private const long UnknownMemory = 12 * 1024 * 1024;

    [Spare]
    public static int getPhoneLanguage() => Ask(static h => h.getLanguage(), -1);

    public static string getNativePhoneLanguage() => Ask(static h => h.getNativeLanguage());

    /// <summary>
    /// DesktopHost names a country only for a tag of exactly two parts: "ja-JP" gives "JP", but
    /// "zh-Hant-TW" gives "".
    /// </summary>
    [Spare]
    public static string getPhoneCountry() => Ask(static h => h.getNativeCountry());

    public static string getAndroidId() => Ask(static h => h.getAndroidId());

    public static bool isNetworkEnable() => Ask(static h => h.isConnected(), false);

    [Spare]
    public static bool setClipboard(string text) => Ask(h => h.setClipboard(text), false);

    /// <returns>Bytes of the host's process.</returns>
    public static long getTotalMemorySize() => Ask(static h => h.totalMemory(), UnknownMemory, failed: 0);

    [Spare]
    public static long getFreeMemorySize() => Ask(static h => h.freeMemory(), UnknownMemory, failed: 0);

    public static bool setScreenMode(int mode) => false;

    /// <returns>False unless the picture was stored.</returns>
    public static bool saveScreenShot(string fileName, int width, int height) => Ask(h => h.savePicture(fileName, width, height), false);
}
