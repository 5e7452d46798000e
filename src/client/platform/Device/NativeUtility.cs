namespace util;

/// <summary>Questions to the device that the host app answers elsewhere: here they have one answer on every machine.</summary>
public static class NativeUtility
{
    public const int UIDeviceBatteryStateUnknown = 0;
    public const int UIDeviceBatteryStateUnplugged = 1;
    public const int UIDeviceBatteryStateCharging = 2;
    public const int UIDeviceBatteryStateFull = 3;

    public static string GetModel() => "iPhone2,1";

    public static int GetVersion() => 1;

    public static void ModelRelease()
    {
    }

    public static void VersionRelease()
    {
    }

    public static void close()
    {
    }

    public static void setScreenMode(int mode)
    {
    }

    public static uint GetResidentMemory() => 0;

    public static uint GetVirtualMemory() => 0;

    public static uint GetFreeMemory() => 0;

    public static int getBatteryState() => UIDeviceBatteryStateUnplugged;

    public static int getBatteryLevel() => 100;

    public static int getBatteryStateValue(int id) => UIDeviceBatteryStateUnknown;

    public static void alertViewInit(string title, string message)
    {
    }

    public static void SelectViewInit(string title, string message, string yes, string no)
    {
    }

    public static int SelectViewResult() => 0;

    public static void SelectViewDel()
    {
    }

    public static ulong getDriveFreeSpace() => uint.MaxValue;

    public static bool isNetworkEnable() => true;

    public static void DebugLog(string text) => Log.Info(text);

    public static void DebugLog_Warning(string text) => Log.Warning(text);

    public static void DebugLog_Error(string text) => Log.Error(text);

    public static void FlushLog()
    {
    }

    public static string GetTermUUID() => "";

    public static void DeleteTermUUID()
    {
    }

    public static string GetPushDeviceToken() => "";

    public static void SetAgreementURL(string url)
    {
    }

    public static int GetAppWindowFrameWidth() => 0;

    public static int GetAppWindowFrameHeight() => 0;
}
