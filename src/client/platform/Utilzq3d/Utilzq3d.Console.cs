namespace zq3d;

/// <summary>The log on the screen.</summary>
public sealed partial class Utilzq3d
{
    /// <summary>The console may be shown and takes lines.</summary>
    public static bool enableDebugConsole { get; set; }

    public static void showDebugConsole(bool show) => NotBuilt.Yet();

    public static void destroyDebugConsole() => NotBuilt.Yet();

    public static void addDebugConsole(int lv, string text)
    {
        if (enableDebugConsole)
        {
            NotBuilt.Yet();
        }
    }
}
