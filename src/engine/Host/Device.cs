namespace Engine;

public enum Platform
{
    Windows, MacOS, Linux, Android
}

public enum BatteryState
{
    Unknown, Charging, Discharging, NotCharging, Full
}

public enum Reachability
{
    None, Carrier, LocalNetwork
}

/// <summary>The machine. It is a desktop, unless <see cref="Platform"/> is set to a phone at the start.</summary>
public static class Device
{
    public static Platform Platform { get; set; } = Platform.Linux;

    public static bool IsPhone => Platform == Platform.Android;

    /// <summary>The player's language as "ja", "en" or "zh-TW".</summary>
    public static string Language => "ja";

    /// <summary>Name and version of the operating system.</summary>
    public static string SystemText => NotBuilt.Yet<string>();

    public static string Model => NotBuilt.Yet<string>();

    /// <summary>In megabytes.</summary>
    public static int SystemMemory => NotBuilt.Yet<int>();

    /// <summary>In megabytes; a guess where the driver does not tell.</summary>
    public static int GraphicsMemory => NotBuilt.Yet<int>();

    /// <summary>0 to 1; -1 without a battery.</summary>
    public static float BatteryLevel => -1;

    public static BatteryState BatteryState => BatteryState.Unknown;

    public static Reachability Reachability => Reachability.LocalNetwork;

    /// <summary>Pictures a second that the screen shows; 0 when it does not tell.</summary>
    public static float RefreshRate => 60;

    public static string Clipboard
    {
        get => NotBuilt.Yet<string>();
        set => NotBuilt.Yet();
    }

    /// <summary>A short pulse, where the device or the game pad in use can.</summary>
    public static void Vibrate() => NotBuilt.Yet();
}
