using System.Globalization;

namespace zq3d;

public sealed partial class Utilzq3d
{
    public static readonly DateTime UnixEpoch = DateTime.UnixEpoch;

    /// <summary>What a date can hold, in seconds from 1970.</summary>
    private const long FirstSecond = -62135596800, LastSecond = 253402300799;

    /// <returns>Whole seconds.</returns>
    public static long ToUnixTime(DateTime dateTime) =>
        (long)((dateTime.Kind == DateTimeKind.Utc ? dateTime : dateTime.ToUniversalTime()) - UnixEpoch).TotalSeconds;

    /// <returns>Local time. What no date can hold becomes the first or the last one: servers send any number.</returns>
    public static DateTime FromUnixTime(long seconds) => UnixEpoch.AddSeconds(Math.Clamp(seconds, FirstSecond, LastSecond)).ToLocalTime();

    public static string makeNowDateTimeString() => makeDateTimeString(JavaSystem.wallTimeMillis());

    /// <param name="time">Of the client's clock.</param>
    public static string makeDateTimeString(long time) =>
        TimeZoneInfo.ConvertTime(DateTimeOffset.FromUnixTimeMilliseconds(time), JavaSystem.Source.LocalTimeZone)
            .ToString("yyyy/MM/dd H:mm:ss", CultureInfo.InvariantCulture);
}
