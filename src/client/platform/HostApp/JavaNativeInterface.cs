namespace wrap;

/// <summary>The game's questions to the program around it. Each has a plain answer and never fails. Main thread.</summary>
/// <remarks>Failures are not logged: their texts may hold what was asked, and that may be secret.</remarks>
public static partial class JavaNativeInterface
{
    public static HostApp Host { get; set; } = new DesktopHost();

    /// <summary>The game runs as on an Android phone: others have no such program around it.</summary>
    public static bool isEnable() => Device.Platform == Platform.Android;

    private static bool IsDevelopment => AppInfo.buildSetting == AppInfo.BUILD_TYPE.BUILD_KILN_DEV;

    private static string Ask(Func<HostApp, string?> question)
    {
        try
        {
            return question(Host) ?? "";
        }
        catch (Exception)
        {
            return "";
        }
    }

    /// <param name="missing">When there is no answer.</param>
    /// <param name="failed">When the host fails, if that is another.</param>
    private static T Ask<T>(Func<HostApp, T?> question, T missing, T? failed = null) where T : struct
    {
        try
        {
            return question(Host) ?? missing;
        }
        catch (Exception)
        {
            return failed ?? missing;
        }
    }
}
