using System.Net.NetworkInformation;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The machine. It counts as a desktop, unless <see cref="Platform"/> is set to a phone or a console at the start. Main thread.</summary>
public static unsafe class Device
{
    /// <summary>Asking the system takes time, and callers ask each frame.</summary>
    private const long BatteryEvery = 5000, NetworkEvery = 2000;

    private static string? s_language, s_clipboard;
    private static long s_batteryAsked = long.MinValue / 2, s_networkAsked = long.MinValue / 2;
    private static float s_batteryLevel, s_refreshRate;
    private static long s_refreshAsked = long.MinValue / 2;
    private static BatteryState s_batteryState;
    private static volatile bool s_network;
    private static Reachability? s_reachability;

    public static Platform Platform { get; set; } =
        OperatingSystem.IsWindows() ? Platform.Windows : OperatingSystem.IsMacOS() ? Platform.MacOS : Platform.Linux;

    public static bool IsPhone => Platform is Platform.Android or Platform.IPhone;

    public static bool IsConsole => Platform is Platform.PlayStation4 or Platform.Switch;

    /// <summary>The player's language as "ja", "en" or "zh-TW".</summary>
    public static string Language
    {
        get => s_language ??= AskLanguage();
        set => s_language = value;
    }

    /// <summary>Name and version of the operating system.</summary>
    public static string SystemText => Platform switch
    {
        Platform.Android => "Android OS 14 / API-34",
        Platform.IPhone => "iOS 17",
        _ => RuntimeInformation.OSDescription,
    };

    public static string Model => IsPhone ? "Phone" : $"{Platform} {RuntimeInformation.OSArchitecture}";

    /// <summary>In megabytes.</summary>
    public static int SystemMemory { get; } = SDL_GetSystemRAM();

    /// <summary>In megabytes. Drivers do not tell it in one common way, so this is a careful guess from the main memory.</summary>
    public static int GraphicsMemory => Math.Clamp(SystemMemory / 4, 256, 4096);

    /// <summary>0 to 1. A machine without a battery counts as full.</summary>
    public static float BatteryLevel
    {
        get
        {
            AskBattery();
            return s_batteryLevel;
        }
    }

    public static BatteryState BatteryState
    {
        get
        {
            AskBattery();
            return s_batteryState;
        }
    }

    /// <summary>Set it where the servers run on this very machine, which needs no network, and in tests; null asks the system again.</summary>
    public static Reachability? FixedReachability
    {
        get => s_reachability;
        set => s_reachability = value;
    }

    public static Reachability Reachability => s_reachability ?? (AskNetwork() ? Reachability.LocalNetwork : Reachability.None);

    /// <summary>Pictures a second that the screen shows; 0 when it does not tell.</summary>
    public static float RefreshRate
    {
        get
        {
            if (Due(ref s_refreshAsked, NetworkEvery))
            {
                s_refreshRate = Host.RefreshRate();
            }
            return s_refreshRate;
        }
    }

    public static string Clipboard
    {
        get => !Host.HasWindow ? s_clipboard ?? "" : Host.IsX11 && X11Clipboard.Shared is { } own ? own.Text : SDL_GetClipboardText() ?? "";
        set
        {
            s_clipboard = value;
            if (Host.IsX11 && X11Clipboard.Shared is { } own)
            {
                own.Text = value;
            }
            else if (Host.HasWindow)
            {
                SDL_SetClipboardText(value);
            }
        }
    }

    /// <summary>A short pulse in the game pad that is in use.</summary>
    public static void Vibrate() => RawInput.Pad?.Rumble(0.6f, 0.6f, 0.3f);

    private static bool Due(ref long asked, long every)
    {
        long now = Environment.TickCount64;
        if (now - asked < every)
        {
            return false;
        }
        asked = now;
        return true;
    }

    private static void AskBattery()
    {
        if (!Due(ref s_batteryAsked, BatteryEvery))
        {
            return;
        }
        int percent;
        SDL_PowerState state = SDL_GetPowerInfo(null, &percent);
        s_batteryState = state switch
        {
            SDL_PowerState.SDL_POWERSTATE_ON_BATTERY => BatteryState.Discharging,
            SDL_PowerState.SDL_POWERSTATE_CHARGING => BatteryState.Charging,
            SDL_PowerState.SDL_POWERSTATE_CHARGED or SDL_PowerState.SDL_POWERSTATE_NO_BATTERY => BatteryState.Full,
            _ => BatteryState.Unknown,
        };
        s_batteryLevel = percent >= 0 ? percent / 100f : s_batteryState == BatteryState.Full ? 1 : 0;
    }

    /// <summary>The first answer is waited for; later ones come from a worker while the old one still counts.</summary>
    private static bool AskNetwork()
    {
        bool first = s_networkAsked < 0;
        if (Due(ref s_networkAsked, NetworkEvery))
        {
            if (first)
            {
                LookForNetwork(null);
            }
            else
            {
                ThreadPool.UnsafeQueueUserWorkItem(LookForNetwork, null);
            }
        }
        return s_network;
    }

    private static void LookForNetwork(object? state)
    {
        try
        {
            s_network = NetworkInterface.GetIsNetworkAvailable();
        }
        catch (NetworkInformationException)
        {
            s_network = true; // not to know is no reason to refuse
        }
    }

    private static string AskLanguage()
    {
        using SDLPointerArray<SDL_Locale>? wanted = SDL_GetPreferredLocales();
        for (int i = 0; i < (wanted?.Count ?? 0); i++)
        {
            string language = Marshal.PtrToStringUTF8((nint)wanted![i].language) ?? "";
            string country = Marshal.PtrToStringUTF8((nint)wanted[i].country) ?? "";
            if (language is "ja" or "en" or "zh")
            {
                return language == "zh" && country.Length > 0 ? $"zh-{country}" : language;
            }
        }
        return "en";
    }
}
