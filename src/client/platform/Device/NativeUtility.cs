namespace util;

/// <summary>Questions to the device that the host app answers elsewhere: here they have one answer on every machine.</summary>
public static class NativeUtility
{
    public const int UIDeviceBatteryStateUnknown = 0;
    public const int UIDeviceBatteryStateUnplugged = 1;
    public const int UIDeviceBatteryStateCharging = 2;
    public const int UIDeviceBatteryStateFull = 3;

    public static void DebugLog(string text) => Log.Info(text);

    public static void DebugLog_Warning(string text) => Log.Warning(text);

    public static void DebugLog_Error(string text) => Log.Error(text);

    public static void DeleteTermUUID()
    {
    }
}
