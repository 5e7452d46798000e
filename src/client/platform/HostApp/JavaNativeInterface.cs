namespace wrap;

/// <summary>The game's questions to the program around it. Each has a plain answer and never fails. Main thread.</summary>
public static partial class JavaNativeInterface
{
    public static HostApp Host { get; set; } = new DesktopHost();

    /// <summary>The game runs as on a phone.</summary>
    public static bool isEnable() => Device.IsPhone;

    private static bool IsDevelopment => AppInfo.buildSetting == AppInfo.BUILD_TYPE.BUILD_KILN_DEV;

    private static string Ask(Func<HostApp, string?> question)
    {
        try
        {
            return question(Host) ?? "";
        }
        catch (Exception e)
        {
            return Fail(e, "");
        }
    }

    /// <param name="missing">When there is no answer.</param>
    private static T Ask<T>(Func<HostApp, T?> question, T missing) where T : struct
    {
        try
        {
            return question(Host) ?? missing;
        }
        catch (Exception e)
        {
            return Fail(e, missing);
        }
    }

    /// <summary>Only the kind of failure: its text may hold what was asked, and that may be secret.</summary>
    private static T Fail<T>(Exception e, T missing)
    {
        Log.Debug($"The host app failed: {e.GetType().Name}");
        return missing;
    }
}
