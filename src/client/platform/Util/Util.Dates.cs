using System.Globalization;

namespace util;

public static partial class Util
{
    /// <returns>Local time as fourteen digits, from the year to the second.</returns>
    public static string getLocaleDate() => JavaSystem.Source.GetLocalNow().ToString("yyyyMMddHHmmss", CultureInfo.InvariantCulture);
}
