namespace util;

public static partial class Util
{
    private const string ConnectId = "connect_id=";

    /// <summary>Device id of an emulator.</summary>
    public static string? EMU_DCMGUID;

    /// <param name="param">Name and value, already escaped.</param>
    public static string addUrlParam(string url, string param) => url + (url.Contains('?') ? "&" : "?") + param;

    /// <summary>Adds the account's id, once.</summary>
    public static string addUrlParamDocomoUID(string url, string uid) =>
        url.Contains(ConnectId, StringComparison.Ordinal) ? url : addUrlParam(url, ConnectId + uid);

    [Spare]
    public static string addUrlParamEmuDCMGUID(string url) => string.IsNullOrEmpty(EMU_DCMGUID) ? url : addUrlParam(url, "EMU_X_DCMGUID=" + EMU_DCMGUID);

    /// <returns>Scheme and host; empty when there is no path.</returns>
    [Spare]
    public static string getUrl(string url)
    {
        int slash = -1;
        for (int i = 0; i < 3; i++)
        {
            slash = url.IndexOf('/', slash + 1);
            if (slash < 0)
            {
                return "";
            }
        }
        return url[..slash];
    }

    /// <returns>The address without its last part.</returns>
    [Spare]
    public static string getSourceUrl(string url) => url[..Math.Max(url.LastIndexOf('/'), 0)];

    public static int getPortFromURL(string url) => 0;

    /// <returns>What every request carries.</returns>
    public static Dictionary<string, string> makeHeaders() =>
        new(StringComparer.OrdinalIgnoreCase) { ["X-ZQ-DEVICE-PLATFORM"] = isIPhone() ? "iPhone" : "Android" };
}
