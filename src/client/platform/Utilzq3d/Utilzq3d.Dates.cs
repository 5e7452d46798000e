using System.Globalization;

namespace zq3d;

public sealed partial class Utilzq3d
{
    public static readonly DateTime UnixEpoch = DateTime.UnixEpoch;

    /// <returns>Whole seconds.</returns>
    public static long ToUnixTime(DateTime dateTime) =>
        (long)((dateTime.Kind == DateTimeKind.Utc ? dateTime : dateTime.ToUniversalTime()) - UnixEpoch).TotalSeconds;

    /// <returns>Local time.</returns>
    public static DateTime FromUnixTime(long seconds) => UnixEpoch.AddSeconds(seconds).ToLocalTime();

    public static string makeNowDateTimeString() => makeDateTimeString(JavaSystem.currentTimeMillisStatic());

    /// <param name="time">Of the client's clock.</param>
    public static string makeDateTimeString(long time) =>
        TimeZoneInfo.ConvertTime(DateTimeOffset.FromUnixTimeMilliseconds(time), JavaSystem.Source.LocalTimeZone)
            .ToString("yyyy/MM/dd H:mm:ss", CultureInfo.InvariantCulture);
}
