namespace yxMobile;

/// <summary>What the host app of a phone says about the start.</summary>
public static class CooperationConnect
{
    private static bool IsDevelopment => AppInfo.buildSetting == AppInfo.BUILD_TYPE.BUILD_KILN_DEV;

    public static string getEventPageUrlJNI() => "";

    public static string getConnectAppIdJNI() => IsDevelopment ? "" : "1";

    [Spare]
    public static string getConnectSessionIdJNI() => IsDevelopment ? "" : JavaNativeInterface.getConnectId();
}
