namespace zq3d;

public sealed partial class Utilzq3d
{
    // Offsets of a display that did not fill the screen. It always does now.
    public const int DISPLAY_COFS_X = 0;
    public const int DISPLAY_COFS_Y = 0;
    public const int DISPLAY_ROFS_X = 0;
    public const int DISPLAY_BOFS_Y = 0;
    public const int DISPLAY_TOFS_Y = 0;
    public const int DISPLAY_LOFS_X = 0;

    /// <summary>Pixels.</summary>
    public static int DISPLAY_W => Screen.Width;
    public static int DISPLAY_H => Screen.Height;

    /// <summary>Goes a part of the way that is left; it arrives when the step or the rest is small.</summary>
    /// <param name="diff">What counts as small.</param>
    /// <param name="rate">The part, 1 for all.</param>
    public static float calcAimByRate(float now, float aim, float diff, float rate)
    {
        float distance = Math.Abs(aim - now);
        float step = distance * rate;
        return distance <= diff || step <= diff || step > distance ? aim : now < aim ? now + step : now - step;
    }

    /// <summary>From a colour with red in the lowest byte.</summary>
    public static int ABGR2ARGB(int c) => Graphics.getColorOfRGB(c & 255, (c >> 8) & 255, (c >> 16) & 255, (c >> 24) & 255);

    public static string getMigrationId() => JavaNativeInterface.getMigrationId();

    public static string getSmartphoneMigrationId() => JavaNativeInterface.getSmartphoneMigrationId();

    [Spare]
    public static void saveMigrationId(string id) => JavaNativeInterface.setMigrationId(id);

    [Spare]
    public static void saveSmartphoneMigrationId(string id) => JavaNativeInterface.setSmartphoneMigrationId(id);

    /// <summary>Memory is cleaned by itself.</summary>
    public static void systemGC(string label)
    {
    }
}
